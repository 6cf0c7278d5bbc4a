using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

/// <summary>
/// The icons of all counters of a scene, drawn above its popups. Nothing can be touched while one is in the air. It goes
/// with its scene, so a flight that a change of scene cuts short leaves no count behind.
/// </summary>
internal sealed class RewardFlights : DestroyableSingletonBehaviour<RewardFlights>
{
    private readonly List<MovingItemReward> _movingItems = [];
    private GameObject? _canvas;
    private Callback? _onLanded;
    private IDisposable? _hold;
    private int _totalItem;

    public static bool IsFlying => Active && Instance._totalItem > 0;

    public void WhenLanded(Callback? callback) => _onLanded += callback;

    public MovingItemReward TakeIcon()
    {
        _totalItem++;
        _hold ??= UserInput.Hold(this);
        if (_movingItems.Find(static icon => !icon.activeSelf) is { } free)
            return free;
        _canvas ??= GameObject.CreateRect("Flights")
            .With<Canvas>(static canvas => canvas.SortingOrder = SortingOrders.Gate - 1).With<CanvasScaler>();
        _movingItems.Add(MovingItemReward.Create(_canvas));
        return _movingItems[^1];
    }

    public void Land(MovingItemReward icon)
    {
        icon.Land();
        if (--_totalItem > 0)
            return;
        _hold?.Dispose();
        var onLanded = _onLanded;
        (_onLanded, _hold) = (null, null);
        Messenger.Broadcast(EventID.MovingItemRewardCompleted);
        onLanded?.Invoke();
    }
}
