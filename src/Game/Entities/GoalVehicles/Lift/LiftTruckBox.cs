/*
 * Takes a box from empty pallet to collected goal. The first accepted hit makes it Ready and shows
 * the box; if a truck in a neighbour cell faces it, OnDamaged has that truck link it after a
 * delay. Otherwise it waits until a truck stops in front of it and calls TryLinkBox. The truck
 * sets Linked and calls OnLink, and on leaving the board calls OnLiftTruckExited, which reports
 * the goal, spawns the score and collects the box.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>An empty pallet until a hit puts the box on it; then a <see cref="LiftTruck"/> can carry it off.</summary>
public sealed class LiftTruckBox : Entity
{
    public const float DamageDuration = 0.5f;
    public const float LinkTruckDuration = 0.1f;
    public const float LinkOffset = 0.1f;

    /// <summary>
    /// 0.45 seconds, so the truck reaches for the box just before the damage time is over.
    /// </summary>
    private const float LinkDelay = DamageDuration - 0.05f;

    /// <summary>Or the rail of a highway would hide the pallet.</summary>
    private const float HighwayOffsetY = 0.05f;

    /// <summary>
    /// Pairs of time and height: 0 at the start, 0.175 after 0.075 seconds, then back to 0.1 at 0.1
    /// seconds, so the pallet overshoots and settles.
    /// </summary>
    private static readonly FloatDiagram _linkDiagram
        = new(0, 0, 0.75f * LinkTruckDuration, LinkOffset + 0.075f, LinkTruckDuration, LinkOffset);

    private SpriteRenderer _padRenderer = null!;
    private GameObject _box = null!;

    public override EntityType Type => EntityType.LiftTruckBox;

    public override bool IsAnchored => Linked;

    public override bool Target => true;

    public override int Score => Configs.LiftTruckBoxScore;

    public bool Ready { get; private set; }

    /// <summary>A truck has it, and no other can take it.</summary>
    public bool Linked { get; set; }

    protected override void OnCreate()
    {
        _padRenderer = GetComponentInChildren<SpriteRenderer>()!;
        _box = gameObject.GetChildBFS("Box", includeInactive: true)!;
    }

    /// <summary>Over the fork.</summary>
    public override void SetSortingOrder(int sortingOrder) => base.SetSortingOrder(sortingOrder + 3);

    /// <summary>The direction of the truck that will come.</summary>
    public void SetDirection(Direction direction)
    {
        _padRenderer.Sprite = EntityFactory.Instance!.GetLiftTruckBoxPad(direction);
        if (!InfoOnly && !Linked && direction.IsHorizontal() && HighwayController.IsOnHorizontalHighway(Row, Column))
            _padRenderer.gameObject.At(0, HighwayOffsetY);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        // A hit that has no effect gives -1: the box is there already, or the damage is neither an
        // adjacent match nor a special car.
        if (Ready || !(damageType == DamageType.MatchingAdjacent || damageType.IsSpecialCar()))
            return -1;
        var time = InfoOnDamaged();
        if (FindTruck() is not { } truck)
            return time;
        // The truck may be gone when the delay ends, hence OrNull. TryLinkBox also checks anew
        // that it is unloaded and still faces a ready, unlinked box.
        DelayCall(LinkDelay, () => truck.OrNull()?.TryLinkBox(null));
        // 0.5 + 0.1 + 0.1 = 0.7 seconds, which covers the link that starts at 0.45 and takes about
        // 0.2.
        return time + LiftTruck.LinkBoxDuration + LinkTruckDuration;
    }

    private LiftTruck? FindTruck()
    {
        LiftTruck? found = null;
        _board.BrowseNeighbourCells(Cell!, (cell, side) =>
        {
            // The truck must look back at the box: one in the cell to the left counts only if it
            // faces right. Returning false ends the search at the first match.
            found = cell.Object is LiftTruck truck && truck.Direction == side.Reverse() ? truck : null;
            return found is null;
        });
        return found;
    }

    /// <summary>Any kind of hit.</summary>
    public float InfoOnDamaged()
    {
        Ready = true;
        SoundManager.PlaySound(SoundFactory.TargetDamaged);
        PlayEffect(EffectFactory.Instance?.LiftTruckBoxDamaged, CellPosition);
        _box.SetActive(true);
        _padRenderer.PlayAction(AnimationConfig.TrafficConeDamaged);
        return DamageDuration;
    }

    public void OnLink(Callback? callback)
        => this.PlayAction(Sequence.Create(Move1D.CreateMoveLocalY(_padRenderer, DiagramFloatController.Create(_linkDiagram, -1)),
            callback));

    public void OnLiftTruckExited(Callback? callback)
    {
        BroadcastTarget();
        SpawnScore(0, isSmall: true);
        OnCollect(callback);
    }

    public void InfoReset()
    {
        (Ready, Linked) = (false, false);
        // Takes back the lift that OnLink leaves on the pallet.
        _padRenderer.ResetLocalPosition();
        _box.SetActive(false);
    }
}

public static partial class Configs
{
    public const int LiftTruckBoxScore = 200;
}
