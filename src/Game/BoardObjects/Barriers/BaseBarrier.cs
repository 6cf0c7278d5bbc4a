/*
 * Ties each cell of a barrier to one shared controller, which supplies the direction and takes the
 * sorting order and the damage, so Construct must run before any of these is used.
 */
namespace Nimbril;

/// <summary>What the cells of a barrier hold. Its controller draws it all, and only the head feels a hit.</summary>
public abstract class BaseBarrier : Entity
{
    protected BaseBarrierController _controller = null!;

    public bool IsHead { get; private set; }

    public override Direction Direction => _controller.Direction;

    public override bool LayoutEnabled => false;

    public override bool IsAnchored => true;

    public void Construct(BaseBarrierController controller, bool isHead) => (_controller, IsHead) = (controller, isHead);

    public override void SetSortingOrder(int sortingOrder)
    {
        if (IsHead)
            _controller.SetSortingOrder(sortingOrder);
    }

    public override bool CanHighlightJump() => false;

    public override bool HasBonusScore() => IsHead && _controller.Length > 0;

    /// <summary>
    /// A special car passes -1, which stands for all segments, and another matching hit passes 1.
    /// Body cells and other damage never reach the controller.
    /// </summary>
    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => IsHead && damageType.IsMatchingAdjacentOrSpecialCar() ? _controller.OnDamaged(damageType.IsSpecialCar() ? -1 : 1) : -1;
}
