using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Where levels come from.</content>
public sealed partial class LevelData
{
    public const string Folder = "levels";

    /// <summary>The text at a path below the levels' folder.</summary>
    public static string? LoadText(string path) => Resources.Find<string>($"{Folder}/{path}") is { } text ? JoinLines(text) : null;

    /// <summary>A level's text may be broken into lines anywhere.</summary>
    private static string JoinLines(string text) => string.Concat(text.Split('\n').Select(static line => line.Trim()));

    public static bool Exists(string path) => !string.IsNullOrEmpty(LoadText(path));

    /// <summary>Null when there is no such level, or no board can be built of it; the log tells why.</summary>
    public static LevelData? Load(string path, LevelType levelType, int level)
    {
        var text = LoadText(path);
        if (string.IsNullOrEmpty(text))
            return null;
        var data = Deserialize(text);
        if (data.FindFault() is { } fault)
        {
            Log.Error($"The level {path} is broken: {fault}.");
            return null;
        }
        (data.LevelType, data.Level) = (levelType, level);
        return data;
    }
}
