using System;
using Engine;

namespace Nimbril;

/// <summary>
/// One challenge is current at any time, a rush or an adventure. This begins the next when its day is over. It lives in the scene
/// that first asks for it, so nothing changes under a level; the static questions only read the record.
/// </summary>
public sealed partial class RushManager : Component
{
    private static readonly PerGame<RushManager?> _instance = new();

    private TimeCountdown2? _countdown;
    private Callback? _onFinish;
    private Callback<string>? _onCountdown;
    private Callback? _onStartRush;
    private Callback? _onRushEnded;

    /// <summary>Asking for it begins a challenge if one is due.</summary>
    public static RushManager instance
    {
        get
        {
            var manager = _instance.Value = _instance.Value.OrNull() ?? new GameObject(nameof(RushManager)).AddComponent<RushManager>();
            if (manager._countdown is null && IsRushUnlocked)
                manager.CreateCountdown();
            return manager;
        }
    }

    public static bool Active => _instance.Value.Exists();

    /// <summary>Each second, with <see cref="CountdownText"/>.</summary>
    public static event Callback<string>? OnCountdown
    {
        add => instance._onCountdown += value;
        remove => _instance.Value?._onCountdown -= value;
    }

    public static event Callback? OnStartRush
    {
        add => instance._onStartRush += value;
        remove => _instance.Value?._onStartRush -= value;
    }

    public static event Callback? OnRushEnded
    {
        add => instance._onRushEnded += value;
        remove => _instance.Value?._onRushEnded -= value;
    }

    /// <summary>The time until the end; after it, until the next challenge.</summary>
    public string CountdownText { get; private set; } = "";

    /// <summary>Its map is open, and the record must not change in the middle of a jump or a claim.</summary>
    internal bool IsHeld { get; set; }

    /// <summary>The next challenge only waits for <see cref="IsHeld"/>.</summary>
    internal bool IsStartDue { get; private set; }

    public static int MaxLevel => Type.GetMaxLevel();

    public static int LevelPerZone => Type.GetLevelsPerStage();

    public static int CurrentLevel { get => GamePrefs.CurrentChallengeLevel; set => GamePrefs.CurrentChallengeLevel = value; }

    public static int NextLevel { get => GamePrefs.CurrentChallengeNextLevel; set => GamePrefs.CurrentChallengeNextLevel = value; }

    public static int StartLevel => (CurrentLevel - 1) / LevelPerZone * LevelPerZone + 1;

    public static int EndLevel => StartLevel + LevelPerZone - 1;

    public static bool IsWinStage => CurrentLevel == EndLevel;

    public static bool IsWinRush => NextLevel > MaxLevel;

    public static bool IsRushEnded => IsWinRush || GamePrefs.CurrentChallengeEnded;

    public static bool IsRushStarted => !(EndTime < TimeHelper.Now);

    public static bool IsRushUnlocked => GamePrefs.RushUnlocked || GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.LevelRush;

    public static DateTime? EndTime => GamePrefs.CurrentChallengeEndTime;

    public static int RestTime => Type switch
    {
        ChallengeType.Rush => RushConfig.RestTime,
        ChallengeType.Adventure => AdventureConfig.RestTime,
        _ => 0,
    };

    private static ChallengeType Type => GamePrefs.CurrentChallengeType;

    public static IChallenge? GetSaga()
    {
        var parent = instance.transform;
        Pellwright.IPool? map = Type switch
        {
            ChallengeType.Rush => PanelHelper.GetInstance<IRush>(parent),
            ChallengeType.Adventure => PanelHelper.GetInstance<IAdventure>(parent),
            _ => null,
        };
        return map?.GetComponent<IChallenge>();
    }

    private void CreateCountdown()
    {
        _countdown = gameObject.AddComponent<TimeCountdown2>();
        _countdown.OnCountdown = text =>
        {
            CountdownText = text;
            _onCountdown?.Invoke(text);
        };
        if (IsRushEnded)
            SetNextTime();
        else
            SetEndRushCountdown();
        IsStartDue |= GamePrefs.HasLeftChallenge;
        OnFrame();
    }

    /// <summary>What was left of the old challenge stays the player's. One that a wrong clock has interrupted goes on.</summary>
    public void StartRush()
    {
        IsStartDue = false;
        OweUnclaimedRewards();
        var goesOn = GamePrefs.HasLeftChallenge;
        UserData.LeaveChallenge(Type, goesOn);
        if (!goesOn)
            GamePrefs.StartChallenge(NextChallengeType());
        Log.Info($"Challenge {Type} started");
        SetEndRushCountdown();
        _onStartRush?.Invoke();
    }

    private void RushEnded()
    {
        _onRushEnded?.Invoke();
        GamePrefs.CurrentChallengeStarted = false;
        SetNextTime();
        OnFrame();
    }

    private void RushAppeared() => IsStartDue = true;

    private void SetEndRushCountdown() => CountDownTo(EndTime, RushEnded);

    private void SetNextTime() => CountDownTo(EndTime?.AddSeconds(RestTime), RushAppeared);

    private void CountDownTo(DateTime? time, Callback onFinish)
    {
        _countdown?.FinishTime = time;
        _onFinish = onFinish;
    }

    /// <summary>By the clock itself: the countdown never finishes for a time that is past already.</summary>
    protected override void OnFrame()
    {
        if (_onFinish is { } onFinish && _countdown is not null
            && TimeHelper.IsNullOrLessThanCurrentTime(_countdown.FinishTime.WithinWait(RushConfig.TotalSeconds)))
        {
            _onFinish = null;
            onFinish();
        }
        if (IsStartDue && !IsHeld)
            StartRush();
    }

    /// <summary>Each type comes as often in a row as the remote values say. Counts the answer as played.</summary>
    private static ChallengeType NextChallengeType()
    {
        var next = GamePrefs.CurrentChallengePlayCount < RemoteConfig.GetChallengeCount(Type) ? Type : GetOtherType();
        GamePrefs.CurrentChallengePlayCount = next == Type ? GamePrefs.CurrentChallengePlayCount + 1 : 1;
        return GamePrefs.CurrentChallengeType = next;
    }

    private static ChallengeType GetOtherType()
    {
        if (Type == ChallengeType.Adventure)
            return RemoteConfig.GetChallengeCount(ChallengeType.Rush) > 0 ? ChallengeType.Rush : Type;
        GamePrefs.AdventureUnlocked |= LevelUnlockFunctionScriptableObject.AdventureUnlocked;
        return GamePrefs.AdventureUnlocked && RemoteConfig.GetChallengeCount(ChallengeType.Adventure) > 0
            ? ChallengeType.Adventure
            : ChallengeType.Rush;
    }
}
