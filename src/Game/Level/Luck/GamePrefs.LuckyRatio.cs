using System;

namespace Nimbril;

/// <content>What makes the highest level luckier: purchases, retries and help that was used.</content>
public static partial class GamePrefs
{
    /// <summary>The luck that purchases have added, by level.</summary>
    public static IDictIntInt LuckyRatioIAPLuckyRatios => UserData.LuckyRatioIAPLuckyRatios;

    public static DateTime? LuckyRatioRetryStartTime
    {
        get => UserData.LuckyRatioRetryStartTime;
        set => UserData.LuckyRatioRetryStartTime = value;
    }
    public static int LuckyRatioRetryCount { get => UserData.LuckyRatioRetryCount; set => UserData.LuckyRatioRetryCount = value; }
    public static int LuckyRatioConversionCount
    {
        get => UserData.LuckyRatioConversionCount;
        set => UserData.LuckyRatioConversionCount = value;
    }

    public static int GetIAPLuckyRatio(int level) => LuckyRatioIAPLuckyRatios.GetValue(level);
    public static void RemoveIAPLuckyRatio(int level) => LuckyRatioIAPLuckyRatios.Remove(level);

    /// <summary>Adds the value to this many levels, from the highest open one on.</summary>
    public static void AddIAPLuckyRatio(int levelCount, int value)
    {
        for (var level = MaxLevel; level < MaxLevel + levelCount; level++)
            LuckyRatioIAPLuckyRatios.SetValue(level, GetIAPLuckyRatio(level) + value);
    }
}
