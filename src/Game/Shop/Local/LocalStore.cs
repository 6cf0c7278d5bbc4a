using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Engine;

namespace Nimbril;

/// <summary>A store that charges nothing. It sells at the prices of the shop's table and keeps its receipts in the data folder.</summary>
public sealed class LocalStore : Singleton<LocalStore>, IStoreService, IStoreController, IStoreExtensions
{
    private readonly List<(double Time, Action Tell)> _answers = [];
    private Dictionary<string, IAPPack> _products = [];
    private List<Receipt> _receipts = [];
    private IStoreListener _listener = null!;
    private (ITestStore Sheet, StoreProduct Product)? _question;

    /// <summary>Seconds until it answers a purchase; infinity for never.</summary>
    public double Delay { get; set; }

    /// <summary>It refuses every payment for this reason.</summary>
    public PurchaseFailureReason? Failure { get; set; }

    public bool FailsToStart { get; set; }

    public bool IsInFront => _question is not null;

    private static string FilePath => System.IO.Path.Combine(Game.Current.Host.Folders.Data, "receipts.json");

    public void Initialize(IStoreListener listener, IReadOnlyCollection<IAPPack> products)
    {
        if (FailsToStart)
        {
            listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
            return;
        }
        (_listener, _products) = (listener, products.ToDictionary(static pack => pack.idProduct));
        _receipts = SafeFile.Read(FilePath, static content => JsonSerializer.Deserialize<List<Receipt>>(content)) ?? [];
        _receipts.RemoveAll(static receipt => receipt?.Id is null || receipt.ProductId is null);
        listener.OnInitialized(this, this);
        foreach (var receipt in _receipts.FindAll(static receipt => !receipt.IsFinished))
            listener.ProcessPurchase(new StoreTransaction(receipt.Id, receipt.ProductId));
    }

    public StoreProduct? FindProduct(string id)
    {
        if (!_products.TryGetValue(id, out var pack) || !Configs.HasIAPData(pack.typeIAP))
            return null;
        var price = Configs.GetPriceIAP(pack.typeIAP);
        return new StoreProduct(id, price > 0, FindReceipt(id) is not null, PanelHelper.ToPrice(price), (decimal)price);
    }

    public SubscriptionInfo? GetSubscription(StoreProduct product)
    {
        if (FindReceipt(product.Id) is not { } receipt || _products[product.Id] is not { type: ProductType.Subscription } pack)
            return null;
        var end = receipt.Date.AddMonths(pack.typeIAP == Configs.typeQuarterlySubscription ? 3 : 1);
        return new SubscriptionInfo(Clock.Now < end, receipt.Date, end);
    }

    public void InitiatePurchase(StoreProduct product)
    {
        if (IsInFront || FindReceipt(product.Id) is { IsFinished: false })
        {
            _listener.OnPurchaseFailed(product, PurchaseFailureReason.ExistingPurchasePending);
            return;
        }
        if (IsOwned(product))
        {
            _listener.OnPurchaseFailed(product, PurchaseFailureReason.DuplicateTransaction);
            return;
        }
        var sheet = PanelHelper.GetInstance<ITestStore>()!;
        _question = (sheet, product);
        var type = _products[product.Id].typeIAP;
        var name = Enum.TryParse<TextID>(type.ToString(), out var title) ? TextManager.GetText(title)
            : Configs.GetIAPDataByType(type).bundleName;
        sheet.OnShow(name, product.LocalizedPriceText, isBought => OnAnswered(product, isBought));
    }

    private void OnAnswered(StoreProduct product, bool isBought)
    {
        _question = null;
        var receipt = new Receipt($"test-{Clock.UtcNow.Ticks:x}", product.Id, Clock.Now, IsFinished: false);
        if ((isBought ? Failure ?? Pay(receipt) : PurchaseFailureReason.UserCancelled) is { } reason)
            Answer(() => _listener.OnPurchaseFailed(product, reason));
        else
            Answer(() => _listener.ProcessPurchase(new StoreTransaction(receipt.Id, receipt.ProductId)));
    }

    private PurchaseFailureReason? Pay(Receipt receipt) => Keep([.. _receipts, receipt]) ? null : PurchaseFailureReason.PaymentDeclined;

    /// <summary>What is used up leaves no receipt.</summary>
    public void FinishTransaction(StoreTransaction transaction)
    {
        var others = _receipts.FindAll(receipt => receipt.Id != transaction.Id);
        if (_products[transaction.ProductId].type != ProductType.Consumable && _receipts.Find(one => one.Id == transaction.Id) is { } own)
            others.Add(own with { IsFinished = true });
        Keep(others);
    }

    public void RestoreTransactions(Callback<bool>? callback) => Answer(() =>
    {
        foreach (var id in _products.Keys)
        {
            if (FindProduct(id) is { } product && IsOwned(product))
                _listener.ProcessPurchase(new StoreTransaction(FindReceipt(id)!.Id, id, IsRestored: true));
        }
        callback?.Invoke(true);
    });

    protected override void OnFrame()
    {
        // The sheet goes with its scene.
        if (_question is { } question && !question.Sheet.Exists())
            OnAnswered(question.Product, isBought: false);
        for (var i = 0; i < _answers.Count; i++)
        {
            var (time, tell) = _answers[i];
            if (time > Clock.RealTime)
                continue;
            _answers.RemoveAt(i--);
            tell();
        }
    }

    private bool IsOwned(StoreProduct product) => _products[product.Id].type switch
    {
        ProductType.NonConsumable => product.HasReceipt,
        ProductType.Subscription => GetSubscription(product) is { IsSubscribed: true },
        _ => false,
    };

    private void Answer(Action tell) => _answers.Add((Clock.RealTime + Delay, tell));

    private Receipt? FindReceipt(string productId) => _receipts.FindLast(receipt => receipt.ProductId == productId);

    private bool Keep(List<Receipt> receipts)
    {
        if (!SafeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(receipts)))
            return false;
        _receipts = receipts;
        return true;
    }

    private sealed record Receipt(string Id, string ProductId, DateTime Date, bool IsFinished);
}
