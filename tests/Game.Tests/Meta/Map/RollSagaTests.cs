using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class RollSagaTests : GameTest
{
    private readonly RollSaga _roll;
    private readonly List<(bool IsBottomToTop, float Edge)> _reports = [];

    public RollSagaTests()
    {
        GamePrefs.Init(new Nimbril.SavedGame.GameData());
        Manager.Instance.Init(isPassedLevel1: true);
        new GameObject("camera").With<Camera>().With<DesignCamera>().With<PointerEvent2D>();
        _roll = new GameObject("map").AddComponent<RollSaga>();
        _roll.OnSetBound(-50, 20, 10, -10);
        _roll.OnUpdateItems = (isBottomToTop, edge) => _reports.Add((isBottomToTop, edge));
        Step();
    }

    private float Y => _roll.transform.Position.Y;

    /// <summary>Ten frames long; the finger stays down.</summary>
    private void Drag(float x, float y)
    {
        Host.Input.Down(new Vector2(300, 600));
        Step();
        for (var frame = 1; frame <= 10; frame++)
        {
            Host.Input.Move(new Vector2(300, 600) + new Vector2(x, y) * frame / 10);
            Step();
        }
    }

    private void Lift(double seconds)
    {
        Host.Input.Up(Host.Input.Pointer);
        Host.Run(Game, seconds);
    }

    [Theory]
    [InlineData(0, 300, 3)]
    [InlineData(100, -300, -3)]
    [InlineData(300, 100, 0)]
    public void It_follows_an_upright_drag_and_stays_where_the_finger_has_rested(float x, float y, float expected)
    {
        Drag(x, y);
        Host.Run(Game, 0.5);
        Lift(1);

        Assert.Equal(expected, Y, 0.02f);
        if (expected != 0)
            Assert.Equal((y < 0, (y < 0 ? -10 : 10) - Y), _reports[^1]);
    }

    [Fact]
    public void It_follows_a_slow_finger_that_wavers()
    {
        Host.Input.Down(new Vector2(300, 600));
        for (var way = 0; way <= 200; way++)
        {
            Host.Input.Move(new Vector2(300 + 4 * MathF.Round(MathF.Sin(way)), 600 + way));
            Step();
        }
        Host.Run(Game, 0.5);
        Lift(1);
        Assert.Equal(2, Y, 0.1f);
    }

    [Fact]
    public void Whoever_stops_it_presses_no_level()
    {
        var clicks = 0;
        var level = _roll.gameObject.Child("level").With<Button2D>(button => button.AddListener(() => clicks++));
        level.AddComponent<BoxCollider2D>().Size = new(40, 200);
        Drag(0, -200);
        Lift(0.3);
        var stopped = Y;
        Host.Input.Down(new Vector2(300, 600));
        Step();
        Lift(1);
        Assert.Equal((0, stopped), (clicks, Y));
        Drag(0, 0);
        Lift(0.1);
        Assert.Equal(1, clicks);
        // Thrown to its end, it stands there.
        Drag(0, 1000);
        Lift(1);
        Drag(0, 0);
        Lift(0.1);
        Assert.Equal((2, 20), (clicks, Y));
    }

    [Fact]
    public void A_flick_glides_on_ever_more_slowly_until_a_finger_stops_it()
    {
        Drag(0, -200);
        var start = Y;
        Lift(1);
        var first = Y - start;
        Host.Run(Game, 1);

        Assert.InRange(first, -6, -4);
        Assert.Equal(0.135f, (Y - start - first) / first, 0.02f);
        var stopped = Y;
        Drag(0, 0);
        Lift(1);
        Assert.Equal(stopped, Y);
    }

    [Fact]
    public void A_scroll_that_is_waited_for_ends_once_at_the_limit_whatever_the_player_does()
    {
        var calls = 0;
        _roll.GoToPosition(-80, () => calls++, 2);
        Host.Input.Scroll(-3);
        Drag(0, 300);
        Lift(3);

        Assert.Equal(1, calls);
        Assert.Equal(-50, Y, 0.02f);
    }

    [Fact]
    public void The_wheel_scrolls_unless_the_input_is_shut()
    {
        Host.Input.Scroll(1);
        Step();
        Host.Input.Scroll(1);
        Host.Run(Game, 1);
        Assert.Equal(-3.2f, Y, 0.02f);

        UserInput.Hold();
        Host.Input.Move(new Vector2(300, 600));
        Step();
        Host.Input.Scroll(1);
        Host.Run(Game, 1);
        Assert.Equal(-3.2f, Y, 0.02f);
    }
}
