namespace Nimbril;

/// <summary>A cell that can only be entered along its road. What the level puts across it never drives.</summary>
public sealed class Highway : Entity
{
    public override EntityType Type => EntityType.Highway;

    public override bool HighlightEnabled => false;

    public bool Horizontal { get; private set; } = true;

    public void Construct(bool isHorizontal) => Horizontal = isHorizontal;

    /// <summary>The whole run is one picture, which its controller sorts.</summary>
    public override void SetSortingOrder(int sortingOrder) { }

    public override bool EnableToEnter(EntityType entityType, Direction direction) => !IsAcross(direction);

    private bool IsAcross(Direction direction) => Horizontal ? direction.IsVertical() : direction.IsHorizontal();

    public override void OnPlay(bool isTutorial)
    {
        if (Cell?.GetVehicle() is { } vehicle && IsAcross(vehicle.Direction))
            vehicle.IncreaseMoveDisabled();
    }
}
