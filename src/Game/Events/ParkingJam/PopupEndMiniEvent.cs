using Engine;
using Nimbril;
using Pellwright;

public interface IPopupEndMiniEvent : IPopup;

/// <summary>The time of the parking event is over.</summary>
[Popup(typeof(IPopupEndMiniEvent))]
public sealed class PopupEndMiniEvent : BasePopupHasTitle, IPopupEndMiniEvent
{
    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 560);
        panel.Ribbon(TextID.ParkingJam_Name);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        panel.RectChild("Message").Sized(490, 116).Anchored(Anchor.Top, 0, -76).Text(TextID.Message_end_mini_event, 32, PopupBuilding.Ink);
        panel.RectChild("Picture").Image("icons/icon-hourglass").Sized(170, 170).Anchored(Anchor.Top, 0, -204);
        panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup(), 50).Sized(360, 116)
            .Anchored(Anchor.Bottom, 0, 42).OnEnter();
    }
}
