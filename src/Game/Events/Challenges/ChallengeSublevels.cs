using System.Linq;

namespace Nimbril;

/// <summary>Chooses among the versions of a challenge's levels. Each version suits a range of saga levels.</summary>
internal static class ChallengeSublevels
{
    /// <summary>Levels with one version each, which suits everybody.</summary>
    public static MinMaxInt[][] OneEach(int levelCount)
        => [.. Enumerable.Range(0, levelCount).Select(static _ => new MinMaxInt[] { new(0, 0) })];

    /// <summary>A version for each level, from 1: one that suits the player and was not played last time, where there is one.</summary>
    public static int[] Choose(MinMaxInt[][] levels, int[]? oldSublevels, int sagaMaxLevel)
        => [.. levels.Select((versions, index)
            => GetRandomSublevel(versions, oldSublevels?.ElementAtOrDefault(index) ?? 0, sagaMaxLevel))];

    private static int GetRandomSublevel(MinMaxInt[] versions, int oldSublevel, int sagaMaxLevel)
    {
        int[] sublevels = [.. Enumerable.Range(1, versions.Length)];
        sublevels.Swap();
        return sublevels.FirstOrDefault(
            sublevel => sublevel != oldSublevel && Suits(versions[sublevel - 1], sagaMaxLevel), sublevels.FirstOrDefault(1));
    }

    /// <summary>A range whose end is not above its beginning has no end.</summary>
    private static bool Suits(MinMaxInt range, int level) => level >= range.Min && (range.Max <= range.Min || level <= range.Max);
}
