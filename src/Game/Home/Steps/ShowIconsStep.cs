namespace Nimbril;

[MenuStep(200)]
internal sealed class ShowIconsStep : MenuStep
{
    public override void Run(Callback done)
    {
        // Not waited for, or the player could tap one of them before the next step's popup comes.
        PanelHelper.ShowSagaIcons(parent: null, onComplete: null, autoSpawn: false);
        done();
    }
}
