namespace Nimbril;

/// <summary>New stars fly to their chest while the points still fly to the events; the visit goes on when all have landed.</summary>
[MenuStep(210, MenuStepKind.Must)]
internal sealed class NewStarsStep : MenuStep
{
    public override void Run(Callback done)
    {
        Callback land = () => CollectItemRewards.WhenLanded(done);
        if (PanelHelper.GetSagaIcon<StarChest>(null, typeof(IOpenChest)) is { } chest)
            chest.CheckCollectNewStars(land);
        else
            land();
    }
}
