/*
 * Sells two bundles whose contents are enlarged by extra rewards from the configuration. On
 * opening, the popup first takes over the drawings of an event, then starts the countdown and lets
 * the base open it. The extras are joined to the bundle twice: in SetItemData for the card and in
 * Grant for the reward after the purchase, so both must use the same source.
 */
using System.Collections.Immutable;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IPopupBlackFriday : IPopupOffer;

/// <summary>Two packs with extras, for one day.</summary>
[Popup(typeof(IPopupBlackFriday))]
public sealed class PopupBlackFriday : MultiOffers, IPopupBlackFriday, IGetShopType
{
    private OfferCountdown _cooldown = null!;
    private GameObject _boardBottom = null!;
    private GameObject _boardPopup = null!;
    private GameObject _textOneDay = null!;

    public ShopType shopType => ShopType.BlackFriday;

    protected override string Title => TextManager.GetText(TextID.Title_Black_Friday);

    protected override ImmutableArray<TypeIAP> GetPacks() => Configs.BlackFridayPackTypeIAPs;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(660, 930);
        // Looked up by name and also when inactive; SetArt later puts the event's board on it.
        _boardPopup = panel.GetChild("Sheet", includeInactive: true)!;
        panel.Showpiece("offer-bags", 250, -110);
        _cooldown = panel.TimeLeft();
        _cooldown.HideOnFinish = true;
        _boardBottom = panel.RectChild("OneDay").Image("ui/pill-purple").Sized(340, 52).Anchored(Anchor.Top, 0, -358);
        _textOneDay = _boardBottom.RectChild("Text").Stretched(20, 2, 20, 4).Number(30, ColorType.Purple);
        SetText(_textOneDay, TextID.One_day_only);
        Items = panel.Cards(itemSize: 64, ("card-night", "bundle-small"), ("card-night", "bundle-large"));
    }

    /// <summary>Dresses it in an event's drawings; where one is missing, its own stays.</summary>
    public void SetArt(Sprite? title, Sprite? bottom, Sprite? board)
    {
        // A drawn title takes the place of the text: the text is hidden and the drawing goes on
        // the object around it.
        _textTitle!.SetActive(title is null);
        if (bottom is not null)
            PanelHelper.SetColor(_textOneDay, ColorType.Red);
        Dress(_textTitle.transform.Parent!.gameObject, title);
        Dress(_boardBottom, bottom);
        Dress(_boardPopup, board);

        static void Dress(GameObject part, Sprite? sprite)
            => part.GetComponent<Image>()!.Sprite = sprite ?? part.GetComponent<Image>()!.Sprite;
    }

    public override void OnOpenPopup()
    {
        SetArt(ThanksgivingAssetBundle.BoardTitleBlackFriday, ThanksgivingAssetBundle.BoardBottomBlackFriday,
            ThanksgivingAssetBundle.BoardBlackFriday);
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._menuBuyBlackFriday;
        _cooldown.CountTo(Configs.BlackFridayOfferEndTime);
        base.OnOpenPopup();
    }

    /// <summary>
    /// The copy made by "with" has a new list, so the configured row keeps its own. A bundle of two
    /// things with one extra shows three, the extra last; no extras count as an empty list.
    /// </summary>
    protected override void SetItemData(GameObject itemObject, ShopIAPData data)
        => base.SetItemData(itemObject,
            data with { itemShopDatas = [.. data.itemShopDatas, .. Configs.GetExtraIAPDataByType(data.bundleID) ?? []] });

    /// <summary>
    /// The reward display of the purchase is switched off because Grant shows one that includes the
    /// extras. Success is reported only when that display closes, failure at once.
    /// </summary>
    protected override void OnBuyItem(GameObject itemObject, TypeIAP typeIAP) => Buy(typeIAP, showReward: false, isSucced =>
    {
        if (isSucced)
            Grant(typeIAP, () => Report(itemObject, typeIAP, isSucced: true));
        else
            Report(itemObject, typeIAP, isSucced: false);
    });

    /// <summary>
    /// Needs no open popup, only the product. The extras come before the bundle's own things, and a
    /// missing list counts as empty.
    /// </summary>
    internal static void Grant(TypeIAP typeIAP, Callback? onClose)
        => PanelHelper.ShowReward(
            [.. Configs.GetExtraIAPDataByType(typeIAP) ?? [], .. Configs.GetIAPDataByType(typeIAP).itemShopDatas ?? []], onClose);
}
