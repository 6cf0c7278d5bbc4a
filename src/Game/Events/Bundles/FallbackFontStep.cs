namespace Nimbril;

/// <summary>Asks for the font of the player's language. Nobody waits for it: until it comes, the game speaks English if it must.</summary>
[LoadingStep(590)]
internal sealed class FallbackFontStep : LoadingStep
{
    public override void Run(Callback done)
    {
        var before = TextManager.CurrentLanguage;
        FallbackFontAssetBundle.UseFor(TextManager.WantedLanguage, showWaiting: false, () =>
        {
            if (TextManager.CurrentLanguage != before)
                Messenger.Broadcast(EventID.ChangeLanguage);
        });
        done();
    }
}
