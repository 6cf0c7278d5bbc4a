using Engine;
using Nimbril;
using Pellwright;

public interface IRetryAndHelp : IPopup
{
    /// <inheritdoc cref="IRetry.OnShow"/>
    void OnShow(int level, bool isHard, Sprite? targetIcon, Callback<bool>? onRetry, Callback? onClose);

    /// <summary>Reported with what the player buys when he goes from here to the shop.</summary>
    IRetryAndHelp WithPurchasePath(IAPPathID[] path);
}

/// <summary>The level is lost. Once more, and perhaps with a few moves more?</summary>
[Popup(typeof(IRetryAndHelp))]
public sealed class RetryAndHelp : BaseUseCoin, IRetryAndHelp
{
    private GameObject _message = null!;
    private Image _icon = null!;
    private GameObject _helpText = null!;
    private GameObject _retryPack = null!;
    private Callback<bool>? _onRetry;

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelRetry);

    protected override (ShopFromType From, int Stock) ShopReason => (ShopFromType.RetryAndHelp, 0);

    protected override void Build(GameObject popup)
    {
        popup.With<ShowCurrentCoinHandler>();
        var panel = popup.Panel(590, 596);
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Sad);
        _message = panel.RectChild("Message").Sized(480, 50).Anchored(Anchor.Top, 0, -72).Text("", 32, PopupBuilding.Ink);
        _icon = panel.AddMissedGoal(-128);
        _helpText = panel.Button("HelpButton", ColorType.Yellow, TextID.Blank_Text, OnClickButton, 40, "icons/icon-restart").WithPrice()
            .Sized(450, 104).Anchored(Anchor.Bottom, 0, 164)
            .GetComponent<ISetButtonIconText>()!.TextButton!;
        panel.Button("RetryButton", ColorType.Green, TextID.Text_Button_Retry,
            () => AnswerWithoutCoins(() => _onRetry?.Invoke(false)), 48, "icons/icon-restart")
            .Sized(450, 116).Anchored(Anchor.Bottom, 0, 40).OnEnter().WithLives();
        _retryPack = panel.RectChild("RetryPack",
            static item => item.Bundle<RetryPackIngame>("card-teal", "bundle-small", ShopBuilding.ItemSize))
            .Anchored(Anchor.Bottom, 0, -ShopBuilding.BundleHeight);
        SetItemInstanceOffer.AddTo(panel, PathTypeIDWrap.InstanceRetryPath, lift: 300, gap: ShopBuilding.BundleHeight + 40);
    }

    public void OnShow(int level, bool isHard, Sprite? targetIcon, Callback<bool>? onRetry, Callback? onClose)
    {
        _onRetry = onRetry;
        SetTitle(TextID.Title_Level, level);
        SetHard(isHard);
        SetText(_message, LevelParts.RetryMessage);
        _icon.Sprite = targetIcon;
        SetText(_helpText, TextID.Text_Button_More_Moves, Configs.MovesPerItemAddmoves);
        Price = Configs.AddMovesBuyCoins / Configs.AddMovesBuyAmount;
        var cost = GetComponent<ISetCostIcon>()!;
        cost.OnSetIcon(Resources.Load<Sprite>("icons/icon-coin"), Price, Configs.FORMAT_AMOUNT_COINS);
        cost.SetTextColor(ColorType.Yellow);
        _retryPack.GetComponent<IItemShop>()!.SetData(Configs.typeIAPBundleRetry, OnBuyPack);
        _retryPack.GetComponent<IItemTitle>()!.SetTitle(TextID.retry_399);
        ShowPopupUseCoin(onClose);
    }

    public IRetryAndHelp WithPurchasePath(IAPPathID[] path)
    {
        _onShowShop = () => PathTypeIDWrap.FullPathIDType = path;
        return this;
    }

    private void OnBuyPack(GameObject item, TypeIAP product)
    {
        PathTypeIDWrap.RetryAndHelp();
        RetryPackIngame.BoughtIn = Context.LevelType;
        BuyAside(product, showReward: false, item.GetComponent<IRetryPack>()!.OnBuySuccess);
    }

    protected override void BuySucced()
    {
        MainGame.HasPaidMoves = true;
        _onRetry?.Invoke(true);
    }

    public override void Exhibit()
    {
        OnShow(12, isHard: false, Resources.Load<Sprite>("objects/tree"), null, null);
        GetComponent<FreeMoves>()!.Show(12);
    }
}
