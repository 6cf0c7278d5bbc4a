using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class EventPopupsTests : FlowTest
{
    private readonly List<string> _calls = [];

    public EventPopupsTests()
    {
        GoHome();
        SettleHome();
    }

    [Theory]
    [InlineData("ParkingJamTicket|10,Coin|5,Joker|2", "10 2")]
    [InlineData("Coin|0,Joker|2", "2")]
    public void The_start_gift_has_two_slots(string rewards, string amounts)
    {
        var popup = PanelHelper.GetInstance<IPopupStartMinEvent>()!;
        popup.SetRewards(ItemData.GetConfigs(rewards));
        PanelHelper.OpenPopup<IPopupStartMinEvent>();
        UntilPopup<IPopupStartMinEvent>();
        var shown = popup.gameObject.GetComponentsInChildren<ItemReward>()
            .Select(static slot => string.Concat(slot.TextAmount!.GetComponent<UiText>()!.Text.Where(char.IsDigit)));
        Assert.Equal(amounts, string.Join(' ', shown));
    }

    [Fact]
    public void The_explanation_starts_the_play_once()
    {
        var popup = (PopupHowToPlayEvent)PanelHelper.GetInstance<IPopupHowToPlay>()!;
        popup.OnShow(() => _calls.Add("play"), () => _calls.Add("closed"));
        UntilPopup<IPopupHowToPlay>();
        popup.OnClickButton();
        TapPart<IPopupHowToPlay>("ContinueButton");
        Host.Run(Game, 0.5);
        Assert.Equal(["play", "closed"], _calls);
    }

    [Theory]
    [InlineData("PlayButton", "play")]
    [InlineData("CloseButton", "closed")]
    public void The_reminder_calls_back_one_way_only(string button, string call)
    {
        PanelHelper.GetInstance<IPopupDuringEvent>()!.OnSetData("", "", "", null, null, null)
            .OnOpen(() => _calls.Add("play"), () => _calls.Add("closed"));
        UntilPopup<IPopupDuringEvent>();
        TapPart<IPopupDuringEvent>(button);
        Host.Run(Game, 0.5);
        Assert.Equal([call], _calls);
    }

    [Fact]
    public void The_stage_popup_without_a_cross_ends_only_by_its_button()
    {
        PanelHelper.GetInstance<IWinStageRush>()!.OnShow(() => _calls.Add("claim"), () => _calls.Add("closed"));
        UntilPopup<IWinStageRush>();
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 0.5);
        TapPart<IWinStageRush>("ClaimButton");
        Host.Run(Game, 0.5);
        Assert.Equal(["claim"], _calls);
    }

    [Fact]
    public void A_map_takes_the_place_of_the_saga_and_hears_of_the_end_when_the_player_is_idle()
    {
        var host = PoolManager.instance._ParentPopup.gameObject.RectChild("Host").AddComponent<FairPopup>();
        host.Calls = _calls;
        ((IBuildsItself)host).Build();
        host.OpenPopup();
        Host.Run(Game, 1);
        Assert.False(PanelHelper.MainSaga!.gameObject.ActiveSelf);

        var hold = UserInput.Hold();
        Host.Run(Game, 4);
        Assert.Equal(["show", "shown"], _calls);
        hold.Dispose();
        Host.Run(Game, 1);
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 1);
        Assert.Equal(["show", "shown", "end", "hide"], _calls);
        Assert.True(PanelHelper.MainSaga.gameObject.ActiveSelf);
    }

    private sealed class FairPopup : BasePopupSaga, IGetSagaInfo, IChallenge
    {
        public List<string> Calls { get; set; } = [];

        public DateTime? EndTime => TimeHelper.Now.AddSeconds(3);

        Type IGetSagaInfo.PopupType => typeof(IPopupEventSaga);

        protected override void Build(GameObject popup) => BuildHeader(popup, TextID.ParkingJam_Name);

        List<ItemData>? IGetSagaInfo.GetRewardInZone(int indexZone) => null;

        public IChallenge GetChallenge() => this;

        public void OnShowSaga() => Calls.Add("show");

        public void OnShowCompleted() => Calls.Add("shown");

        public void OnHideSaga() => Calls.Add("hide");

        public void OnEndCountdow() => Calls.Add("end");
    }
}
