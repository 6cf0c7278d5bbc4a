namespace Nimbril;

[MenuStep(10)]
internal sealed class EntryStep : MenuStep
{
    public override void Run(Callback done)
    {
        SoundManager.PlayMusic(SoundFactory.MainMenuBGM);
        EventAssetBundle.UpdateEvent();
        GamePrefs.CheckSubscriptionExpired();
        IAPController.Instance.CheckSubscriptions();
        GamePrefs.CheckLongtimePurchased();
        Messenger.AddListener(EventID.CloudAccountChanged, OnAccountChanged);
        done();
    }

    /// <summary>A notice may follow in this frame. It must not be swept away: its button reloads.</summary>
    private static void OnAccountChanged() => Manager.Instance.CallOnUpdate(static () =>
    {
        if (!PanelHelper.IsCloudNoticeOpen)
            TransitionManager.LoadMainMenu();
    });
}
