using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Runs the Match-3 scene: loads the level, and decides each time the board is at rest whether it is over.</summary>
public sealed partial class GameManager : BaseGameManager<GameManager, MainGameEventID>
{
    /// <summary>Time to see which goals were missed.</summary>
    private const float LoseDelay = 0.6f;

    private static readonly PerGame<int> _askedLevel = new(static () => 1);

    private TutorialController? _tutorial;
    private LevelData? _levelData;
    private int _level = 1;
    private bool _readyToWin;
    private bool _readyToLose;

    /// <summary>Set before the scene is loaded. It stays as it was set, also beyond the levels that there are.</summary>
    public static int Level { get => _askedLevel.Value; set => _askedLevel.Value = value; }

    public BoardManager Board { get; internal set; } = null!;
    public LevelMoveController Moves { get; internal set; } = null!;
    public TargetController Targets { get; internal set; } = null!;
    public LevelData LevelConfig { get; private set; } = null!;
    public bool Ended { get; private set; }
    public int MoveLeft => Moves.Move;

    protected override bool IsTurnUnderWay => !Ended && Board is { IsReady: true, IsSettled: false };

    /// <summary>The chances for the next refill.</summary>
    public ProbabilityData? ProbabilityData { get; private set; }

    public void UpdateProbabilityConfig()
        => ProbabilityData = LogicConfig.GetDifficultyConfig(LevelConfig.Difficulity)?.GetProbabilityData(MoveLeft);

    protected override void OnAwake()
    {
        base.OnAwake();
        MainGameEventID.LevelCompleted.AddEventListener(OnLevelComplete);
        MainGameEventID.OutOfMoves.AddEventListener(OnOutOfMove);
        // Not in the frame that builds the board: together they take too long.
        _level = Math.Clamp(Level, 1, Config.TotalLevel);
        _levelData = LevelData.Load(_level);
    }

    protected override void OnStarted()
    {
        if (_levelData is null)
        {
            Ended = true;
            TransitionManager.CallWhenFinished(static () =>
                PanelHelper.ShowPopupConfirm(TextID.MatchThree_Name, TextID.MatchThree_Broken, ReturnToMenu, ReturnToMenu));
            return;
        }
        LoadLevel(_levelData);
        StartRoutine(FillPools());
        SoundManager.PlayMusic(SoundFactory.MainGameBGM);
        _tutorial = TutorialManager.CheckTutorial(_level);
        Log.Info($"Match-3 level {_level} started");
    }

    /// <summary>In the next frame, as the board takes this one to begin.</summary>
    private IEnumerator<Pause> FillPools()
    {
        yield return Pause.FrameEnd;
        yield return Pause.NextFrame;
        ItemManager.PreLoadPool(transform);
        EffectManager.PreLoadPool(transform);
    }

    protected override void OnRemoved()
    {
        _tutorial?.OnDestroy();
        base.OnRemoved();
    }

    public void LoadLevel(LevelData levelData)
    {
        LevelConfig = levelData;
        Board.Construct(levelData);
        Begin();
        MainGameEventID.LevelLoaded.BroadcastEvent(levelData);
    }

    public void Replay()
    {
        Board.ReloadItem();
        Begin();
        ResetGoal();
        Log.Info($"Match-3 level {_level} restarted");
    }

    /// <summary>The moves too.</summary>
    public void ResetGoal() => MainGameEventID.ResetGame.BroadcastEvent(LevelConfig);

    private void Begin() => (_readyToLose, _readyToWin, Ended, Interactable) = (false, false, false, true);

    private void OnLevelComplete()
    {
        _readyToWin = true;
        Board.PauseGame(true);
    }

    private void OnOutOfMove()
    {
        _readyToLose = true;
        Board.PauseGame(true);
    }

    /// <summary>A last move that meets the last goal wins.</summary>
    public void GameStateCheck()
    {
        if (Ended || !(_readyToWin || _readyToLose))
            return;
        (Ended, Interactable) = (true, false);
        Log.Info($"Match-3 level {_level} {(_readyToWin ? "won" : "lost")}");
        // The last cascade may have run on behind the settings, or behind the question whether to restart or quit.
        PanelHelper.ClosePopup<ISettingInGame>();
        if (_readyToWin)
        {
            PanelHelper.ClosePopup<IPopupConfirmOption>();
            OnWin();
            return;
        }
        Targets.ShowMissed();
        PanelHelper.ClosePopup<IPopupConfirmOption>(() => DelayCall(LoseDelay, ShowLose));
    }

    private void OnWin()
    {
        SoundManager.DecreaseMusicVolume();
        var rewards = Configs.GetRandomMiniGameRewards();
        LogEnd(EndType.Win, rewards);
        GamePrefs.IsWonMiniGame = true;
        GamePrefs.SetNextMiniGame();
        GamePrefs.IncreaseMatchThreeWinCount();
        AnalyticsManager.LogGetItems(rewards, GetFromType.MatchThreeRewards);
        Nimbril.GameManager.OnWinMatchThree();
        PanelHelper.ShowMiniGameRewards(rewards, Nimbril.GameManager.OnClaimedMatchThreeRewards);
    }

    private void ShowLose()
    {
        if (!Ended || _readyToWin)
            return;
        SoundManager.PlaySound(SoundFactory.GameOver);
        PanelHelper.ShowOption(
            TextManager.GetText(TextID.MatchThree_Lose), TextManager.GetText(TextID.MatchThree_Lose_Message),
            TextManager.GetText(TextID.MatchThree_Menu), TextManager.GetText(TextID.MatchThree_Restart),
            button =>
            {
                if (button == 2)
                    Replay();
                else
                    ReturnToMenu();
            });
    }

    protected override void OnRestart()
    {
        if (Interactable)
            PanelHelper.ShowMiniGameRestart(() => GiveUp(EndType.Restart, Replay), null);
    }

    protected override void OnQuit()
    {
        if (Interactable)
            PanelHelper.ShowMiniGameQuit(() => GiveUp(EndType.Quit, ReturnToMenu), null);
    }

    /// <summary>A level that was won or lost while the question was open stays so.</summary>
    private void GiveUp(EndType endType, Action then)
    {
        if (!Interactable || _readyToWin)
            return;
        LogEnd(endType, null);
        (Ended, Interactable) = (true, false);
        then();
    }

    private void LogEnd(EndType endType, List<ItemData>? rewards)
        => AnalyticsManager.LogEndMiniGame(MiniGameType.MatchThree, _level, endType, rewards);

    public static void ReturnToMenu() => TransitionManager.LoadMainMenu();
}
