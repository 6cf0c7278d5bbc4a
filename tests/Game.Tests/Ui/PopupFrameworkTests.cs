using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class PopupFrameworkTests : PopupTest
{
    [Fact]
    public void Everybody_hears_of_a_popup_in_order()
    {
        PanelHelper.OnAnyPopupOpen += _ => Heard.Add("any opens");
        PanelHelper.OnAnyPopupClose += _ => Heard.Add("any is closed");
        PanelHelper.AddOpenPopupListner(typeof(IDiary), _ => Heard.Add("listener: opens"));
        PanelHelper.AddClosePopupListner(typeof(IDiary), _ => Heard.Add("listener: is closed"));

        var diary = Get<IDiary>();
        diary.OpenPopup(() => Heard.Add("caller"));
        Settle();
        Tap(Part(diary, "CloseButton"));
        Settle();

        Assert.Equal(
            [
                "listener: opens", "any opens", "opens (input off)", "is open",
                "closes by button (input off)", "any is closed", "caller", "listener: is closed", "is closed",
            ], Heard);
        Assert.False(diary.gameObject.ActiveSelf);
        Assert.Same(diary, Get<IDiary>());
    }

    /// <summary>As the lantern fair's does, whose files may arrive before the first popup of the map.</summary>
    [Fact]
    public void A_template_may_ask_for_a_popup_before_there_is_any()
    {
        Prototype.Create("template", static _ => Assert.False(PanelHelper.IsOpen<IDiary>()));
        Get<IDiary>().OpenPopup();
        Settle();
        Assert.Contains("is open", Heard);
    }

    [Fact]
    public void Escape_closes_the_newest_popup_once_it_is_there()
    {
        var closed = 0;
        Get<IPopupConfirm>().OpenPopup(() => closed += 10);
        Get<IDiary>().OpenPopup(() => closed++);
        Press(Key.Escape);
        Assert.Equal(0, closed);
        Settle();
        Press(Key.Escape);
        Press(Key.Escape);
        Settle();
        Assert.Equal(1, closed);
        Press(Key.Escape);
        Settle();
        Assert.Equal(11, closed);
    }

    [Fact]
    public void An_invitation_that_goes_with_its_scene_means_no()
    {
        Nimbril.Invitation.Show<IDiary>(() => Heard.Add("yes"), () => Heard.Add("no"));
        Settle();
        Press(Key.Escape);
        Get<IDiary>().gameObject.Destroy();
        Settle();
        Assert.Equal("no", Heard[^1]);
    }

    [Fact]
    public void A_close_button_that_was_hidden_before_the_opening_stays_hidden()
    {
        var diary = Get<IDiary>();
        diary.DisableButtonClose(canClose: true);
        diary.OpenPopup();
        Settle();
        Assert.False(diary.GetComponent<ISetActiveCloseButton>()!.ButtonActiveSelf);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Escape_leaves_a_question_without_a_close_button_only_if_it_may_be_closed(bool canClose)
    {
        var question = Get<IPopupConfirmOption>();
        var isClosed = false;
        question.OnShowPopup("Leave?", "", null, null, "Yes", "No", () => isClosed = true);
        question.DisableButtonClose(canClose);
        Settle();
        Press(Key.Escape);
        Settle();
        Assert.Equal(canClose, isClosed);
    }

    [Fact]
    public void Brought_back_after_its_answer_a_popup_can_be_closed()
    {
        var question = Get<IPopupConfirmOption>();
        question.OnShowPopup("Leave?", "", null, () => Heard.Add("yes"), "No", "Yes", () => Heard.Add("closed"));
        Settle();
        Press(Key.Enter);
        Settle();
        Assert.Equal(["yes"], Heard);
        PanelHelper.StartOpenPopup(question.gameObject, null);
        Settle();
        Press(Key.Escape);
        Settle();
        Assert.Equal((false, "closed"), (question.gameObject.ActiveSelf, Heard[^1]));
    }

    [Fact]
    public void What_may_not_be_closed_has_no_close_button_until_the_next_time()
    {
        var diary = Get<IDiary>();
        diary.OpenPopup();
        diary.DisableButtonClose(canClose: false);
        Settle();
        Press(Key.Escape);
        Settle();
        Assert.True(diary.gameObject.ActiveSelf);

        diary.ClosePopup();
        Settle();
        diary.OpenPopup();
        Settle();
        Tap(Part(diary, "CloseButton"));
        Settle();
        Assert.False(diary.gameObject.ActiveSelf);
    }

    [Fact]
    public void Opened_again_while_it_closes_it_stays()
    {
        var diary = Get<IDiary>();
        diary.OpenPopup(() => Heard.Add("first caller"));
        Settle();
        diary.ClosePopup();
        Step();
        diary.OpenPopup(() => Heard.Add("second caller"));
        Settle();
        Assert.True(diary.gameObject.ActiveSelf);
        Assert.True(UserInput.Enabled);
        diary.ClosePopup();
        Settle();
        Assert.DoesNotContain("first caller", Heard);
        Assert.Single(Heard, "second caller");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Input_comes_back_when_a_popup_goes_in_the_middle_of_its_motion(bool destroys)
    {
        var diary = Get<IDiary>();
        diary.OpenPopup();
        Step();
        Assert.False(UserInput.Enabled);
        if (destroys)
            diary.gameObject.Destroy();
        else
            diary.gameObject.SetActive(false);
        Step();
        Assert.True(UserInput.Enabled);
    }

    [Fact]
    public void Closing_calls_back_at_once_when_there_is_nothing_to_close()
    {
        var calls = 0;
        PanelHelper.ClosePopup<IDiary>(() => calls++);
        Assert.Equal(1, calls);
        Assert.Null(PanelHelper.GetInstance<IDiary>(autoSpawn: false));
        Get<IDiary>();
        PanelHelper.ClosePopup<IDiary>(() => calls++);
        Assert.Equal(2, calls);
    }

    /// <summary>An answer can come at once, in the middle of the motion, or later.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.05)]
    [InlineData(1)]
    public void A_wait_ends_whenever_it_is_told_to(double seconds)
    {
        for (var round = 0; round < 2; round++)
        {
            PanelHelper.StartWaiting();
            Wait(seconds);
            PanelHelper.StopWaiting();
            Wait(1);
            Assert.True(UserInput.Enabled);
            Assert.False(Get<IWaiting>().gameObject.ActiveSelf);
        }
    }

    [Fact]
    public void A_wait_ends_by_itself_when_no_answer_comes()
    {
        PanelHelper.StartWaiting();
        Settle();
        Assert.False(UserInput.Enabled);
        Wait(32);
        Assert.True(UserInput.Enabled);
        Assert.False(Get<IWaiting>().gameObject.ActiveSelf);
    }

    /// <summary>An icon on the map.</summary>
    [Fact]
    public void Decorations_step_aside_while_a_popup_covers_them()
    {
        var icon = GameObject.CreateRect("Icon").With<Curtain>().With<PopupChangeStateListener>();
        Step();
        PanelHelper.StartWaiting();
        Settle();
        PanelHelper.StopWaiting();
        Settle();
        Assert.Empty(Heard);
        Get<IDiary>().OpenPopup();
        Step();
        Assert.Equal(["hides", "opens (input off)"], Heard);
        Settle();
        Get<IDiary>().ClosePopup();
        Settle();
        Assert.Equal("shows", Heard[^1]);
        icon.Destroy();
    }

    [Fact]
    public void Escape_presses_the_outside_of_a_popup_without_a_close_button_once_in_each_opening()
    {
        var diary = Get<IDiary>();
        var outside = diary.gameObject.RectChild("Outside").AddComponent<CommonButton>();
        var presses = 0;
        outside.AddListener(() => presses++);
        diary.GetComponent<SetActiveButtonClose>()!.OutSideButton = outside.gameObject;
        for (var opening = 1; opening <= 2; opening++)
        {
            diary.OpenPopup();
            diary.DisableButtonClose(canClose: true);
            Settle();
            for (var i = 0; i < 2; i++)
            {
                Press(Key.Escape);
                Settle();
                Assert.Equal(opening, presses);
            }
            diary.ClosePopup();
            Settle();
        }
    }

    private sealed class Curtain : Component, IPlayAnimation
    {
        public void OnOpen(Nimbril.Callback? onComplete) => Heard.Add("shows");

        public void OnClose(Nimbril.Callback? onComplete) => Heard.Add("hides");
    }
}
