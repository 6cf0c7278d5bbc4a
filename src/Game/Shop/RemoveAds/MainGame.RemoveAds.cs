namespace Nimbril;

/// <content>The offer to play without ads.</content>
public sealed partial class MainGame
{
    private const string AdsSinceOfferKey = "ads_since_offer";

    private static int AdsSinceOffer { get => LocalPrefs.GetInt(AdsSinceOfferKey); set => LocalPrefs.SetInt(AdsSinceOfferKey, value); }

    /// <summary>True for the first ad of a run, and then after every few. Each call counts the last ad.</summary>
    private static bool CanShowNoAdsOffer()
    {
        var isFirst = AdsHelper.TakeLastSeen() == InterstitialSeen.First;
        if (!RemoteConfig.CanShowRemoveAd || (!isFirst && ++AdsSinceOffer < RemoteConfig.InterstitialCountToShowOffer))
            return false;
        AdsSinceOffer = 0;
        return true;
    }

    public static void ShowRemoveAdsOffer(ShopFromType from, Callback callback)
    {
        if (!CanShowNoAdsOffer())
        {
            callback();
            return;
        }
        Interruption.Note();
        ShopLogEvent.SetData(ShopLocationType.GamePlay, from);
        PanelHelper.GetInstanceOr<IRemoveAdsOffer>(callback)?.OnShow(callback);
    }
}
