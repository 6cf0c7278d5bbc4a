using System;
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>Runs one level of the sliding puzzle, from the board's entrance to the reward. It can't be lost.</summary>
public sealed partial class UnblockCarController : BaseGameController<UnblockCarController>
{
    private const float Pause = 0.5f;

    private static readonly PerGame<int> _askedLevel = new(static () => 1);

    private int _level;
    private bool _isSolved;

    /// <summary>Set before the scene is loaded.</summary>
    public static int Level { get => _askedLevel.Value; set => _askedLevel.Value = value; }

    /// <summary>The game is played in the district that the player has reached.</summary>
    internal static int SceneryLevel => Math.Min(GamePrefs.MaxLevel, Configs.MAX_LEVEL);

    public UnblockCarBoardController BoardController { get; internal set; } = null!;

    protected override bool IsTurnUnderWay => _isSolved;

    internal ControlGroup[] Controls { get; set; } = [];

    public override bool Interactable
    {
        get => base.Interactable;
        set => base.Interactable = BoardController.Interactable = value;
    }

    protected override void OnStarted()
    {
        SlideUI(1, 1, duration: 0);
        _level = Math.Clamp(Level, 1, TotalLevel);
        BoardController.Construct(LoadLevelData(_level));
        Interactable = false;
        AnalyticsManager.LogPlayMiniGame(MiniGameType.UnblockCar, _level);
        var entrance = Board.CreateBoardAction(BoardController.gameObject, Pause, HighlightTarget);
        TransitionManager.CallWhenFinished(() => BoardController.PlayAction(entrance));
    }

    private void HighlightTarget()
    {
        SoundManager.PlaySound(SoundFactory.GetHighlightTarget(0));
        var ambulance = BoardController.Ambulance.gameObject;
        ambulance.PlayAction(Sequence.Create(Entity.CreateHighlight(ambulance), Delay.Create(Pause), ShowStartLevel));
    }

    private void ShowStartLevel()
    {
        SoundManager.PlayMusic(EventAssetBundle.MainGameBGM ?? SoundFactory.MainGameChallengeBGM);
        PanelHelper.ShowStartLevel(TargetType.HelpAmbulance, TextManager2.GetText(TextID2.UnblockCarDesc), () => ShowUI(OnPlay))
            ?.GetComponent<Pellwright.ISetPopupTitle>()?.SetTitle(TextID.UnblockCar_Name);
    }

    private void ShowUI(Callback callback)
    {
        var duration = MainGameConfig.Instance!.ShowHideUIDuration;
        SlideUI(0, -1, duration);
        DelayCall(duration, callback);
    }

    private void SlideUI(float from, float to, float duration)
    {
        foreach (var group in Controls)
            group.Slide(from, to, duration, Easers.SineOut);
    }

    private void OnPlay()
    {
        Interactable = true;
        Log.Info($"Unblock level {_level} started");
    }

    public void HowToPlay()
    {
        if (!Interactable)
            return;
        Interactable = false;
        SlideUI(0, 1, MainGameConfig.Instance!.ShowHideUIDuration);
        UnblockCarConfig.Instance!.InfoPrefab.Copy().GetComponent<UnblockCarInfo>()!.Play(() => ShowUI(() => Interactable = true));
    }

    public void OnAmbulanceUnblocked(Ambulance ambulance)
    {
        (Interactable, _isSolved) = (false, true);
        // A key may have opened them during the drag.
        PanelHelper.ClosePopup<ISettingInGame>();
        DelayCall(UnblockCarConfig.Instance!.AmbulanceMoveOutDelayTime, () => ambulance.MoveOut(OnWin));
    }

    private void OnWin()
    {
        _isSolved = false;
        Log.Info($"Unblock level {_level} won");
        SoundManager.DecreaseMusicVolume();
        var rewards = Configs.GetRandomMiniGameRewards();
        LogEnd(EndType.Win, rewards);
        GamePrefs.IsWonMiniGame = true;
        GamePrefs.SetNextMiniGame();
        GamePrefs.IncreaseUnblockCarWinCount();
        AnalyticsManager.LogGetItems(rewards, GetFromType.UnblockCarRewards);
        GameManager.OnWinUnblockCar();
        PanelHelper.ShowMiniGameRewards(rewards, GameManager.OnClaimedUnblockCarRewards);
    }

    protected override void OnRestart()
    {
        if (Interactable)
            PanelHelper.ShowMiniGameRestart(() => GiveUp(EndType.Restart), null);
    }

    protected override void OnQuit()
    {
        if (Interactable)
            PanelHelper.ShowMiniGameQuit(() => GiveUp(EndType.Quit), null);
    }

    /// <summary>A level that was won while the question was open stays won.</summary>
    private void GiveUp(EndType endType)
    {
        if (!Interactable)
            return;
        LogEnd(endType, null);
        if (endType == EndType.Restart)
        {
            BoardController.Restart();
            return;
        }
        Interactable = false;
        TransitionManager.LoadMainMenu();
    }

    private void LogEnd(EndType endType, List<ItemData>? rewards)
        => AnalyticsManager.LogEndMiniGame(MiniGameType.UnblockCar, _level, endType, rewards);
}
