using System.Collections.Generic;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>Offers the silver or the golden pass. Buying it gives no items: it opens that track.</summary>
[Popup(typeof(IBuyTicketSeason))]
public sealed class PopupBuyTicketSeasonPass : BasePopupHasButton, IBuyTicketSeason, IGetShopType
{
    private Image _ticket = null!;
    private Image _gift = null!;
    private GameObject _description = null!;
    private GameObject _textMaxLives = null!;
    private GameObject _numberMaxLives = null!;
    private GameObject _avatar = null!;
    private GameObject _name = null!;
    private GameObject _borderDescription = null!;
    private GameObject _button = null!;
    private OfferCountdown _countdown = null!;
    private SeasonTrack _track;
    private TypeIAP _typeIAP;
    private Callback? _onBought;

    public ShopType shopType => ShopType.Season;

    protected override void Build(GameObject popup)
    {
        var panel = popup.With<ShopLogEvent>().Panel(620, 1040);
        panel.Rays();
        _ticket = panel.SeasonBanner(556, top: 28).RectChild("Ticket").Sized(225, 150).Anchored(Anchor.Bottom, 0, -12).Turned(6)
            .AddComponent<Image>();
        panel.Ribbon();
        panel.CloseButton();
        _description = panel.RectChild("Description").Sized(520, 48).Anchored(Anchor.Top, 0, -236).Text("", 29, PopupBuilding.Ink);

        _gift = AddRow(panel, 0, TextID.text_season_access_all, out _).AddComponent<Image>();
        panel.RectChild("Bonus").Sized(520, 44).Anchored(Anchor.Top, 0, -430).Text(TextID.text_season_unique_bonus, 29, PopupBuilding.Ink);
        _numberMaxLives = AddRow(panel, 190, TextID.Blank_Text, out _textMaxLives).Image("icons/icon-heart")
            .RectChild("Number").Stretched(bottom: 8).Number(42, ColorType.Red);
        _avatar = AddRow(panel, 328, TextID.Blank_Text, out _borderDescription).Avatar().With<SetMyAvatar>().With<ChangeAvatarListener>();
        _name = _avatar.RectChild("Name").Sized(130, 36).Anchored(Anchor.Bottom, 0, -14).UserName(28);

        panel.RectChild("Duration").Sized(540, 40).Anchored(Anchor.Bottom, 0, 236)
            .Text(TextID.Timer_stop_season_description, 24, PopupBuilding.Ink);
        _countdown = panel.TimeLeft();
        _countdown.gameObject.Anchored(Anchor.Bottom, 0, 184);
        _button = panel.Button("BuyButton", ColorType.Green, TextID.Blank_Text, OnClickButton, 50).Sized(380, 116)
            .Anchored(Anchor.Bottom, 0, 50);
    }

    /// <summary>Returns the place of the row's picture.</summary>
    private static GameObject AddRow(GameObject panel, float depth, TextID text, out GameObject label)
    {
        var row = panel.RectChild("Row").Image("ui/panel-inset").Sized(530, 128).Anchored(Anchor.Top, 0, -292 - depth);
        label = row.RectChild("Text").Stretched(150, 8, 18, 8).Text(text, 29, PopupBuilding.Ink, Anchor.Left);
        return row.RectChild("Picture").Sized(100, 100).Anchored(Anchor.Left, 26, 2);
    }

    public void OnShow(List<ItemData> reward, TypeIAP typeIAP, bool silver, Callback? result, Callback? onClose)
    {
        (_track, _typeIAP, _onBought) = (silver ? SeasonTrack.Silver : SeasonTrack.Golden, typeIAP, result);
        SetTitle(_track.Name);
        SetText(_description, TextID.text_buy_pass_to_get, TextManager.GetText(_track.Name));
        _ticket.Sprite = SeasonAssetBundle.GetSpriteByName($"ticket-{_track.Look}");
        _gift.Sprite = SeasonAssetBundle.GetSpriteByName($"gift-{_track.Look}");
        var maxLives = GamePrefs.MaxLives + reward.Find(static item => item.itemType == ItemType.MaxLive).number;
        SetText(_textMaxLives, TextID.text_season_maximum_lives, maxLives, GamePrefs.MaxLives);
        SetText(_numberMaxLives, maxLives);
        _avatar.GetComponent<ISetUserBorder>()!.SetBorder(silver ? BorderType.Silver : BorderType.Golden);
        _name.GetComponent<ISetUserName>()!
            .SetText(TextManager.GetText(TextID.Text_Ranking_You), silver ? UserNameType.Silver : UserNameType.Golden);
        SetText(_borderDescription, silver ? TextID.Text_Silver_Border_Description : TextID.Text_Golden_Border_Description);
        SetPrice();
        _countdown.CountTo(GamePrefs.SeasonEndTime);
        OpenPopup(onClose);
    }

    /// <summary>Without the season's tuning there is no product, and nothing to buy.</summary>
    private void SetPrice()
    {
        var (face, look) = (_button.GetComponent<ISetButtonIconText>()!, _button.GetComponent<ISetButtonInteractable>()!);
        if (_typeIAP == TypeIAP.Non)
        {
            face.SetTextButton(TextID.text_active);
            look.OnDisableInteractive(ColorType.Gray);
            return;
        }
        face.SetTextButton(PanelHelper.ToPrice(Configs.GetPriceIAP(_typeIAP)));
        UIHelper.LoadLocalPrice(_typeIAP, _button.GetComponentInChildren<UiText>(includeInactive: true)!.gameObject);
        look.OnSetInteractive(ColorType.Green);
    }

    protected override void OnStarted() => Messenger.AddListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    protected override void OnRemoved() => Messenger.RemoveListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    /// <summary>A purchase that had timed out was paid after all, and must not be offered a second time.</summary>
    private void OnBoughtLate(TypeIAP typeIAP)
    {
        if (IsOpen && _track.IsHeld)
            Answer(_onBought);
    }

    public override void OnClickButton()
    {
        if (GamePrefs.SeasonOver)
        {
            PanelHelper.ShowNoticeMessage(TextID.Ended);
            ClosePopup();
            return;
        }
        PathTypeIDWrap.MenuBuySuperPass();
        PlayCloseAnimationCallback(() => ProcessIAPSystem.Instance.BuyItem(_typeIAP, OnBuyResult, showReward: false));
    }

    private void OnBuyResult(TypeIAP typeIAP, bool succeeded)
    {
        if (!succeeded)
        {
            PlayOpenAnimation();
            return;
        }
        _track.Activate();
        PanelHelper.LogShopEvent(gameObject);
        Answer(_onBought);
    }

    public override void Exhibit() => SeasonAssetBundle.LoadWithConfigs(_
        => OnShow(SeasonTrack.Golden.GetRow(0), SeasonTrack.Golden.Product, silver: false, null, null));
}
