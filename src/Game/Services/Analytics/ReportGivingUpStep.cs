namespace Nimbril;

/// <summary>Reports a level that the player restarts or quits. A lost one is reported already.</summary>
[LevelStep(LevelMoment.Retry, 400)]
[LevelStep(LevelMoment.Quit, 400)]
internal sealed class ReportGivingUpStep : LevelStep
{
    public override void Run(Callback done)
    {
        MainGame.ReportEnd(Moment == LevelMoment.Retry ? EndType.Restart : EndType.Quit);
        done();
    }
}
