using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The star scores of the map's levels, for screens that show them without loading a level each time.</summary>
public static class LevelHelper
{
    private static readonly PerGame<Dictionary<int, int[]>> _levelScores = new(() => []);

    /// <summary>For three, two and one star.</summary>
    public static int[] GetScores(int level)
    {
        if (_levelScores.Value.TryGetValue(level, out var known))
            return known;
        if (LevelData.GetScores(level) is not [var one, var two, var three])
            return [3000, 2000, 1000];
        return _levelScores.Value[level] = [three, two, one];
    }

    public static int GetScore3(int level) => GetScores(level)[0];

    public static void AddScores(LevelData levelData)
    {
        if (levelData.LevelType.HasScore())
            _levelScores.Value.TryAdd(levelData.Level, [levelData.Score3, levelData.Score2, levelData.Score1]);
    }
}
