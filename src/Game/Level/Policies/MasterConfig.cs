using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The master levels: levels of the map that are played again, once its end is reached.</summary>
public static class MasterConfig
{
    public const string LogEventName = "Master";

    private const int NormalLevelExtraMoves = 2;
    private const int HardLevelExtraMoves = 4;

    private const int FromLevel = 12;
    private const int ToLevelFromMax = 0;

    /// <summary>How many others come between two hard levels.</summary>
    private const int NormalLevelCount = 2;

    /// <summary>This many levels must pass before one comes again.</summary>
    private const int DifferenceCount = 6;

    private const int Tries = 10;

    /// <summary>The number that they all carry.</summary>
    public static int MaxLevel => Configs.MAX_LEVEL + 1;

    /// <summary>A hard level, or for some turns the one before it, that was not played lately. It joins the list.</summary>
    public static int GetNextLevel(List<int> prevLevels, ref int normalLevelCount)
    {
        var toLevel = Configs.MAX_LEVEL - ToLevelFromMax;
        if (FromLevel >= toLevel)
            return FromLevel;
        var isNormal = normalLevelCount < NormalLevelCount;
        normalLevelCount = isNormal ? normalLevelCount + 1 : 0;
        for (var i = 0; i < Tries; i++)
        {
            var start = Chance.Range(FromLevel, toLevel + 1);
            var level = LevelConfig.GetNextHardLevel(start - 1, toLevel);
            if (level < 0)
                level = LevelConfig.GetPreviousHardLevel(start, FromLevel);
            if (isNormal)
                level--;
            if (level < FromLevel || prevLevels.Contains(level))
                continue;
            if (prevLevels.Count >= DifferenceCount)
                prevLevels.RemoveAt(0);
            prevLevels.Add(level);
            return level;
        }
        return FromLevel;
    }

    /// <param name="normalLevelCount">How many levels that are not hard were played since the last hard one.</param>
    public static int GetExtraMoves(int normalLevelCount) => normalLevelCount >= 1 ? NormalLevelExtraMoves : HardLevelExtraMoves;
}
