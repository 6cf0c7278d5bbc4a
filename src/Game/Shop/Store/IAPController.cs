using System;
using System.Linq;

namespace Nimbril;

public delegate void PurchaseSuccessCallback(TypeIAP typeIAP, string transactionID);

/// <summary>The store in the game's words: buys products and tells their prices by <see cref="TypeIAP"/>.</summary>
public sealed class IAPController : Singleton<IAPController>
{
    private IAPStore _iapStore = null!;
    private IAPPack[] _listProducts = [];
    private PurchaseSuccessCallback? _actionPurchaseSuccess;
    private Action<TypeIAP, PurchaseFailureReason>? _actionPurchaseFail;

    /// <summary>The product that was asked for last, until the store has answered.</summary>
    private TypeIAP _typeIAP = TypeIAP.NonOffer;

    public bool IsInitialized => _iapStore.IsInitialized;

    public bool IsStoreInFront => _iapStore.storeController is { IsInFront: true };

    protected override void OnAwake() => _iapStore = IAPStore.Instance;

    public void Init()
    {
        SetupListProduct();
        _iapStore.SetListProduct(_listProducts);
        _iapStore.InitializePurchasing();
    }

    /// <summary>
    /// A pack that the table lacks would give nothing. If it was paid for, the store keeps that for a version which has it. What is owned
    /// for good needs no row to be restored.
    /// </summary>
    private void SetupListProduct() => _listProducts =
    [
        .. Configs.AvailableIAPPackIDs.Where(Configs.HasIAPData).Select(static product => Pack(product, ProductType.Consumable)),
        .. Configs.NonConsumabelPackIDs.Select(static product => Pack(product, ProductType.NonConsumable)),
        .. Configs.SubscriptionPackIDs.Select(static product => Pack(product, ProductType.Subscription)),
    ];

    private static IAPPack Pack(TypeIAP product, ProductType type) => new(ConvertTypeToProductID(product), product, type);

    public static string ConvertTypeToProductID(TypeIAP typeIAP)
    {
        var product = Configs.IsIOS ? ToAliasType(typeIAP) : typeIAP;
        if (Configs.PaidApp)
            return Configs.IsIOS ? $"gridvanepaid_{product}" : $"gridvane_{product}";
        if (Configs.IsBasicIOS)
            return $"vq_bs_{product}";
        return Configs.IsReskin ? $"vq_reskin_{product}" : Configs.GetClassicTypeIAP(product);
    }

    /// <summary>Some stores sell the offers of events under the plain bundle of the same price.</summary>
    public static TypeIAP ToAliasType(TypeIAP typeIAP) => typeIAP switch
    {
        TypeIAP.bundle_rollnwin_799 or TypeIAP.bundle_deco_799 or TypeIAP.superpass_799 or TypeIAP.bundle_race_799 => TypeIAP.bundle_799,
        TypeIAP.bundle_race_999 or TypeIAP.bundle_blackfriday_999 => TypeIAP.bundle_999,
        TypeIAP.bundle_race_1999 or TypeIAP.bundle_deco_1999 => TypeIAP.bundle_1999,
        TypeIAP.bundle_instance_2999 or TypeIAP.bundle_blackfriday_2999 => TypeIAP.bundle_2999,
        TypeIAP.bundle_instance_3999 => TypeIAP.bundle_3999,
        TypeIAP.bundle_instance_7999 => TypeIAP.bundle_7999,
        TypeIAP.bundle_instance_9999 => TypeIAP.bundle_9999,
        _ => typeIAP,
    };

    public void BuyProductType(TypeIAP typeIAP, PurchaseSuccessCallback onSuccess, Action<TypeIAP, PurchaseFailureReason> onFail)
    {
        if (GetProductID(typeIAP) is not { } productId)
        {
            onFail(typeIAP, PurchaseFailureReason.ProductUnavailable);
            return;
        }
        (_typeIAP, _actionPurchaseSuccess, _actionPurchaseFail) = (typeIAP, onSuccess, onFail);
        _iapStore.BuyProductID(productId);
    }

    /// <summary>The store's word on what was paid counts: it may be an earlier purchase, even one of the last run.</summary>
    public void PurchaseSuccessful(string productId, string transactionID)
    {
        if (TakeAsked(productId) is { } asked)
            _actionPurchaseSuccess?.Invoke(asked, transactionID);
        else if (Find(productId) is { } pack)
            ProcessIAPSystem.Instance.OnLateSuccess(pack.typeIAP, transactionID);
        InternetChecker.ForceCheck();
    }

    public void PurchaseFailed(string productId, PurchaseFailureReason reason)
    {
        if (TakeAsked(productId) is { } asked)
            _actionPurchaseFail?.Invoke(asked, reason);
        InternetChecker.ForceCheck();
    }

    private TypeIAP? TakeAsked(string productId)
    {
        var asked = _typeIAP;
        if (GetProductID(asked) != productId)
            return null;
        _typeIAP = TypeIAP.NonOffer;
        return asked;
    }

    public string? GetProductID(TypeIAP typeIAP) => Array.Find(_listProducts, pack => pack.typeIAP == typeIAP)?.idProduct;

    public IAPPack? Find(string productId) => Array.Find(_listProducts, pack => pack.idProduct == productId);

    /// <summary>With the currency; null while the store has none.</summary>
    public string? GetLocalPrice(TypeIAP typeIAP)
        => Configs.IsDebugMode && LocalPrefs.SkipLocalizedPrice ? null : FindInStore(typeIAP)?.LocalizedPriceText;

    /// <summary>-1 while the store has none.</summary>
    public decimal GetLocalPriceNumber(TypeIAP typeIAP) => FindInStore(typeIAP)?.LocalizedPrice ?? -1;

    /// <summary>No product at all counts as found, without a text.</summary>
    public bool TryGetLocalPrice(TypeIAP typeIAP, out string? price)
        => (price = GetLocalPrice(typeIAP)) is not null || typeIAP == TypeIAP.NonOffer;

    private StoreProduct? FindInStore(TypeIAP typeIAP)
        => GetProductID(typeIAP) is { } id ? _iapStore.storeController?.FindProduct(id) : null;

    /// <summary>Another number in a price; the currency stays where it is.</summary>
    public static string GetNewPrice(string? priceAndCurrency, string newPrice)
    {
        var text = priceAndCurrency.AsSpan();
        return text.IndexOfAnyInRange('0', '9') switch
        {
            < 0 => newPrice,
            0 => string.Concat(newPrice, text[(text.LastIndexOfAnyInRange('0', '9') + 1)..]),
            var first => string.Concat(text[..first], newPrice),
        };
    }

    public bool IsSubscribedTo(TypeIAP typeIAP) => IsSubscribedTo(ConvertTypeToProductID(typeIAP));

    public bool IsSubscribedTo(string productId) => _iapStore.IsSubscribedTo(productId);

    public SubscriptionInfo? GetSubscriptionInfo(TypeIAP typeIAP) => _iapStore.GetSubscriptionInfo(ConvertTypeToProductID(typeIAP));

    /// <summary>Takes over a subscription that only the store knows of, with its dates, so that it lapses like any other.</summary>
    public void CheckSubscriptions()
    {
        // One without an end would run for ever, so the store has the last word on it.
        if (IsInitialized && GamePrefs.Subscribed && GamePrefs.EndDaySubscription is null)
            GamePrefs.Subscribed = false;
        foreach (var plan in (ReadOnlySpan<TypeIAP>)[Configs.typeMonthlySubscription, Configs.typeQuarterlySubscription])
        {
            if (!GamePrefs.Subscribed && GetSubscriptionInfo(plan) is { IsSubscribed: true } info)
                GamePrefs.SetSubscriptionSubscribed(plan, info.PurchaseDate, info.ExpireDate);
        }
    }

    public void RestorePurchase(Callback<bool>? callback) => _iapStore.RestorePurchase(callback);

    public void RestorePurchases() => _iapStore.RestorePurchases();
}
