using System.Linq;
using Engine;

namespace MatchThree;

public static class ProbabilityController
{
    /// <summary>Rolls each chance once, and plants a pattern for each that hits: near obstacles, if it can.</summary>
    public static void Search(SimpleCell[,] cells, ProbabilityData? data)
    {
        if (data?.Probabilities is not { } chances)
            return;
        var places = cells.ToList().Shuffle().SortPiority();
        foreach (var (pattern, chance) in chances.ToList().Shuffle())
        {
            if (chance >= Chance.Range(1, 101) / 100f)
                places.Find(cell => PatternDetector.Search(cells, pattern, cell));
        }
    }
}
