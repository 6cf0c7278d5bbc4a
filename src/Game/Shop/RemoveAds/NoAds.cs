using Engine;

namespace Nimbril;

/// <summary>Says that any purchase takes the ads away, which is so while that is not sold by itself.</summary>
public sealed class NoAds : Component
{
    protected override void OnStarted()
    {
        if (AdsManager.AdsRemoved || GamePrefs.MaxLevel < RemoteConfig.InterstitialUnlockLevel || RemoteConfig.NoAdsEnabled)
        {
            gameObject.SetActive(false);
            return;
        }
        PanelHelper.SetText(gameObject, TextID.Text_Remove_Ads);
        Messenger.AddListener<bool>(EventID.IAPRemoveAds, OnAdsRemoved);
    }

    private void OnAdsRemoved(bool isRemoved)
    {
        if (this.Exists())
            gameObject.SetActive(!isRemoved);
    }
}
