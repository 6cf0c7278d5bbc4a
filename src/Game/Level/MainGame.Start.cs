using System;
using Engine;

namespace Nimbril;

/// <content>From the level's text to the first turn.</content>
public sealed partial class MainGame
{
    public LevelData LevelData { get; private set; } = null!;

    /// <summary>Begins with the rules of the kind of level that is about to be played.</summary>
    public void InitGameController() => Begin(GameController.Create(LevelType, this));

    /// <summary>Its controls and the board are there. Loads the level, lays it out and begins to play.</summary>
    public void Begin(GameController gameController)
    {
        GameController = gameController;
        AddTapListener(this, TapPriority.MainGame);
        // Whoever leaves without a win has lost it.
        MainMenu.HasLostLevel = true;
        gameController.Init();
        SoundManager.PlayMusic(EventAssetBundle.MainGameBGM ?? SoundFactory.GetLevelTune(Level));
        ShowControls(MainGameConfig.Instance!.ShowHideUIDuration);
        try
        {
            if (gameController.LoadLevelData() is { Cells.Length: > 0 } levelData)
                Load(levelData);
            else
                FailToLoad("it is missing or broken.");
        }
        catch (Exception fault)
        {
            FailToLoad(fault.ToString());
        }
    }

    private void FailToLoad(string reason)
    {
        Log.Error($"Level {Level} can't be loaded: {reason}");
        (IsEnded, _isReportDue) = (true, false);
        Board.Instance.gameObject.SetActive(false);
        GameController.ShowLoadFailed();
    }

    private void Load(LevelData levelData)
    {
        LevelData = levelData;
        Context.SetLevel(LevelType, levelData.Level, levelData.Sublevel);
        MainGameEvent.AddListener(MainGameEventID.BoardUpdateFinished, OnBoardUpdateFinished);
        MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, OnCarRemoved);
        LuckyRatioController.OnStartLevel(LevelType, levelData.Level);
        LuckyRatioController.UpdateSpecialCarRates(levelData.SpecialCarRates);
        MoveController.Construct(levelData.MoveCount + GameController.ExtraMoves);
        _isUseBoosterWithMove = RemoteConfig.UseBoosterWithMove;
        _canTapToSkip = GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance!.LevelEnableTapToSkip;
        InitBeginItems();
        CreateTutorial(levelData);
        _targetController.Construct(levelData.TargetType, levelData.TargetCount);
        _garageController.Construct(levelData.GarageMana, levelData.SpecialCarRates);
        Board.Instance.Interactable = false;
        var variant = GameController.GetVariant(levelData);
        ReportStart(variant);
        Board.Instance.Load(levelData, variant,
            () => WhenNothingIsInFront(() => RunSteps(LevelMoment.Start, () => GameController.ShowStart(OnPlay))));
    }
}
