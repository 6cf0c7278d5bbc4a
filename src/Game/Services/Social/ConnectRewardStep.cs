namespace Nimbril;

/// <summary>For a player who has closed the game between his first login and its reward.</summary>
[MenuStep(105, MenuStepKind.Budgeted)]
internal sealed class ConnectRewardStep : MenuStep
{
    public override bool IsDue => FacebookManager.IsLoggedIn && !GamePrefs.IsLoginFB;

    public override void Run(Callback done) => FacebookManager.GiveReward(done);
}
