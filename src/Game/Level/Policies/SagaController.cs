using System.Collections.Generic;
using System.Numerics;

namespace Nimbril;

/// <summary>The levels of the saga. A win opens the next one and gives the life back.</summary>
[LevelPolicy(LevelType.Saga)]
internal partial class SagaController(MainGame mainGame) : GameController(mainGame)
{
    /// <summary>A loss after so few moves doesn't count as a try.</summary>
    private const int MinMovesOfATry = 2;

    private readonly List<ItemData> _rewards = [];

    public override int MaxSameColor => LevelConfig.GetMaxSameColor(MainGame.Level);

    public override int ColorRepeat => LevelConfig.GetColorRepeat(MainGame.Level);

    /// <summary>The first levels are played in the colours in which they were drawn.</summary>
    public override bool SwapColorEnabled => MainGame.Level >= Settings.SagaMinLevelSwapColor && !MainGame.IsScripted;

    /// <summary>A master level is one that the player has won before.</summary>
    public override bool Teaches => MainGame.IsSagaLevel && !RemoteConfig.SkipTutorial(MainGame.Level);

    public override Vector2 BoardOffset => Settings.TestVersion60 ? TestVersion60.BoardOffset : base.BoardOffset;

    public override void Init()
    {
        MainGame.Level = GamePrefs.CurrentLevel;
        // Read before the win streak is reset, because the streak multiplies the points.
        var hasPoints = Manager.GetWinPoints(MainGame.LevelType, MainGame.Level, out var points, out var multiple);
        MainGame.SetWinPoints(hasPoints ? points : 0, multiple);
        GamePrefs.ForgetRemovedLife();
        if (GamePrefs.LifeUnlocked)
            GamePrefs.GrantFirstLives();
        if (GamePrefs.IsLevelMax(MainGame.Level, MainGame.LevelType))
            GamePrefs.ResetWinstreakTemp();
        if (!GamePrefs.HasUnlimitedLives)
            GamePrefs.RemoveLife();
        LostLifeStep.SetAtStake(GamePrefs.LifeUnlocked && !GamePrefs.HasUnlimitedLives);
    }

    /// <summary>The next one in place of a level that is missing; the player is told of one that is broken.</summary>
    public override LevelData? LoadLevelData()
    {
        var level = MainGame.Level;
        var levelData = LevelData.LoadSaga(level);
        if (levelData is null || (levelData.Level > level && LevelData.ExistsSaga(level)))
            return null;
        MainGame.Level = levelData.Level;
        return levelData;
    }

    /// <summary>With luck, the player's newest level gets easier after some losses, and again after as many more.</summary>
    public override int GetVariant(LevelData levelData)
    {
        if (!MainGame.IsSagaLevel || levelData.Level != GamePrefs.MaxLevel)
            return 0;
        if (levelData.Level == GamePrefs.ForcedVariantLevel)
            return levelData.VariantDatas.Count;
        var variant = levelData.GetVariant(GamePrefs.LoseCount);
        return variant > 0 && Helper.GetBool(LuckyRatioController.VariantPercentage) ? variant : 0;
    }

    /// <summary>The newest level has more moves the more often it was lost.</summary>
    public override int ExtraMoves
        => MainGame.IsSagaLevel && MainGame.Level >= GamePrefs.MaxLevel
            ? BalanceConfig.GetExtraMoves(MainGame.Level, GamePrefs.LoseCount)
            : 0;

    /// <summary>Those watched since the newest level was reached.</summary>
    protected virtual int VideoChangeCarCount { get => GamePrefs.VideoChangeCarCount; set => GamePrefs.VideoChangeCarCount = value; }

    public override bool CheckShowVideoChangeCar() => VideoChangeCarCount < RemoteConfig.VideoChangeCarCount;

    public override void OnUseVideoChangeCar() => VideoChangeCarCount++;

    public override void OnWin()
    {
        GamePrefs.RefundLife();
        LostLifeStep.SetAtStake(false);
        LocalPrefs.PassedLevel1 = true;
        LocalPrefs.SetCountLoseAtLevel(MainGame.Level, isWin: true);
        KeepResult();
        if (!GamePrefs.IsLevelMax(MainGame.Level, MainGame.LevelType))
            return;
        VideoChangeCarCount = 0;
        GamePrefs.AddWinstreak();
        LuckyRatioController.OnWinMaxLevel(MainGame.Level);
        OpenNextLevel();
        PiggyBank.OnNewLevelWon();
        _rewards.AddRange(Configs.GetLevelReward(RatedLevel, PaysAsHard));
    }

    /// <summary>Only a level that was won for the first time has any.</summary>
    public override void AddWinRewards()
    {
        if (_rewards.Count == 0)
            return;
        GamePrefs.ClaimRewards(_rewards);
        GamePrefs.ForceSyncCloud();
    }

    /// <summary>What the map shows for it is kept for the next visit.</summary>
    protected virtual void OpenNextLevel()
    {
        GamePrefs.PassLevel(MainGame.Level);
        GamePrefs.NewZone = GamePrefs.ZoneReward = GamePrefs.MaxLevel % Configs.AMOUNTLEVEL_PERMAP == 1;
        GamePrefs.SessionLastEndMaxLevel = GamePrefs.MaxLevel;
        GamePrefs.CountWinLevel++;
        MainMenu.NewLevel = true;
    }

    public override void OnWinEnded()
    {
        KeepResult();
        base.OnWinEnded();
    }

    protected virtual void KeepResult()
    {
        GamePrefs.UpdateScores(MainGame.Level, MainGame.Score);
        GamePrefs.UpdateStar(MainGame.Level, MainGame.LevelData.GetStars(MainGame.Score));
    }

    public override void OnLose()
    {
        LostLifeStep.SetAtStake(false);
        LocalPrefs.SetCountLoseAtLevel(MainGame.Level, isWin: false);
        if (!GamePrefs.IsLevelMax(MainGame.Level, MainGame.LevelType))
            return;
        GamePrefs.MaxLevelLoseCount++;
        if (MainGame.UsedMoves > MinMovesOfATry)
            GamePrefs.LoseCount++;
    }
}
