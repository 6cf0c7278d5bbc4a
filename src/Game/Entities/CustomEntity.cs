namespace Nimbril;

/// <summary>Holds a layer of a cell for something that is drawn elsewhere.</summary>
public sealed class CustomEntity : Entity
{
    private EntityType _type = EntityType.None;

    public override EntityType Type => _type;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => true;

    public void Construct(EntityType type) => _type = type;

    public override void SetSortingLayerID(int sortingLayerID) { }

    public override void SetSortingOrder(int sortingOrder) { }

    public override void AddSortingOrder(int deltaSortingOrder) { }
}
