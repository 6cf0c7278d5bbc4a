using System.Collections.Generic;
using System.Linq;

namespace MatchThree;

/// <summary>How often the pieces that fall in complete a pattern by themselves.</summary>
public sealed class LogicConfig : SingletonScriptableObject<LogicConfig>
{
    private readonly int _priorityRadius = 2;
    private readonly Dictionary<Difficulity, DifficultyConfig> _difficultyConfigs = [];

    /// <summary>Patterns are planted within this many cells of obstacles first.</summary>
    public static int PriorityRadius => Instance._priorityRadius;

    public static IReadOnlyDictionary<Difficulity, DifficultyConfig> DifficulityConfig => Instance._difficultyConfigs;

    public static DifficultyConfig? GetDifficultyConfig(Difficulity difficulity) => DifficulityConfig.GetValueOrDefault(difficulity);
}

public sealed record DifficultyConfig(List<ProbabilityData>? ProbabilityDatas)
{
    /// <summary>The tightest entry that covers this many moves, else the last one.</summary>
    public ProbabilityData? GetProbabilityData(int moves)
        => ProbabilityDatas?.Where(data => data.MoveLeft >= moves).MinBy(static data => data.MoveLeft) ?? ProbabilityDatas?.LastOrDefault();
}

/// <summary>The chances at a refill while at most this many moves are left.</summary>
public sealed record ProbabilityData(int MoveLeft, List<Probability>? Probabilities);

/// <param name="ProbabilityValue">From 0 to 1.</param>
public readonly record struct Probability(MatchPatern PatternType, float ProbabilityValue);
