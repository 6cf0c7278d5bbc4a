/*
 * Moves a list by touch, wheel and property, and checks where it comes to stand and whether its
 * buttons are clicked. The constructor builds the list in the middle of the window and runs a
 * frame before a test begins. Top tells how far the content is shifted, from 0 at its start to
 * 1000 - 300 = 700 at its end, and _clicks gathers what the buttons report. The frames between the
 * last move and the release matter, because they decide whether the list is thrown.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

/// <summary>Ten rows of 100 in a window of 300.</summary>
public sealed class ScrollTests : UiTest
{
    private readonly List<string> _clicks = [];
    private readonly ScrollRect _scroll;

    public ScrollTests()
    {
        var list = Screen.RectChild("list").Sized(300, 300).Scroll(content =>
        {
            content.Column();
            for (var i = 0; i < 10; i++)
                content.RectChild($"row {i}").Sized(300, 100).Image(Color.White).Button(() => _clicks.Add("row"));
        });
        _scroll = list.GetComponent<ScrollRect>()!;
        Step();
    }

    private float Top => _scroll.Content!.AnchoredPosition.Y;

    [Fact]
    public void Positions_count_from_the_top_and_are_told()
    {
        var told = new List<float>();
        _scroll.Changed += position => told.Add(position.Y);
        // The position runs from 1 at the top to 0 at the end, so Top is 700 * (1 - position).
        Assert.Equal(1, _scroll.VerticalPosition, 4);
        _scroll.VerticalPosition = 0;
        Assert.Equal(700, Top, 2);
        _scroll.VerticalPosition = 0.5f;
        Assert.Equal(350, Top, 2);
        // A shift made directly on the content is noticed in the next frame and told once, as 1 -
        // 70 / 700 = 0.9. The second step shows that it isn't told again.
        _scroll.Content!.AnchoredPosition = new(0, 70);
        Step();
        Step();
        Assert.Equal([0, 0.5f, 0.9f], told.ConvertAll(value => MathF.Round(value, 4) + 0f));
    }

    [Fact]
    public void A_drag_moves_the_list_and_clicks_nothing()
    {
        Down(0);
        // 8 pixels are too few to begin a drag. At 50 the list has caught up with the whole way
        // since the press.
        Move(0, 8);
        Assert.Equal(0, Top);
        Move(0, 50);
        Assert.Equal(50, Top, 2);
        for (var i = 0; i < 30; i++)
            Step();
        Up(0, 50);
        Assert.Equal(50, Top, 2);
        Assert.Empty(_clicks);

        Down(0);
        Up(0, 8);
        Assert.Equal(["row"], _clicks);
    }

    [Theory]
    [InlineData(1, 10, 0, 0, 1)]
    [InlineData(1, 22, 3, 15, 0)]
    [InlineData(2, 22, 0, 0, 1)]
    [InlineData(0.5f, 10, 0, 0, 1)]
    public void A_trembling_hand_clicks_and_a_drag_begins_from_rest(float scale, float way, float least, float most, int clicks)
    {
        // The helpers of the base class assume a window of 720 x 1280, so this test places its
        // touches itself. At scale 1 a way of 22 pixels is a drag, in which the list first lags
        // behind the finger by 7 pixels or more. At scale 2 the same 22 pixels are 11 of the
        // design and still a click.
        Host.Size = ((int)(720 * scale), (int)(1280 * scale));
        Step();
        _scroll.VerticalPosition = 0.5f;
        var middle = new Vector2(360, 640) * scale;
        Host.Input.Down(middle);
        Step();
        Host.Input.Move(middle + new Vector2(0, way));
        Step();
        Assert.InRange(Top - 350, least, most);
        Host.Input.Up(Host.Input.Pointer);
        for (var i = 0; i < 60; i++)
            Step();
        Assert.InRange(Top - 350, least, most * 4);
        Assert.Equal(clicks, _clicks.Count);
    }

    [Fact]
    public void A_drag_that_turns_back_takes_the_list_along()
    {
        _scroll.VerticalPosition = 0.5f;
        Down(0, 0);
        Move(0, 20);
        for (var y = 15; y > -60; y -= 5)
        {
            var before = Top;
            // Each 5 pixels back must move the list at once, without a new threshold to cross.
            Move(0, y);
            Assert.InRange(before - Top, 2, 10);
        }
    }

    [Fact]
    public void A_thrown_list_glides_and_stops_at_a_touch_that_clicks_nothing()
    {
        Down(0, -100);
        for (var y = -100; y <= 100; y += 20)
            Move(0, y);
        Up(0, 100);
        var thrown = Top;
        for (var i = 0; i < 10; i++)
            Step();
        Assert.InRange(Top, thrown + 50, 700);
        var before = Top;
        // This touch is used up by stopping the glide, so its release clicks nothing and the next
        // touch clicks again.
        Down(0);
        Step();
        Assert.Equal(before, Top);
        Up(0, 0);
        Assert.Empty(_clicks);
        Down(0);
        Up(0, 0);
        Assert.Equal(["row"], _clicks);
    }

    [Fact]
    public void What_stands_still_on_a_gliding_list_can_be_clicked()
    {
        // The button is a child of the list's own object and not of its content, so it stays in
        // place while the rows glide.
        _scroll.gameObject.RectChild("pinned").Sized(300, 100).Image(Color.White).Button(() => _clicks.Add("pinned"));
        _scroll.Velocity = new(0, 1000);
        Down(0);
        Up(0, 0);
        Assert.Equal(["pinned"], _clicks);
    }

    [Fact]
    public void A_finger_that_rests_before_it_lifts_throws_nothing()
    {
        Down(0, -100);
        for (var y = -100; y <= 100; y += 40)
            Move(0, y);
        for (var i = 0; i < 6; i++)
            Step();
        Up(0, 100);
        for (var i = 0; i < 30; i++)
            Step();
        Assert.Equal(200, Top, 2);
    }

    [Fact]
    public void Beyond_its_end_it_gives_way_and_comes_back()
    {
        Down(0, 100);
        Move(0, -100);
        // The finger goes 200 pixels beyond the start, and the list follows by no more than 150.
        Assert.InRange(Top, -150, -30);
        Up(0, -100);
        for (var i = 0; i < 90; i++)
            Step();
        Assert.Equal(0, Top, 2);

        _scroll.IsElastic = false;
        Down(0, 100);
        Move(0, -100);
        Assert.Equal(0, Top, 2);
        Up(0, -100);
        Host.Input.Scroll(-2);
        Step();
        // Two notches of the wheel move 160, so one moves 80. A hundred would be 8000 and end at
        // the limit of 700.
        Assert.Equal(160, Top, 2);
        Host.Input.Scroll(-100);
        Step();
        Assert.Equal(700, Top, 2);
    }

    [Fact]
    public void A_drag_across_its_direction_belongs_to_the_list_around()
    {
        var pages = Screen.RectChild("pages").Sized(300, 300);
        var strip = pages.RectChild("strip").Sized(900, 300).Anchored(Anchor.Left);
        var outer = pages.With<TouchArea>().AddComponent<ScrollRect>();
        (outer.Content, outer.Horizontal, outer.Vertical) = (strip.Rect, true, false);
        _scroll.transform.SetParent(strip.transform);
        _scroll.gameObject.Anchored(Anchor.Left);

        Down(0);
        // The first move goes mostly sideways, so the outer list takes the touch and keeps it when
        // the finger then turns upwards. The strip can move 900 - 300 = 600, of which 60 is 0.1.
        Move(-60, 20);
        Assert.Equal((0, 0.1f), (Top, MathF.Round(outer.HorizontalPosition, 3)));
        Move(-60, 100);
        Assert.Equal(0, Top);
        Up(-60, 100);
        Assert.Empty(_clicks);
    }
}
