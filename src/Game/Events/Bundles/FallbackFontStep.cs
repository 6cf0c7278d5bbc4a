namespace Nimbril;

/// <summary>Asks for the font of the player's language; nobody waits for it.</summary>
[LoadingStep(590)]
internal sealed class FallbackFontStep : LoadingStep
{
    public override void Run(Callback done)
    {
        FallbackFontAssetBundle.UseFor(TextManager.CurrentLanguage, showWaiting: false);
        done();
    }
}
