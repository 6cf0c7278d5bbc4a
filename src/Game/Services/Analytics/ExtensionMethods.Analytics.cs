/*
 * Turns game values into the forms the analytics events carry: sparse dictionary entries, short
 * number texts, scene types, and the level limits and names from which LogPlayLevel makes its
 * event names. The AddParam overloads return the dictionary they were given, so calls can be
 * chained.
 */
using System.Collections.Generic;

namespace Nimbril;

/// <content>Values as the events carry them.</content>
public static partial class ExtensionMethods
{
    /// <summary>A 0 is left out.</summary>
    public static Dictionary<string, object?> AddParam(this Dictionary<string, object?> dict, string key, int value)
    {
        // Only 0 is dropped; a negative number is added. Add throws if the key is already there.
        if (value != 0)
            dict.Add(key, value);
        return dict;
    }

    /// <summary>An empty text is left out.</summary>
    public static Dictionary<string, object?> AddParam(this Dictionary<string, object?> dict, string key, string? value)
    {
        // A text of blanks alone is not empty, so it is added.
        if (!string.IsNullOrEmpty(value))
            dict.Add(key, value);
        return dict;
    }

    /// <summary>True is a 1; false is left out.</summary>
    public static Dictionary<string, object?> AddParam(this Dictionary<string, object?> dict, string key, bool value)
        => dict.AddParam(key, value.ToInt());

    public static SceneType ToSceneType(this SceneID sceneID) => sceneID switch
    {
        SceneID.MainMenu => SceneType.Saga,
        SceneID.GamePlay => SceneType.MainGame,
        _ => SceneType.Unknown,
    };

    /// <summary>Up to nine decimals; a whole number keeps its point: "2.".</summary>
    public static string ToString2(this float value) => value.ToString("F9").TrimEnd('0');

    /// <summary>
    /// For types not listed, the 0 means that no level from 0 up is below the maximum.
    /// </summary>
    public static int GetMaxLevel(this LevelType type) => type switch
    {
        LevelType.Saga => Configs.MAX_LEVEL,
        LevelType.Rush => RushConfig.MaxLevel,
        LevelType.Adventure => AdventureConfig.MaxLevel,
        LevelType.BrainOut => BrainOutConfig.MaxLevel,
        LevelType.Master => MasterConfig.MaxLevel,
        _ => 0,
    };

    /// <summary>
    /// Other types use the enum member's own name, so renaming a member changes the event names
    /// that are sent.
    /// </summary>
    public static string GetLogEventName(this LevelType type) => type switch
    {
        LevelType.BrainOut => BrainOutConfig.LogEventName,
        LevelType.Master => MasterConfig.LogEventName,
        _ => type.ToString(),
    };
}
