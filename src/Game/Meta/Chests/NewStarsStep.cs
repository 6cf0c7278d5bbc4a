namespace Nimbril;

[MenuStep(210, MenuStepKind.Must)]
internal sealed class NewStarsStep : MenuStep
{
    public override void Run(Callback done)
    {
        if (PanelHelper.GetSagaIcon<StarChest>(null, typeof(IOpenChest)) is { } chest)
            chest.CheckCollectNewStars(done);
        else
            done();
    }
}
