using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Belongs to a vehicle and flies there when a match next to it, of its colour if it has one, sets it free.</summary>
public sealed class VehiclePart : Entity
{
    public const float MoveDuration = 0.2f;

    private const float EndScale = 0.3f;

    private EntityType _entityType = EntityType.None;
    private EntityColor _color = EntityColor.None;

    public VehicleGroup? Group { get; set; }

    /// <summary>Where it flies to: its place on the vehicle, which a belt may have carried away. Without a group it stays.</summary>
    public Vector3 PartPos => Group.OrNull()?.GetPartPosition(this) ?? transform.Position;

    public override EntityType Type => _entityType;

    public override EntityColor Color => _color;

    public float DamageDuration => MoveDuration + (Group?.GetChangeDuration(this) ?? 0);

    public void Construct(EntityType entityType, EntityColor color) => (_entityType, _color) = (entityType, color);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => IsHitBy(damageType, damageInfo) ? OnCollected() : -1;

    public float OnCollected()
    {
        _board.RemoveColor(_color);
        RemoveFromCell();
        AddSortingOrder(SortingOrders.ObjectAboveStep);
        return PlayCollected(info: false);
    }

    public float PlayCollected(bool info)
    {
        if (info && Group is not null)
            SetSortingOrder(Group.SortingOrder + 1);
        this.PlayAction(Sequence.Create(
            Parallel.Create(Move.Create(this, PartPos, MoveDuration, Easers.SineOut), Scale.Create(this, 1, EndScale, MoveDuration)),
            CallFunc.Create(() =>
            {
                Group.OrNull()?.OnPartCollected(this);
                if (info)
                    Hide();
                else
                    gameObject.Destroy();
            })));
        return DamageDuration;
    }

    public float InfoOnDamaged() => PlayCollected(info: true);

    public void InfoReset() => Show();
}
