/*
 * Adds a body to the container truck: Construct sets the direction and then calls CreateBody, and
 * OnDirectionChanged runs TurnLongVehicle after the base has handled the turn.
 */
namespace Nimbril;

/// <summary>A container truck that is two cells long.</summary>
public sealed class ContainerTruck2 : ContainerTruck
{
    public override EntityType Type => EntityType.ContainerTruck2;

    public override bool IsAnchored => true;

    public override TripleSprite? Sprites => EntityFactory.Instance!.ContainerTruck2s;

    public void Construct(Direction direction)
    {
        SetDirection(direction);
        CreateBody();
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        TurnLongVehicle();
    }
}
