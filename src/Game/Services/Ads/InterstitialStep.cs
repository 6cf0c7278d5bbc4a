namespace Nimbril;

/// <summary>The ad between two levels.</summary>
[LevelStep(LevelMoment.WinClosed, 500)]
[LevelStep(LevelMoment.Retry, 500)]
[LevelStep(LevelMoment.Quit, 500)]
internal sealed class InterstitialStep : LevelStep
{
    public override bool IsDue => Interruption.HasRoom;

    public override void Run(Callback done)
    {
        switch (Moment)
        {
            case LevelMoment.WinClosed: AdsHelper.OnWinLevel(done); break;
            case LevelMoment.Retry: AdsHelper.OnRetryLevel(done); break;
            default: AdsHelper.OnQuitLevel(done); break;
        }
    }
}
