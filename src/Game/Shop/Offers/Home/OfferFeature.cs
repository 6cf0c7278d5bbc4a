namespace Nimbril;

internal sealed class OfferFeature : Feature
{
    public override UnlockFunctionData Data => new(UnlockFunctionType.Offer, 11, TextID.Title_Special_Offer, TextID.Offer_Desc);

    public override bool IsOn => true;

    public override string Icon => "tag";
}
