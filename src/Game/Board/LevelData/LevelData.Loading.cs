using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Where levels come from.</content>
public sealed partial class LevelData
{
    public const string Folder = "levels";

    /// <summary>The text at a path below the levels' folder; it may be broken into lines anywhere.</summary>
    public static string? LoadText(string path)
        => Resources.Find<string>($"{Folder}/{path}") is { } text
            ? string.Concat(text.Split('\n').Select(static line => line.Trim()))
            : null;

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
