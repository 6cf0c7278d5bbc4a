using System;
using System.Collections.Generic;
using System.IO;
using System.Text;

namespace Engine.Desktop;

/// <summary>
/// The log folder: <c>log.txt</c> of this start, <c>log-before.txt</c> of the one before, and a file for each crash.
/// A folder that can't be written costs the files, not the game.
/// </summary>
internal sealed class LogFiles(Folders folders) : IDisposable
{
    private StreamWriter? _log;

    public void Begin()
    {
        var file = Path.Combine(folders.Logs, "log.txt");
        try
        {
            Directory.CreateDirectory(folders.Logs);
            if (File.Exists(file))
                File.Move(file, Path.Combine(folders.Logs, "log-before.txt"), overwrite: true);
            _log = new StreamWriter(new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log file: {fault.Message}");
        }
    }

    public void Write(LogLine line)
    {
        var text = line.Level is LogLevel.Info or LogLevel.Debug ? line.Text : $"{line.Level}: {line.Text}";
        Console.WriteLine(text);
        try
        {
            _log?.WriteLine(text);
        }
        catch (IOException)
        {
            // The disk is full. The console has the line.
            _log = null;
        }
    }

    /// <summary>The path of the report, or null when it could not be written.</summary>
    public string? WriteCrash(DateTime time, string version, string scene, Exception fault, IEnumerable<LogLine> lines)
    {
        var text = new StringBuilder()
            .AppendLine($"Time:    {time:yyyy-MM-dd HH:mm:ss} UTC")
            .AppendLine($"Version: {version}")
            .AppendLine($"System:  {Environment.OSVersion}")
            .AppendLine($"Scene:   {scene}")
            .AppendLine().AppendLine(fault.ToString())
            .AppendLine().AppendLine("Last lines of the log:");
        foreach (var line in lines)
            text.AppendLine($"{line.Level}: {line.Text}");
        var file = Path.Combine(folders.Logs, $"crash-{time:yyyyMMdd-HHmmss}.txt");
        return SafeFile.Write(file, Encoding.UTF8.GetBytes(text.ToString())) ? file : null;
    }

    public void Dispose() => _log?.Dispose();
}
