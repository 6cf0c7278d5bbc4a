using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;

/// <summary>
/// Stands on a counter and lets the icons of its kind fly there. They only show what is booked already: each one that lands
/// tells the counter its share by <see cref="EventID.ItemChanged"/>.
/// </summary>
public sealed class CollectItemRewards : Component
{
    private const float TargetScaleFactor = 1.1f;
    private const float DurationTargetScale = 0.15f;
    private const float DelayMoveItem = 0.1f;

    /// <summary>In the order of their launch; the last ones may still wait for it.</summary>
    private readonly List<MovingItemReward> _activeMovingItems = [];

    private RewardFlights? _flights;
    private ActionBehaviour? _pulse;
    private int _waitingCount;
    private float _untilLaunch;

    public ItemType ItemType { get; set; }

    /// <summary>What swells while icons arrive.</summary>
    public Transform? TargetScale { get; set; }

    /// <summary>The reach of the box, below the start, in which the icons scatter; in world units.</summary>
    public Vector2 Scatter { get; set; } = new(0.5f, 0.5f);

    /// <summary>Sends an item flying, and calls back when all icons have landed: at once if no counter takes it.</summary>
    public static void Fly(ItemData itemData, Vector3 position, Callback? onLanded = null)
    {
        Messenger.Broadcast(EventID.CollectReward, itemData, position);
        WhenLanded(onLanded);
    }

    /// <summary>Calls back when no icon is in the air any more: at once if none is.</summary>
    public static void WhenLanded(Callback? callback)
    {
        if (RewardFlights.IsFlying)
            RewardFlights.Instance.WhenLanded(callback);
        else
            callback?.Invoke();
    }

    protected override void OnEnabled() => Messenger.AddListener<ItemData, Vector3>(EventID.CollectReward, OnMovingItems);

    /// <summary>What is in the air lands at once, so that nobody waits for it.</summary>
    protected override void OnDisabled()
    {
        Messenger.RemoveListener<ItemData, Vector3>(EventID.CollectReward, OnMovingItems);
        _waitingCount = 0;
        while (_activeMovingItems.Count > 0 && _flights.Exists())
            MovingItemComplete(_activeMovingItems[0]);
    }

    protected override void OnFrame()
    {
        if (_waitingCount == 0 || (_untilLaunch -= Clock.DeltaTime) > 0)
            return;
        _untilLaunch += DelayMoveItem;
        var icon = _activeMovingItems[^_waitingCount--];
        var way = new Vector3(Chance.Effects.Range(-Scatter.X, Scatter.X), -Chance.Effects.Range(Scatter.Y, 2 * Scatter.Y), 0);
        Launch(icon, icon.transform.Position + way);
    }

    private void Launch(MovingItemReward icon, Vector3 scatterPoint) => icon.MoveItem(scatterPoint, () => MovingItemComplete(icon));

    private void OnMovingItems(ItemData itemData, Vector3 position)
    {
        if (itemData.itemType == ItemType)
            Take(itemData, position);
    }

    /// <summary>Lets the item fly here and nowhere else.</summary>
    /// <param name="sprite">Instead of the item's own picture.</param>
    public void Take(ItemData itemData, Vector3 position, Sprite? sprite = null)
    {
        var amount = itemData.ImmutableNumber;
        var isSingle = amount < 0 || itemData.itemType.ExceptionItemType(includeUnlimitedLive: true);
        // Fewer lives than none are minutes without limit, and must not land as one life more.
        var kind = itemData.itemType == ItemType.Live && amount < 0 ? ItemType.UnlimitedLive : itemData.itemType;
        var flight = new MovingItemRewardData(kind, position, transform, isSingle ? 1 : amount);
        if (flight.Number == 0)
            return;
        _flights = RewardFlights.Instance;
        for (var i = 0; i < flight.Number; i++)
        {
            var icon = _flights.TakeIcon();
            icon.SetSprite(flight, flight.GetShare(i), sprite ?? UIFactory.GetSpriteItemRewards(kind, itemData.number));
            _activeMovingItems.Add(icon);
        }
        _waitingCount += flight.Number;
        _untilLaunch = DelayMoveItem;
        Pulse(TargetScaleFactor);
    }

    private void MovingItemComplete(MovingItemReward icon)
    {
        _activeMovingItems.Remove(icon);
        if (_activeMovingItems.Count == 0)
            Pulse(1);
        _flights!.Land(icon);
    }

    private void Pulse(float scale)
    {
        _pulse.OrNull()?.Destroy();
        _pulse = TargetScale.OrNull()?.ScaleTo(scale, DurationTargetScale);
    }
}
