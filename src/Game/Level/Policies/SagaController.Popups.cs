using System.Linq;

namespace Nimbril;

/// <content>What the player is shown and asked around a level.</content>
internal partial class SagaController
{
    private bool _hadVideoMoves;

    /// <summary>Tells what its win gives.</summary>
    protected virtual int RatedLevel => MainGame.Level;

    private bool IsHard => MainGame.LevelData.HardLevel;

    /// <summary>A master level isn't called hard, but pays like the level that it was.</summary>
    private bool PaysAsHard => LevelConfig.IsHardLevel(RatedLevel);

    private TargetType Goal => MainGame.LevelData.TargetType;

    public override void ShowStart(Callback callback) => PanelHelper.ShowStartLevel(Goal, callback)
        ?.SetLevel(MainGame.Level, IsHard, MainGame.IsInfinityLevel() ? TextID.InfinityLevel : null);

    public override void ShowOutOfSpace(Callback callback) => PanelHelper.ShowLevelMessage(MainGame.OutOfSpaceMessage, Goal, callback);

    public override void ShowNoMoreMoves(Callback<int> onKeepPlaying, Callback onClose)
    {
        if (!LevelUnlockFunctionScriptableObject.IsAddMoveUnlocked)
        {
            onClose();
            return;
        }
        Callback<int> onBought = moves =>
        {
            AnalyticsServiceManager.LogEvent(string.Format(Configs.LOG_EVENT_BUY_MORE_COIN, MainGame.Level));
            onKeepPlaying(moves);
        };
        var boughtCount = MainGame.EndLevelData.BuyMoreMoves;
        var popup = MainGame.Level < Configs.NoMoreMoves2MinLevel
            ? PanelHelper.ShowAddMove(boughtCount, onBought, onClose, IsHard)
            : PanelHelper.ShowAddMoveOption(boughtCount, onBought, onClose, IsHard);
        if (_hadVideoMoves || GamePrefs.MaxLevel < LevelUnlockFunctionScriptableObject.Instance!.LevelNoMoreMoveBuyCoin)
            return;
        popup?.GetComponent<IAddMoveVideo>()?.OfferVideo(moves =>
        {
            _hadVideoMoves = true;
            MainGame.OnWatchAds(moves);
        });
    }

    public override void ShowBuyBooster(BoosterType type) => PanelHelper.ShowBuyBoosterInGame(type);

    public override void ShowComplete(Callback callback) => PanelHelper.ShowLevelComplete(Goal, IsHard, callback);

    public override void ShowWin()
    {
        var coins = _rewards.Where(static item => item.itemType == ItemType.Coin).Sum(static item => item.number);
        var popup = PanelHelper.ShowWinLevel(Goal, MainGame.LevelData.GetStars(MainGame.Score), MainGame.Score, coins,
            IsHard, isShowStars: true, isShowScores: true, () => OnWinClosed(isNext: true), () => OnWinClosed(isNext: false));
        foreach (var item in _rewards.Where(static item => item.itemType != ItemType.Coin))
            popup?.ShowItem(item);
        popup?.GetComponent<DoubleCoinsOffer>()?.Offer(PaysAsHard && RemoteConfig.VideoX2CoinWinLevelEnabled ? coins : 0);
        if (MainGame.IsSagaLevel && RemoteConfig.ShowLevelRankingInWinPopup && GamePrefs.ShowRankingGroup)
            PanelHelper.SetLevelRanking(popup?.gameObject, MainGame.Level);
    }

    /// <summary>The player wants to go on: the map opens the next level's info by itself.</summary>
    protected virtual void PrepareNextLevel()
    {
        MainMenu.NextLevel = MainGame.Level + 1;
        if (MainMenu.NextLevel <= Configs.MAX_LEVEL || !RemoteConfig.ActiveInfinityLevel)
            return;
        MainGame.LevelType = LevelType.Master;
        MainMenu.NewInfinityLevel = true;
    }

    private void OnWinClosed(bool isNext) => MainGame.OnWinClosed(() =>
    {
        if (!Loading.HasMap)
        {
            PlayCurrentLevel();
            return;
        }
        if (isNext)
            PrepareNextLevel();
        Leave();
    });

    /// <summary>A level that was sent from outside gives way to the built-in one.</summary>
    public override void ShowLoadFailed()
    {
        if (!LevelData.ForgetRemoteSaga(RatedLevel))
        {
            base.ShowLoadFailed();
            return;
        }
        GamePrefs.RefundLife();
        TransitionManager.CallWhenFinished(PlayAgain);
    }

    /// <summary>Nothing is lost: the life comes back, and a player without a map goes on with the next level.</summary>
    protected override void OnLoadFailed()
    {
        GamePrefs.RefundLife();
        if (Loading.HasMap)
        {
            Leave();
            return;
        }
        GamePrefs.CurrentLevel = MainGame.Level + 1;
        PlayCurrentLevel();
    }
}
