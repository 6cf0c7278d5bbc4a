using Engine;
using Nimbril;
using Pellwright;

/// <summary>Sells one bundle of an item.</summary>
public interface IBuyItem : IPopup
{
    /// <param name="onSuccess">Called when the reward has been shown.</param>
    /// <param name="onClose">Called when nothing was bought, unless the player leaves for the shop's page.</param>
    /// <param name="onShowShop">
    /// Called when the player goes to the shop from here. On the home screen he doesn't come back, so a popup that has stepped aside
    /// for this one must close.
    /// </param>
    void OnShow(BuyItemData buyItemData, Callback<ItemData>? onSuccess, Callback? onClose, Callback? onShowShop);
}

public interface IBuyItemByCoin : IBuyItem;

public interface IBuyItemByCoinMainMenu : IBuyItem;

public interface IBuyBrainOutTicketMainMenu : IBuyItem;

/// <summary>Shows a bundle with its purpose and its price in coins; some can be had for a video too.</summary>
public abstract class BuyItemByCoin : BaseUseCoin, IBuyItem
{
    private ItemReward _itemReward = null!;
    private GameObject _textDescription = null!;
    private Callback<ItemData>? _onSuccess;
    private Callback? _onClose;
    private ItemData _rewardData;

    protected override AudioClip? OpenPopupSound => SoundFactory.panelBooster;

    /// <summary>The popup may have stood open until the event was over, and its things are worth nothing then.</summary>
    protected override bool HasSomethingToSell => _rewardData.itemType switch
    {
        ItemType.ParkingJamTicket => !GamePrefs.ParkingJamOver,
        ItemType.Dice => !GamePrefs.RollAndWinOver,
        _ => true,
    };

    protected override (ShopFromType From, int Stock) ShopReason => _rewardData.itemType switch
    {
        ItemType.BrainOutTicket => (ShopFromType.AddBrainOut, MainMenu.Active ? GamePrefs.BrainOutTickets : 0),
        ItemType.NextCar or ItemType.AddMoves or ItemType.DoubleMana => (ShopFromType.BuyBeginBooster, 0),
        ItemType.ParkingJamIceBooster => (ShopFromType.ParkingJamIce, 0),
        ItemType.ParkingJamTicket => (ShopFromType.ParkingJamTicket, 0),
        ItemType.Dice => (ShopFromType.BuyDice, 0),
        _ => (ShopFromType.BuyBooster, 0),
    };

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 590);
        panel.Ribbon();
        panel.CloseButton();
        panel.RectChild("Glow").Image("ui/glow").Sized(290, 290).Anchored(Anchor.Top, 0, -40)
            .With<Spinner>(static spinner => spinner.Speed = 15);
        _itemReward = panel.RectChild("Item").RewardItem(220);
        _itemReward.gameObject.Anchored(Anchor.Top, 0, -90);
        _textDescription = panel.RectChild("Description").Sized(490, 100).Anchored(Anchor.Top, 0, -316).Text("", 30, PopupBuilding.Ink);
        panel.Button("BuyButton", ColorType.Green, TextID.Text_Button_Buy, OnClickButton, 46).WithPrice()
            .Sized(450, 116).Anchored(Anchor.Bottom, 0, 44);
        panel.VideoButton();
        SetItemInstanceOffer.AddTo(panel, PathTypeIDWrap.InstanceBuyBoosterPath, lift: 110);
    }

    public void OnShow(BuyItemData buyItemData, Callback<ItemData>? onSuccess, Callback? onClose, Callback? onShowShop)
    {
        (Price, _rewardData, _onSuccess, _onClose, _onShowShop)
            = (buyItemData.price, buyItemData.itemData, onSuccess, onClose, onShowShop);
        _itemReward.SetData(_rewardData);
        SetTitle(buyItemData.itemName);
        SetText(_textDescription, buyItemData.description);
        GetComponent<ISetCostIcon>()!.OnSetIcon(UIFactory.GetSpriteItemRewards(ItemType.Coin), Price, Configs.FORMAT_AMOUNT_COINS);
        PanelHelper.ShowInstanceOffer(gameObject);
        ShowPopupUseCoin(onClose);
    }

    public override void Exhibit() => OnShow(BuyItemData.Joker, null, null, null);

    protected override void BuySucced()
    {
        if (!HasSomethingToSell)
        {
            PanelHelper.ShowNoticeMessage(TextID.Ended);
            _onClose?.Invoke();
            return;
        }
        var (item, onSuccess) = (_rewardData, _onSuccess);
        PanelHelper.ShowReward(item, () => onSuccess?.Invoke(item));
    }
}

/// <summary>For where the coins aren't in sight: it brings the coin bar.</summary>
[Popup(typeof(IBuyItemByCoin))]
public sealed class PopupBuyItemByCoin : BuyItemByCoin, IBuyItemByCoin
{
    protected override void Build(GameObject popup) => base.Build(popup.With<ShowCurrentCoinHandler>());
}

[Popup(typeof(IBuyItemByCoinMainMenu))]
public sealed class PopupBuyItemMainMenu : BuyItemByCoin, IBuyItemByCoinMainMenu;

[Popup(typeof(IBuyBrainOutTicketMainMenu))]
public sealed class PopupBuyBrainOutTicketMainMenu : BuyItemByCoin, IBuyBrainOutTicketMainMenu
{
    public override void Exhibit()
    {
        PanelHelper.CheckVideoReady(gameObject, PanelHelper.IsAlwaysReady, null);
        GetComponent<SetContentPopupBuyItem>()!.SetUpSize(hasVideo: true);
        GetComponent<ISetCurrentRefillItem>()!.OnSetAddItem(UIFactory.GetSpriteItemRewards(ItemType.BrainOutTicket), ColorType.Yellow);
        OnShow(BuyItemData.BrainOutTicket, null, null, null);
    }
}
