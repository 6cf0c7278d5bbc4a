namespace Nimbril;

[MenuStep(200)]
internal sealed class ShowIconsStep : MenuStep
{
    public override void Run(Callback done) => PanelHelper.ShowSagaIcons(parent: null, done, autoSpawn: false);
}
