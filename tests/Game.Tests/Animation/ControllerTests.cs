/*
 * Checks the time-driven value sources behind the animations: easing functions, diagrams, and
 * controllers for floats, whole numbers and places, plus the getters that draw or compute a
 * number. A controller shows its start value before any update, moves on by the seconds given to
 * Update and reports when it has finished. Two tables pair a factory with the values expected
 * after each step, and the theories run through them by name. Expected numbers are exact where the
 * formula allows it, since small offsets at the ends of a curve belong to its behaviour.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class ControllerTests : GameTest
{
    /// <summary>
    /// Some curves miss their ends slightly: ExpoIn starts at 2^-10 and ExpoOut ends at 1 - 2^-10,
    /// while ExpoInOut hits 0 and 1 exactly. A type without a curve of its own, such as 22, falls
    /// back to linear.
    /// </summary>
    [Theory]
    [InlineData(EaseType.ExpoIn, 0, 0.0009765625f)]
    [InlineData(EaseType.ExpoOut, 1, 0.9990234375f)]
    [InlineData(EaseType.ExpoInOut, 0, 0)]
    [InlineData(EaseType.ExpoInOut, 0.25f, 0.015625f)]
    [InlineData(EaseType.ExpoInOut, 1, 1)]
    [InlineData(EaseType.ElasticOut, 0, 0)]
    [InlineData(EaseType.ElasticOut, 1, 1.00048828125f)]
    [InlineData(EaseType.ElasticIn, 0, -0.00048828125f)]
    [InlineData(EaseType.BackIn, 0.5f, -0.0876975f)]
    [InlineData(EaseType.BackOut, 0.5f, 1.0876975f)]
    [InlineData(EaseType.CubeOut, 0.5f, 0.875f)]
    [InlineData(EaseType.QuadInOut, 0.5f, 0.5f)]
    [InlineData(EaseType.SineInOut, 0.5f, 0.5f)]
    [InlineData(EaseType.BounceOut, 0.5f, 0.765625f)]
    [InlineData(EaseType.BounceOut, 4 / 11f, 1)]
    [InlineData(EaseType.BounceIn, 0.5f, 0.234375f)]
    [InlineData(EaseType.BounceInOut, 0.5f, 0.5f)]
    [InlineData((EaseType)22, 0.3f, 0.3f)]
    public void Easers_shape_the_way(EaseType type, float t, float expected)
        => Assert.Equal(expected, Easers.GetEaser(type)(t), 0.000001f);

    [Fact]
    public void A_diagram_is_read_anywhere_or_step_by_step()
    {
        // The numbers are pairs of time and value: 0 at 0, 1 at 0.5 and 0 at 1.
        var diagram = new FloatDiagram(0, 0, 0.5f, 1, 1, 0);
        float[] times = [-1, 0.25f, 0.5f, 0.75f, 2];
        // Times before the first or after the last point give the value of that point.
        Assert.Equal([0, 0.5f, 1, 0.5f, 0], times.Select(diagram.GetValue));
        var segment = 0;
        // Stepping past a point returns that point first, so a long step cannot skip the peak. The
        // next call with the same time reads the second segment: 1 - 0.4 / 0.5 = 0.2.
        Assert.Equal(1, diagram.GetValue(ref segment, 0.9f));
        Assert.Equal(0.2f, diagram.GetValue(ref segment, 0.9f), 0.0001f);
        // Read without the empty entry, the string holds the points (0, 1) and (1, 0), which give
        // 0.5 in the middle.
        Assert.Equal(0.5f, new FloatDiagram("0,1,,1,0").GetValue(0.5f));
        // An odd count leaves a time without a value.
        Assert.Throws<ArgumentOutOfRangeException>(() => new FloatDiagram(0, 0, 1));
    }

    /// <summary>
    /// Lasts 0.8 seconds in its own time. Given a longer duration of 2 it is not stretched: it
    /// still peaks at 0.4, then holds 1 until the 2 seconds are over.
    /// </summary>
    private static readonly Curve _hill = Curve.Linear((0, 0), (0.4f, 2), (0.8f, 1));
    /// <summary>
    /// Stretched to 2 seconds the peak lies at 1, so a step of 1.2 shows the peak and the following
    /// one the end.
    /// </summary>
    private static readonly FloatDiagram _tent = new(0, 0, 0.5f, 1, 1, 0);

    /// <summary>The values after each step of the length; "!" stands where the controller has finished.</summary>
    private static readonly Dictionary<string, (Func<FloatController> Make, float Step, string Values)> _floats = new()
    {
        ["lerp"] = (() => FloatController.CreateLerp(0, 10, 1), 0.25f, "0 2.5 5 7.5 10! 10!"),
        ["lerp with overshoot"] = (() => FloatController.CreateLerp(0, 10, 1, Easers.BackOut), 0.5f, "0 10.877 10!"),
        ["lerp along a curve"] = (() => FloatController.CreateLerp(0, 10, 1, Curve.Linear((0, 0), (0.5f, 1), (1, 0))), 0.5f, "0 10 10!"),
        ["lerp without time never leaves its start"] = (() => FloatController.CreateLerp(3, 10, 0), 1, "3! 3!"),
        ["lerp resumed to its end"] = (() => LerpFloatController.Create(0, 10, 2, 5, true), 0.5f, "5 7.5 10!"),
        ["lerp resumed to its start"] = (() => LerpFloatController.Create(0, 10, 2, 5, false), 0.5f, "5 2.5 0!"),
        ["curve in its own time"] = (() => FloatController.CreateAnimationCurve(_hill), 0.4f, "0 2 1!"),
        ["curve over a time"] = (() => FloatController.CreateAnimationCurve(_hill, 2), 0.8f, "0 2 1 1!"),
        ["curve of one key"] = (() => FloatController.CreateAnimationCurve(new Curve(new CurveKey(0, 4))), 1, "4! 4!"),
        ["diagram shows the peak in a long step"] = (() => DiagramFloatController.Create(_tent, 2), 1.2f, "0 1 0!"),
        ["diagram in its own time"] = (() => DiagramFloatController.Create(_tent, -1), 0.25f, "0 0.5 1 0.5 0!"),
        ["constant"] = (() => FixedFloatController.Create(3, true), 1, "3 3"),
        ["approach"] = (() => MathLerpFloatController.Create(1, 0, 5, 0.3f), 0.1f, "1 0.5 0!"),
        ["to and fro"] = (() => PingPongFloatController.CreateLoop(0, 1, 0.75f), 1, "0 0.75 1 0.25 0 0.75"),
        ["one way down"] = (() => PingPongFloatController.Create(1, 0.9f, 0.2f, true, false), 0.25f, "1 0.95 0.9!"),
        ["speed"] = (() => FloatController.CreateSpeed(1, -2), 1, "1 -1 -3"),
        ["speed leads to the end"] = (() => FloatController.CreateSpeed(10, 5, 0, true), 0.8f, "10 6 2 0!"),
        ["speed runs over the end"] = (() => FloatController.CreateSpeed(10, 5, 0, false), 0.8f, "10 6 2 -2!"),
        ["speed with nowhere to go"] = (() => FloatController.CreateSpeed(4, 5, 4, true), 1, "4! 4!"),
        ["count of seconds"] = (() => FloatController.CreateSpeedDuration(0, 1, 3), 1, "0 1 2 3!"),
        ["acceleration"] = (() => SpeedAdapterFloatController.Create(10, 1, 2, 0, true), 1, "10 7 2 0!"),
        ["acceleration up to a speed"] = (() => SpeedAdapterFloatController.Create(0, 1, 2, 4, 12, true), 1, "0 3 7 11 12!"),
        ["converted"] = (() => FloatController.CreateConverter(FloatController.CreateLerp(1, 1, 0), x => 2 * x), 1, "2 2!"),
        ["adapted"] = (() => FloatControllerAdapter.Create(FloatController.CreateLerp(0, 1, 1), x => 5 + x), 0.5f, "5 5.5 6!"),
    };

    public static TheoryData<string> FloatNames => [.. _floats.Keys];

    /// <summary>
    /// Some rows need working out. In "acceleration" the speed grows before the move: 1 + 2 = 3
    /// takes 10 to 7, then 5 takes it to 2, and 7 would overrun, so it stops at 0. In "approach"
    /// each step halves the gap, and once 0.25 is within the 0.3 tolerance the value snaps to the
    /// end. "to and fro" stops exactly at a turning point and drops the rest of the step.
    /// </summary>
    [Theory, MemberData(nameof(FloatNames))]
    public void Floats_go_their_way_twice(string name)
    {
        var (make, step, values) = _floats[name];
        var controller = make();
        Assert.Equal(values, Run());
        // Controllers that are finished from the start, and those that go to and fro, are run only
        // once.
        if (values.Split(' ')[0].EndsWith('!') || controller is PingPongFloatController)
            return;
        // Reset has to bring back time, value and any gathered speed, or the second run would
        // differ from the first.
        controller.Reset();
        Assert.Equal(values, Run());

        string Run()
        {
            var shown = new List<string> { Show() };
            // The expected list sets the number of steps, so a row may go on after the finish to
            // show that the value stays put.
            while (shown.Count < values.Split(' ').Length)
            {
                controller.Update(step);
                shown.Add(Show());
            }
            return string.Join(' ', shown);
        }

        // The invariant culture keeps the decimal point, whatever the machine's settings.
        string Show() => MathF.Round(controller.Value, 3).ToString(CultureInfo.InvariantCulture) + (controller.Finished ? "!" : "");
    }

    [Fact]
    public void Whole_numbers_round_halves_to_even()
    {
        // The steps reach 0.5, 2.5, 3.5 and 4, which round to 0, 2, 4 and 4 and are then doubled.
        // Rounding halves up would give 2 and 6 at the start.
        var controller = LerpIntController.Create(0, 4, 1);
        var doubled = FuncIntController.Create(controller, x => 2 * x);
        Assert.Equal([0, 4, 8, 8], [doubled.Update(0.125f), doubled.Update(0.5f), doubled.Update(0.25f), doubled.Update(1)]);
        Assert.True(doubled.Finished);
    }

    /// <summary>
    /// A duration of -1 means that no end will come. For the approach, 0.86^15 is still just above
    /// 0.1 and 0.86^16 is below it, hence 16 steps.
    /// </summary>
    [Fact]
    public void Durations_and_ends_are_known_before_the_run()
    {
        Assert.Equal(0.8f, FloatController.CreateAnimationCurve(_hill).Duration);
        Assert.Equal(-1, PingPongFloatController.CreateLoop(0, 1, 1).Duration);
        Assert.False(PingPongFloatController.CreateLoop(0, 1, 1).GetEnd(out _));
        // A lerp without time knows its end of 10 although its value never leaves 3.
        Assert.True(FloatController.CreateLerp(3, 10, 0).GetEnd(out var end));
        Assert.Equal(10, end);
        // At 0.02 s a step, 0.86 of the gap is left each time.
        Assert.Equal(16 * 0.02f, MathLerpFloatController.Create(1, 0, 7, 0.1f).Duration, 0.0001f);
        // With a rate of 0 the gap never shrinks, so the approach has no duration.
        Assert.Equal(-1, MathLerpFloatController.Create(1, 0, 0, 0.1f).Duration);
    }

    /// <summary>
    /// Each row lists the places at the start, after half a second and after one. Arcs take a
    /// centre, a radius and two angles in degrees, so halfway from 0 to 90 both offsets are 2 * cos
    /// 45 = 1.4142. The quadratic way keeps the start's depth to the end, while the lerp changes
    /// its depth only on arrival. A curve that returns to 0 still ends at the target.
    /// </summary>
    private static readonly Dictionary<string, (Func<Vector3Controller> Make, Vector3[] Places)> _ways = new()
    {
        ["lerp takes the end's depth last"] = (() => Vector3Controller.CreateLerp(new(0, 0, 5), new(10, 0, 1), 1),
            [new(0, 0, 5), new(5, 0, 5), new(10, 0, 1)]),
        ["curve"] = (() => Vector3Controller.CreateAnimationCurve(default, new(4, 2, 0), Curve.Linear((0, 0), (0.5f, 1), (1, 0)), 1),
            [default, new(2, 2, 0), new(4, 2, 0)]),
        ["arc"] = (() => ArcVector3Controller.Create(new(0, 0, 3), 2, 0, 90, 1),
            [new(2, 0, 3), new(1.4142f, 1.4142f, 3), new(0, 2, 3)]),
        ["arc the other way"] = (() => ArcVector3Controller.Create(default, 1, 90, -90, 1),
            [new(0, 1, 0), new(1, 0, 0), new(0, -1, 0)]),
        ["quadratic"] = (() => Vector3Controller.CreateQuadBezier(new(0, 0, 7), new(5, 10, 0), new(10, 0, 9), 1),
            [new(0, 0, 7), new(5, 5, 7), new(10, 0, 7)]),
        ["cubic"] = (() => Vector3Controller.CreateCubicBezier(default, new(0, 4, 0), new(4, 4, 0), new(4, 0, 0), 1),
            [default, new(2, 3, 0), new(4, 0, 0)]),
        ["no time"] = (() => Vector3Controller.CreateLerp(new(1, 2, 0), new(10, 0, 1), 0),
            [new(1, 2, 0), new(1, 2, 0), new(1, 2, 0)]),
    };

    public static TheoryData<string> WayNames => [.. _ways.Keys];

    [Theory, MemberData(nameof(WayNames))]
    public void Places_lie_on_the_way(string name)
    {
        var (make, places) = _ways[name];
        var controller = make();
        // The elements are evaluated from left to right, so the start is read before the two
        // updates move the controller.
        Vector3[] seen = [controller.Value, controller.Update(0.5f), controller.Update(0.5f)];
        Assert.True(controller.Finished);
        for (var i = 0; i < 3; i++)
            Assert.True(Vector3.Distance(places[i], seen[i]) < 0.001f, $"{seen[i]} instead of {places[i]}");
    }

    /// <summary>
    /// The curve begins at 0.5, so Start is the middle of the bezier and not its first point: half
    /// of the control point's 10 gives y = 5.
    /// </summary>
    [Fact]
    public void A_way_may_begin_in_its_middle()
        => Assert.Equal(new Vector3(5, 5, 7), Vector3Controller.CreateQuadBezier(new(0, 0, 7), new(5, 10, 0), new(10, 0, 9), 1,
            Curve.Linear((0, 0.5f), (1, 1))).Start);

    [Fact]
    public void A_drawn_number_stays_until_the_reset()
    {
        float first = 0, second = 0, third = 0, other = 0;
        var getter = FloatGetter.Create(2, 5);
        getter.OnPlay(ref first);
        // The number drawn by the first OnPlay is kept, so playing again gives the same one until
        // OnReset.
        getter.OnPlay(ref second);
        getter.OnReset(ref third);
        Assert.InRange(first, 2, 5);
        Assert.Equal(first, second);
        Assert.NotEqual(first, third);
        // A getter that draws from a range refuses a fixed number and says so by returning false.
        Assert.False(getter.Set(3));

        var computed = FloatGetter.Create(() => 7);
        // Construction writes -1 and does not ask the function yet; its 7 arrives only with
        // OnPlay.
        computed.OnConstruct(ref other);
        Assert.Equal(-1, other);
        computed.OnPlay(ref other);
        Assert.Equal(7, other);
    }
}
