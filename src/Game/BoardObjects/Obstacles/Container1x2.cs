/*
 * Covers two cells with a box that takes two hits, the first of which removes the chain. Once the
 * board is loaded, it makes one hide controller for each cell, and UnHide shows both again. Hits
 * on its own cell come through OnDamaged, those on the other through OnItemDamaged, which passes
 * them on, so both wear down one level count. When the level reaches 0, the box leaves its cells
 * first and only then shows what it hid.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A box over two cells, of no colour. No damage gets past it while it stands.</summary>
public sealed class Container1x2 : LineObstacle
{
    private GameObject _chain = null!;
    private EntityHideController? _hideController;
    /// <summary>
    /// For the second cell, whose item is _entityItems[0]; the first cell is the box's own.
    /// </summary>
    private EntityHideController? _hideController2;

    public override EntityType Type => EntityType.Container1x2;

    public override EntityType ItemType => Type;

    public override bool ItemEnterBlocked => true;

    public override bool ItemSkipSetSorting => true;

    public override int Score => Configs.Container1x2Score;

    public override bool Coverable => true;

    public override bool LayoutEnabled => false;

    public override bool BlockDamage => true;

    public override AudioClip? DestroyedSound => SoundFactory.Container;

    public override bool EnableToEnter(EntityType entityType, Direction direction) => false;

    protected override void OnCreate()
    {
        // The base finds _renderer, on which the bursting animation plays later.
        base.OnCreate();
        _chain = gameObject.GetChild("Chain")!;
    }

    public void Construct(bool isHorizontal)
    {
        InitLine(length: 2, isHorizontal, level: 2);
        // Without a cell there is nothing to hide, so both controllers stay null and UnHide does
        // nothing.
        if (Cell is not null)
            MainGameEvent.AddListener(MainGameEventID.BoardLoaded, OnBoardLoaded);
    }

    /// <summary>By now everything stands on its cells.</summary>
    private void OnBoardLoaded()
    {
        _hideController = Cell?.CreateEntityHideController();
        _hideController2 = _entityItems[0].Cell?.CreateEntityHideController();
        if (!_isHorizontal)
            AddSortingOrder(SortingOrders.ObjectAboveStep);
    }

    private void UnHide()
    {
        _hideController?.Show(vehicleEnabled: true);
        _hideController2?.Show(vehicleEnabled: true);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        var time = base.OnDamaged(damageType, damageInfo);
        // Holds for a refused hit as well as for one that it survives. After the last hit the
        // level is 0 and this is skipped.
        if (_level > 0)
            Cell?.BreakOnDamaged();
        return time;
    }

    /// <summary>
    /// OnDamaged sees to the box's own cell; the cell of the item that was hit is added here.
    /// </summary>
    public override float OnItemDamaged(EntityItem item, DamageType damageType, DamageInfo? damageInfo)
    {
        var time = OnDamaged(damageType, damageInfo);
        if (_level > 0)
            item.Cell?.BreakOnDamaged();
        // A refused hit gives -1, which becomes 0 here: a hit of a kind that is neither a match
        // nor a special car returns 0 from this cell.
        return System.Math.Max(time, 0);
    }

    protected override void PlayDamagedEffect()
    {
        PlayEffect(EffectFactory.Instance!.ContainerChain, transform.Position with { Y = _chain.transform.Position.Y });
        _chain.SetActive(false);
    }

    /// <summary>
    /// Replaces the base method without calling it. Removing a colour from the board is left out,
    /// as InitLine gave the box none.
    /// </summary>
    protected override float OnDestroyed(DamageType damageType)
    {
        var isMatch = damageType == DamageType.MatchingAdjacent;
        if (!isMatch)
            PlayEffect(EffectFactory.Instance!.ContainerDestroyed);
        SoundManager.PlaySound(DestroyedSound);
        // Must come before OnDestroyedCallback, which may show the hidden things at once.
        RemoveFromCells(blockDamage: isMatch);
        SpawnScore(0, isSmall: true);
        return OnDestroyedCallback(damageType);
    }

    protected override float OnDestroyedCallback(DamageType damageType)
    {
        if (damageType != DamageType.MatchingAdjacent)
        {
            UnHide();
            this.PlayAction(CreateDestroyedAction()).SetFinishType(FinishType.DestroyGameObject);
            return DestroyedTime;
        }
        _renderer.PlayAction(AnimationConfig.ContainerDamaged);
        // The contents return at 0.375, while the box lasts until 0.5.
        SelfDelayCall(Container.ShowCarDelay, UnHide);
        SelfDelayCall(DamagedTime, gameObject.Destroy);
        return DamagedTime;
    }
}

public static partial class Configs
{
    public const int Container1x2Score = 200;
}
