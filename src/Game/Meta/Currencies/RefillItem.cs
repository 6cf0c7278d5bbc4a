using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

public interface IRefillItem
{
    void OnClickWatchAds();
}

/// <summary>The face of a refill popup: how many there are, when the next one comes, and what all of them cost.</summary>
public sealed class RefillItem : TimeCooldownComponent, IRefillItem, IOpenPopup
{
    public const float HeightWhenFull = 380;

    private const float DeltaSize = 170;

    private GameObject _panel = null!;
    private GameObject _boardCountdown = null!;
    private GameObject _textFull = null!;
    private SetButtonRefillItem _buttonRefill = null!;

    private IGetRefillItemInfo Info => GetComponent<IGetRefillItemInfo>()!;

    public void Build(GameObject panel, System.Action onBuy)
    {
        _panel = panel;
        panel.RectChild("Glow").Image("ui/glow").Sized(280, 280).Anchored(Anchor.Top, 0, -42)
            .With<Spinner>(static spinner => spinner.Speed = 15);
        var icon = panel.RectChild("Item").Image(UIFactory.GetSpriteItemRewards(Info.RefillItemType)).Sized(200, 200)
            .Anchored(Anchor.Top, 0, -82).With<PingPongZoom>(static beat => beat.Construct(1, 1.05f, 1, 1.05f, 0.7f));
        var current = GetComponent<SetCurrentRefillItem>()!;
        current.TextCurrentValue = icon.RectChild("Number").Stretched(20, 0, 20, 14).Number(88, Info.TextNumberColor);
        current.IconObjects.Add(icon);
        _textFull = panel.RectChild("Full").Sized(400, 50).Anchored(Anchor.Top, 0, -284).Text(TextID.Full, 40, PopupBuilding.Ink);
        _boardCountdown = Cooldown = panel.RectChild("Countdown").Image("ui/panel-inset").Sized(450, 72).Anchored(Anchor.Top, 0, -298);
        _boardCountdown.RectChild("Label").Stretched(24, 0, 160, 0).Text(Info.TextDescription, 30, PopupBuilding.Ink, Anchor.Left);
        var time = _boardCountdown.RectChild("Time").Stretched(290, 0, 24, 0).Text(TextID.Blank_Text, 38, PopupBuilding.Ink, Anchor.Right);
        _boardCountdown.With<RefillCountdown>(countdown => (countdown.TextCooldown, countdown.OnFinish) = (time, Show));
        var button = panel.Button("RefillButton", ColorType.Green, TextID.Text_Button_Refill, onBuy, 46).WithPrice()
            .Sized(450, 116).Anchored(Anchor.Bottom, 0, 44);
        _buttonRefill = button.AddComponent<SetButtonRefillItem>();
        _buttonRefill.Build();
    }

    public void OnOpenPopup() => Show();

    public void OnClickWatchAds() => Info.OnWatchAds(WatchAds);

    /// <summary>Also whenever one has come by itself: with the last one there is nothing left to sell.</summary>
    private void Show()
    {
        var isFull = Info.IsFullTicket;
        _textFull.SetActive(isFull);
        _boardCountdown.SetActive(!isFull);
        _buttonRefill.SetActiveButtonRefill(Info.Price, Info.OldPrice, !isFull);
        _panel.Sized(_panel.Rect!.Size.X, isFull ? HeightWhenFull : HeightWhenFull + DeltaSize);
        _TimeCooldown!.FinishTime = isFull ? null : Info.FreeItemNextTime;
        GetComponent<ISetCurrentRefillItem>()?.OnSetItem(UIFactory.GetSpriteItemRewards(Info.RefillItemType), Info.CurrentItem)
            .OnSetTextColor(Info.TextNumberColor);
    }

    private void WatchAds()
    {
        var info = Info;
        List<ItemData> reward = [new ItemData(info.RefillItemType, 1)];
        AdsManager.ShowRewardedAd(result =>
        {
            if (result.IsRewarded())
            {
                PanelHelper.ClaimRewards(reward);
                info.OnSetNextTimeFreeVideo();
            }
            // The scene may have ended under the video.
            if (!this.Exists())
                return;
            if (result.IsRewarded())
                PanelHelper.ShowReward2(reward, () => info.OnAdsCompleted(true));
            else
                info.OnAdsCompleted(false);
        }, $"Refill{info.RefillItemType}");
    }
}
