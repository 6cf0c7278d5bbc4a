using System;
using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril.MiniGames;

/// <summary>A mini game on the main board. It costs no life, changes nothing in the saga, and a win brings one reward.</summary>
internal abstract class MiniGameController(MainGame mainGame) : GameController(mainGame)
{
    private List<ItemData> _rewards = [];

    public override int MaxSameColor => 2;

    public override int ColorRepeat => 2;

    public override bool RemoveColorEnabled => false;

    protected abstract TextID Title { get; }

    protected abstract Sprite? Icon { get; }

    private TargetType Goal => MainGame.LevelData.TargetType;

    public override void Init()
    {
        // The number is never shown; it decides the district and the tune.
        MainGame.Level = Math.Min(GamePrefs.CurrentLevel, Configs.MAX_LEVEL);
        MainGame.LevelIcon = Icon;
        MainGame.SetWinPoints(0, 1);
    }

    public override void ShowStart(Callback callback) => SetTitle(PanelHelper.ShowStartLevel(Goal, callback));

    public override void ShowOutOfSpace(Callback callback) => PanelHelper.ShowLevelMessage(MainGame.OutOfSpaceMessage, Goal, callback);

    public override void ShowNoMoreMoves(Callback<int> onKeepPlaying, Callback onClose)
        => PanelHelper.ShowAddMove(MainGame.EndLevelData.BuyMoreMoves, onKeepPlaying, onClose, hardLevel: false);

    public override void ShowBuyBooster(BoosterType type) => PanelHelper.ShowBuyBoosterInGame(type);

    public override void AddWinRewards()
    {
        _rewards = Configs.GetRandomMiniGameRewards();
        AnalyticsManager.LogGetItems(_rewards, GetFromType.WinLevelRewards);
        PanelReward.ClaimRewards(_rewards);
    }

    public override void ShowComplete(Callback callback) => PanelHelper.ShowLevelComplete(Goal, callback);

    public override void ShowWin() => PanelHelper.ShowReward2(_rewards, () => MainGame.OnWinClosed(Leave))
        ?.OnShowWatchAds(RewardedVideoFromType.X2UnblockCar, null);

    public override void ShowLose() => PanelHelper.ShowLevelFailed(Goal, () => SetTitle(
        PanelHelper.ShowRetry(MainGame.Level, isHard: false, UIFactory.Instance?.GetTarget(Goal),
            _ => MainGame.Restart(isRetry: true), Leave)));

    public override void ShowConfirmRestartLevel() => PanelHelper.ShowMiniGameRestart(() => MainGame.Restart(isRetry: false), null);

    public override void ShowConfirmQuitLevel() => PanelHelper.ShowMiniGameQuit(MainGame.Quit, null);

    /// <summary>There is nothing to choose before another try.</summary>
    public override void ShowLevelInfo(LevelType levelType, int level, int subLevel, bool isRetry)
        => Replay(levelType, level, subLevel, isRetry);

    private void SetTitle(IPopup? popup) => popup?.GetComponent<ISetPopupTitle>()?.SetTitle(Title);
}
