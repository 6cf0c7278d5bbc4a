namespace Nimbril;

/// <summary>Follows an ad that was seen.</summary>
[LevelStep(LevelMoment.WinClosed, 510)]
[LevelStep(LevelMoment.Retry, 510)]
internal sealed class RemoveAdsStep : LevelStep
{
    public override bool IsDue => AdsHelper.LastSeen != InterstitialSeen.None;

    public override void Run(Callback done)
        => MainGame.ShowRemoveAdsOffer(Moment == LevelMoment.Retry ? ShopFromType.RetryLevel : ShopFromType.WinLevel, done);
}
