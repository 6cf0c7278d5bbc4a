/*
 * Runs the animation components for sliding, popping, growing, fading and pulsing against
 * simulated time. Each test attaches one to the shared object, waits for chosen spans and compares
 * position, scale or fade value with what that moment should show. Callbacks append words to one
 * string, so a single comparison proves both how often and in which order they ran.
 */
using System.Numerics;
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class UiMotionTests : PopupTest
{
    private readonly GameObject _thing;
    private string _heard = "";

    public UiMotionTests() => _thing = GameObject.CreateRect("Thing");

    private static GameObject Part(GameObject parent) => parent.RectChild("Part").Sized(100, 100);

    [Fact]
    public void A_part_slides_in_and_waits_before_it_slides_out()
    {
        var part = Part(_thing);
        var slide = _thing.AddComponent<TranslateAnimation>();
        slide.Delay = 0.5f;
        slide.Translaters.Add(new TranslateData
        {
            target = part.Rect!,
            startPosition = new Vector2(0, 300),
            endPosition = new Vector2(7, 0),
            direction = TranslateAnimation.Direction.Y
        });
        Step();
        // One frame is enough for the component to hide the part, before anything has been opened.
        Assert.False(part.ActiveSelf);

        slide.OnOpen(() => _heard += "in ");
        Wait(0.3);
        Assert.Equal(("in ", new Vector2(0, 0)), (_heard, part.Rect!.AnchoredPosition));

        slide.OnClose(() => _heard += "out ");
        Wait(0.45);
        // The delay of 0.5 seconds applies to closing: after 0.45 the part has not moved, while
        // the slide in had finished within 0.3.
        Assert.Equal(0, part.Rect.AnchoredPosition.Y);
        Wait(0.3);
        Assert.Equal(("in out ", false), (_heard, part.ActiveSelf));

        slide.OnOpen(null);
        Wait(0.3);
        slide.ForceClose(2);
        slide.OnClose(() => _heard += "at once");
        // Far shorter than the 0.5 second delay, so the callback can only have come because
        // ForceClose skipped the wait.
        Wait(0.15);
        Assert.Equal("in out at once", _heard);
    }

    [Fact]
    public void A_bubble_goes_at_a_tap_and_tells_once()
    {
        var bubble = _thing.AddComponent<PunchScaleAnimation>();
        bubble.Target = Part(_thing).transform;
        Step();
        bubble.OnHideComplete = () => _heard += "hidden ";
        bubble.OnScaleUp(() => _heard += "shown ");
        Wait(0.2);
        // The bubble is still growing, so this call is answered before the first one and does not
        // restart it; that is why "already" comes before "shown".
        bubble.OnScaleUp(() => _heard += "already ");
        TapAnywhere();
        Wait(0.4);
        TapAnywhere();
        Wait(0.4);
        // Two taps were made, yet "hidden" appears once.
        Assert.Equal("already shown hidden ", _heard);
        Assert.False(bubble.Showing || bubble.Target.gameObject.ActiveSelf);

        bubble.OnScaleUp();
        Wait(1.5);
        Assert.Equal(1, bubble.Target.LocalScale.X, 3);
    }

    /// <summary>
    /// Press and release fall in separate frames, so each is seen by an update of its own.
    /// </summary>
    private void TapAnywhere()
    {
        Host.Input.Down(default);
        Step();
        Host.Input.Up(default);
        Step();
    }

    [Fact]
    public void Parts_grow_one_after_the_other_each_time_they_are_shown()
    {
        var growing = _thing.Hidden().AddComponent<ScaleAnimation>();
        growing.Delay = 0.1f;
        for (var i = 0; i < 2; i++)
            growing.scaleDatas.Add(new ScaleData { target = Part(_thing).transform, punchData = new PunchData { punch = true } });
        // The second round shows that hiding resets the growth: without the scale going back to 0,
        // the later part would already be above 0.5 when checked.
        for (var round = 0; round < 2; round++)
        {
            _thing.SetActive(true);
            Wait(0.3);
            Assert.True(growing.scaleDatas[0].target.LocalScale.X > 0.7f);
            Assert.True(growing.scaleDatas[1].target.LocalScale.X < 0.5f);
            Wait(1.5);
            Assert.Equal(Vector3.One, growing.scaleDatas[1].target.LocalScale);
            _thing.SetActive(false);
            Assert.Equal(0, growing.scaleDatas[0].target.LocalScale.X);
        }
    }

    [Fact]
    public void A_fade_that_turns_back_goes_on_from_where_it_is_and_calls_both_back()
    {
        var fade = _thing.With<CanvasGroup>().AddComponent<FadeUIObject>();
        Helper.FadeOut(_thing, 1, () => _heard += "out ");
        Wait(0.5);
        Helper.FadeIn(_thing, 1, () => _heard += "in");
        Wait(0.5);
        // The fade out has reached 0.5 when it is turned round. Fading in then takes a full second
        // for the remaining half, so 0.5 seconds later the value is 0.75.
        Assert.Equal(0.75f, fade.Value, 0.05f);
        Assert.Equal("", _heard);
        Wait(0.6);
        // The interrupted fade still calls back, and before the one that replaced it.
        Assert.Equal((1, "out in"), (fade.Value, _heard));
    }

    [Fact]
    public void A_fade_calls_back_when_its_object_goes()
    {
        _thing.With<CanvasGroup>().AddComponent<FadeUIObject>().OnFadeOut(1, () => _heard += "out");
        Wait(0.2);
        _thing.Destroy();
        Wait(0.1);
        Assert.Equal("out", _heard);
    }

    [Fact]
    public void A_fade_without_a_canvas_group_calls_back_at_once()
    {
        _thing.AddComponent<FadeUIObject>().OnFadeOut(1, () => _heard += "out");
        // No time passes before this check, so the callback must run inside OnFadeOut itself.
        Assert.Equal("out", _heard);
    }

    [Fact]
    public void A_button_pulses_only_while_it_can_be_pressed()
    {
        var button = _thing.AddComponent<CommonButton>();
        var part = Part(_thing);
        _thing.With<Nimbril.PingPongZoom2>(pulse => pulse.Pulsing = part.transform);
        Wait(0.4);
        Assert.True(part.transform.LocalScale.X > 1.05f);
        button.Interactable = false;
        Wait(0.3);
        // The scale has to return to exactly one, not stop wherever the pulse was.
        Assert.Equal(Vector3.One, part.transform.LocalScale);
    }
}
