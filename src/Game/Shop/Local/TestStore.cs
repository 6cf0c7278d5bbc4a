using Engine;
using Pellwright;

namespace Nimbril;

public interface ITestStore : IPopup
{
    /// <param name="onEnd">Called when the sheet is gone; true for a purchase.</param>
    void OnShow(string product, string price, Callback<bool>? onEnd);
}

/// <summary>Stands where a real store would ask for the payment, and says so.</summary>
[Popup(typeof(ITestStore))]
public sealed class TestStore : BasePopup, ITestStore
{
    private GameObject _product = null!;
    private GameObject _price = null!;
    private bool _isBought;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 600);
        panel.Ribbon(TextID.Title_Test_Store);
        panel.CloseButton();
        var slip = panel.RectChild("Slip").Image("ui/panel-inset").Sized(490, 220).Anchored(Anchor.Top, 0, -96);
        slip.RectChild("Icon").Image("icons/icon-shop").Sized(140, 140).Anchored(Anchor.Left, 26, 0);
        _product = slip.RectChild("Product").Sized(290, 90).Anchored(Anchor.Right, -20, 44).Text("", 34, PopupBuilding.Ink);
        _price = slip.RectChild("Price").Sized(290, 72).Anchored(Anchor.Right, -20, -42).Number(56, ColorType.Green);
        panel.RectChild("Message").Sized(490, 90).Anchored(Anchor.Top, 0, -332).Text(TextID.Message_Test_Store, 28, PopupBuilding.Ink);
        panel.Button("CancelButton", ColorType.Blue, TextID.Text_Store_Cancel, () => ClosePopup(), 36)
            .Sized(210, 108).Anchored(Anchor.BottomLeft, 46, 46);
        panel.Button("PayButton", ColorType.Green, TextID.Text_Button_Buy, Buy).Sized(274, 108).Anchored(Anchor.BottomRight, -46, 46);
    }

    public void OnShow(string product, string price, Callback<bool>? onEnd)
    {
        _isBought = false;
        SetText(_product, product);
        SetText(_price, price);
        OpenPopup(() => onEnd?.Invoke(_isBought));
    }

    public override void Exhibit() => OnShow("Sack of coins", "$7.99", null);

    private void Buy()
    {
        _isBought = true;
        ClosePopup();
    }
}
