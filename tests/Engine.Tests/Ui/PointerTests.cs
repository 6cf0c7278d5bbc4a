/*
 * Sends touches through the test host and checks which buttons and pointer handlers hear them, and
 * in what order. Down, Move and Up from the base class set the pointer and then run one frame, so
 * the effects of a touch are in _calls before the next line runs. The Button helper builds targets
 * that add their name to that list, and Probe adds a word for each callback. Tests with several
 * phases clear the list in between.
 */
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Ui;

public sealed class PointerTests : UiTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void A_click_is_a_press_and_a_release_on_the_same_button()
    {
        var left = Button("left", -100);
        Button("right", 100);
        Tap(-100);
        Tap(100);
        Assert.Equal(["left", "right"], _calls);

        // Left spans -150 to -50 and right 50 to 150. A release on the other button gives no
        // click, a way out and back gives one, and a cancelled touch gives none. The last press
        // ends at -42, outside the edge at -50, and still clicks, as it moved just 10 pixels.
        _calls.Clear();
        Down(-100);
        Move(100);
        Up(100);
        Down(-100);
        Move(100);
        Move(-100);
        Up(-100);
        Down(-100);
        Host.Input.Cancel();
        Step();
        Down(-52);
        Move(-45);
        Up(-42);
        Assert.Equal(["left", "left"], _calls);

        _calls.Clear();
        left.GetComponent<Button>()!.Interactable = false;
        Tap(-100);
        left.GetComponent<Button>()!.Interactable = true;
        Screen.With<CanvasGroup>(group => group.Interactable = false);
        Tap(-100);
        Assert.Empty(_calls);
    }

    [Fact]
    public void Only_what_is_seen_on_top_is_touched()
    {
        Button("below", 0);
        // The later child lies on top, so it takes the first tap. Once its group lets rays
        // through, the same point reaches the button below.
        var above = Button("above", 0);
        Tap(0);
        above.With<CanvasGroup>(group => group.BlocksRaycasts = false);
        Tap(0);
        Assert.Equal(["above", "below"], _calls);

        _calls.Clear();
        // The higher sorting order puts this canvas on top, yet touches pass through it until it
        // gets a GraphicRaycaster.
        var popup = GameObject.CreateRect("popups").With<CanvasScaler>().With<Canvas>(canvas => canvas.SortingOrder = 5);
        var shade = popup.RectChild("shade").Image(Color.Black).With<WindowCover>();
        Tap(0);
        Assert.Equal(["below"], _calls);
        popup.AddComponent<GraphicRaycaster>();
        Assert.True(Input.IsOverUi);
        Tap(0);
        Assert.Equal(["below"], _calls);
        shade.SetActive(false);
        Tap(0);
        Assert.Equal(["below", "below"], _calls);
        Tap(300);
        Assert.False(Input.IsOverUi);
    }

    [Fact]
    public void A_mask_hides_buttons_from_touches_too()
    {
        var window = Screen.RectChild("window").Sized(100, 100).With<RectMask>();
        Button("button", 0).transform.SetParent(window.transform);
        // The window shows -50 to 50 and the button reaches from -100 to 100, so 45 is inside both
        // and 55 is inside the button alone.
        Tap(0, 45);
        Tap(0, 55);
        Assert.Equal(["button"], _calls);
    }

    [Fact]
    public void Every_handler_hears_its_part_of_a_touch()
    {
        var probe = Screen.RectChild("probe").Sized(100, 100).Image(Color.White).With<Probe>(probe => probe.Calls = _calls);
        // The disabled probe writes to the same list, so a call that reached it would show up as a
        // doubled word.
        probe.With<Probe>(second => (second.Calls, second.enabled) = (_calls, false));
        Down(0);
        Move(0, 100);
        Move(0);
        Up(0);
        Assert.Equal(["enter", "down", "exit", "enter", "up", "exit", "click"], _calls);

        _calls.Clear();
        Down(0);
        probe.Destroy();
        Step();
        Up(0);
        Assert.Equal(["enter", "down"], _calls);
    }

    [Fact]
    public void A_fault_in_a_click_is_told_and_the_next_touch_works()
    {
        var button = Button("button", 0).GetComponent<Button>()!;
        button.Clicked += () => throw new System.InvalidOperationException("oops");
        Tap(0);
        Tap(0);
        Assert.Equal(["button", "button"], _calls);
        Assert.Contains(Game.LogLines, line => line.Text.Contains("screen/button") && line.Text.Contains("oops"));
    }

    [Fact]
    public void A_pressed_button_shows_its_pressed_drawing()
    {
        Assets.Add("art/ui/go.svg", "<svg width=\"200\" height=\"200\"></svg>")
            .Add("art/ui/go-pressed.svg", "<svg width=\"200\" height=\"200\"></svg>");
        Screen.RectChild("go").Image("ui/go").Button(() => { });
        Down(0);
        Assert.Equal("ui/go-pressed", Drawn());
        // Drawings appear at half their file size, so this button spans -50 to 50 and the finger
        // is outside it here.
        Move(0, 100);
        Assert.Equal("ui/go", Drawn());
        Move(0);
        Assert.Equal("ui/go-pressed", Drawn());
        Up(0);
        Assert.Equal("ui/go", Drawn());
    }

    private GameObject Button(string name, float x)
        => Screen.RectChild(name).Sized(100, 200).Anchored(Anchor.Center, x).Image(Color.White).Button(() => _calls.Add(name));

    private sealed class Probe : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public List<string> Calls { get; set; } = [];

        public void OnPointerDown(PointerEvent pointer) => Calls.Add("down");

        public void OnPointerUp(PointerEvent pointer) => Calls.Add("up");

        public void OnPointerClick(PointerEvent pointer) => Calls.Add("click");

        public void OnPointerEnter(PointerEvent pointer) => Calls.Add("enter");

        public void OnPointerExit(PointerEvent pointer) => Calls.Add("exit");
    }
}
