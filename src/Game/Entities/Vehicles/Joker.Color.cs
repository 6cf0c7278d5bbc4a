namespace Nimbril;

/// <content>The rule by which it chooses; previews ask it too.</content>
public sealed partial class Joker
{
    /// <summary>
    /// The colour of the longest run that it would join. A goal next door counts more than a single car; without any
    /// car it takes what it finds around it.
    /// </summary>
    public static EntityColor GetChangeColor(Cell endCell, Direction direction)
    {
        if (endCell.GetEntity(EntityType.ColorChanger) is { } changer)
            return changer.Color;

        var (row, column) = (endCell.Row, endCell.Column);
        var ahead = GetRun(row, column, direction);
        var behind = GetRun(row, column, direction.Reverse());
        var left = GetRun(row, column, direction.GetLeft());
        var right = GetRun(row, column, direction.GetRight());
        var best = Better(Join(ahead, behind), Join(left, right));

        var color = best.Color;
        if (color == EntityColor.None)
        {
            color = _board.GetNeighbourTargetColor(row, column, direction);
            if (color == EntityColor.None && _board.GetNeighbourCell(endCell, direction) is { HasCover: false } next
                && next.GetCar() is { } car)
                color = car.Color;
            if (color == EntityColor.None)
                color = _board.GetNeighbourColor(row, column, direction);
        }
        else if (best.Count <= 1 && _board.GetNeighbourTargetColor(row, column, direction) is not EntityColor.None and var target)
        {
            color = target;
        }
        return color == EntityColor.None && _board.GetUniqueColor(out var unique) ? unique : color;
    }

    private static (EntityColor Color, int Count) GetRun(int row, int column, Direction direction)
    {
        var color = EntityColor.None;
        var count = _board.GetMatchingCount(row, column, direction, ref color);
        return (color, count);
    }

    /// <summary>Two runs of one colour on both sides count together, else the longer one; the first when equal.</summary>
    private static (EntityColor Color, int Count) Join((EntityColor Color, int Count) first, (EntityColor Color, int Count) second)
        => first.Color == second.Color ? (first.Color, first.Count + second.Count) : Better(first, second);

    private static (EntityColor Color, int Count) Better((EntityColor Color, int Count) first, (EntityColor Color, int Count) second)
        => second.Count > first.Count ? second : first;

    /// <summary>The colour with the largest count; the first of equals.</summary>
    public static EntityColor GetChangeColor(
        EntityColor color1, int count1, EntityColor color2, int count2, EntityColor color3, int count3)
        => Better(Better((color1, count1), (color2, count2)), (color3, count3)).Color;

    public static EntityColor GetChangeColor(
        EntityColor color1, int count1, EntityColor color2, int count2, EntityColor color3, int count3, EntityColor color4, int count4)
        => Better(Better((color1, count1), (color2, count2)), Better((color3, count3), (color4, count4))).Color;
}
