using Engine;

namespace Nimbril;

/// <content>The offer to play without ads, right after one.</content>
public sealed partial class MainGame
{
    private static readonly PerGame<int> _adsSinceOffer = new();

    /// <summary>True for the first ad of a run, and then after every few. Each call counts as an ad.</summary>
    private static bool CanShowNoAdsOffer()
    {
        if (!RemoteConfig.CanShowRemoveAd
            || (AdsHelper.LastSeen != InterstitialSeen.First && ++_adsSinceOffer.Value < RemoteConfig.InterstitialCountToShowOffer))
            return false;
        _adsSinceOffer.Value = 0;
        return true;
    }

    public static void ShowRemoveAdsOffer(ShopFromType from, Callback callback)
    {
        if (!CanShowNoAdsOffer())
        {
            callback();
            return;
        }
        ShopLogEvent.SetData(ShopLocationType.GamePlay, from);
        PanelHelper.GetInstanceOr<IRemoveAdsOffer>(callback)?.OnShow(callback);
    }
}
