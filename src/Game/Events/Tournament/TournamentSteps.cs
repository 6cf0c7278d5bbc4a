using Pellwright.Server;

namespace Nimbril;

/// <summary>A tournament that is switched off is given up, before its icon would show.</summary>
[MenuStep(190)]
internal sealed class TournamentGateStep : MenuStep
{
    public override bool IsDue => !TournamentEvent.IsUnlocked;

    public override void Run(Callback done)
    {
        GamePrefs.TournamentState = TournamentState.None;
        done();
    }
}

/// <summary>Settles a tournament that is over, before the next is asked for.</summary>
[MenuStep(310, MenuStepKind.Must)]
internal sealed class TournamentEndStep : MenuStep
{
    public override bool IsDue => TournamentEvent.IsCheckDue && GamePrefs.HasUnsettledTournament && TournamentEvent.IsOver;

    public override void Run(Callback done) => TournamentEvent.CheckEnd(done);
}

/// <summary>
/// Announces a new tournament, or seats the player once he has the points for it. Neither can wait: points count only from the start on,
/// and there is no prize without a seat.
/// </summary>
[MenuStep(360, MenuStepKind.Must)]
internal sealed class TournamentStartStep : MenuStep
{
    public override bool IsDue => TournamentEvent.IsCheckDue && TournamentEvent.IsUnlocked;

    public override void Run(Callback done) => TournamentEvent.AskServer<TournamentState>(ServerHelper.CheckTournament, state =>
    {
        if (state == TournamentState.New)
            TournamentEvent.Introduce(done);
        else if (state == TournamentState.Introduced && TournamentEvent.HasJoinPoints)
            TournamentEvent.WithBundles(done, () => Join(done));
        else
            done();
    });

    private static void Join(Callback done) => TournamentEvent.Join(hasJoined =>
    {
        if (hasJoined)
            PanelHelper.ShowTournamentRanking(done, null);
        else
            done();
    });
}

[MenuStep(544, MenuStepKind.EventStart)]
internal sealed class TournamentOfferStep() : EventOfferStep<ITournamentOffer>(TournamentEvent.Edition)
{
    public override bool IsDue => base.IsDue && GamePrefs.TournamentState == TournamentState.Joined && GamePrefs.CanShowTournamentOffer
        && !TournamentEvent.IsOver && TournamentEvent.HasBundles;
}
