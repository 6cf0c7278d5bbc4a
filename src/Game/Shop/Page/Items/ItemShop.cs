using System;
using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IItemShop
{
    TypeIAP TypeIAP { get; }

    /// <summary>A product that the table lacks hides the item.</summary>
    void SetData(TypeIAP typeIAP, Action<GameObject, TypeIAP>? onBuy);

    void SetData(ShopIAPData data, Action<GameObject, TypeIAP>? onBuy);

    /// <summary>Shows the row anew though the product is the same. The callback of <c>SetData</c> stays.</summary>
    void ForceSetData(ShopIAPData data);

    /// <summary>Asks the store again, if its prices don't show yet.</summary>
    void LoadPrice();
}

/// <summary>Something to buy. It fills those parts for price, discount and title that it finds on its object.</summary>
public abstract class ItemShop : Component, IItemShop, ITakeButtonClick
{
    private Action<GameObject, TypeIAP>? _onBuy;
    private TypeIAP _typeIAPOldPrice = TypeIAP.NonOffer;
    private bool _isLoadPrice;
    private (ShopIAPData Data, LanguageType Language)? _shown;

    public TypeIAP TypeIAP { get; private set; } = TypeIAP.NonOffer;

    protected abstract void InitItem(TypeIAP typeIAP, List<ItemData> items);

    protected override void OnEnabled()
    {
        if (_shown is var (data, language) && language != TextManager.CurrentLanguage)
            ForceSetData(data);
        LoadPrice();
    }

    public void SetData(TypeIAP typeIAP, Action<GameObject, TypeIAP>? onBuy)
    {
        if (Configs.TryGetIAPData(typeIAP, out var data))
            SetData(data, onBuy);
        else
            gameObject.SetActive(false);
    }

    public virtual void SetData(ShopIAPData data, Action<GameObject, TypeIAP>? onBuy)
    {
        _onBuy = onBuy;
        if (data.bundleID != TypeIAP)
            ForceSetData(data);
    }

    public void ForceSetData(ShopIAPData data)
    {
        (TypeIAP, _typeIAPOldPrice, _isLoadPrice) = (data.bundleID, data.bundleIDOldPrice, false);
        _shown = (data, TextManager.CurrentLanguage);
        if (!LoadLocalizedPrice())
            GetComponent<ISetPrice>()?.SetPrice(data.price, Configs.GetPriceIAP(_typeIAPOldPrice));
        InitItem(TypeIAP, data.itemShopDatas ?? []);
    }

    public void LoadPrice() => LoadLocalizedPrice();

    /// <summary>True when the store's prices show. Both come from there or neither, lest they be in two currencies.</summary>
    private bool LoadLocalizedPrice()
    {
        if (_isLoadPrice || TypeIAP == TypeIAP.NonOffer)
            return _isLoadPrice;
        var store = IAPController.Instance;
        if (!store.TryGetLocalPrice(TypeIAP, out var price) || !store.TryGetLocalPrice(_typeIAPOldPrice, out var oldPrice))
            return false;
        _isLoadPrice = true;
        GetComponent<ISetPrice>()?.SetPrice(price!, oldPrice);
        return true;
    }

    public void SetDiscount(int percent) => GetComponent<IItemDiscount>()?.SetDiscount(percent);

    public void SetItemTitle(TextID title) => GetComponent<IItemTitle>()?.SetTitle(title);

    public void SetItemTitle(string title) => GetComponent<IItemTitle>()?.SetTitle(title);

    public virtual void OnClickButton() => _onBuy?.Invoke(gameObject, TypeIAP);
}

/// <summary>A pack of coins and nothing else.</summary>
public sealed class ItemCoin : ItemShop
{
    public GameObject? TextNumberCoin { get; set; }

    protected override void InitItem(TypeIAP typeIAP, List<ItemData> items)
        => PanelHelper.SetText(TextNumberCoin, PanelHelper.FormatNumberCoin(items is [var coins, ..] ? coins.number : 0));
}
