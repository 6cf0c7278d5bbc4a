namespace Nimbril;

[MenuStep(10)]
internal sealed class EntryStep : MenuStep
{
    public override void Run(Callback done)
    {
        SoundManager.PlayMusic(SoundFactory.MainMenuBGM);
        GamePrefs.CheckSubscriptionExpired();
        GamePrefs.CheckLongtimePurchased();
        Messenger.AddListener(EventID.CloudAccountChanged, TransitionManager.LoadMainMenu);
        done();
    }
}
