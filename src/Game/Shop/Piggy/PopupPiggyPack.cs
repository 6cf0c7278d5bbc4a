using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface ISafePack : IPopup;

/// <summary>Shows what is in the piggy bank, celebrates its milestones, and sells its coins from half full on.</summary>
[Popup(typeof(ISafePack))]
public sealed class PopupPiggyPack : BasePopup, ISafePack
{
    private const TypeIAP Product = Configs.typeIAPPiggyPack;

    /// <summary>In a celebration the bar runs up over the last coins, this many.</summary>
    private const int RunUp = 30;
    private const float CountDelay = 0.05f;
    private const float SwapDuration = 0.2f;

    private Image _imageIconBundle = null!;
    private GameObject _textCurrentCoin = null!;
    private GameObject _textDescription = null!;
    private GameObject _labelFullCoin = null!;
    private GameObject _textLabelFullCoin = null!;
    private GameObject _button = null!;
    private GameObject _textButton = null!;
    private TimeCountdown2 _countdown = null!;
    private PiggyPackProgressBar _progressBar = null!;
    private ISetPrice _price = null!;
    private GameObject _priceTag = null!;
    private bool _readyToCollect;

    private static int Coins => GamePrefs.PiggyCoins;

    private static bool CanCollect => Coins >= Configs.HalfFullPiggyPack;

    private static bool IsFull => Coins >= Configs.FullPiggyPack;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 900);
        panel.Ribbon(TextID.piggy_499);
        panel.CloseButton();
        _imageIconBundle = panel.Showpiece("piggy-0", 300, -100);
        var saving = panel.Band("Saving", Anchor.Top, 0, -72).Sized(500, 44).RectChild("Text")
            .Stretched(16, 2, 16, 4).Number(25, ColorType.Red);
        SetText(saving, TextID.Text_Save_X_Value, Configs.PiggyPackSave);
        _textCurrentCoin = AddCounter(panel);
        _progressBar = panel.RectChild("Bar").AddComponent<PiggyPackProgressBar>().Build();
        _progressBar.gameObject.Anchored(Anchor.Top, -10, -490);
        _labelFullCoin = panel.RectChild("FullLabel").Sized(330, 96).Anchored(Anchor.Top, 0, -472);
        _textLabelFullCoin = _labelFullCoin.RibbonLabel(TextID.Full);
        _textDescription = panel.RectChild("Description").Sized(520, 90).Anchored(Anchor.Top, 0, -578).Text("", 28, PopupBuilding.Ink);
        var wait = panel.RectChild("Wait").Image("ui/pill").Sized(380, 46).Anchored(Anchor.Bottom, 0, 178);
        wait.RectChild("Label").Stretched(18, 2, 180, 4).Text(TextID.text_collect_in, 24, ColorType.Non);
        _countdown = wait.AddComponent<TimeCountdown2>();
        _countdown.TextCooldown = wait.RectChild("Time").Stretched(200, 2, 18, 4).Number(26, ColorType.Non);
        (_countdown.OnCountdown, _countdown.OnFinish) = (_ => SetDescription(), OnCooldownComplete);
        _button = panel.BuyRow(ButtonBuy);
        _textButton = _button.GetComponent<ISetButtonIconText>()!.TextButton!;
        _price = panel.GetComponent<ISetPrice>()!;
        _priceTag = panel.transform.GetChildBFS("Price", includeInactive: true)!.gameObject;
    }

    /// <summary>Returns the number of coins in the bank.</summary>
    internal static GameObject AddCounter(GameObject panel)
    {
        var counter = panel.RectChild("Coins").Image("ui/pill").Sized(170, 56).Anchored(Anchor.TopLeft, 70, -400);
        counter.RectChild("Icon").Image("icons/icon-coin").Sized(68, 68).Anchored(Anchor.Left, -16);
        return counter.RectChild("Number").Stretched(54, 0, 14, 2).Number(36, ColorType.Non);
    }

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        OpenPopup();
    }

    // A payment can come late, while the popup shows the full bank again.
    protected override void OnStarted() => Messenger.AddListener(EventID.BuyPiggyPack, SetData);

    protected override void OnRemoved() => Messenger.RemoveListener(EventID.BuyPiggyPack, SetData);

    public override void OnOpenPopup()
    {
        _readyToCollect = GamePrefs.IsNoticeFullPiggy && CanCollect;
        GamePrefs.IsNoticeFullPiggy = _readyToCollect;
        SetData();
    }

    private void SetData()
    {
        _countdown.gameObject.SetActive(GamePrefs.HasWaitTimeBuyPiggy);
        if (GamePrefs.HasWaitTimeBuyPiggy)
            _countdown.FinishTime = GamePrefs.NextOpenPiggyTime;
        SetProgressBar();
        SetText(_textCurrentCoin, _readyToCollect ? Coins - Configs.AddPiggyCoin : Coins);
        SetTextsPrice();
    }

    private void SetProgressBar()
    {
        _imageIconBundle.Sprite = SpriteFactory.GetSpriteIconPiggyBank(PiggyBank.GetStage(Coins));
        SetActiveMilestone(!IsFull || _readyToCollect);
        _progressBar.SetMilestoneCoin(_readyToCollect ? Coins - RunUp : Coins);
        SetText(_textLabelFullCoin, TextID.Full);
        SetDescription();
    }

    /// <summary>The bar, or the label of a full bank in its place.</summary>
    private void SetActiveMilestone(bool isActive)
    {
        _progressBar.gameObject.Scaled(1).SetActive(isActive);
        _labelFullCoin.Scaled(1).SetActive(!isActive);
    }

    private void SetTextsPrice()
    {
        SetText(_textButton, CanCollect ? TextID.Text_Button_Purchase : TextID.Text_Button_Ok);
        _price.ShowPrice(Product);
        // Beside a price the button would seem to pay.
        _priceTag.SetActive(CanCollect);
        _button.Anchored(CanCollect ? Anchor.BottomRight : Anchor.Bottom, CanCollect ? -44 : 0, 44);
    }

    private void SetDescription()
    {
        if (!CanCollect)
            SetText(_textDescription, TextID.Text_descript_piggy_pack, Configs.HalfFullPiggyPack);
        else if (_countdown.gameObject.ActiveSelf)
            SetText(_textDescription, IsFull ? TextID.Text_Piggy_Full_Not_Enough_Time : TextID.Text_Piggy_HalfFull_Not_Enough_Time,
                _countdown.Text);
        else
            SetText(_textDescription, IsFull ? TextID.Text_descript_full_piggy_pack : TextID.Text_descript_half_full_piggy_pack);
    }

    private void OnCooldownComplete()
    {
        _countdown.gameObject.SetActive(false);
        SetText(_textLabelFullCoin, Configs.FullPiggyPack);
        SetDescription();
    }

    public override void OnOpenComplete()
    {
        if (!_readyToCollect)
            return;
        _readyToCollect = false;
        var endCelebration = UserInput.HoldUntil(this, EndCelebration);
        _progressBar.ShowProgress(Coins - RunUp, RunUp, () => CountUp(Coins - Configs.AddPiggyCoin + 1, endCelebration));
    }

    private void CountUp(int shown, Callback then)
    {
        SetText(_textCurrentCoin, shown);
        SoundManager.PlaySound(SoundFactory.CollectItemReward);
        if (shown < Coins)
        {
            this.DelayCallFunc(CountDelay, () => CountUp(shown + 1, then));
        }
        else if (IsFull)
        {
            _labelFullCoin.Scaled(0).SetActive(true);
            _progressBar.ScaleTo(0, SwapDuration);
            _labelFullCoin.ScaleTo(1, SwapDuration, then);
        }
        else
        {
            then();
        }
    }

    private void EndCelebration()
    {
        _progressBar.StopAllActions();
        SetData();
        PlayCloseAnimationCallback(() => PanelHelper.ShowReward2(PiggyBank.ClaimMilestone(), PlayOpenAnimation));
    }

    public void ButtonBuy()
    {
        if (!CanCollect)
            ClosePopup();
        else if (GamePrefs.HasWaitTimeBuyPiggy)
            PanelHelper.ShowNoticeMessage(TextID.text_piggyPack_not_ready);
        else
            PlayCloseAnimationCallback(() => ProcessIAPSystem.Instance.BuyItem(Product, OnResult, showReward: false));
    }

    private void OnResult(TypeIAP typeIAP, bool isSuccess)
    {
        if (isSuccess)
            PiggyBank.PayOut(PlayOpenAnimation);
        else
            PlayOpenAnimation();
    }
}
