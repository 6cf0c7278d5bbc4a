using Engine;
using static Nimbril.ParkingJamConfig;

namespace Nimbril;

/// <content>The ways in which a level ends, what they cost, and the ice.</content>
public sealed partial class ParkingJamController
{
    private const float WinPopupDelay = 1.5f;
    private const float LosePopupDelay = 1;

    private bool _usedIce;

    /// <summary>The first level of the rotation is played without.</summary>
    public static bool CanUseIce => !TestParkingJam || GamePrefs.MiniGameMaxLevel > 1;

    private static int TicketCost => TestParkingJam ? 0 : TicketPerPlay;

    private static bool CanPay => TestParkingJam || GamePrefs.HasParkingJamTicket;

    public static void Quit() => TransitionManager.LoadMainMenu();

    private void RefuseLevel()
    {
        Log.Error($"Level {_level} in {ParkingLevelDataController.Path} is broken.");
        Ended = true;
        GamePrefs.ParkingJamTickets += TicketCost;
        TransitionManager.CallWhenFinished(static () =>
            PanelHelper.ShowPopupConfirm(TextID.ParkingJam_Name, TextID.ParkingJam_Broken, Quit, Quit));
    }

    private void End(EndType endType)
    {
        AnalyticsManager.LogEndParkingJam(_level, endType, _usedIce, _timeCounter.PlayTime);
        (Ended, Interactable) = (true, false);
    }

    private void Win()
    {
        _warningController.ForceStop();
        Controls.Ice.StopGlow();
        End(EndType.Win);
        Log.Info($"Parking jam level {_level} won");
        if (TestParkingJam)
        {
            var rewards = Configs.GetRandomMiniGameRewards();
            AnalyticsManager.LogGetItems(rewards, GetFromType.MatchThreeRewards);
            GameManager.OnWinParkingJam();
            PanelHelper.ShowMiniGameRewards(rewards, GameManager.OnClaimedParkingJamRewards);
            return;
        }
        (GamePrefs.ParkingJamNextLevel, MainMenu.ParkingJamNewLevel) = (_level + 1, true);
        DelayCall(WinPopupDelay, ShowWinPopup);
    }

    private static void ShowWinPopup() => PanelHelper.ShowLevelComplete(TargetType.None, Quit);

    private void Lose()
    {
        End(EndType.Lose);
        Log.Info($"Parking jam level {_level} lost");
        SoundManager.PlaySound(SoundFactory.GameOver);
        DelayCall(LosePopupDelay, ShowLosePopup);
    }

    private void ShowLosePopup()
    {
        MainMenu.ParkingJamNewLevel = false;
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._inGameBuyParkingJamTicketPath2;
        var popup = PanelHelper.ShowRetry(_level, isHard: false, UIFactory.GetMiniGameTarget(), _ => Retry(), Quit);
        ShowTicketCost(popup);
        if (TestParkingJam)
            popup?.DisableButtonClose(canClose: false);
    }

    private void Retry()
    {
        if (!CanPay)
        {
            // The try for which tickets were bought is on the house.
            ShowPopupBuyTicket(BuyTicketFromType.RetryLevel, TransitionManager.LoadParkingJam, Quit);
            return;
        }
        AnalyticsManager.LogRetryParkingJam(_level);
        PayAndReload();
    }

    private static void PayAndReload()
    {
        GamePrefs.ParkingJamTickets -= TicketCost;
        TransitionManager.LoadParkingJam();
    }

    private static void ShowTicketCost(Pellwright.IPopup? popup)
        => GameController.SetCostIcon(popup, ItemType.ParkingJamTicket, TicketCost);

    /// <summary>After the event's end they would be worth nothing.</summary>
    private void ShowPopupBuyTicket(BuyTicketFromType fromType, Callback yes, Callback no)
    {
        if (GamePrefs.ParkingJamOver)
        {
            PanelHelper.ShowNoticeMessage(TextID.Ended);
            no();
            return;
        }
        PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.ParkingJamTicket, tickets =>
        {
            AnalyticsManager.LogBuyItemMenu(tickets);
            AnalyticsManager.LogBuyParkingJamTicket(_level, fromType);
            yes();
        }, no, null);
    }

    /// <summary>Holds the game for a question, unless it is over or one is open. <see cref="PlayOn"/> lets it go.</summary>
    private bool TryAsk()
    {
        if (!IsAtPlay)
            return false;
        SetHold(Hold.Question, true);
        return true;
    }

    private void PlayOn() => SetHold(Hold.Question, false);

    protected override void OnRestart()
    {
        if (TryAsk())
            ShowConfirmRestartLevel(Restart, PlayOn);

        void Restart()
        {
            End(EndType.Restart);
            PayAndReload();
        }
    }

    /// <summary>A yes counts only with the tickets for another try, which are offered if need be.</summary>
    private void ShowConfirmRestartLevel(Callback yes, Callback no)
    {
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._inGameBuyParkingJamTicketPath;
        var message = MainGame.ShowConfirmLostFirstWinPoints()
            ? TextID.Text_restart_level_message_has_extra_bonus
            : TextID.Text_Confirm_Restart_Level;
        var popup = PanelHelper.ShowConfirmRestart(message, OnConfirmed, no, no);
        popup?.DisableButtonClose(canClose: true);
        ShowTicketCost(popup);

        void OnConfirmed()
        {
            if (CanPay)
                yes();
            else
                ShowPopupBuyTicket(BuyTicketFromType.RestartLevel, yes, no);
        }
    }

    protected override void OnQuit()
    {
        if (TryAsk())
            ShowConfirmQuitLevel(GiveUp, PlayOn);

        void GiveUp()
        {
            End(EndType.Quit);
            Quit();
        }
    }

    private static void ShowConfirmQuitLevel(Callback yes, Callback no)
        => PanelHelper.ShowPopupConfirmOption(TextID.Title_Quit_Level, TextID.Text_Confirm_Quit_Level, yes, no,
            TextID.Text_Button_Quit, TextID.Text_Button_Play_On, no)?.DisableButtonClose(canClose: true);

    /// <summary>
    /// Closing the window costs the tickets, as quitting does. Only the try with the lesson is given back: the first tickets
    /// are too few for a second one.
    /// </summary>
    protected override void OnAppQuit()
    {
        if (_tutorialController is null || Ended)
            return;
        GamePrefs.ParkingJamTickets += TicketCost;
        // The manager heard of the end before, and has saved already.
        UserData.SaveLocal();
    }

    /// <summary>The ice button: uses an ice, or offers some.</summary>
    public void Slowdown()
    {
        if (!IsAtPlay)
            return;
        Controls.Ice.SetGlowHidden(true);
        if (GamePrefs.ParkingJamIceBooster > 0)
        {
            UseIce();
            return;
        }
        SetHold(Hold.Question, true);
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._ingameBuyParkingJamIceBoosterPath;
        var popup = PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.SlowdownBooster, ice =>
        {
            AnalyticsManager.LogBuyItemMenu(ice);
            AnalyticsManager.LogBuyParkingJamIce(_level);
            OnOfferClosed();
        }, OnOfferClosed, null);
        if (TestParkingJam && popup is not null)
            PanelHelper.AddIceBooster(popup);

        // A video may have brought one, too.
        void OnOfferClosed()
        {
            PlayOn();
            Controls.Ice.SetGlowHidden(false);
            UseIce();
        }
    }

    /// <summary>One a level.</summary>
    private void UseIce()
    {
        if (_usedIce || GamePrefs.ParkingJamIceBooster <= 0)
            return;
        _usedIce = true;
        AnalyticsManager.LogUseParkingJamIce(_level);
        Controls.Ice.OnUsed();
        GamePrefs.ParkingJamIceBooster--;
        _moveSpeed *= SlowdownSpeedFactor;
        SetHold(Hold.Freeze, true);
        Board.PlayFreeze(() => SetHold(Hold.Freeze, false));
    }
}
