using System.Numerics;
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class UiMotionTests : PopupTest
{
    private readonly GameObject thing;
    private string heard = "";

    public UiMotionTests() => thing = GameObject.CreateRect("Thing");

    private static GameObject Part(GameObject parent) => parent.RectChild("Part").Sized(100, 100);

    [Fact]
    public void A_part_slides_in_and_waits_before_it_slides_out()
    {
        var part = Part(thing);
        var slide = thing.AddComponent<TranslateAnimation>();
        slide.Delay = 0.5f;
        slide.Translaters.Add(new TranslateData { target = part.Rect!, startPosition = new Vector2(0, 300), endPosition = new Vector2(7, 0), direction = TranslateAnimation.Direction.Y });
        Step();
        Assert.False(part.ActiveSelf);

        slide.OnOpen(() => heard += "in ");
        Wait(0.3);
        Assert.Equal(("in ", new Vector2(0, 0)), (heard, part.Rect!.AnchoredPosition));

        slide.OnClose(() => heard += "out ");
        Wait(0.45);
        Assert.Equal(0, part.Rect.AnchoredPosition.Y);
        Wait(0.3);
        Assert.Equal(("in out ", false), (heard, part.ActiveSelf));

        slide.OnOpen(null);
        Wait(0.3);
        slide.ForceClose(2);
        slide.OnClose(() => heard += "at once");
        Wait(0.15);
        Assert.Equal("in out at once", heard);
    }

    [Fact]
    public void A_bubble_goes_at_a_tap_and_tells_once()
    {
        var bubble = thing.AddComponent<PunchScaleAnimation>();
        bubble.Target = Part(thing).transform;
        Step();
        bubble.OnHideComplete = () => heard += "hidden ";
        bubble.OnScaleUp(() => heard += "shown ");
        Wait(0.2);
        bubble.OnScaleUp(() => heard += "already ");
        TapAnywhere();
        Wait(0.4);
        TapAnywhere();
        Wait(0.4);
        Assert.Equal("already shown hidden ", heard);
        Assert.False(bubble.Showing || bubble.Target.gameObject.ActiveSelf);

        bubble.OnScaleUp();
        Wait(1.5);
        Assert.Equal(1, bubble.Target.LocalScale.X, 3);
    }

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
        var growing = thing.Hidden().AddComponent<ScaleAnimation>();
        growing.Delay = 0.1f;
        for (var i = 0; i < 2; i++)
            growing.scaleDatas.Add(new ScaleData { target = Part(thing).transform, punchData = new PunchData { punch = true } });
        for (var round = 0; round < 2; round++)
        {
            thing.SetActive(true);
            Wait(0.3);
            Assert.True(growing.scaleDatas[0].target.LocalScale.X > 0.7f);
            Assert.True(growing.scaleDatas[1].target.LocalScale.X < 0.5f);
            Wait(1.5);
            Assert.Equal(Vector3.One, growing.scaleDatas[1].target.LocalScale);
            thing.SetActive(false);
            Assert.Equal(0, growing.scaleDatas[0].target.LocalScale.X);
        }
    }
}
