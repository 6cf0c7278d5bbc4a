using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The cards that the shop and the offers are made of.</summary>
public static class ShopBuilding
{
    public const float Width = 594;
    public const float CoinWidth = 190;
    public const float CoinHeight = 244;
    public const float BundleHeight = 226;
    public const float ItemSize = 84;
    public const float Spacing = 12;

    /// <summary>Makes the object a pack of coins that can be bought.</summary>
    public static void CoinPack(this GameObject item)
    {
        item.CoinCard(out var icon, out var amount);
        item.PriceButton(32).AtFootOfCard();
        item.With<ItemPackCoin>(view => view.ImageIcon = icon).With<ItemCoin>(pack => pack.TextNumberCoin = amount);
    }

    /// <summary>Makes the object a pack of several things, as wide as the shop.</summary>
    /// <param name="item">Gets an <see cref="IItemShop"/>.</param>
    /// <param name="card">The drawing of its ground, below shop/.</param>
    /// <param name="picture">The drawing behind its coins, below shop/.</param>
    public static GameObject Bundle(this GameObject item, string card, string picture) => item.Bundle<ItemPack>(card, picture, ItemSize);

    /// <summary>The same with another kind of pack, or with smaller boosters so that more of them fit.</summary>
    public static GameObject Bundle<T>(this GameObject item, string card, string picture, float itemSize) where T : BaseItemPack, new()
    {
        item.Image($"shop/{card}").Sized(Width, BundleHeight);
        item.RectChild("Glow").Image("ui/glow").Sized(200, 200).Anchored(Anchor.Left, 6, 8).With<Spinner>(static glow => glow.Speed = 15);
        item.RectChild("Picture").Image($"shop/{picture}").Sized(176, 176).Anchored(Anchor.Left, 18, 14);
        var coins = item.RectChild("Coins").Sized(170, 52).Anchored(Anchor.BottomLeft, 20, 18).With<SetCoinInPack>();
        var coinView = coins.AddComponent<ItemReward>();
        coinView.Icon = coins.RectChild("Icon").Image("icons/icon-coin").Sized(46, 46).Anchored(Anchor.Left).GetComponent<Image>()!;
        coinView.TextAmount = coins.RectChild("Amount").Stretched(left: 44).Number(38, ColorType.Non);
        var tray = item.RectChild("Tray").Image("ui/panel-inset").Sized(376, 108).Anchored(Anchor.TopRight, -16, -16);
        var lives = tray.RectChild("Lives").With<SetLiveInPack>();
        lives.Sized(ItemSize, ItemSize).Anchored(Anchor.Right, -12, 0);
        var rest = tray.RectChild("Boosters").InTray(hasLives: true).FittingGrid(itemSize, itemSize, 4).With<ItemRewards>();
        rest.Items(view => view.RewardItem(itemSize));
        var title = item.RectChild("Title").Sized(184, 70).Anchored(Anchor.BottomLeft, 206, 22).Text(TextID.Blank_Text, 27, ColorType.Non);
        item.PriceButton(34).Sized(172, 76).Anchored(Anchor.BottomRight, -18, 18);
        item.DiscountBadge(116).Anchored(Anchor.TopLeft, -10, 18).Turned(12);
        return item.With<SetItemTitle>(part => part.TextItemTitle = title)
            .With<RewardGroup>(part => part.RewardGroups = [coins, lives, rest]).With<T>();
    }

    /// <summary>Gives the item its <see cref="IItemDiscount"/>, and returns the badge.</summary>
    public static GameObject DiscountBadge(this GameObject item, float size)
    {
        var badge = item.RectChild("Discount").Image("shop/burst").Sized(size, size);
        var saving = badge.RectChild("Text").Sized(size * 0.84f, size * 0.72f).Text(TextID.Blank_Text, size * 0.22f, ColorType.Red);
        var part = item.AddComponent<SetItemDiscount>();
        (part.DiscountObject, part.TextDiscount, part.FontSize, part.FontSize2) = (badge, saving,
            float.Round(size * 0.28f), float.Round(size * 0.24f));
        return badge;
    }

    /// <summary>A small band with a few words; returns its text.</summary>
    public static GameObject Tag(this GameObject item, string name, Anchor anchor, float x, float y)
        => item.Band(name, anchor, x, y).RectChild("Text").Stretched(10, 2, 10, 4).Number(26, ColorType.Red);

    internal static GameObject Band(this GameObject item, string name, Anchor anchor, float x, float y)
        => item.RectChild(name).Image("ui/badge").Sized(186, 42).Anchored(anchor, x, y);

    internal static TimeCountdown Countdown(this GameObject place, float size)
    {
        var text = place.RectChild("Time").Stretched(14, 2, 14, 4).Text("", size, UIFactory.GetTextMeshMaterial(ColorType.Non));
        var countdown = text.AddComponent<TimeCountdown>();
        countdown.Label = text.GetComponent<UiText>();
        return countdown;
    }

    internal static void CoinCard(this GameObject item, out Image icon, out GameObject amount)
    {
        item.Image("shop/card-blue").Sized(CoinWidth, CoinHeight);
        icon = item.RectChild("Picture").Image(SpriteFactory.GetSpriteIconIAP(1)).Sized(140, 140)
            .Anchored(Anchor.Top, 0, -12).GetComponent<Image>()!;
        amount = item.RectChild("Amount").Sized(170, 46).Anchored(Anchor.Bottom, 0, 78).Number(38, ColorType.Non);
    }

    /// <summary>Places the things of a pack. Endless lives have a place of their own beside them.</summary>
    internal static GameObject InTray(this GameObject things, bool hasLives)
        => hasLives ? things.Sized(270, 84).Anchored(Anchor.Left, 10, 0) : things.Sized(360, 84).Anchored(Anchor.Center);

    internal static GameObject AtFootOfCard(this GameObject button) => button.Sized(166, 64).Anchored(Anchor.Bottom, 0, 16);

    private static GameObject PriceButton(this GameObject item, float size)
    {
        var button = item.Button("BuyButton", ColorType.Green, TextID.Blank_Text,
            () => item.GetComponent<ITakeButtonClick>()!.OnClickButton(),
            size);
        item.With<SetItemPrice>(price => price.TextPrice = button.GetComponent<ISetButtonIconText>()!.TextButton!);
        return button;
    }
}
