using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>
/// The map of an event whose levels stand in zones of equal size, with a present for each. By itself it shows the current
/// challenge; another event overrides where the record is read.
/// </summary>
public abstract partial class ChallengeBehaviour : SagaBehaviour, IChallenge, IPool, IExhibit
{
    /// <summary>In front of the main map and of the blur that may lie over that.</summary>
    private const int SortingOrder = Saga.SortingOrder + 2;

    private const int FirstButtonOrder = 10;

    /// <summary>The road may end so far below the upper edge of an upright window: the title hides that.</summary>
    private const float BehindTitle = 0.7f;

    private readonly List<IChallengeLevel> _levels = [];
    private IChallengeSaga _ichallenge = null!;
    private IAvatarMover _avatar = null!;
    private IUpdateSagaPosition _rollSaga = null!;
    private float _halfView;
    private bool _isWide;

    public abstract Type PoolType { get; }

    protected abstract EventScenery Scenery { get; }

    protected abstract IChallengeZoneBehaviour ZoneBehaviour { get; }

    /// <summary>A lost level sends the avatar back to the first one of its zone.</summary>
    protected virtual bool _IsResetOnLose => false;

    protected override int _LevelMax => RushManager.MaxLevel;

    protected override LevelType LevelType => GamePrefs.CurrentChallengeType.ToLevelType();

    protected virtual bool _IsWon => RushManager.IsWinRush;

    protected virtual bool _IsEnded => RushManager.IsRushEnded;

    /// <summary>The current level is the last of its zone.</summary>
    protected virtual bool _IsWinStage => RushManager.IsWinStage;

    protected virtual bool _HasLevelReward => RushManager.HasLevelReward;

    /// <summary>The player has asked for the next level.</summary>
    protected virtual bool _NewLevel { get => MainMenu.ChallengeNewLevel; set => MainMenu.ChallengeNewLevel = value; }

    /// <summary>Where the avatar stands.</summary>
    protected virtual int _CurrentLevel { get => RushManager.CurrentLevel; set => RushManager.CurrentLevel = value; }

    /// <summary>Where the last level has sent it.</summary>
    protected virtual int _NextLevel { get => RushManager.NextLevel; set => RushManager.NextLevel = value; }

    private int _LevelPerZone => ZoneBehaviour.LevelPerZone;

    private int _StartLevel => GetStartLevel(GetZoneIndex(_CurrentLevel));

    /// <summary>From 1. Later zones get no congratulation: they are paid after the jump.</summary>
    private int _CurrentZone => Math.Min(GetZoneIndex(_CurrentLevel) + 1, RushManager.TotalZone);

    private bool _HasReward => Enumerable.Range(0, _ichallenge.Zones.Count).Any(HasRewardInZone);

    private float HalfView => SagaCamera.Current?.OrthographicSize ?? MapLayout.ZoneHeight / 2;

    protected override LevelData? GetLevelData(int level) => PanelHelper.GetLevelData(level, LevelType);

    protected virtual bool IsClaimed(int indexZone) => RushManager.IsFreeRewardClaimed(indexZone);

    protected virtual bool HasRewardInZone(int indexZone) => RushManager.HasFreeReward(indexZone);

    /// <summary>Books the zone's present and shows it; calls back when that is closed.</summary>
    protected virtual void ClaimPreviousReward(int indexZone, Callback? callback) => RushManager.ClaimFreeReward(indexZone, callback);

    private int GetZoneIndex(int level) => (level - 1) / _LevelPerZone;

    private int GetStartLevel(int indexZone) => indexZone * _LevelPerZone + 1;

    private int GetEndlevelLevel(int indexZone) => (indexZone + 1) * _LevelPerZone;

    private IChallengeLevel GetButton(int level) => _levels[Math.Clamp(level, 1, _levels.Count) - 1];

    /// <summary>For the template of a map.</summary>
    internal static GameObject Build<T>(GameObject root) where T : ChallengeBehaviour, new()
        => root.Hidden().With<SortingGroup>(static group => group.SortingOrder = SortingOrder)
            .With<ChallengeSaga>().With<T>().With<RollSaga>();

    /// <summary>While the map is hidden, so that each part wakes complete.</summary>
    private void InitData()
    {
        var scenery = Scenery;
        var order = FirstButtonOrder;
        _ichallenge = GetComponent<IChallengeSaga>()!;
        _ichallenge.InitLevels(scenery,
            (zone, index) => order = zone.InitLevels(scenery, ZoneBehaviour, _levels, index, level => OnSelectLevel(level, null), order));
        _avatar = UIFactory.SagaUserAvatar!.Copy(transform).GetComponent<IAvatarMover>()!;
        _avatar.GetComponent<ISetSortingOrders>()!.SetSortingOrder(order);
        _rollSaga = GetComponent<IUpdateSagaPosition>()!;
    }

    /// <summary>The same map serves one edition after the other, so all that it shows is read anew.</summary>
    public void OnShowSaga()
    {
        if (_levels.Count == 0)
            InitData();
        gameObject.SetActive(true);
        SetBound();
        SetCurrentLevel();
        foreach (var zone in _ichallenge.Zones)
            zone.SetClaimed(IsClaimed(zone.IndexZone));
        ShowLevels();
    }

    private void SetCurrentLevel() => _rollSaga.SetPosition(GetScrollPosition(_CurrentLevel));

    private void ShowLevels()
    {
        foreach (var button in _levels)
            button.SetData(_CurrentLevel, _IsEnded);
        _avatar.gameObject.SetActive(false);
        if (_IsEnded)
            return;
        _avatar.SetTarget(GetButton(_CurrentLevel));
        _avatar.GetComponent<ISagaAvatar>()!.OnShow(force: true);
    }

    public void OnShowCompleted() => ShowRush();

    public void OnHideSaga()
    {
        Service.StopAllDelayTimes(this);
        gameObject.SetActive(false);
        MainGame.LevelType = LevelType.Saga;
    }

    private void SetBound()
    {
        (_halfView, _isWide) = (HalfView, Screen.IsWide);
        var reach = _ichallenge.BackgroundHeigh / 2 - _halfView;
        _rollSaga.OnSetBound(_isWide ? -reach : -reach - BehindTitle, reach);
    }

    /// <summary>The middle of the level's zone comes a little below that of the window, whose top is covered.</summary>
    private float GetScrollPosition(int level)
    {
        var zone = GetZoneIndex(Math.Min(level, _levels.Count));
        var middle = (GetButton(GetStartLevel(zone)).ItemTransform.Position + GetButton(GetEndlevelLevel(zone)).ItemTransform.Position) / 2;
        return -1 - transform.ToLocal(middle).Y;
    }

    /// <summary>The window may change its form at any time.</summary>
    protected override void OnFrame()
    {
        if (_levels.Count == 0 || (_halfView, _isWide) == (HalfView, Screen.IsWide))
            return;
        SetBound();
        _rollSaga.SetPosition(transform.Position.Y);
    }

    public void Exhibit() => OnShowSaga();
}
