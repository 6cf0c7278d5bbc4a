using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>What one sees of a board before playing it.</summary>
/// <param name="Free">Cells without a deployer on which nothing solid is placed. A long thing counts with its first cell only.</param>
/// <param name="Outline">The same text for boards with the same cells.</param>
public sealed record Shape(int Cells, int Free, int Deployers, string Outline)
{
    public double FreeShare => Free / (double)Cells;

    public double DeployerShare => Deployers / (double)Cells;

    public static Shape Of(LevelData level)
    {
        var places = level.Cells.Cast<string?>().ToArray();
        var cells = places.Where(static place => place != LevelData.NullCell).Select(Words.GetKinds).ToArray();
        return new Shape(
            cells.Length,
            cells.Count(static kinds => !kinds.Any(static kind => kind == EntityType.Deployer || Words.IsSolid(kind))),
            cells.Count(static kinds => kinds.Contains(EntityType.Deployer)),
            $"{level.Cells.GetLength(1)}{string.Concat(places.Select(static place => place == LevelData.NullCell ? 'x' : '.'))}");
    }
}
