using Nimbril;

/// <summary>
/// A popup in which the player pays with coins. He sees them above it; when they are too few, the shop opens and the
/// popup comes back after it, or buys at once if they are enough then.
/// </summary>
public abstract class BaseUseCoin : BasePopupHasButton
{
    private ICurrentCoinHandler? _icurrentCoinHandler;
    private IShowShop? _ishowShop;
    private Callback? _onOpened;

    /// <summary>Called when the player goes to the shop from here.</summary>
    protected Callback? _onShowShop { get; set; }

    protected int Price { get; set; }

    protected bool CanBuy => GamePrefs.Coins >= Price;

    /// <summary>Asked at the moment of paying: without it no coins are taken.</summary>
    protected virtual bool HasSomethingToSell => true;

    private ICurrentCoinHandler? CoinBar => GetComponent(ref _icurrentCoinHandler, gameObject);

    /// <summary>Why the player goes to the shop from here, and how much he has of what he lacks.</summary>
    protected virtual (ShopFromType From, int Stock) ShopReason => (ShopFromType.Menu, 0);

    /// <summary>The coin bar leads to the shop and back; a popup without one stands on the home screen.</summary>
    private IShowShop Shop => _ishowShop ??= GetComponent<IShowShop>()
        ?? (CoinBar is null ? gameObject.AddComponent<ShowShopMainMenu>() : (IShowShop)gameObject.AddComponent<ShowShopInGame>());

    private static ShopLocationType ShopLocation => Engine.Game.Current.Scenes.Active.Name switch
    {
        Scenes.MainMenu => ShopLocationType.MainMenu,
        Scenes.ParkingJam => ShopLocationType.ParkingJam,
        _ => Context.LevelType is LevelType.Rush or LevelType.Adventure ? ShopLocationType.Challenge : ShopLocationType.GamePlay,
    };

    protected void ShowPopupUseCoin(Callback? onClose)
    {
        _onOpened = ShowCoinBar;
        OpenPopup(onClose);
    }

    /// <summary>Hides the popup and the player's coins above it; it stays open.</summary>
    protected void StepAside(Callback callback) => HideCoinBar(() => PlayCloseAnimationCallback(callback));

    protected void ComeBack() => PlayOpenAnimationCallback(ShowCoinBar);

    /// <summary>Steps aside for the purchase of a pack that hangs on this popup, and comes back after it.</summary>
    /// <param name="typeIAP">The product.</param>
    /// <param name="showReward">False when <paramref name="onBought"/> grants it.</param>
    /// <param name="onBought">Gets what brings the popup back.</param>
    internal void BuyAside(TypeIAP typeIAP, bool showReward, Callback<Callback> onBought)
    {
        ShopLogEvent.SetData(ShopLocation, ShopReason.From, ShopReason.Stock);
        StepAside(() => ProcessIAPSystem.Instance.BuyItem(typeIAP, (_, isBought) =>
        {
            if (isBought)
                onBought(ComeBack);
            else
                ComeBack();
        }, showReward));
    }

    public override void OnOpenComplete()
    {
        var show = _onOpened;
        _onOpened = null;
        show?.Invoke();
    }

    public override void OnClosePopup(bool viaButton)
    {
        if (viaButton)
            CoinBar?.OnHide(null);
    }

    /// <summary>The player buys.</summary>
    public override void OnClickButton()
    {
        if (CanBuy)
            AnswerWithoutCoins(BuyProcessing);
        else if (CoinBar is { } bar)
            PlayCloseAnimationCallback(() => bar.OnShowShop(ShowShopWhenNotEnoughCoin));
        else
            PlayCloseAnimationCallback(ShowShopWhenNotEnoughCoin);
    }

    /// <summary>Closes the popup, and the player's coins above it, then calls back.</summary>
    protected void AnswerWithoutCoins(Callback? answer) => HideCoinBar(() => Answer(answer));

    private void BuyProcessing()
    {
        var price = HasSomethingToSell ? Price : 0;
        GamePrefs.Coins -= price;
        if (MainGame.Active)
            MainGame.Instance.EndLevelData.UsedCoins += price;
        BuySucced();
    }

    /// <summary>It is paid, unless there was nothing to sell.</summary>
    protected virtual void BuySucced() { }

    protected virtual void ShowShopWhenNotEnoughCoin()
    {
        GoToShop(OnShopCloseComplete);
        // After the shop, or it would be behind it.
        PanelHelper.ShowNoticeMessage(TextID.Message_Not_Enough_Coins);
    }

    /// <summary>The coin bar's shop button.</summary>
    protected virtual void OnShowShop() => PlayCloseAnimationCallback(() => GoToShop(ComeBack));

    private void GoToShop(Callback onBack)
    {
        ShopLogEvent.SetData(ShopLocation, ShopReason.From, ShopReason.Stock);
        _onShowShop?.Invoke();
        // No way leads back from the shop's page. Told of the close, the caller would come back over the shop.
        if (!Shop.IsInGame)
            Answer(null);
        Shop.OnShowShop(onBack);
    }

    private void OnHideShop() => Shop.OnHideShop(null);

    private void OnShopCloseComplete()
    {
        if (CanBuy)
            AnswerWithoutCoins(BuyProcessing);
        else
            ComeBack();
    }

    private void ShowCoinBar()
    {
        if (Price > 0)
            CoinBar?.OnShow(OnShowShop, OnHideShop, null);
    }

    private void HideCoinBar(Callback callback)
    {
        if (CoinBar is { } bar)
            bar.OnHide(callback);
        else
            callback();
    }
}
