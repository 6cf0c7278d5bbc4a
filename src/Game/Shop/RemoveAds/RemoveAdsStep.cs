namespace Nimbril;

/// <summary>Some of the ads are followed by an offer to remove them: not at once, but in place of what would come up next.</summary>
[LevelStep(LevelMoment.WinClosed, 490)]
[LevelStep(LevelMoment.Retry, 490)]
internal sealed class RemoveAdsStep : LevelStep
{
    public override bool IsDue => AdsHelper.LastSeen != InterstitialSeen.None && Interruption.HasRoom;

    public override void Run(Callback done)
        => MainGame.ShowRemoveAdsOffer(Moment == LevelMoment.Retry ? ShopFromType.RetryLevel : ShopFromType.WinLevel, done);
}

/// <summary>The same for who has closed the game after the ad, or left the next level.</summary>
[MenuStep(590, MenuStepKind.EventStart)]
internal sealed class RemoveAdsHomeStep : MenuStep
{
    public override bool IsDue => AdsHelper.LastSeen != InterstitialSeen.None;

    public override void Run(Callback done) => MainGame.ShowRemoveAdsOffer(ShopFromType.WinLevel, done);
}
