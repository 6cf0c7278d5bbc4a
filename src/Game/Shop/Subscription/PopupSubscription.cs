using System;
using System.Collections.Immutable;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface ISubscriptionOffer : IPopupOffer;

/// <summary>Sells and restores the subscription. A subscriber claims his rewards with the button of his plan.</summary>
[Popup(typeof(ISubscriptionOffer))]
public sealed partial class PopupSubscription : MultiOffers, ISubscriptionOffer, IGetShopType
{
    private const float DurationPunch = 0.8f;
    private const float PunchScaleRate = 0.1f;
    private const int Vibrato = 5;

    private bool _isCheckRestore;
    private bool _punchMonthlyCountdown;
    private bool _isChecking;

    public ShopType shopType => ShopType.Subscription;

    protected override TextID TitleID => TextID.Title_Diamond_Membership;

    protected override ImmutableArray<TypeIAP> GetPacks() => [Configs.typeMonthlySubscription];

    public override void OnOpenPopup()
    {
        base.OnOpenPopup();
        Refresh();
    }

    public override void OnOpenComplete()
    {
        if (!GamePrefs.Subscribed)
            AnalyticsManager.LogEventShowSubscription(Configs.typeMonthlySubscription);
    }

    public override void OnClosePopup(bool viaButton) => _isCheckRestore &= !viaButton;

    private void Refresh()
    {
        var today = TimeHelper.Today;
        _dailyReward.GetComponent<IItemRewards>()!.SetDatas(Subscription.DailyRewards);
        SetCountdown(_dailyCountdown, GamePrefs.HasDailySubscriptionRewards, today.AddDays(1));
        SetCountdown(_monthlyCountdown, GamePrefs.HasMonthlySubscriptionRewards, today.AddDays(1 - today.Day).AddMonths(1));
        SetButtons(GamePrefs.HasDailySubscriptionRewards);
        var saving = Subscription.GetSaving();
        _textSaving.SetActive(saving is not null);
        if (saving is var (percent, perMonth))
            SetText(_textSaving, TextID.Text_save_subcription, percent, perMonth);
        SetText(_currentSubscription, TextID.Text_current_subcription,
            TextManager.GetText(MainMenu.MonthlySubscribed ? TextID.Text_monthly : TextID.Text_Quarterly));
        _currentSubscription.SetActive(GamePrefs.Subscribed);
        _buttonRestore.SetActive(!GamePrefs.Subscribed);
    }

    private static void SetCountdown(TimeCountdown2 countdown, bool isDue, DateTime next)
    {
        countdown.gameObject.SetActive(GamePrefs.Subscribed && !isDue);
        if (countdown.gameObject.ActiveSelf)
            countdown.FinishTime = next;
    }

    private void SetButtons(bool hasReward)
    {
        SetButton(_buttonMonthly, Configs.typeMonthlySubscription, TextID.Text_monthly, hasReward);
        SetButton(_buttonQuarterly, Configs.typeQuarterlySubscription, TextID.Text_Quarterly, hasReward);
    }

    private static void SetButton(GameObject button, TypeIAP plan, TextID label, bool hasReward)
    {
        var look = button.GetComponent<ISetButtonInteractable>()!;
        if (IsOwn(plan) && !hasReward)
            look.OnDisableInteractive(ColorType.Gray);
        else
            look.OnSetInteractive(ColorType.Green);
        var price = IAPController.Instance.GetLocalPrice(plan) ?? PanelHelper.ToPrice(Configs.GetPriceIAP(plan));
        button.GetComponent<ISetPriceWithLabel>()!.SetPrice(IsOwn(plan) ? TextID.Text_Button_Claim : label, IsOwn(plan) ? null : price);
    }

    private static bool IsOwn(TypeIAP plan) => GamePrefs.Subscribed && GamePrefs.SubscribedType == plan;

    public void ButtonBuyMonthly() => OnClickPlan(Configs.typeMonthlySubscription);

    public void ButtonBuyQuarterly() => OnClickPlan(Configs.typeQuarterlySubscription);

    private void OnClickPlan(TypeIAP plan)
    {
        if (_isChecking)
            return;
        if (!IsOwn(plan))
        {
            PathTypeIDWrap.MenuBuySubscription();
            OnBuyItem(plan, showReward: false, () => Subscription.Start(plan, () => OnSucced(plan, isSucced: true)));
            return;
        }
        _isChecking = true;
        Nimbril.Helper.CheckInternetConnection2(hasConnection =>
        {
            _isChecking = false;
            // The player may have left while the network was asked.
            if (this.Exists() && IsOpen)
                TryClaim(hasConnection);
        });
    }

    private void TryClaim(bool hasConnection)
    {
        if (!hasConnection)
        {
            PanelHelper.ShowNoticeMessage(TextID.Message_No_Internet);
            return;
        }
        Refresh();
        if (GamePrefs.HasDailySubscriptionRewards)
            PlayCloseAnimationCallback(() => Subscription.Claim(PlayOpenAnimation));
        else
            HighlightCountdown();
    }

    private void HighlightCountdown()
    {
        var countdown = (_punchMonthlyCountdown ? _monthlyCountdown : _dailyCountdown).gameObject;
        _punchMonthlyCountdown = !_punchMonthlyCountdown;
        countdown.StopAllActions();
        countdown.Scaled(1).PlayAction(Punch.Create(countdown.transform, PunchScaleRate, DurationPunch, Vibrato));
    }

    public void ButtonRenewSubscription()
    {
        var hold = UserInput.Hold(this);
        Nimbril.Helper.CheckInternetConnection(hasConnection =>
        {
            hold.Dispose();
            if (!hasConnection || _isCheckRestore)
            {
                PanelHelper.ShowNoticeMessage(hasConnection ? TextID.Text_RestoreIAP_failed : TextID.Message_No_Internet);
                return;
            }
            _isCheckRestore = true;
            PanelHelper.StartWaiting(useIcon: true, () => IAPController.Instance.RestorePurchase(
                isSuccess => PanelHelper.ClosePopup<IWaiting>(() => OnRestored(isSuccess))));
        });
    }

    /// <summary>Of two running plans the longer one counts.</summary>
    private void OnRestored(bool isSuccess)
    {
        var store = IAPController.Instance;
        var plan = store.IsSubscribedTo(Configs.typeQuarterlySubscription)
            ? Configs.typeQuarterlySubscription
            : Configs.typeMonthlySubscription;
        if (isSuccess && store.IsSubscribedTo(plan))
            PlayCloseAnimationCallback(() => Subscription.Start(plan, PlayOpenAnimation));
        else
            PanelHelper.ShowNoticeMessage(TextID.Text_RestoreIAP_failed);
    }

    public void ButtonInformation() => PlayCloseAnimationCallback(() => PanelHelper.OpenPopup<ISubscriptionInfo>(PlayOpenAnimation));
}
