namespace Nimbril;

/// <summary>A container truck that is two cells long.</summary>
public sealed class ContainerTruck2 : ContainerTruck
{
    private EntityItem? _body;

    public override EntityType Type => EntityType.ContainerTruck2;

    public override bool IsAnchored => true;

    public override TripleSprite? Sprites => EntityFactory.Instance!.ContainerTruck2s;

    public void Construct(Direction direction)
    {
        SetDirection(direction);
        _body = CreateBody();
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        TurnLongVehicle(_body);
    }

    public override void RemoveFromCell()
    {
        base.RemoveFromCell();
        _body?.RemoveFromCell();
    }

    public override void AddToCell(Cell cell)
    {
        base.AddToCell(cell);
        AddBodyToCell(_body);
    }
}
