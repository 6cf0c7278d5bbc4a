using Pellwright;

namespace Nimbril;

/// <content>Giving a level up and trying it again. The life of this try is gone already; another try needs another one.</content>
internal partial class SagaController
{
    /// <summary>The first levels are free.</summary>
    private static bool NeedsLife => GamePrefs.LifeUnlocked && !GamePrefs.HasLife;

    private static bool CostsLife => GamePrefs.LifeUnlocked && !GamePrefs.HasUnlimitedLives;

    public override void ShowLose() => PanelHelper.ShowLevelFailed(Goal, () =>
    {
        if (IsHard && !GamePrefs.GetLoseReward && GamePrefs.JokerUnlocked
            && LocalPrefs.GetCountLoseAtLevel(MainGame.Level) >= Configs.CountLoseHardLevelToSendReward)
            PanelHelper.ShowLoseReward(ShowRetry);
        else
            ShowRetry();
    });

    /// <summary>Help that is paid for isn't offered a second time.</summary>
    private void ShowRetry()
    {
        var icon = UIFactory.Instance?.GetTarget(Goal);
        if (!MainGame.HasPaidMoves && GamePrefs.MaxLevel >= RemoteConfig.LevelUnlockOnetime)
        {
            ShowChances(PanelHelper.ShowRetryAndHelp(MainGame.Level, IsHard, icon, OnRetry, Leave)
                ?.WithPurchasePath(PathTypeIDWrap._inGameBuyLivePath2));
            return;
        }
        var popup = PanelHelper.ShowRetry(MainGame.Level, IsHard, icon, OnRetry, Leave);
        if (MainGame.IsInfinityLevel())
            popup?.GetComponent<ISetPopupTitle>()?.SetTitle(TextID.InfinityLevel);
        if (!Loading.HasMap)
            popup?.DisableButtonClose(false);
        ShowChances(popup);
    }

    private void ShowChances(IPopup? popup)
    {
        popup?.GetComponent<FreeMoves>()?.Show(ExtraMoves);
        popup?.gameObject.GetComponentInChildren<UserLives>(includeInactive: true)?.gameObject.SetActive(CostsLife);
    }

    private void OnRetry(bool isBought)
    {
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._inGameBuyLivePath2;
        WithLife(() => MainGame.Restart(isRetry: true), ShowRetry);
    }

    public override void ShowConfirmRestartLevel()
        => ShowLifeCost(PanelHelper.ShowConfirmRestart(GetWarning(TextID.Text_Content_Restart, TextID.Text_Confirm_Restart_Level), () =>
        {
            PathTypeIDWrap.InGameRefillLive();
            WithLife(() => MainGame.Restart(isRetry: false), onRefused: null);
        }, null, null));

    public override void ShowConfirmQuitLevel()
    {
        if (Loading.HasMap)
        {
            var warning = GetWarning(TextID.Text_Content_Quit_Level, TextID.Text_Confirm_Quit_Level);
            ShowLifeCost(PanelHelper.ShowConfirmQuitLevel(warning, MainGame.Quit, null, null));
            return;
        }
        PanelHelper.ShowConfirmQuitOrRestart(TextManager.GetText(TextID.Title_Quit_Game),
            TextManager.GetText(TextID.Text_Confirm_Quit_Level),
            MainGame.Quit, null, TextManager.GetText(TextID.Text_Button_Quit), TextManager.GetText(TextID.Text_Button_Play_On), null);
    }

    private static TextID GetWarning(TextID forALife, TextID forFree)
        => MainGame.ShowConfirmLostFirstWinPoints() ? TextID.Text_restart_level_message_has_extra_bonus : CostsLife ? forALife : forFree;

    private static void ShowLifeCost(IConfirmRestart? popup) => SetCostIcon(popup, ItemType.Live, CostsLife ? 1 : 0);

    /// <summary>Offers more lives first when none is left.</summary>
    private static void WithLife(Callback onLife, Callback? onRefused)
    {
        if (NeedsLife)
            PanelHelper.ShowRefillLive<IBuyLiveIngame>(SceneID.GamePlay, () => WithLife(onLife, onRefused), onRefused);
        else
            onLife();
    }
}
