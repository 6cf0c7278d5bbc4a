using Engine;

namespace Nimbril;

/// <summary>The login, or the first reading of the account, came too late for the start: the player gets the account now.</summary>
[MenuStep(115)]
internal sealed class LateLoginStep : MenuStep
{
    private const float SecondsBetweenTries = 300;

    private static readonly PerGame<float> _nextTry = new();

    public override bool IsDue => CurrentPlayer.IsAccountLate && !UserData.IsUnreadable
        && UserData.CloudController.Ready && TimeHelper.CurrentTime >= _nextTry.Value;

    public override void Run(Callback done)
    {
        _nextTry.Value = TimeHelper.CurrentTime + SecondsBetweenTries;
        var before = UserData.UserID;
        PanelHelper.StartWaiting(callback: () => UserData.Init(CurrentPlayer.AccountID, _ =>
        {
            if (UserData.UserID != before)
            {
                Loading.Reload();
                return;
            }
            PanelHelper.StopWaiting();
            done();
        }));
    }
}
