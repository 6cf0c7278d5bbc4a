using System;
using Engine;

namespace Nimbril;

/// <summary>The flow of a purchase, from the player's tap to the reward. It outlives the scene in which the purchase began.</summary>
public sealed partial class ProcessIAPSystem : Singleton<ProcessIAPSystem>
{
    private static readonly PerGame<Action?> _onBought = new();

    /// <summary>The last one that was started.</summary>
    private Order? _order;
    private bool _buying;

    /// <summary>Seconds that the store still has to answer; null while nothing is asked of it.</summary>
    private float? _restTime;

    /// <summary>A purchase has been started and has not finished.</summary>
    public static bool Buying => Active && Instance._buying;

    /// <summary>Runs first at every purchase whose rewards this flow shows.</summary>
    public static Action? OnBought { get => _onBought.Value; set => _onBought.Value = value; }

    /// <summary>The player waits for the store, or is at a place where a reward disturbs nothing.</summary>
    public static bool CanDeliver => HasScreen && (PanelHelper.IsOpen<IWaiting>()
        || (UserInput.Enabled && (!MainMenu.Active || MainMenu.Instance is { Visit.IsSettled: true })));

    private static bool HasScreen
        => !TransitionManager.IsSwitching && Game.Current.Scenes.Active.Name is not (Scenes.Loading or Scenes.Transition);

    protected override void OnAwake() => TransitionManager.OnStart += OnStartLoadScene;

    /// <param name="typeIAP">The product.</param>
    /// <param name="onResult">Called once, unless the scene changes: when the reward or the notice has closed.</param>
    /// <param name="showReward">
    /// False for a caller who grants for himself. He must do so within his callback, to be in the same save as the payment.
    /// </param>
    public void BuyItem(TypeIAP typeIAP, Action<TypeIAP, bool>? onResult, bool showReward)
    {
        var order = new Order(typeIAP, onResult);
        if (typeIAP == TypeIAP.NonOffer)
        {
            OnFailed(order, PurchaseFailureReason.Unknown);
            return;
        }
        if (!InternetChecker.HasConnection)
        {
            InternetChecker.ForceCheck();
            ShowNotice(order, TextID.Title_No_Internet, TextID.Message_No_Internet);
            return;
        }
        if (!showReward && FindOwnGrant(typeIAP) is null)
            Log.Error($"If {typeIAP} is paid late, it gives a wrong reward: {nameof(FindOwnGrant)} lacks what its screen gives.");
        (_order, _buying) = (order, true);
        AnalyticsManager.LogStartIAP(typeIAP, PathTypeIDWrap.FullPathIDType);
        PanelHelper.StartWaiting(useIcon: false, () => AskStore(order, showReward));
    }

    private void AskStore(Order order, bool showReward)
    {
        if (!_buying || order.IsAsked)
            return;
        order.IsAsked = true;
        _restTime = RemoteConfig.PurchaseTimeOut;
        PanelHelper.GetInstance<IWaiting>()?.KeepOpen();
        IAPController.Instance.BuyProductType(order.Product, OnPaid, (_, reason) => OnFailed(order, reason));

        void OnPaid(TypeIAP product, string transactionID)
        {
            Attempt(() => EndWaiting(order));
            if (showReward)
                OnSucced(order, transactionID);
            else if (order.HasCaller)
                ReturnWithoutShowReward(order, transactionID);
            else
                OnLateSuccess(product, transactionID);
        }
    }

    /// <summary>Nobody waits for this purchase any more, so nobody else can grant it: it gives what its screen would have.</summary>
    public void OnLateSuccess(TypeIAP typeIAP, string transactionID)
    {
        if (FindOwnGrant(typeIAP) is not { } grant)
        {
            OnSucced(new Order(typeIAP, null), transactionID);
            return;
        }
        ReturnWithoutShowReward(new Order(typeIAP, (_, _) => grant()), transactionID);
        Messenger.Broadcast(EventID.BoughtLate, typeIAP);
    }

    /// <summary>Null for a product that gives its row of the table.</summary>
    private static Callback? FindOwnGrant(TypeIAP product) => product switch
    {
        Configs.typeIAPPiggyPack => static () => PiggyBank.PayOut(null),
        Configs.typeIAPBundleRetry => () => PanelHelper.ShowReward(
            RetryPackIngame.GetRewards(Configs.GetIAPDataByType(product), RetryPackIngame.BoughtIn), null),
        _ when Configs.BlackFridayPackTypeIAPs.Contains(product) => () => PopupBlackFriday.Grant(product, null),
        _ when Configs.SubscriptionPackIDs.Contains(product) => () => Subscription.Start(product, null),
        _ when product.IsNoAdsType() => static () => Log.Info("Ads removed by a late payment"),
        _ when SeasonTrack.SoldAs(product) is { } track => track.ActivateLate,
        _ => null,
    };

    private void OnFailed(Order order, PurchaseFailureReason reason)
    {
        EndWaiting(order);
        // An earlier one of the same product may be paid, and still on its way.
        ShowNotice(order, TextID.Title_Buy_Fail,
            reason == PurchaseFailureReason.ExistingPurchasePending ? TextID.Message_Buy_Time_Out : TextID.Message_Buy_Fail);
        AnalyticsManager.LogBuyIAP(order.Product, PathTypeIDWrap.FullPathIDType, "", failed: true, reason);
        AnalyticsServiceManager.LogEvent(Configs.FORMAT_LOG_EVENT_IAP_BUY_FAIL);
    }

    protected override void OnFrame()
    {
        // While the store asks the player, he may think as long as he likes.
        if (_order is not { } order || _restTime is null || IAPController.Instance.IsStoreInFront)
            return;
        _restTime -= Clock.UnscaledDeltaTime;
        if (_restTime <= 0)
            OnTimeOut(order);
    }

    /// <summary>The purchase goes on in the store, and is granted if it is paid after all.</summary>
    private void OnTimeOut(Order order)
    {
        _restTime = null;
        PanelHelper.StopWaiting();
        EventAnalyticConfigs.LogEventPurchasedTimeOut(order.Product);
        ShowNotice(order, TextID.Title_Time_Out, TextID.Message_Buy_Time_Out);
    }

    /// <summary>The answer to an earlier purchase leaves the present one alone.</summary>
    private void EndWaiting(Order order)
    {
        if (order != _order)
            return;
        _buying = false;
        _restTime = null;
        PanelHelper.StopWaiting();
    }

    private static void ShowNotice(Order order, TextID title, TextID message)
    {
        if (HasScreen)
            PanelHelper.ShowPopupConfirm(title, message, OnClosePopupFailed, OnClosePopupFailed);

        void OnClosePopupFailed() => order.Report(false);
    }

    private void OnStartLoadScene()
    {
        if (_order is not { } order)
            return;
        order.ForgetCaller();
        if (!_buying)
            return;
        _buying = order.IsAsked;
        _restTime = null;
        PanelHelper.StopWaiting();
    }

    /// <summary>One purchase with its own caller, so that a late answer can't be taken for that of the next one.</summary>
    private sealed class Order(TypeIAP product, Action<TypeIAP, bool>? onResult)
    {
        private Action<TypeIAP, bool>? _onResult = onResult;

        public TypeIAP Product => product;

        /// <summary>The store has heard of it.</summary>
        public bool IsAsked { get; set; }

        public bool HasCaller => _onResult is not null;

        public void ForgetCaller() => _onResult = null;

        public void Report(bool isBought)
        {
            var callback = _onResult;
            _onResult = null;
            callback?.Invoke(product, isBought);
        }
    }
}
