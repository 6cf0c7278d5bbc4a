using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IShopIAP
{
    ScrollRect ScrollRect { get; }

    /// <summary>Fills the shop; only the first call counts.</summary>
    void InitData();

    /// <summary>Back to the short list.</summary>
    void SetCollapseItems();
}

/// <summary>Beside a shop that must make room for a purchase or a video.</summary>
public interface IEmitStartBuyItem
{
    /// <param name="proceed">To be called when the way is clear.</param>
    void OnBuyItem(Callback proceed);

    void OnResult(TypeIAP typeIAP, bool isSuccess);
}

/// <summary>The shop, on the home screen and in a level: the player's offers, a few packs of coins, and all of them on request.</summary>
public sealed partial class ShopIAP : Component, IShopIAP, IShowPage, IGetShopType
{
    private const float ExpandDelay = 0.15f;
    private const int FirstCoinIcon = 2;

    private GameObject? _itemSuperOffer;
    private GameObject? _itemOneTimeOffer;
    private GameObject? _itemSmallBundle;
    private GameObject? _itemFreeCoin;
    private MonthlyPack? _itemMembership;
    private TypeIAP? _packBesideBundle;
    private TypeIAP _oneTimeOffer = Configs.typeIAPFirstOneTimeOffer;
    private bool _isInit;
    private bool _isExpanded;

    public ShopType shopType => ShopType.Shop;

    private static TypeIAP SmallestPack
        => GamePrefs.IsBuyCoinLimitedTime ? Configs.typeIAPCoinBundleInsteadOneTimePurchase : Configs.typeIAPCoinBundleOneTimePurchase;

    /// <summary>The standard packs. Beside a bundle they are one row, and one of them is there to compare the bundle with.</summary>
    private IEnumerable<TypeIAP> ShortList
    {
        get
        {
            TypeIAP[] packs = [SmallestPack, TypeIAP.coin_799, TypeIAP.coin_1499, TypeIAP.coin_1999, TypeIAP.coin_2999, TypeIAP.coin_3999];
            return _packBesideBundle is not { } pack ? packs
                : HasLongRows ? packs[..^1].Union([pack, packs[^1]]).Take(packs.Length)
                : packs[..2].Union([pack]);
        }
    }

    private static bool CanShowSmallBundle => !MainMenu.HasSupperOffer && !Configs.twoPackTypeIAPs.Contains(GamePrefs.TypeIAP);

    public void InitData()
    {
        if (_isInit)
            return;
        _isInit = true;
        if (RemoteConfig.ShopTestEnabled)
        {
            ShowAllPackages();
            return;
        }
        if (GamePrefs.MaxLevel < RemoteConfig.LevelUnlockOnetime)
        {
            CollapseItems(GetAllPackCoins());
            _buttonExpand.SetActive(false);
            return;
        }
        InitItemSupperOffer();
        InitItemOffer();
        CollapseItems(ShortList);
    }

    public void OnShowPage()
    {
        if (RemoteConfig.ShopTestEnabled || !_isInit)
            return;
        var product = CheckLastOneTimeOffer();
        var isInRotation = GamePrefs.StartTimeShowLastOneTimeOfferInshop is not null && Configs.twoPackTypeIAPs.Contains(_oneTimeOffer);
        if (_oneTimeOffer == GamePrefs.TypeIAP || isInRotation)
            return;
        SetOneTimeOffer(product);
        if (!CanShowSmallBundle)
            Withdraw(_itemSmallBundle);
    }

    protected override void OnStarted() => Messenger.AddListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    protected override void OnRemoved() => Messenger.RemoveListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    /// <summary>What is sold once must leave although its card has never heard of the success.</summary>
    private void OnBoughtLate(TypeIAP product)
    {
        if (product == Configs.typeIAPCoinBundleOneTimePurchase)
            ReplaceSmallestPack();
        if (GamePrefs.IsBuySuperOffer)
            Withdraw(_itemSuperOffer);
        ShowMembership();
        OnShowPage();
    }

    public void SetCollapseItems()
    {
        if (!RemoteConfig.ShopTestEnabled && _isExpanded)
            CollapseItems(ShortList);
    }

    public void ClickButtonExpand()
    {
        Configs.ExpandShop = true;
        Expand();
    }

    private void Expand()
    {
        _isExpanded = true;
        _buttonExpand.SetActive(false);
        InitCoinPacks(GetAllPackCoins());
        ShowMembership();
        ScrollToTop(ExpandDelay);
    }

    private void CollapseItems(IEnumerable<TypeIAP> packs)
    {
        (_isExpanded, _scrolling) = (false, null);
        InitCoinPacks(packs);
        ShowMembership();
        _buttonExpand.SetActive(true);
        ScrollRect.VerticalPosition = 1;
        _iscrollHandler.SetEnable(false);
    }

    /// <summary>In the long list, and not while one runs: a second purchase would begin its days anew.</summary>
    private void ShowMembership()
    {
        var isOnSale = _isExpanded && Configs.CanShowMemberShip && !Configs.CanShowSubScription();
        if (isOnSale && _itemMembership is null)
        {
            _itemMembership = MonthlyPack.Create(_parentGroups);
            _itemMembership.OnAddBuyItemListener(MakeRoom, (product, isSuccess) =>
            {
                ShowMembership();
                GetComponent<IEmitStartBuyItem>()?.OnResult(product, isSuccess);
            });
        }
        _itemMembership?.gameObject.SetActive(isOnSale);
    }

    private void ShowAllPackages()
    {
        Log.Debug("ShowAllPackages");
        foreach (var product in Configs.AvailableIAPBundle)
            Sell(AddBundle($"{product}", "card-teal", "bundle-small"), product, null);
        _iscrollHandler.SetEnable(true);
        Expand();
    }

    private void InitItemSupperOffer()
    {
        if (MainMenu.HasSupperOffer && !GamePrefs.IsBuySuperOffer)
        {
            if (GamePrefs.SuperOffer == TypeIAP.NonOffer)
            {
                GamePrefs.SuperOffer = Configs.GetSpecialBunde(GamePrefs.SuperOffer);
                EventAnalyticConfigs.LogEventShowSuperOffer(GamePrefs.SuperOffer);
            }
            Sell(_itemSuperOffer = AddSuperOffer(), GamePrefs.SuperOffer, _ => Withdraw(_itemSuperOffer));
        }
        else if (CanShowSmallBundle)
        {
            _itemSmallBundle = AddBundle("SmallBundle", "card-teal", "bundle-large");
            Sell(_itemSmallBundle, TypeIAP.bundle_1999, static _ => EventAnalyticConfigs.LogEventBuyOffer999());
        }
        else
        {
            return;
        }
        _packBesideBundle = Configs.GetBundleCoinCompare(GamePrefs.SuperOffer);
    }

    private void InitItemOffer()
    {
        _itemOneTimeOffer = AddOneTimeOffer();
        SetOneTimeOffer(CheckLastOneTimeOffer());
    }

    private void SetOneTimeOffer(TypeIAP product)
    {
        _oneTimeOffer = product;
        if (_itemOneTimeOffer is null)
            return;
        _itemOneTimeOffer.GetComponent<ItemOneTimeOffer>()!.SetProduct(product);
        Sell(_itemOneTimeOffer, product, bought =>
        {
            if (bought == TypeIAP.bundle_799)
                Withdraw(_itemSmallBundle);
            SetOneTimeOffer(CheckLastOneTimeOffer());
        });
    }

    /// <summary>After the last one-time offer the two small bundles may take turns, a day each.</summary>
    private static TypeIAP CheckLastOneTimeOffer()
    {
        if (!RemoteConfig.ShowBundle19InShop || GamePrefs.StartTimeShowLastOneTimeOfferInshop is not { } end)
            return GamePrefs.TypeIAP;
        if (RemoteConfig.Bundle999UnderSuperInShop)
            return MainMenu.HasSupperOffer ? TypeIAP.bundle_999 : TypeIAP.bundle_1999;
        if (!TimeHelper.IsNowOver(end))
            return GamePrefs.TypeIAP;
        var next = GamePrefs.SmallBundleInShop == TypeIAP.bundle_999 ? TypeIAP.bundle_1999 : TypeIAP.bundle_999;
        GamePrefs.SmallBundleInShop = next;
        GamePrefs.StartTimeShowLastOneTimeOfferInshop = TimeHelper.CurrentDateTime.AddSeconds(Configs.TimeNextOneTimeOffer);
        return next;
    }

    private void OnSuperOfferEnded()
    {
        MainMenu.HasSupperOffer = false;
        Withdraw(_itemSuperOffer);
    }

    private void Withdraw(GameObject? bundle)
    {
        if (bundle is not { ActiveSelf: true })
            return;
        bundle.SetActive(false);
        _packBesideBundle = null;
        CollapseItems(ShortList);
    }

    private static List<TypeIAP> GetAllPackCoins()
    {
        List<TypeIAP> packs
            = [.. Configs.GetListIAP().Where(static row => row.typeBundle == BundlePack.Coin).Select(static row => row.bundleID)];
        packs.RemoveAll(static pack => pack is TypeIAP.video_coin or TypeIAP.coin_299 or TypeIAP.coin_399 && pack != SmallestPack);
        if (Configs.VideoFreeCoinEnabled && GamePrefs.MaxLevel >= LevelUnlockFunctionScriptableObject.Instance!.LevelUnlockFreeVideoCoin)
            packs.Add(TypeIAP.video_coin);
        return packs;
    }

    private void InitCoinPacks(IEnumerable<TypeIAP> products)
    {
        var rows = products.Where(static product => Configs.TryGetIAPData(product, out _)).Select(Configs.GetIAPDataByType).ToList();
        var icon = FirstCoinIcon;
        _itemFreeCoin?.SetActive(false);
        _iitemsCreator.InitItems(rows.Count, (GameObject item, int index) =>
        {
            var row = rows[index];
            if (row.price > 0 || !Configs.VideoFreeCoinEnabled)
            {
                SetItemPackCoin(item, row, icon++);
                return;
            }
            item.SetActive(false);
            _itemFreeCoin ??= _parentCoins.RectChild("FreeCoins", static card => card.AddComponent<ItemFreeVideoCoin>().Build());
            _itemFreeCoin.SetActive(true);
            _itemFreeCoin.GetComponent<IItemFreeCoin>()!.SetData(row, PrepareVideo);
        });
        _itemFreeCoin?.transform.SetAsLastSibling();
        // The store may have started since the page came up.
        foreach (var item in GetComponentsInChildren<IItemShop>())
            item.LoadPrice();
    }

    private void SetItemPackCoin(GameObject item, ShopIAPData row, int icon)
    {
        item.GetComponent<IItemShop>()!.SetData(row, BuyCoinPack);
        item.GetComponent<IItemPackCoin>()?.SetData(icon, row.bundleID switch
        {
            Configs.typeIAPCoinBundleOneTimePurchase => TextID.Text_Coin_OneTime,
            Configs.typeIAPCoinBundleMostPopular => TextID.Text_MostPopular,
            Configs.typeIAPCoinBundleBestValue => TextID.Text_BestValue,
            _ => TextID.Blank_Text,
        });
    }

    private void BuyCoinPack(GameObject item, TypeIAP product) => StartBuyItem(product, isSuccess =>
    {
        if (isSuccess && product == Configs.typeIAPCoinBundleOneTimePurchase)
            ReplaceSmallestPack();
        item.GetComponent<IBuyResult>()?.OnBuyResult(product, isSuccess);
    });

    /// <summary>The card stays where it is, with its picture.</summary>
    private void ReplaceSmallestPack()
    {
        const TypeIAP Sold = Configs.typeIAPCoinBundleOneTimePurchase;
        if (_parentCoins.GetComponentsInChildren<ItemCoin>(includeInactive: true).FirstOrDefault(static card => card.TypeIAP == Sold)
            is not { } item)
            return;
        if (Configs.TryGetIAPData(SmallestPack, out var row))
            SetItemPackCoin(item.gameObject, row, icon: -1);
        else
            item.gameObject.SetActive(false);
    }

    private void Sell(GameObject item, TypeIAP product, Action<TypeIAP>? onBought)
        => item.GetComponent<IItemShop>()!.SetData(product, (_, tapped) => StartBuyItem(tapped, isSuccess =>
        {
            if (isSuccess)
                onBought?.Invoke(tapped);
        }));

    private void StartBuyItem(TypeIAP product, Action<bool> onResult)
        => MakeRoom(() => ProcessIAPSystem.Instance.BuyItem(product, (_, isSuccess) =>
        {
            onResult(isSuccess);
            GetComponent<IEmitStartBuyItem>()?.OnResult(product, isSuccess);
        }, showReward: true));

    /// <summary>A video ends as a failed purchase, so that the shop comes back after it.</summary>
    private Callback PrepareVideo(Callback watch)
    {
        MakeRoom(watch);
        return () => GetComponent<IEmitStartBuyItem>()?.OnResult(TypeIAP.video_coin, isSuccess: false);
    }

    private void MakeRoom(Callback proceed)
    {
        if (GetComponent<IEmitStartBuyItem>() is { } holder)
            holder.OnBuyItem(proceed);
        else
            proceed();
    }
}
