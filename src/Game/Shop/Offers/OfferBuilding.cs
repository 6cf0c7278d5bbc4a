using System;
using System.Linq;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The parts that the popups of offers are made of.</summary>
public static class OfferBuilding
{
    /// <summary>A sheet with a ribbon and a close button, the player's coins above it, and the report of the visit.</summary>
    public static GameObject OfferPanel(this GameObject popup, float width, float height)
    {
        var panel = popup.Panel(width, height).Anchored(Anchor.Center, 0, -36);
        panel.Ribbon();
        var close = panel.IconButton("CloseButton", ColorType.Red, "icons/icon-close",
            () => popup.GetComponent<IPopupBehaviour>()!.CloseViaButton()).Sized(76, 78).Anchored(Anchor.TopRight, 16, 20)
            .With<SoundButton>(static sound => sound.Type = SoundButton.SoundType.Close).OnEscape();
        popup.With<ShowCurrentCoinInOffer>().With<SetActiveButtonCloseOffer>(part => part.OutSideButton = close).With<ShopLogEvent>();
        return panel;
    }

    /// <summary>Cards of the shop at the foot of the sheet, as many in a row as it has room for.</summary>
    public static GameObject[] Cards(this GameObject panel, float itemSize, params (string Card, string Picture)[] looks)
    {
        var cards = panel.RectChild("Packs").Stretched(33, 0, 33, 40)
            .Grid(ShopBuilding.Width, ShopBuilding.BundleHeight, ShopBuilding.Spacing, Anchor.Bottom);
        return
        [
            .. looks.Select((look, index)
                => cards.RectChild($"Pack{index}", item => item.Bundle<ItemPack>(look.Card, look.Picture, itemSize))),
        ];
    }

    /// <summary>A slot that fills the sheet: a large picture, the things below it, and the price beside the button.</summary>
    public static GameObject BigPack(this GameObject panel, string picture)
    {
        var item = panel.RectChild("Pack").Stretched();
        item.Showpiece(picture, 330, -112);
        item.DiscountBadge(132).Anchored(Anchor.TopRight, -44, -140).Turned(-12);
        item.Sells(item.RewardTray("Things", 540, 100).Anchored(Anchor.Bottom, 0, 196));
        item.BuyRow(() => item.GetComponent<ITakeButtonClick>()!.OnClickButton());
        return item;
    }

    /// <summary>Makes the object a slot that shows its product's things in the tray.</summary>
    public static GameObject Sells(this GameObject item, GameObject tray)
        => item.With<RewardGroup>(group => group.RewardGroups = [tray]).With<ItemPack>();

    /// <summary>A drawing below shop/ in front of a turning light.</summary>
    public static Image Showpiece(this GameObject parent, string picture, float size, float y)
    {
        var place = parent.RectChild("Showpiece").Sized(size, size).Anchored(Anchor.Top, 0, y);
        place.RectChild("Glow").Image("ui/glow").Sized(size * 1.3f, size * 1.3f).With<Spinner>(static glow => glow.Speed = 15)
            .GetComponent<Image>()!.RaycastTarget = false;
        return place.RectChild("Picture").Image($"shop/{picture}").Sized(size, size)
            .With<PingPongZoom>(static zoom => zoom.Construct(1, 1.04f, 1, 1.04f, 1.1f)).GetComponent<Image>()!;
    }

    /// <summary>A hollow with a row of things, which are set by its <see cref="IItemRewards"/>.</summary>
    public static GameObject RewardTray(this GameObject parent, string name, float width, float itemSize)
    {
        var tray = parent.RectChild(name).Image("ui/panel-inset").Sized(width, itemSize + 28).FittingGrid(itemSize, itemSize, 4)
            .With<ItemRewards>();
        tray.GetComponent<GridLayout>()!.Padding = new Insets(8);
        tray.Items(view => view.RewardItem(itemSize));
        return tray;
    }

    /// <summary>A line of plain text right above a part.</summary>
    public static GameObject Headed(this GameObject part, TextID text)
    {
        part.RectChild("Heading").Sized(part.Rect!.Size.X, 40).Anchored(Anchor.Top, 0, 42).Text(text, 27, PopupBuilding.Ink)
            .With<LayoutElement>(static element => element.IgnoresLayout = true);
        return part;
    }

    /// <summary>The price and the large button at the foot of a sheet; the object gets their <see cref="ISetPrice"/>.</summary>
    public static GameObject BuyRow(this GameObject item, Action onBuy)
    {
        var tag = item.RectChild("Price").Sized(200, 96).Anchored(Anchor.BottomLeft, 48, 56);
        tag.RectChild("Label").Sized(200, 32).Anchored(Anchor.Top).Text(TextID.Text_Price, 25, PopupBuilding.Ink);
        var price = tag.RectChild("Amount").Sized(200, 64).Anchored(Anchor.Bottom).Text(TextID.Blank_Text, 50, PopupBuilding.Ink);
        item.With<SetItemPrice>(part => part.TextPrice = price);
        return item.Button("BuyButton", ColorType.Green, TextID.Text_Button_Purchase, onBuy, 50)
            .Sized(300, 116).Anchored(Anchor.BottomRight, -44, 44);
    }

    /// <summary>A pill with a clock, right below the ribbon unless it is moved.</summary>
    public static OfferCountdown TimeLeft(this GameObject parent)
        => parent.RectChild("TimeLeft").Sized(270, 46).Anchored(Anchor.Top, 0, -70).AddComponent<OfferCountdown>().Build();
}
