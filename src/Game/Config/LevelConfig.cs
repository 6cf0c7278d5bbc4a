using System;
using System.Collections.Immutable;
using Engine;

namespace Nimbril;

/// <summary>How far the saga goes, and which of its levels are hard.</summary>
[Resource("Classic/LevelConfig")]
public sealed class LevelConfig : SingletonScriptableObject<LevelConfig>
{
    private const int HardBlock = 60;

    private readonly int _maxLevel = 1000;

    /// <summary>From here on the hard levels repeat by a rule.</summary>
    private readonly int _startHardLevel = 945;

    /// <summary>The hard levels before that, in their order.</summary>
    private readonly int[] _hardLevels = [];

    /// <summary>Where the hard levels lie in each block of 60, behind the first, which is hard too.</summary>
    public static ImmutableArray<int> SubHardLevels { get; } = [3, 7, 11, 15, 19, 22, 26, 30, 34, 38, 41, 45, 49, 53, 57, 60];

    private static int StartHardLevel => Instance?._startHardLevel ?? int.MaxValue;

    /// <summary>The last level. The remote value can only lower it.</summary>
    public static int MaxLevel
    {
        get
        {
            var maxLevel = Instance?._maxLevel ?? 0;
            return RemoteConfig.MaxLevel > 0 ? Math.Min(maxLevel, RemoteConfig.MaxLevel) : maxLevel;
        }
    }

    /// <summary>The longest run of one colour among the new cars of a saga level.</summary>
    public static int GetMaxSameColor(int level) => level < 46 ? 2 : 3;

    /// <summary>How often each colour comes before all of them are shuffled anew.</summary>
    public static int GetColorRepeat(int level) => level switch
    {
        < 16 => 1,
        < 151 => 2,
        _ => 3,
    };

    public static bool IsHardLevel(int level)
    {
        if (level >= StartHardLevel)
            return IsHardLevel2(level, StartHardLevel);
        if (level <= RemoteConfig.Test1449ToLevel)
        {
            switch (level)
            {
                case 72 or 141 or 227 or 251 or 364:
                    return false;
                case 363:
                    return true;
            }
        }
        return IsListed(level);
    }

    /// <summary>The repeating rule alone.</summary>
    public static bool IsHardLevel2(int level, int startHardLevel)
        => (level - startHardLevel) % HardBlock is var offset && (offset == 0 || SubHardLevels.Contains(offset));

    /// <summary>The nearest hard level below, or -1.</summary>
    public static int GetPreviousHardLevel(int fromLevel, int minLevel)
    {
        for (var level = fromLevel - 1; level >= Math.Max(1, minLevel); level--)
        {
            if (IsListedOrRepeating(level))
                return level;
        }
        return -1;
    }

    /// <summary>The nearest hard level above, or -1.</summary>
    public static int GetNextHardLevel(int fromLevel, int maxLevel)
    {
        for (var level = Math.Max(0, fromLevel) + 1; level <= maxLevel; level++)
        {
            if (IsListedOrRepeating(level))
                return level;
        }
        return -1;
    }

    private static bool IsListedOrRepeating(int level)
        => level >= StartHardLevel ? IsHardLevel2(level, StartHardLevel) : IsListed(level);

    private static bool IsListed(int level) => Array.BinarySearch(Instance?._hardLevels ?? [], level) >= 0;
}
