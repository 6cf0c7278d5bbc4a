/*
 * Gives the rest of the game its counters and times of play, losses and advertisements by passing
 * each read and write straight on to UserData. These accessors keep no copy, set no limits and
 * broadcast nothing, so whoever changes a count adds to it and announces it by itself. The start
 * and end of a session each have a time and a highest level, set by separate calls.
 */
using System;

namespace Nimbril;

/// <content>How often and how long the player has played, won and lost.</content>
public static partial class GamePrefs
{
    /// <summary>Losses at the highest level.</summary>
    public static int MaxLevelLoseCount { get => UserData.MaxLevelLoseCount; set => UserData.MaxLevelLoseCount = value; }

    /// <summary>Only those after more than two moves.</summary>
    public static int MaxLevelLoseCount2 { get => UserData.MaxLevelLoseCount2; set => UserData.MaxLevelLoseCount2 = value; }
    /// <summary>
    /// A second name for MaxLevelLoseCount2, not for MaxLevelLoseCount: a write here changes the
    /// count that leaves out short tries.
    /// </summary>
    public static int LoseCount { get => MaxLevelLoseCount2; set => MaxLevelLoseCount2 = value; }

    public static int SessionCount { get => UserData.SessionCount; set => UserData.SessionCount = value; }
    /// <summary>
    /// Start and end are independent and either may be null, so check both before working out a
    /// duration.
    /// </summary>
    public static DateTime? SessionLastStartTime { get => UserData.SessionLastStartTime; set => UserData.SessionLastStartTime = value; }
    public static DateTime? SessionLastEndTime { get => UserData.SessionLastEndTime; set => UserData.SessionLastEndTime = value; }
    public static int SessionLastStartMaxLevel
    {
        get => UserData.SessionLastStartMaxLevel;
        set => UserData.SessionLastStartMaxLevel = value;
    }
    public static int SessionLastEndMaxLevel { get => UserData.SessionLastEndMaxLevel; set => UserData.SessionLastEndMaxLevel = value; }

    /// <summary>A level of which the server has chosen the version.</summary>
    public static int ForcedVariantLevel { get => UserData.ForcedVariantLevel; set => UserData.ForcedVariantLevel = value; }

    public static int VideoChangeCarCount { get => UserData.VideoChangeCarCount; set => UserData.VideoChangeCarCount = value; }
    public static int InterstitialWinCount { get => UserData.InterstitialWinCount; set => UserData.InterstitialWinCount = value; }
    public static int InterstitialRetryCount { get => UserData.InterstitialRetryCount; set => UserData.InterstitialRetryCount = value; }
    public static int WatchAdCount { get => UserData.WatchAdCount; set => UserData.WatchAdCount = value; }
}
