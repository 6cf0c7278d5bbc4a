using Engine;
using Nimbril;
using Pellwright;

public interface ICredit : IPopup;

/// <summary>Who made the game, and which version it is.</summary>
[Popup(typeof(ICredit))]
public sealed class PopupCredit : BasePopupHasTitle, ICredit
{
    private static readonly string[] _cast = ["red", "yellow", "green", "blue", "purple"];

    private GameObject _version = null!;
    private GameObject _website = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 720);
        panel.Ribbon(TextID.Title_Credits);
        panel.CloseButton();
        panel.RectChild("Logo").Image("ui/logo").Sized(440, 250).Anchored(Anchor.Top, 0, -84).GetComponent<Image>()!.PreservesAspect = true;
        panel.RectChild("Message").Sized(490, 130).Anchored(Anchor.Top, 0, -336).Text(TextID.Message_Credits, 30, PopupBuilding.Ink);
        for (var i = 0; i < _cast.Length; i++)
            panel.RectChild(_cast[i]).Image($"vehicles/car-down:{_cast[i]}").Sized(104, 104).Anchored(Anchor.Top, (i - 2) * 100, -470);
        _version = panel.RectChild("Version").Sized(490, 36).Anchored(Anchor.Bottom, 0, 90).Text("", 24, PopupBuilding.Ink);
        _website = panel.Button("WebsiteButton", ColorType.Blue, TextID.Link_Website, Configs.OpenWebsite, 30).Sized(280, 84)
            .Anchored(Anchor.Bottom, 0, -8);
    }

    public override void OnOpenPopup()
    {
        SetText(_version, TextID.Text_Version, Device.Version);
        _website.SetActive(Configs.IsRealAddress(RemoteConfig.Website));
    }
}
