using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Engine;

/// <summary>Writes files beside the frames, so that a slow disk holds up no picture. One write at a time.</summary>
public sealed class FileSaver
{
    private Task? _write;
    private int _writes;

    public bool IsBusy => _write is not null;

    /// <summary>Tells in a later frame why the disk refused, or null when the file is there.</summary>
    public void Begin(string path, byte[] content, Action<string?> onEnd) => Begin(path, () => SafeFile.Replace(path, content), onEnd);

    /// <summary>The same for files of a folder that belong together.</summary>
    public void Begin(string folder, IReadOnlyList<NamedContent> files, Action<string?> onEnd)
        => Begin(folder, () => SafeFolder.Replace(folder, files), onEnd);

    private void Begin(string path, Func<string?> replace, Action<string?> onEnd)
    {
        var game = Game.Current;
        var number = ++_writes;
        var protection = SafeFile.GetProtection(path);
        _write = game.Host.RunAside(() =>
        {
            var error = protection ?? replace();
            game.Post(() =>
            {
                if (error is not null)
                    SafeFile.ReportRefusal(path, error);
                if (number != _writes)
                    return;
                _write = null;
                onEnd(error);
            });
        });
    }

    /// <summary>Waits for the write under way and drops its callback, so the result is unknown: write the file again.</summary>
    public void Finish()
    {
        _write?.Wait();
        _write = null;
        _writes++;
    }
}
