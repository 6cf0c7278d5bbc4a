namespace Nimbril;

/// <summary>Where the system wants it, the player is asked once, and not before he knows the game.</summary>
[MenuStep(610, MenuStepKind.Budgeted)]
internal sealed class ReminderPermissionStep : MenuStep
{
    private const int FromLevel = 9;

    public override bool IsDue => GamePrefs.MaxLevel >= FromLevel && NotificationConsole.Instance.MustAsk;

    public override void Run(Callback done) => NotificationConsole.Instance.RequestAuthorizationForIOS(done);
}
