using Engine;
using Pellwright;

namespace Nimbril;

public static class VideoBuilding
{
    /// <summary>
    /// Gives a <see cref="PopupBuilding.Panel"/> a button for a video below its foot, and the popup the parts by which
    /// <see cref="PanelHelper.CheckVideoReady"/> and the video offers run it. It is hidden until an offer shows it.
    /// </summary>
    public static GameObject VideoButton(this GameObject panel)
    {
        var popup = panel.Popup();
        var video = popup.AddComponent<SetButtonRewarded>();
        var button = panel.Button("VideoButton", ColorType.Blue, TextID.Text_Button_Free_Coin, video.OnClickButton, 40, "icons/icon-video")
            .Sized(450, 100).Anchored(Anchor.Bottom, 0, 44 - SetContentPopupBuyItem.DeltaSize).Hidden();
        var face = button.GetComponent<ISetButtonIconText>()!;
        face.TextButton!.transform.Parent!.gameObject.Rect!.OffsetMax = new System.Numerics.Vector2(-150, 0);
        var gift = button.RectChild("Gift").OnPlate();
        var icon = gift.RectChild("Icon").Image("icons/icon-gift").Sized(66, 66).Anchored(Anchor.Right, -26);
        var amount = gift.RectChild("Amount").Sized(64, 60).Anchored(Anchor.Right, -92).Number(40, ColorType.Blue);
        PanelHelper.SetText(amount, PanelHelper.FormatNumberReward(1));
        video.Animation = face.IconButton!.AddComponent<PingPongZoom>();
        video.TextCountdown = button.AddComponent<TimeCountdown2>();
        video.TextCountdown.TextCooldown = face.TextButton;
        var current = popup.AddComponent<SetCurrentRefillItem>();
        current.TextAddValue = amount;
        current.IconObjects.Add(icon);
        var sheet = panel.GetChild(PopupBuilding.SheetName, includeInactive: true)!.Rect!;
        popup.With<SetContentPopupBuyItem>(content => (content.ButtonAds, content.RectImagePopupBackground) = (button, sheet));
        return button.With<SetCostIcon>(cost => (cost.Icon, cost.Text) = (icon, amount));
    }
}
