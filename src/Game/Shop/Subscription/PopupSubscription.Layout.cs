using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <content>How it looks.</content>
public sealed partial class PopupSubscription
{
    private const float Column = 148;

    private GameObject _dailyReward = null!;
    private GameObject _textSaving = null!;
    private GameObject _currentSubscription = null!;
    private GameObject _buttonRestore = null!;
    private GameObject _buttonMonthly = null!;
    private GameObject _buttonQuarterly = null!;
    private TimeCountdown2 _dailyCountdown = null!;
    private TimeCountdown2 _monthlyCountdown = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(660, 1060);
        panel.RectChild("Features").Sized(580, 390).Anchored(Anchor.Top, 0, -72).AddComponent<SubscriptionFeature>().Build();
        var sale = panel.TimeLeft();
        sale.gameObject.Anchored(Anchor.TopRight, -20, -124).Scaled(0.7f).With<SetSubscriptionCountdown>(part => part.Countdown = sale);
        _dailyReward = panel.RewardTray("Daily", 284, 92).Anchored(Anchor.Top, -Column, -506).Headed(TextID.Title_DailyRewards);
        var monthly = panel.RewardTray("Monthly", 284, 92).Anchored(Anchor.Top, Column, -506).Headed(TextID.Text_mothly_rewards);
        Items = [monthly.Sells(monthly)];
        (_dailyCountdown, _monthlyCountdown) = (AddCountdown(panel, "DailyWait", -Column), AddCountdown(panel, "MonthlyWait", Column));
        _dailyCountdown.OnFinish = () => SetButtons(hasReward: true);
        _buttonMonthly = AddPlan(panel, "MonthlyButton", -Column, ButtonBuyMonthly);
        _buttonQuarterly = AddPlan(panel, "QuarterlyButton", Column, ButtonBuyQuarterly);
        _textSaving = panel.RectChild("Saving").Sized(300, 36).Anchored(Anchor.Bottom, Column, 208).Text("", 26, PopupBuilding.Ink);
        _currentSubscription = panel.RectChild("Plan").Sized(560, 50).Anchored(Anchor.Bottom, 0, 138).Text("", 29, PopupBuilding.Ink);
        _buttonRestore = panel.Button("RestoreButton", ColorType.Blue, TextID.Text_Renew, ButtonRenewSubscription, 30)
            .Sized(400, 74).Anchored(Anchor.Bottom, 0, 124);
        var links = panel.RectChild("Links").Sized(590, 64).Anchored(Anchor.Bottom, 0, 46).Row(8);
        AddLink(links, "InformationButton", TextID.Text_Auto_renewable, ButtonInformation).Sized(250, 64);
        AddLink(links, "PrivacyButton", TextID.Text_Button_Policy, Configs.OpenPolicy).SetActive(Configs.IsRealAddress(Configs.POLICY_URL));
        AddLink(links, "TermsButton", TextID.Text_button_term, Configs.OpenTerm).SetActive(Configs.IsRealAddress(Configs.TERMS_URL));
    }

    private static TimeCountdown2 AddCountdown(GameObject panel, string name, float x)
    {
        var pill = panel.RectChild(name).Image("ui/pill").Sized(284, 44).Anchored(Anchor.Top, x, -634).Hidden();
        pill.RectChild("Label").Stretched(16, 2, 150, 4).Text(TextID.Text_Next_Rewards_in, 24, ColorType.Non);
        var countdown = pill.AddComponent<TimeCountdown2>();
        countdown.TextCooldown = pill.RectChild("Time").Stretched(136, 2, 16, 4).Number(24, ColorType.Non);
        countdown.HideOnFinish = true;
        return countdown;
    }

    /// <summary>It can be pressed while it is grey, to point at the time that is left.</summary>
    private static GameObject AddPlan(GameObject panel, string name, float x, Action onClick)
    {
        var button = panel.Button(name, ColorType.Green, TextID.Blank_Text, onClick, 30).Sized(284, 112).Anchored(Anchor.Bottom, x, 250);
        var label = button.GetComponent<ISetButtonIconText>()!.TextButton!;
        var price = label.transform.Parent!.gameObject.RectChild("Price").Number(30, ColorType.Green);
        button.GetComponent<SetButtonInteractable>()!.AlwaysInteractive = true;
        return button.With<SetItemPriceWithLabel>(view => (view.TextLabel, view.TextPrice) = (label, price));
    }

    private static GameObject AddLink(GameObject row, string name, TextID text, Action onClick)
        => row.Button(name, ColorType.Blue, text, onClick, 26).Sized(160, 64);
}
