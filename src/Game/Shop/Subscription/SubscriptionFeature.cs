using Engine;

namespace Nimbril;

/// <summary>The list of what a subscriber gets.</summary>
public sealed class SubscriptionFeature : Component
{
    private const float RowHeight = 66;

    private GameObject _textExtraMaxLive = null!;
    private GameObject _textExtraMaxLiveDescription = null!;
    private int _rowCount;

    public void Build()
    {
        gameObject.RectChild("Heading").Sized(560, 46).Anchored(Anchor.Top).Text(TextID.Text_Subscription_feature, 30, PopupBuilding.Ink);
        var lives = AddRow("heart", TextID.Blank_Text);
        _textExtraMaxLive = lives.GetChild("Icon")!.RectChild("Number").Stretched(bottom: 4).Number(26, ColorType.Red);
        _textExtraMaxLiveDescription = lives.GetChild("Text")!;
        AddRow("calendar", TextID.Title_DailyRewards);
        var monthly = AddRow("gift", TextID.Text_mothly_rewards);
        monthly.GetChild("Text")!.Stretched(left: 78, bottom: 30);
        monthly.RectChild("Detail").Stretched(left: 78, top: 32)
            .Text(TextID.Text_get_first_time_instantly, 24, PopupBuilding.Ink, Anchor.Left);
        AddRow("crown", TextID.Text_special_Ranking_Badge);
        AddRow("no-ads", TextID.Text_Remove_Ads_2);
    }

    private GameObject AddRow(string icon, TextID text)
    {
        var row = gameObject.RectChild(icon).Sized(520, RowHeight).Anchored(Anchor.Top, 0, -50 - RowHeight * _rowCount++);
        row.RectChild("Icon").Image($"icons/icon-{icon}").Sized(60, 60).Anchored(Anchor.Left);
        row.RectChild("Text").Stretched(left: 78).Text(text, 27, PopupBuilding.Ink, Anchor.Left);
        return row;
    }

    protected override void OnStarted()
    {
        var ordinary = GamePrefs.MaxLives - (GamePrefs.Subscribed ? RemoteConfig.SubscriptionExtraMaxLive : 0);
        var raised = ordinary + RemoteConfig.SubscriptionExtraMaxLive;
        PanelHelper.SetText(_textExtraMaxLive, $"{raised}");
        PanelHelper.SetText(_textExtraMaxLiveDescription, TextID.text_season_maximum_lives, raised, ordinary);
    }
}

/// <summary>Counts down to the end of the subscription's time on sale, where it has one.</summary>
public sealed class SetSubscriptionCountdown : Component
{
    public TimeCountdown2 Countdown { get; set; } = null!;

    protected override void OnStarted()
    {
        Countdown.FinishTime = GamePrefs.EndTimeShowSubAndroid;
        gameObject.SetActive(GamePrefs.EndTimeShowSubAndroid is not null);
    }
}
