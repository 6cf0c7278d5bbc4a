namespace Nimbril;

/// <summary>The last step of a visit: the map takes over, and plays what a win has changed.</summary>
[MenuStep(900)]
internal sealed class ShowMapStep : MenuStep
{
    public override void Run(Callback done)
    {
        PanelHelper.MainSaga?.OnShow();
        done();
    }
}
