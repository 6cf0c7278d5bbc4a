using System;
using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Shows and sells the membership: what it gives at once, and what it gives each day. Its screen lays out its parts.</summary>
public sealed class MonthlyPack : Component, ITakeButtonClick
{
    private const float DiscountSize = 75;
    private const float WeekendDiscountSize = 50;

    private TypeIAP _typeIAP = Configs.typeMembershipPack;
    private TypeIAP _typeIAPOldPrice = TypeIAP.NonOffer;
    private bool _isLoadPrice;
    private Action<TypeIAP, bool>? _onResult;
    private Action<Callback>? _onPrepareBuyItem;

    public GameObject? TextDiscount { get; set; }

    public GameObject? TextPrice { get; set; }

    public GameObject? TextOldPrice { get; set; }

    public GameObject? ObjectOldPrice { get; set; }

    public IItemsCreator ItemsImmediately { get; set; } = null!;

    public IItemsCreator ItemsDaily { get; set; } = null!;

    /// <summary>Its picture shows the coins, so the rows leave them out.</summary>
    public bool HasIconBundle { get; set; }

    protected override void OnStarted()
    {
        if (Configs.TryGetIAPData(_typeIAP, out var data))
            SetData(data);
        else
            gameObject.SetActive(false);
    }

    protected override void OnEnabled() => LoadPrice();

    public void SetData(ShopIAPData data)
    {
        (_typeIAP, _typeIAPOldPrice, _isLoadPrice) = (data.bundleID, data.bundleIDOldPrice, false);
        var size = data.typeBundle == BundlePack.Weekend ? WeekendDiscountSize : DiscountSize;
        PanelHelper.SetText(TextDiscount, SetItemDiscount.Format(size, data.saleoff, TextID.Text_Sale_Off));
        PanelHelper.SetText(TextPrice, PanelHelper.ToPrice(data.price));
        ObjectOldPrice?.SetActive(_typeIAPOldPrice != TypeIAP.NonOffer);
        if (ObjectOldPrice is { ActiveSelf: true })
            PanelHelper.SetText(TextOldPrice, PanelHelper.ToPrice(Configs.GetPriceIAP(_typeIAPOldPrice)));
        Fill(ItemsImmediately, data.itemShopDatas ?? []);
        Fill(ItemsDaily, Configs.GetIAPDataByType(Configs.typeDailyMembershipPack).itemShopDatas ?? []);
        LoadPrice();
    }

    public void LoadPrice()
    {
        if (!_isLoadPrice && _typeIAP != TypeIAP.NonOffer)
            _isLoadPrice = LoadLocalPrice(TextPrice, _typeIAP) & LoadLocalPrice(TextOldPrice, _typeIAPOldPrice);
    }

    public void OnClickButton()
    {
        if (_onPrepareBuyItem is null)
            OnBuyItem();
        else
            _onPrepareBuyItem(OnBuyItem);
    }

    public void BuyItem(Action<TypeIAP, bool>? onResult)
    {
        _onResult = onResult;
        OnClickButton();
    }

    public void OnAddBuyItemListener(Action<Callback>? onPrepareBuyItem, Action<TypeIAP, bool>? onResult)
        => (_onPrepareBuyItem, _onResult) = (onPrepareBuyItem, onResult);

    private void OnBuyItem() => ProcessIAPSystem.Instance.BuyItem(_typeIAP, _onResult, showReward: true);

    private void Fill(IItemsCreator row, List<ItemData> items)
    {
        var shown = items.FindAll(item => !HasIconBundle || item.itemType != ItemType.Coin);
        row.InitItems<IItemReward>(shown.Count, (view, index) => view.SetData(shown[index]));
    }

    private static bool LoadLocalPrice(GameObject? text, TypeIAP product)
    {
        var isFound = IAPController.Instance.TryGetLocalPrice(product, out var price);
        if (price is not null)
            PanelHelper.SetText(text, price);
        return isFound;
    }
}
