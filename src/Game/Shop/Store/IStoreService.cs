using System;
using System.Collections.Generic;

namespace Nimbril;

public enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}

public enum PurchaseFailureReason
{
    Unknown,
    ProductUnavailable,
    ExistingPurchasePending,
    DuplicateTransaction,
    UserCancelled,
    PaymentDeclined,
}

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
}

/// <summary>A product as the game registers it with the store.</summary>
public sealed record IAPPack(string idProduct, TypeIAP typeIAP, ProductType type)
{
    public string nameProduct => idProduct;
    public string idPackIos => idProduct;
    public string idPackAndroid => idProduct;
}

/// <summary>A product as the store knows it.</summary>
public sealed record StoreProduct(string Id, bool AvailableToPurchase, bool HasReceipt, string LocalizedPriceText, decimal LocalizedPrice);

public sealed record SubscriptionInfo(bool IsSubscribed, DateTime PurchaseDate, DateTime ExpireDate);

/// <param name="IsRestored">It was paid and given long ago; the player has asked for it again.</param>
public sealed record StoreTransaction(string Id, string ProductId, bool IsRestored = false);

/// <summary>Where the player pays. All its answers come on the game's thread.</summary>
public interface IStoreService
{
    void Initialize(IStoreListener listener, IReadOnlyCollection<IAPPack> products);
}

/// <summary>A store that has started.</summary>
public interface IStoreController
{
    /// <summary>Its own screen covers the game, and the player may take his time.</summary>
    bool IsInFront { get; }

    StoreProduct? FindProduct(string id);

    void InitiatePurchase(StoreProduct product);

    /// <summary>Until this is called, the store reports the purchase again at every start.</summary>
    void FinishTransaction(StoreTransaction transaction);

    SubscriptionInfo? GetSubscription(StoreProduct product);
}

public interface IStoreExtensions
{
    /// <summary>Reports what the player owns for good, then calls back.</summary>
    void RestoreTransactions(Callback<bool>? callback);
}

public interface IStoreListener
{
    void OnInitialized(IStoreController controller, IStoreExtensions extensions);

    void OnInitializeFailed(InitializationFailureReason reason, string? message = null);

    void ProcessPurchase(StoreTransaction transaction);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}
