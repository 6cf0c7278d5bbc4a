using Pellwright;

namespace Nimbril;

/// <summary>
/// The series of puzzles. Every try costs a ticket. A puzzle's tutorial text queues all its cars, and nothing is left to chance.
/// </summary>
[LevelPolicy(LevelType.BrainOut)]
internal sealed class BrainOutController(MainGame mainGame) : GameController(mainGame)
{
    private TargetType Goal => MainGame.LevelData.TargetType;

    private bool IsHard => MainGame.LevelData.HardLevel;

    public override bool Teaches => true;

    public override bool IsPuzzle => true;

    /// <summary>The boards are small.</summary>
    public override int LeastWideCells => 7;

    public override void Init()
    {
        MainGame.Level = GamePrefs.BrainOutCurrentLevel;
        MainGame.SetLevelLabel(TextID.Maingame_Text_BrainOut);
        MainGame.SetLevelText($"{MainGame.Level:00}");
        // A hint shows the nearest match, which in a puzzle is mostly the wrong move.
        MainGame.HintConfig = (MainGameConfig.Instance!.GetHintConfig(GamePrefs.MaxLevel) ?? new()) with { HintDelayTime = -1 };
        var hasPoints = Manager.GetWinPoints(LevelType.BrainOut, MainGame.Level, out var points, out var multiple);
        MainGame.SetWinPoints(hasPoints ? points : 0, multiple);
        GamePrefs.BrainOutTickets--;
    }

    public override LevelData? LoadLevelData() => LevelData.LoadBrainOut(MainGame.Level);

    /// <summary>The ticket comes back at once: the player may close the game instead of the message.</summary>
    public override void ShowLoadFailed()
    {
        GamePrefs.BrainOutTickets++;
        base.ShowLoadFailed();
    }

    public override void ShowStart(Callback callback)
        => PanelHelper.ShowStartLevel(Goal, callback)?.SetLevel(MainGame.Level, IsHard, TextID.BrainOut_Title);

    private void SetTitle(IPopup? popup) => popup?.GetComponent<ISetPopupTitle>()?.SetTitle(TextID.BrainOut_Title, MainGame.Level);

    public override void ShowOutOfSpace(Callback callback) => PanelHelper.ShowLevelMessage(MainGame.OutOfSpaceMessage, Goal, callback);

    public override void ShowNoMoreMoves(Callback<int> onKeepPlaying, Callback onClose)
    {
        if (!LevelUnlockFunctionScriptableObject.IsAddMoveUnlocked)
        {
            MainGame.OnShowNoMoreMovesCallback();
            return;
        }
        PanelHelper.ShowAddMove(MainGame.EndLevelData.BuyMoreMoves, onKeepPlaying, onClose, IsHard);
    }

    public override void ShowBuyBooster(BoosterType type) => PanelHelper.ShowBuyBoosterInGame(type);

    public override bool CheckShowVideoChangeCar() => GamePrefs.BrainOutVideoChangeCarCount < RemoteConfig.VideoChangeCarCount;

    public override void OnUseVideoChangeCar() => GamePrefs.BrainOutVideoChangeCarCount++;

    /// <summary>The home screen pays for it; see <see cref="BrainOutRewardStep"/>.</summary>
    public override void OnWin()
    {
        GamePrefs.BrainOutMaxLevel++;
        GamePrefs.BrainOutVideoChangeCarCount = 0;
        GamePrefs.ForceSyncCloud();
    }

    public override void ShowComplete(Callback callback) => PanelHelper.ShowLevelComplete(Goal, IsHard, callback);

    public override void ShowWin() => PanelHelper.ShowWinLevel(Goal, MainGame.LevelData.GetStars(MainGame.Score), MainGame.Score,
        rewards: 0, IsHard, isShowStars: true, isShowScores: true, () => MainGame.OnWinClosed(Leave), LeavePuzzles);

    /// <summary>The home screen doesn't lead on to the next puzzle.</summary>
    private void LeavePuzzles() => MainGame.OnWinClosed(static () =>
    {
        MainGame.LevelType = LevelType.Saga;
        Leave();
    });

    public override void ShowLose() => PanelHelper.ShowLevelFailed(Goal, ShowRetry);

    /// <summary>Help that is paid for isn't offered a second time.</summary>
    private void ShowRetry()
    {
        var target = UIFactory.Instance?.GetTarget(Goal);
        IPopup? popup = MainGame.HasPaidMoves || GamePrefs.MaxLevel < RemoteConfig.LevelUnlockOnetime
            ? PanelHelper.ShowRetry(MainGame.Level, IsHard, target, OnRetry, Leave)
            : PanelHelper.ShowRetryAndHelp(MainGame.Level, IsHard, target, OnRetry, Leave)
                ?.WithPurchasePath(PathTypeIDWrap._inGameRefillBrainOutTicketPath2);
        SetTitle(popup);
        SetRetryCost(popup, new ItemData(ItemType.BrainOutTicket, BrainOutConfig.TicketPerPlay));

        void OnRetry(bool isBought) => Restart(isRetry: true, onCancel: ShowRetry);
    }

    public override void ShowConfirmRestartLevel()
        => ShowTicketCost(PanelHelper.ShowConfirmRestart(TextID.Text_Content_Restart_Level_adventure,
            () => Restart(isRetry: false, onCancel: null), null, null));

    public override void ShowConfirmQuitLevel()
        => ShowTicketCost(PanelHelper.ShowConfirmQuitLevel(TextID.Text_Content_Quit_Level_adventure, MainGame.Quit, null, null));

    private static void ShowTicketCost(IConfirmRestart? popup) => SetCostIcon(popup, ItemType.BrainOutTicket, BrainOutConfig.TicketPerPlay);

    /// <summary>With begin boosters the puzzle's popup comes first, and its Play asks for the ticket.</summary>
    private void Restart(bool isRetry, Callback? onCancel)
    {
        if (isRetry)
            PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._inGameRefillBrainOutTicketPath2;
        else
            PathTypeIDWrap.InGameRefillBrainOutTicket();
        if (GamePrefs.HasBrainOutTicket || Configs.EnableBeginBooster)
            MainGame.Restart(isRetry);
        else
            PanelHelper.ShowNoMoreTicket(() => MainGame.Restart(isRetry), onCancel);
    }

    public override void ShowLevelInfo(LevelType levelType, int level, int subLevel, bool isRetry)
        => PanelHelper.ShowBrainOut(played => ReplayWithBeginItems(levelType, played, subLevel, isRetry), () =>
        {
            MainGame.LevelType = LevelType.Saga;
            Leave();
        });
}
