namespace MatchThree;

/// <summary>Lies under the pieces, and is never hit.</summary>
public abstract class BotItem : Item
{
    protected override int RestingOrder => -1;

    protected override void EnterCell(Cell cell) => cell.AddBotItem(this);

    public override void RemoveFromCell() => Cell?.RemoveBotItem(this);

    public override void SetOrientation(Direction direction)
    {
        base.SetOrientation(direction);
        RefreshDirection();
    }

    private void RefreshDirection() => Picture.transform.LocalAngle = GetAngle(Orientation);

    protected abstract float GetAngle(Direction orientation);
}

public sealed class RailRoad : BotItem
{
    protected override float GetAngle(Direction orientation) => orientation.IsVertical() ? 90 : 0;
}

/// <summary>Its drawing joins the left side with the lower one.</summary>
public sealed class RailRoadCurve : BotItem
{
    /// <summary>The orientation of the curve between two sides of a cell.</summary>
    public static Direction Joining(Direction side, Direction other)
        => (side == Direction.Left || other == Direction.Left, side == Direction.Down || other == Direction.Down) switch
        {
            (true, true) => Direction.Down,
            (true, false) => Direction.Up,
            (false, true) => Direction.Right,
            _ => Direction.Left,
        };

    protected override float GetAngle(Direction orientation)
        => orientation switch { Direction.Up => -90, Direction.Left => 180, Direction.Right => 90, _ => 0 };
}
