using System;
using System.Globalization;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// The goal counter. What the level counts is taken at once, but shows when it has flown here. Without a kind of goal
/// the board has to be cleared of its cars.
/// </summary>
public sealed class TargetController : StaticSingleton<TargetController>
{
    private const float LongestFlight = 4;
    private const float LongestPause = 1;

    private TargetType _targetType = TargetType.None;
    private int _total;
    private int _remaining;
    private int _shown;
    private int _collecting;
    private Callback? _finishedCallback;
    private int _waits;
    private bool _isHidden;
    private ActionBehaviour? _collectEndAction;

    public Image Icon { get; set; } = null!;

    public UiText CountText { get; set; } = null!;

    /// <summary>Shows in place of a zero.</summary>
    public GameObject Tick { get; set; } = null!;

    /// <summary>Nothing is left to do, though some things may still be in flight.</summary>
    public bool Finished => _remaining < 1;

    /// <summary>One thing is left, or at most a quarter.</summary>
    public bool IsNearlyDone => _remaining <= Math.Max(1, _total / 4);

    public bool Collecting => _collecting > 0;

    /// <summary>The coin bar is there. It comes down just where the goal stands in an upright window.</summary>
    public bool IsAside { get; set; }

    protected override void OnFrame()
    {
        if (_isHidden == (IsAside && !Screen.IsWide))
            return;
        _isHidden = !_isHidden;
        gameObject.StopAllActions();
        gameObject.ScaleTo(_isHidden ? 0 : 1, 0.15f);
    }

    public void Construct(TargetType targetType, int count)
    {
        (_targetType, _total, _remaining, _collecting) = (targetType, count, count, 0);
        if (targetType == TargetType.None)
        {
            MainGameEvent.AddListener(MainGameEventID.BoardLoaded, () => Show(_total = _remaining = Board.Instance.Cars.Count));
            MainGameEvent.AddListener<Car>(MainGameEventID.CarAdded, OnCarAdded);
            MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, OnCarRemoved);
        }
        else
        {
            MainGameEvent.AddTargetListener(OnTargetAchieved);
        }
        Icon.Sprite = UIFactory.Instance?.GetTarget(targetType);
        Show(_remaining);
    }

    private void OnCarAdded(Car car) => Show(++_remaining);

    private void OnCarRemoved(Car car, CarRemovedType removedType) => Show(--_remaining);

    private void OnTargetAchieved(TargetType targetType)
    {
        if (targetType != _targetType || _remaining < 1)
            return;
        _remaining--;
        _collecting++;
    }

    /// <summary>Something has arrived. Only what the goal has taken lowers the count.</summary>
    public void OnTargetCollected()
    {
        if (_targetType == TargetType.None || _collecting < 1)
            return;
        _collecting--;
        SoundManager.PlaySound(SoundFactory.TargetCollected);
        Icon.gameObject.Replay(ref _collectEndAction, MainGameConfig.Instance!.AnimCollectTargetEnd);
        EffectHelper.Create(EffectFactory.Instance?.EffectMoveToTarget, Icon.transform.Position with { Z = 0 })?.ShowAboveInterface();
        Show(Math.Max(_shown - 1, 0));
        if (_collecting == 0)
            EndCollecting();
    }

    /// <summary>
    /// Calls back when the last thing in flight has arrived, at once when none is. One that is destroyed on its way doesn't hold it up,
    /// and while the goal isn't reached the game waits only for a moment.
    /// </summary>
    public void WaitCollecting(Callback callback)
    {
        _finishedCallback = callback;
        if (!Collecting)
        {
            EndCollecting();
            return;
        }
        var wait = ++_waits;
        MainGame.Instance.DelayCall(Finished ? LongestFlight : LongestPause, () =>
        {
            if (wait == _waits)
                EndCollecting();
        });
    }

    private void EndCollecting()
    {
        var callback = _finishedCallback;
        _finishedCallback = null;
        callback?.Invoke();
    }

    private void Show(int count)
    {
        if (count < _shown)
            Entity.PlayHighlight(count > 0 ? CountText.gameObject : Tick);
        _shown = count;
        CountText.Text = count.ToString(CultureInfo.InvariantCulture);
        CountText.gameObject.SetActive(count > 0);
        Tick.SetActive(count <= 0);
    }
}
