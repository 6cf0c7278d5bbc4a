using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Shows and sells the membership: what it gives at once, and what it gives each day.</summary>
public sealed class MonthlyPack : Component, ITakeButtonClick
{
    private const float DiscountSize = 75;
    private const float WeekendDiscountSize = 50;

    private GameObject _textDiscount = null!;
    private GameObject _textPrice = null!;
    private IOldPrice _oldPrice = null!;
    private RewardList _itemsImmediately = null!;
    private RewardList _itemsDaily = null!;
    private TypeIAP _typeIAP = Configs.typeMembershipPack;
    private TypeIAP _typeIAPOldPrice = TypeIAP.NonOffer;
    private bool _isLoadPrice;
    private Action<TypeIAP, bool>? _onResult;
    private Action<Callback>? _onPrepareBuyItem;

    /// <summary>Its picture shows the coins, so the rows leave them out.</summary>
    public bool HasIconBundle { get; set; }

    /// <summary>A card of the shop. It is hidden, so that it wakes only when it has all its parts.</summary>
    public static MonthlyPack Create(GameObject parent)
    {
        var pack = parent.RectChild("Membership").Hidden().AddComponent<MonthlyPack>();
        pack.Build();
        return pack;
    }

    private void Build()
    {
        gameObject.Image("shop/card-night").Sized(ShopBuilding.Width, ShopBuilding.BundleHeight);
        gameObject.RectChild("Picture").Image("shop/member-card").Sized(160, 160).Anchored(Anchor.Left, 10, 24);
        gameObject.RectChild("Title").Sized(370, 60).Anchored(Anchor.BottomLeft, 26, 16)
            .Text(TextID.Title_Diamond_Membership, 30, ColorType.Non);
        _itemsImmediately = AddRow("AtOnce", TextID.Text_Immediate_reward, 172, 156);
        _itemsDaily = AddRow("Daily", TextID.Text_every_day_reward, 336, 242);
        var button = gameObject.Button("BuyButton", ColorType.Green, TextID.Blank_Text, OnClickButton, 34)
            .Sized(172, 70).Anchored(Anchor.BottomRight, -18, 16);
        _textPrice = button.GetComponent<ISetButtonIconText>()!.TextButton!;
        _oldPrice = ItemOldPrice.Create(_textPrice.GetParent());
        _textDiscount = gameObject.RectChild("Discount").Image("shop/burst").Sized(92, 92).Anchored(Anchor.TopLeft, 0, 8).Turned(12)
            .RectChild("Text").Sized(200, 178).Scaled(0.36f).Text(TextID.Blank_Text, 50, ColorType.Red);
    }

    private RewardList AddRow(string name, TextID heading, float x, float width)
    {
        gameObject.RectChild($"{name}Heading").Sized(width, 32).Anchored(Anchor.TopLeft, x, -8).Text(heading, 24, ColorType.Non);
        return gameObject.RectChild(name).Image("ui/panel-inset").Sized(width, 94).Anchored(Anchor.TopLeft, x, -42)
            .RewardRow(76, spacing: 4);
    }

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
        PanelHelper.SetText(_textDiscount, SetItemDiscount.Format(size, data.saleoff, TextID.Text_Sale_Off));
        _textDiscount.GetParent().SetActive(data.saleoff > 0);
        PanelHelper.SetText(_textPrice, PanelHelper.ToPrice(data.price));
        SetOldPrice();
        _itemsImmediately.IgnoreCoin = _itemsDaily.IgnoreCoin = HasIconBundle;
        _itemsImmediately.SetDatas(data.itemShopDatas ?? []);
        _itemsDaily.SetDatas(Membership.DailyRow);
        LoadPrice();
    }

    private void SetOldPrice()
    {
        if (_typeIAPOldPrice == TypeIAP.NonOffer)
            _oldPrice.SetActive(false);
        else
            _oldPrice.Show(PanelHelper.ToPrice(Configs.GetPriceIAP(_typeIAPOldPrice)));
    }

    public void LoadPrice()
    {
        if (!_isLoadPrice && _typeIAP != TypeIAP.NonOffer)
            _isLoadPrice = UIHelper.LoadLocalPrice(_typeIAP, _textPrice) & UIHelper.LoadLocalPrice(_typeIAPOldPrice, _oldPrice.Text);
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
}
