using Engine;

namespace Nimbril;

/// <summary>What the levels of the rush and of the adventure have in common. They cost no life and earn no stars.</summary>
internal abstract class ChallengeController(MainGame mainGame) : GameController(mainGame)
{
    private bool _hadVideoMoves;

    protected abstract ChallengeType ChallengeType { get; }

    protected abstract int MaxLevel { get; }

    protected abstract string LogEventName { get; }

    protected abstract TextID LevelLabelTextID { get; }

    protected abstract int VideoChangeCarCount { get; set; }

    protected TargetType Goal => MainGame.LevelData.TargetType;

    private bool IsHard => MainGame.LevelData.HardLevel;

    /// <summary>The last level of a stage must be won without them.</summary>
    private int ExtraMovesByWatchVideo => MainGame.Level % ChallengeType.GetLevelsPerStage() == 0 ? 0 : Configs.NoMoreMovesVideoAddMoves;

    public override string? Backdrop => EventScenery.Of(ChallengeType).Backdrop;

    public override BackdropSkin? BackdropSkin => EventAssetBundle.ChallengeBackdrop;

    public override bool HasTutorial => true;

    public override void Init()
    {
        MainGame.Level = GamePrefs.GetChallengeCurrentLevel(ChallengeType);
        MainGame.SetLevelLabel(LevelLabelTextID);
        MainGame.SetLevelText($"{MainGame.Level}/{MaxLevel}");
        var hasPoints = Manager.GetWinPoints(MainGame.LevelType, MainGame.Level, out var points, out var multiple);
        MainGame.SetWinPoints(hasPoints ? points : 0, multiple);
        MainMenu.ChallengeNewLevel = false;
    }

    public override LevelData? LoadLevelData()
    {
        if (MainGame.Sublevel < 1)
            MainGame.Sublevel = GamePrefs.GetChallengeSublevel(ChallengeType, MainGame.Level);
        if (LevelData.LoadChallenge(ChallengeType, MainGame.Level, MainGame.Sublevel) is not { } levelData)
            return null;
        SoundManager.PlayMusic(SoundFactory.MainGameChallengeBGM);
        TakeStake();
        return levelData;
    }

    /// <summary>What a try costs unless it is won. It is taken now, so that closing the game is no way round it.</summary>
    protected abstract void TakeStake();

    public override void ShowStart(Callback callback) => PanelHelper.ShowStartLevel(Goal, callback)?.SetLevel(MainGame.Level, IsHard);

    public override void ShowOutOfSpace(Callback callback) => PanelHelper.ShowLevelMessage(MainGame.OutOfSpaceMessage, Goal, callback);

    public override void ShowNoMoreMoves(Callback<int> onKeepPlaying, Callback onClose)
    {
        var boughtCount = MainGame.EndLevelData.BuyMoreMoves;
        if (ExtraMovesByWatchVideo > 0 && !_hadVideoMoves)
            PanelHelper.ShowRushAddMoveOption(boughtCount, OnBought, OnWatched, onClose, IsHard);
        else
            PanelHelper.ShowRushAddMove(boughtCount, OnBought, onClose, IsHard);

        void OnBought(int moves)
        {
            AnalyticsServiceManager.LogEvent(string.Format(Configs.LOG_EVENT_BUY_MORE_RUSH, MainGame.Level));
            onKeepPlaying(moves);
        }

        void OnWatched(int moves)
        {
            _hadVideoMoves = true;
            MainGame.OnWatchAds(moves);
        }
    }

    public override void ShowBuyBooster(BoosterType type) => PanelHelper.ShowBuyBoosterInGame(type);

    public override bool CheckShowVideoChangeCar() => VideoChangeCarCount < RemoteConfig.VideoChangeCarCount;

    public override void OnUseVideoChangeCar() => VideoChangeCarCount++;

    public override void OnWin()
    {
        var (type, level) = (ChallengeType, MainGame.Level);
        GamePrefs.SetChallengeNextLevel(type, level + 1);
        if (!GamePrefs.IsWonLevel(type, level))
        {
            GamePrefs.SetWinLevel(type, level, true);
            GamePrefs.SetChallengeHasRewardLevel(type, true);
        }
        if (level >= MaxLevel)
            GamePrefs.IncreaseChallengeWinCount(type);
    }

    public override void ShowComplete(Callback callback) => PanelHelper.ShowLevelComplete(Goal, IsHard, callback);

    public override void OnWinEnded()
    {
        base.OnWinEnded();
        var name = $"{LogEventName}Win_{MainGame.Level}";
        AnalyticsServiceManager.LogEvent(MainGame.Level < MaxLevel ? name : $"{name}_{MainGame.Sublevel}");
    }

    public override void ShowWin()
        => PanelHelper.ShowWinLevel(Goal, MainGame.LevelData.GetStars(MainGame.Score), MainGame.Score, rewards: 0,
            IsHard, isShowStars: true, isShowScores: true, () => OnWinClosed(isNext: true), () => OnWinClosed(isNext: false));

    private void OnWinClosed(bool isNext)
    {
        MainMenu.ChallengeNewLevel = isNext;
        MainGame.OnWinClosed(Leave);
    }

    public override void OnLose() => MainGame.WinPoints = 0;

    /// <summary>Nothing is offered for another try when the time is up.</summary>
    public override void ShowLose() => PanelHelper.ShowLevelFailed(Goal, () =>
    {
        if (GamePrefs.ChallengeEnded(ChallengeType))
            Leave();
        else
            ShowRetry(UIFactory.Instance?.GetTarget(Goal));
    });

    protected abstract void ShowRetry(Sprite? target);

    /// <summary>A level may be played to its end when the time is up, but not begun again.</summary>
    public override void Replay(LevelType levelType, int level, int subLevel, bool isRetry)
    {
        if (GamePrefs.ChallengeEnded(ChallengeType))
            Leave();
        else
            base.Replay(levelType, level, subLevel, isRetry);
    }
}
