using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <summary>The stages of the Christmas tree.</summary>
public sealed class XmasTreeDecoConfigs : SingletonScriptableObject<XmasTreeDecoConfigs>
{
    public const int TotalStage = 5;

    private readonly XmasTreeDecoRewardData[] _xmasTreeDecoRewards = [];

    /// <summary>The points that each stage needs.</summary>
    public static IReadOnlyList<int> Levels { get; } = [15, 45, 75, 105, 150];

    public static int TotalLevel => Levels[^1];

    public static XmasTreeDecoRewardData[] XmasTreeDecoRewards => Instance?._xmasTreeDecoRewards ?? [];

    /// <summary>The last one that the points reach, counted from 1; the first for too few.</summary>
    public static int GetMaxStage(int totalPoints) => Math.Max(1, Levels.Count(level => level <= totalPoints));
}
