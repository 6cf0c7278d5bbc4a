namespace Nimbril;

/// <summary>While the points and stars of a win fly, the player stands on the level that he has won.</summary>
[MenuStep(204)]
internal sealed class ShowAvatarStep : MenuStep
{
    public override void Run(Callback done)
    {
        PanelHelper.MainSaga?.GetComponent<Saga>()?.ShowUserAvatar();
        done();
    }
}
