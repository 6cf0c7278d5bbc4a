/*
 * Sells four weekend bundles in a popup that can also cover the shop during a level. Build lays
 * out the cards, GetPacks fetches the products and keeps their number, and SetItemData uses that
 * number to adjust the last pack before its card is filled. IsInsteadOfShop is worked out anew at
 * each use; while it holds, Escape, buying and the result of a purchase go through the coin bar as
 * well.
 */
using System.Collections.Immutable;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IWeekendOffer : IPopupOffer;

/// <summary>The offer of the weekend: four packs, chosen by what the player has spent. In a level it can stand in for the shop.</summary>
[Popup(typeof(IWeekendOffer))]
public sealed class PanelFourOffer : MultiOffers, IWeekendOffer, IGetShopType, Pellwright.IKeyListener
{
    private OfferCountdown _cooldown = null!;
    private int _packCount;

    public ShopType shopType => ShopType.Weekend;

    protected override TextID TitleID => TextID.Title_Special_Offer;

    /// <summary>It then has no close button: the coin bar above it leads back.</summary>
    internal static bool IsInsteadOfShop => MainGame.Active && Configs.WeekendInGame;

    private ICurrentCoinHandler CoinBar => GetComponent<ICurrentCoinHandler>()!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.With<ShowCurrentCoinHandler>().With<ShopLogEvent>().Panel(660, 1112);
        panel.Ribbon();
        // One tall and one wide layout. The grid of cards is stretched to the panel, so the number
        // in a row follows its width.
        panel.Placed(
            static panel => panel.Sized(660, 1112).Anchored(Anchor.Center, 0, -56),
            static panel => panel.Sized(1266, 636).Anchored(Anchor.Center, 0, -56));
        panel.CloseButton().Anchored(Anchor.TopRight, 16, 20);
        _cooldown = panel.TimeLeft();
        Items = panel.Cards(ShopBuilding.ItemSize,
            ("card-blue", "bundle-small"), ("card-teal", "bundle-small"), ("card-pink", "bundle-large"), ("card-purple", "bundle-large"));
    }

    protected override ImmutableArray<TypeIAP> GetPacks()
    {
        var packs = Configs.GetSpecialWeekendPacks();
        // SetItemData finds the last pack by this number, so the packs must have been fetched
        // before the cards are filled.
        _packCount = packs.Length;
        return packs;
    }

    public override void OnOpenPopup()
    {
        if (MainMenu.Active)
            PathTypeIDWrap.Weekend();
        if (IsInsteadOfShop)
            ShowShopInGame.BringToFront(transform);
        _cooldown.CountTo(Configs.WeekendEndTime);
        base.OnOpenPopup();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        GetComponent<IAddKeyListener>()!.AddListener(this);
    }

    public void OnKeyPress(Key keyCode)
    {
        if (IsInsteadOfShop && keyCode == Key.Escape)
            CoinBar.OnClickButtonHideShop();
    }

    protected override void SetItemDatas()
    {
        base.SetItemDatas();
        // Must follow the base call, because filling an ItemPack sets its title from the
        // configuration and would overwrite this one.
        Items[^1].GetComponent<IItemTitle>()!.SetTitle(TextID.Text_BestValue);
    }

    protected override void SetItemData(ShopIAPData data, int indexData)
    {
        // With four packs only index 3 gets here. The list is changed before the base call so that
        // the card is filled from the changed list.
        if (indexData == _packCount - 1)
            SetUnlimitedLives(data);
        base.SetItemData(data, indexData);
    }

    /// <summary>Changes the table's own list, so that the purchase gives what is shown.</summary>
    private static void SetUnlimitedLives(ShopIAPData data)
    {
        // Only a first entry counts as the lives. With UliveInWeekend at 60, a list that starts
        // with coins gets an entry of 60 in front; the next call finds it there and adds no second
        // one. At 0 or below, a leading entry is taken out again.
        var hasLives = data.itemShopDatas is [{ itemType: ItemType.UnlimitedLive }, ..];
        if (RemoteConfig.UliveInWeekend > 0 && !hasLives)
            data.itemShopDatas.Insert(0, new ItemData(ItemType.UnlimitedLive, RemoteConfig.UliveInWeekend));
        else if (RemoteConfig.UliveInWeekend <= 0 && hasLives)
            data.itemShopDatas.RemoveAt(0);
    }

    protected override void OnBuyItem(GameObject itemObject, TypeIAP typeIAP)
    {
        // Over the shop, the purchase starts only when the coin bar runs the callback given to
        // OnHide.
        if (IsInsteadOfShop)
            CoinBar.OnHide(() => base.OnBuyItem(itemObject, typeIAP));
        else
            base.OnBuyItem(itemObject, typeIAP);
    }

    protected override void OnSucced(TypeIAP typeIAP, bool isSucced)
    {
        base.OnSucced(typeIAP, isSucced);
        // The counterpart to OnHide in OnBuyItem. It runs after a failed purchase too, so that the
        // player gets the shop view back either way.
        if (IsInsteadOfShop)
            CoinBar.OnShowShop(null);
    }
}
