namespace Nimbril;

/// <summary>Stands in a further cell of something that covers several, and answers there for its group.</summary>
public sealed class EntityItem : Entity
{
    private EntityType _entityType;
    private bool _isTarget;
    private EntityGroup? _group;

    public EntityGroup? Group => _group;

    /// <summary>Refuses every vehicle.</summary>
    public bool EnterBlocked { get; set; }

    public bool SkipSetSorting { get; set; }

    public EntityColor ItemColor { get; set; } = EntityColor.None;

    /// <summary>Without a group it is the second cell of a long vehicle.</summary>
    public void Construct(EntityType entityType, bool isTarget, EntityGroup? group)
        => (_entityType, _isTarget, _group) = (entityType, isTarget, group);

    public override EntityType Type => _entityType;

    public override bool Target => _isTarget;

    public override EntityColor Color => ItemColor;

    public override bool Coverable => _group?.Coverable ?? false;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => true;

    public override bool EnableToEnter(EntityType entityType, Direction direction) => !EnterBlocked && Layer != EntityLayer.Object;

    public override void SetSortingLayerID(int sortingLayerID)
    {
        if (!SkipSetSorting)
            base.SetSortingLayerID(sortingLayerID);
    }

    public override void SetSortingOrder(int sortingOrder)
    {
        if (!SkipSetSorting)
            base.SetSortingOrder(sortingOrder);
    }

    /// <summary>A long vehicle shines once, from its front.</summary>
    public override float OnHighlight(int index, bool isSkip) => this.HasComponent<Vehicle>() ? -1 : base.OnHighlight(index, isSkip);

    public override bool CanHighlightJump() => false;

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => _group?.OnItemDamaged(this, damageType, damageInfo) ?? -1;
}
