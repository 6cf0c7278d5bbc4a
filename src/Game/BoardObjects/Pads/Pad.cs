namespace Nimbril;

/// <summary>Stands for a landing area in its top left cell. Its picture keeps its own place in the drawing order.</summary>
public sealed class Pad : Entity
{
    private EntityType _entityType;
    private PadController _padController = null!;

    public override EntityType Type => _entityType;

    public PadController Controller => _padController;

    public override bool LayoutEnabled => false;

    public void Construct(EntityType entityType, PadController padController)
        => (_entityType, _padController) = (entityType, padController);

    public override void SetSortingOrder(int sortingOrder) { }
}
