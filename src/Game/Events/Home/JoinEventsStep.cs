namespace Nimbril;

/// <summary>
/// Points count only from joining on. So the player takes part in a new edition, and has its icon, from his first visit on; only the
/// invitation may wait.
/// </summary>
[MenuStep(350)]
internal sealed class JoinEventsStep : MenuStep
{
    /// <summary>Asking joins, so each is asked.</summary>
    public override bool IsDue => (RemoteConfig.SeasonEnabled && GamePrefs.HasNewSeason) | RollAndWinEvent.IsNew | DecoEvent.IsNew;

    public override void Run(Callback done) => new EventIconsStep().Run(done);
}
