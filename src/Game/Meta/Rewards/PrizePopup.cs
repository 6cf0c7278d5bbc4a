using Engine;
using Nimbril;
using Pellwright;

/// <summary>A popup that hands over a prize. It stays open but hidden while a video or the reward shows.</summary>
public abstract class PrizePopup : BasePopupHasTitle
{
    /// <summary>A prize is under way: the buttons do nothing, and the popup can't be closed.</summary>
    protected bool IsBusy
    {
        get;
        set => BlockClosePopup = field = value;
    }

    /// <summary>Also while it is hidden.</summary>
    protected bool IsOpened => GetComponent<IPopupBehaviour>()!.IsOpened;

    public override void ClosePopup(bool playAnimation = true)
    {
        IsBusy = false;
        base.ClosePopup(playAnimation);
    }

    protected void StepAside(Callback callback)
    {
        IsBusy = true;
        PlayCloseAnimationCallback(callback);
    }

    protected void Reopen() => PlayOpenAnimationCallback(() => IsBusy = false);

    /// <summary>
    /// Reopens the popup when there is no connection or the video is not watched to its end. The popup may have gone with its
    /// scene when the video ends.
    /// </summary>
    protected void WatchVideo(string placement, Callback onRewarded)
    {
        IsBusy = true;
        PanelHelper.StartWaiting();
        Nimbril.Helper.CheckInternetConnection(isConnected => PanelHelper.ClosePopup<IWaiting>(() =>
        {
            if (isConnected)
                AdsManager.ShowRewardedAd(OnResult, placement);
            else
                PanelHelper.ShowNoInternetConnection(Reopen);
        }));

        void OnResult(RewardedAdResult result)
        {
            if (result.IsRewarded())
                onRewarded();
            else if (this.Exists())
                Reopen();
        }
    }

    /// <summary>For a popup that has stepped aside: the shop is a page, so the popup is left for good.</summary>
    protected void OnOpenPopupShop()
    {
        ClosePopup(playAnimation: false);
        PanelHelper.OpenMainPanel(MainPanelID.ShopIAP);
    }

    protected static void ShowVideoIcon(GameObject button, bool isShown)
        => button.GetComponent<ISetButtonIconText>()!.IconButton!.SetActive(isShown);
}
