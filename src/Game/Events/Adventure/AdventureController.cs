using Engine;

namespace Nimbril;

/// <summary>Every try at a level of the adventure costs a ticket. A loss takes nothing else.</summary>
[LevelPolicy(LevelType.Adventure)]
internal sealed class AdventureController(MainGame mainGame) : ChallengeController(mainGame)
{
    private bool _hasPaid;

    protected override ChallengeType ChallengeType => ChallengeType.Adventure;

    protected override int MaxLevel => AdventureConfig.MaxLevel;

    protected override string LogEventName => AdventureConfig.LogEventName;

    protected override TextID LevelLabelTextID => TextID.MainGame_Text_Adventure;

    protected override int VideoChangeCarCount
    {
        get => GamePrefs.AdventureVideoChangeCarCount;
        set => GamePrefs.AdventureVideoChangeCarCount = value;
    }

    protected override void TakeStake()
    {
        _hasPaid = GamePrefs.TicketUnlocked;
        if (_hasPaid)
            GamePrefs.RemoveTicket();
    }

    protected override void OnLoadFailed()
    {
        if (_hasPaid)
            GamePrefs.RefundTicket();
        Leave();
    }

    public override void OnWin()
    {
        base.OnWin();
        VideoChangeCarCount = 0;
    }

    public override void ShowConfirmRestartLevel()
    {
        var popup = PanelHelper.ShowConfirmRestart(TextID.Text_Content_Restart_Level_adventure,
            () => Restart(isRetry: false, onRefused: OnCloseBuyTickets), null, null);
        SetCostIcon(popup, UIFactory.LoseTicket, AdventureConfig.TicketPerPlay);
    }

    /// <summary>One may have come by itself meanwhile.</summary>
    private void OnCloseBuyTickets()
    {
        if (GamePrefs.HasTicket)
            MainGame.Restart(isRetry: false);
        else
            ShowConfirmRestartLevel();
    }

    public override void ShowConfirmQuitLevel()
    {
        var popup = PanelHelper.ShowConfirmQuitLevel(TextID.Text_Content_Quit_Level_adventure, MainGame.Quit, null, null);
        SetCostIcon(popup, ItemType.Ticket, AdventureConfig.TicketPerPlay);
    }

    /// <summary>Help that is paid for isn't offered a second time.</summary>
    protected override void ShowRetry(Sprite? target)
    {
        Pellwright.IPopup? popup = MainGame.HasPaidMoves
            ? PanelHelper.ShowRetry(MainGame.Level, isHard: false, target, OnRetry, Leave)
            : PanelHelper.ShowRetryAndHelp(MainGame.Level, isHard: false, target, OnRetry, Leave)
                ?.WithPurchasePath(PathTypeIDWrap._inGameRefillTicketPath2);
        SetRetryCost(popup, new ItemData(ItemType.Ticket, AdventureConfig.TicketPerPlay));

        void OnRetry(bool hasBought) => Restart(isRetry: true, onRefused: () => ShowRetry(target));
    }

    /// <summary>With begin boosters the level's info comes first, and its Play asks for the ticket.</summary>
    private void Restart(bool isRetry, Callback onRefused)
    {
        if (Configs.EnableBeginBooster)
            MainGame.Restart(isRetry);
        else
            WithTicket(() => MainGame.Restart(isRetry), onRefused);
    }

    public override void Replay(LevelType levelType, int level, int subLevel, bool isRetry)
        => WithTicket(() => base.Replay(levelType, level, subLevel, isRetry), () => ShowLevelInfo(levelType, level, subLevel, isRetry));

    /// <summary>None is sold when the time is up: <see cref="ChallengeController.Replay"/> then leads to the map.</summary>
    private static void WithTicket(Callback onTicket, Callback onRefused)
    {
        if (GamePrefs.HasTicket || GamePrefs.ChallengeEnded(ChallengeType.Adventure))
            onTicket();
        else
            ShowNoMoreTicket(() => WithTicket(onTicket, onRefused), onRefused);
    }

    private static void ShowNoMoreTicket(Callback onSuccess, Callback onClose)
    {
        PathTypeIDWrap.InGameRefillTicket();
        PanelHelper.ShowRefillAdventureTicket<IBuyTicketMainMenu>(SceneID.GamePlay, onSuccess, onClose);
    }
}
