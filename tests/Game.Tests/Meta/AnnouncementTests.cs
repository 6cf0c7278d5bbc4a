using System;
using System.Linq;
using Engine;
using Game.Tests.Home;
using Nimbril;
using Xunit;

namespace Game.Tests.Meta;

public sealed class AnnouncementTests : FlowTest
{
    private int Announcements => Game.LogLines.Count(static line => line.Text == "Popup PopupUnlock");

    private static GameObject Icon => PanelHelper.GetSagaIcon<ProbeIcon>(null, typeof(IDiary))!.gameObject;

    /// <summary>What is off is passed over, and what the next level teaches comes first.</summary>
    [Fact]
    public void Waiting_features_come_one_a_visit_and_only_once()
    {
        Probes.Due.UnionWith([nameof(ProbeIcon), nameof(FeatureWithIcon), nameof(FeatureWithoutIcon)]);
        (GamePrefs.MaxLevel, GamePrefs.CurrentLevel) = (11, 11);
        var jokers = GamePrefs.Jokers;
        GoHome();
        UntilPopup<IPopupUnlock>();
        TapPart<IPopupUnlock>("OkButton");
        SettleHome();
        Assert.Equal((jokers + 3, 1), (GamePrefs.Jokers, Announcements));

        GoHome();
        UntilPopup<IPopupUnlock>();
        Assert.False(Icon.ActiveSelf);
        TapPart<IPopupUnlock>("OkButton");
        Until(static () => Icon.ActiveSelf, "the flight to the icon");
        Host.Run(Game, 1);
        Assert.Equal((false, false), (UserInput.Enabled, GamePrefs.IsFunctionUnlocked(UnlockFunctionType.Hint)));
        SettleHome();
        Assert.Equal((2, true), (Announcements, Icon.ActiveInHierarchy));

        for (var visit = 0; visit < 2; visit++)
        {
            GoHome();
            SettleHome();
            Assert.Equal((3, jokers + 3, true), (Announcements, GamePrefs.Jokers, Icon.ActiveInHierarchy));
        }
        Assert.False(GamePrefs.IsFunctionUnlocked(UnlockFunctionType.DailyReward));
    }

    [Fact]
    public void No_level_opens_below_the_lesson_of_the_wheel()
    {
        GoHome(12);
        SettleHome();
        GamePrefs.MaxLevel = 13;
        GoHome();
        Until(static () => !Invitation.IsDue<ILuckyWheel>(1), "the invitation");
        Tap(Find(HomePanel.gameObject, "PlayButton"));
        Host.Run(Game, 1);
        Assert.Equal((true, false), (PanelHelper.IsOpen<IDialogue>(), PanelHelper.IsOpen<IPopupLevelInfo>()));
    }

    [Fact]
    public void A_feature_that_is_reached_on_another_page_is_announced_on_the_map()
    {
        Probes.Due.UnionWith([nameof(ProbeIcon), nameof(FeatureWithIcon)]);
        GoHome(8);
        SettleHome();
        TapHome("SettingTab");
        GamePrefs.MaxLevel = 11;
        Assert.Equal(0, Announcements);
        TapHome("SelectLevelTab");
        SettleHome();
        Assert.Equal(1, Announcements);
    }

    [Fact]
    public void An_icon_shows_while_its_condition_holds_and_hides_when_its_time_is_up()
    {
        GoHome(9);
        SettleHome();
        Assert.False(Icon.ActiveSelf);
        Probes.EndTime = TimeHelper.Now + TimeSpan.FromSeconds(8);
        PanelHelper.SetActiveSagaIcon(typeof(IDiary), true);
        Step();
        Assert.Contains(Icon.GetComponentsInChildren<UiText>(), static text => text.Text == "8s");

        TapHome(nameof(ProbeIcon));
        var column = Icon.GetComponentInParent<CanvasGroup>()!;
        Assert.Equal((true, 0), (PanelHelper.IsOpen<IDiary>(), column.Alpha));
        SettleHome();
        Assert.Equal(1, column.Alpha);
        Host.Run(Game, 9);
        Assert.False(Icon.ActiveSelf);
    }

    [Fact]
    public void The_chest_stays_until_it_is_unlocked()
    {
        GoHome();
        SettleHome();
        PanelHelper.OpenPopup<PanelUnlockChest>();
        foreach (var (seconds, isOpen) in new[] { (2, true), (2, false) })
        {
            Host.Run(Game, seconds);
            Host.Input.Press(Key.Escape);
            Step();
            Assert.Equal(isOpen, PanelHelper.IsOpen<PanelUnlockChest>());
        }
    }
}
