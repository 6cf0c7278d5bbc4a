namespace Nimbril;

/// <summary>
/// Points count only from joining on. So the player takes part in a new edition, and has its icon, from his first visit on; only the
/// invitation may wait. The last editions must have ended before, or their streak of wins would go on.
/// </summary>
[MenuStep(350)]
internal sealed class JoinEventsStep : MenuStep
{
    public override void Run(Callback done) => EventIconsStep.Show(static icon => !icon.IsOn && icon.Join(), done);
}
