using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>
/// Listens to the store. A paid purchase is granted and remembered in one save, and only then finished: wherever the game
/// is closed in between, the player gets it exactly once.
/// </summary>
public sealed class IAPStore : Singleton<IAPStore>, IStoreListener
{
    private const int RememberedTransactions = 32;

    /// <summary>To save what was granted, when the disk refuses.</summary>
    private const float SecondsBetweenTries = 5;

    private const char Separator = '|';

    private readonly Queue<StoreTransaction> _paid = [];
    private Dictionary<string, IAPPack> _listProducts = [];
    private IStoreExtensions? _storeExtensionProvider;
    private bool _isInitializing;

    /// <summary>The stand-in, unless another is set before the store starts.</summary>
    public IStoreService Service
    {
        get => field ??= LocalStore.Instance;
        set;
    }

    public IStoreController? storeController { get; private set; }

    public bool IsInitialized => storeController is not null && _storeExtensionProvider is not null;

    /// <summary>Of products that share an identifier the first counts.</summary>
    public void SetListProduct(IAPPack[] products)
        => _listProducts = products.DistinctBy(static pack => pack.idProduct).ToDictionary(static pack => pack.idProduct);

    public IAPPack? GetPack(string productId) => _listProducts.GetValueOrDefault(productId);

    public void InitializePurchasing()
    {
        if (IsInitialized || _isInitializing)
            return;
        _isInitializing = true;
        Service.Initialize(this, _listProducts.Values);
    }

    public void OnInitialized(IStoreController controller, IStoreExtensions extensions)
        => (storeController, _storeExtensionProvider) = (controller, extensions);

    public void OnInitializeFailed(InitializationFailureReason reason, string? message = null)
    {
        _isInitializing = false;
        Log.Info("OnInitializeFailed InitializationFailureReason:"
            + (message is null ? $"{reason}" : $" error={reason}; message={message}"));
    }

    public void BuyProductID(string productId)
    {
        if (TryBuy(productId) is { } reason)
            IAPController.Instance.PurchaseFailed(productId, reason);
    }

    private PurchaseFailureReason? TryBuy(string productId)
    {
        try
        {
            if (!IsInitialized)
            {
                InitializePurchasing();
                Log.Info("BuyProductID FAIL. Not initialized.");
                return PurchaseFailureReason.Unknown;
            }
            if (storeController!.FindProduct(productId) is not { AvailableToPurchase: true } product)
            {
                Log.Info("BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
                return PurchaseFailureReason.ProductUnavailable;
            }
            Log.Info($"Purchasing product asychronously: '{productId}'");
            storeController.InitiatePurchase(product);
            return null;
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            Log.Warning($"BuyProductID: FAIL. Exception during purchase. {fault}");
            return PurchaseFailureReason.Unknown;
        }
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        if (_listProducts.ContainsKey(product.Id))
            IAPController.Instance.PurchaseFailed(product.Id, reason);
    }

    public void ProcessPurchase(StoreTransaction transaction)
    {
        if (transaction.IsRestored)
            CheckRestoreNoAds(transaction.ProductId);
        else if (_listProducts.ContainsKey(transaction.ProductId))
            _paid.Enqueue(transaction);
    }

    protected override void OnFrame()
    {
        if (_paid.Count > 0 && storeController is { IsInFront: false } && ProcessIAPSystem.CanDeliver)
            Deliver(_paid.Dequeue());
    }

    private void Deliver(StoreTransaction transaction)
    {
        var granted = UserData.GrantedTransactions.Split(Separator, StringSplitOptions.RemoveEmptyEntries);
        if (!granted.Contains(transaction.Id))
        {
            UserData.GrantedTransactions = string.Join(Separator, granted.Append(transaction.Id).TakeLast(RememberedTransactions));
            IAPController.Instance.PurchaseSuccessful(transaction.ProductId, transaction.Id);
        }
        if (UserData.ForceSaveLocal())
            storeController!.FinishTransaction(transaction);
        else
            Manager.Instance.DelayCall(SecondsBetweenTries, () => _paid.Enqueue(transaction));
    }

    public void CheckRestoreNoAds(string productId)
    {
        if (GetPack(productId) is not { } pack)
            return;
        AnalyticsManager.LogEvent("RestoreIAP", $"{pack.typeIAP}");
        if (!GamePrefs.AdsRemoved && pack.typeIAP.IsNoAdsType())
            ProcessIAPSystem.SetRemoveAds();
    }

    public bool IsSubscribedTo(string productId) => GetSubscriptionInfo(productId) is { IsSubscribed: true };

    public SubscriptionInfo? GetSubscriptionInfo(string productId)
        => storeController?.FindProduct(productId) is { HasReceipt: true } product ? storeController.GetSubscription(product) : null;

    public void RestorePurchase(Callback<bool>? callback)
    {
        if (IsInitialized)
            _storeExtensionProvider!.RestoreTransactions(callback);
        else
            callback?.Invoke(false);
    }

    /// <summary>For the platforms that ask for a button which restores without an answer.</summary>
    public void RestorePurchases()
    {
        if (!IsInitialized)
        {
            Log.Info("RestorePurchases FAIL. Not initialized.");
        }
        else if (Configs.IsIOS)
        {
            Log.Info("RestorePurchases started ...");
            RestorePurchase(static result
                => Log.Info($"RestorePurchases continuing: {result}. If no further messages, no purchases available to restore."));
        }
        else
        {
            Log.Info($"RestorePurchases FAIL. Not supported on this platform. Current = {Device.System}");
        }
    }
}
