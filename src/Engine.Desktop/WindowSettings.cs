using System;
using System.IO;
using System.Linq;
using System.Text;

namespace Engine.Desktop;

/// <summary>
/// Remembers the window's place between starts. A start leaves a mark until its first picture is on the screen: who
/// finds one knows that the last start failed, and opens a plain window.
/// </summary>
internal sealed class WindowSettings(Folders folders)
{
    /// <summary>Beyond it, graphics drivers crash.</summary>
    private const int LongestSide = 16384;

    private const string Maximized = "maximized";
    private const string FullScreen = "full-screen";

    private readonly string _file = Path.Combine(folders.Settings, "window.txt");
    private readonly string _mark = Path.Combine(folders.Settings, "starting");

    public bool HasLastStartFailed => File.Exists(_mark);

    public WindowPlace? Load() => SafeFile.Read(_file, content =>
    {
        var words = Encoding.UTF8.GetString(content).Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var numbers = words.Take(4).Select(int.Parse).ToArray();
        if (numbers is not [> 0 and <= LongestSide, > 0 and <= LongestSide, ..])
            return null;
        return new WindowPlace(numbers[0], numbers[1], numbers[2], numbers[3], words.Contains(Maximized), words.Contains(FullScreen));
    });

    public void Save(WindowPlace place)
    {
        if (place is { X: { } x, Y: { } y })
            SafeFile.Write(_file, Encoding.UTF8.GetBytes($"{place.Width} {place.Height} {x} {y}"
                + (place.IsMaximized ? $" {Maximized}" : "") + (place.IsFullScreen ? $" {FullScreen}" : "")));
    }

    public void BeginStart() => SafeFile.Write(_mark, []);

    public void EndStart()
    {
        try
        {
            File.Delete(_mark);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{_mark} could not be removed: {fault.Message}");
        }
    }
}
