using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Flies into its group at the first hit. Only the whole group counts for the goal.</summary>
public sealed class TargetPart : Entity
{
    public const float MoveDuration = 0.25f;

    private EntityType _entityType = EntityType.None;
    private EntityColor _color = EntityColor.None;

    public override EntityType Type => _entityType;

    public override bool Target => true;

    public override EntityColor Color => _color;

    public TargetGroup? Group { get; set; }

    /// <summary>Where its group is now, as a belt may have carried that away. Without a group it stays.</summary>
    public Vector3 TargetPos => Group.Exists() ? Group.CellPosition : transform.Position;

    public float DamageDuration => MoveDuration + (Group?.GetChangeDuration(this) ?? 0);

    public void Construct(EntityType entityType, EntityColor color) => (_entityType, _color) = (entityType, color);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => IsHitBy(damageType, damageInfo) ? OnCollected() : -1;

    public float OnCollected()
    {
        _board.RemoveColor(_color);
        RemoveFromCell();
        AddSortingOrder(SortingOrders.ObjectAboveStep);
        return Fly(gameObject.Destroy);
    }

    public float InfoOnDamaged()
    {
        if (Group is not null)
            SetSortingOrder(Group.SortingOrder + 1);
        return Fly(() => gameObject.SetActive(false));
    }

    private float Fly(Callback vanish)
    {
        this.MoveTo(TargetPos, MoveDuration, Easers.SineOut, () =>
        {
            Group.OrNull()?.OnPartCollected(this);
            vanish();
        });
        return DamageDuration;
    }
}
