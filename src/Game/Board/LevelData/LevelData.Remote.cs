using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Nimbril;

/// <content>Levels of the map that are mended without a new version of the game.</content>
public sealed partial class LevelData
{
    private static readonly PerGame<Dictionary<int, string>?> _fixedLevelDatas = new();

    /// <summary>Null when there is no remote text for the level, or none that a board can be built of.</summary>
    public static LevelData? LoadRemoteSaga(int level)
    {
        var entries = _fixedLevelDatas.Value ??= ReadRemoteEntries();
        if (!entries.TryGetValue(level, out var entry) || !TryParse(entry, out _, out var data))
            return null;
        if (data.FindFault() is { } fault)
        {
            Log.Warning($"The remote text of level {level} is broken: {fault}. The built-in level takes its place.");
            return null;
        }
        (data.LevelType, data.Level) = (LevelType.Saga, level);
        return data;
    }

    /// <summary>No board can be built of it, so from now on the built-in level counts. False when there is none to forget.</summary>
    public static bool ForgetRemoteSaga(int level) => _fixedLevelDatas.Value?.Remove(level) ?? false;

    /// <summary>The first entry of a level counts.</summary>
    private static Dictionary<int, string> ReadRemoteEntries()
    {
        var entries = new Dictionary<int, string>();
        foreach (var entry in JoinLines(RemoteConfig.FixLevelJsons).Split('&'))
        {
            if (TryParse(entry, out var level, out _))
                entries.TryAdd(level, entry);
        }
        return entries;
    }

    /// <summary>Reads "7_[a:6,…]": a level's number and its text, which may still be no good level.</summary>
    public static bool TryParse(string? json, out int level, [NotNullWhen(true)] out LevelData? levelData)
    {
        (level, levelData) = (0, null);
        var end = json?.IndexOf('_') ?? -1;
        if (end < 1 || end == json!.Length - 1 || !JsonHelper.TryRead(json.AsSpan(0, end), out level))
            return false;
        levelData = Deserialize(json[(end + 1)..]);
        return true;
    }
}
