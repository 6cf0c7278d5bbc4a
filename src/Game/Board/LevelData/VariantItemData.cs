using System.Linq;

namespace Nimbril;

/// <summary>A car that a variant puts into a cell, in the place of the one that stands there.</summary>
public sealed record VariantItemData(int Row, int Column, EntityColor Color, Direction Direction)
{
    public string Serialize() => string.Join(LevelData.ParamSeparator, Row, Column, Color.ToId(), Direction.ToId());

    /// <summary>Missing numbers read as 0.</summary>
    public static VariantItemData Deserialize(string json)
    {
        var numbers = JsonHelper.GetInts(json, LevelData.ParamSeparator);
        return new VariantItemData(Get(0), Get(1), LevelData.ToColor(Get(2)), LevelData.ToDirection(Get(3)));

        int Get(int index) => numbers.ElementAtOrDefault(index);
    }
}
