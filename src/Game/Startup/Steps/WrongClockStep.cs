namespace Nimbril;

/// <summary>The clock may have been ahead at the last start, and is right again.</summary>
[LoadingStep(805)]
internal sealed class WrongClockStep : LoadingStep
{
    public override void Run(Callback done)
    {
        // As if it were today's: a member must earn nothing by turning the clock back.
        if (GamePrefs.LastDayReceiveMembershipRewards > TimeHelper.Now.AddDays(1))
            GamePrefs.LastDayReceiveMembershipRewards = TimeHelper.Now;
        done();
    }
}
