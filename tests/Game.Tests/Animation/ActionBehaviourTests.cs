/*
 * Checks the runners that play actions on a game object: when they update, whose time they use,
 * how they are stopped and what remains afterwards. Most tests play the action from Run, which
 * writes its values to _values, so the list shows both how often the runner updated and how far it
 * got. Playing already writes the 0, and later frames or ForceUpdate add the rest. The last test
 * leaves the runner out and updates its actions by hand, together with an animator.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Animation;

public sealed class ActionBehaviourTests : GameTest
{
    private readonly GameObject _thing;
    private readonly List<float> _values = [];

    public ActionBehaviourTests() => _thing = new GameObject("thing");

    /// <summary>Goes from 0 to 1 in a second and writes down every value.</summary>
    private CallFuncFloat Run() => CallFuncFloat.Create(FloatController.CreateLerp(0, 1, 1), _values.Add);

    [Fact]
    public void An_action_begins_at_once_and_moves_from_the_next_frame_on()
    {
        // Playing runs the instant call and the first value in the same call, before a frame has
        // passed. The paused frame is lost and not made up for, so after three frames the value is
        // 0.2, and ForceUpdate adds 0.5 without a frame.
        var runner = _thing.PlayAction(Sequence.Create(CallFunc.Create(() => _values.Add(-1)), Run()));
        Assert.Equal([-1, 0], _values);
        Step(0.1);
        Assert.Equal([-1, 0, 0.1f], _values);
        runner.SetPaused(true);
        Step(0.1);
        runner.SetPaused(false);
        Step(0.1);
        Assert.Equal(0.2f, _values[^1]);
        runner.ForceUpdate(0.5f);
        Assert.Equal(0.7f, _values[^1]);
    }

    [Fact]
    public void An_instant_action_leaves_no_runner()
    {
        // The action finishes while it is being played, so the runner that comes back is already
        // destroyed.
        var runner = _thing.PlayAction(CallFunc.Create(() => _values.Add(1)));
        Assert.Equal([1], _values);
        Assert.False(runner.Exists());
    }

    [Theory]
    [InlineData(FinishType.None, true, true)]
    [InlineData(FinishType.DestroyAction, false, true)]
    [InlineData(FinishType.DestroyGameObject, false, false)]
    public void A_forced_stop_shows_the_end_and_finishes(FinishType type, bool runnerStays, bool objectStays)
    {
        var runner = _thing.PlayAction(Run()).SetFinishType(type);
        // Forcing writes the end value 1 without the steps between. The finish type then decides
        // what is destroyed, and a second forced stop adds no value in any of the three cases.
        runner.Stop(true);
        Assert.Equal([0, 1], _values);
        Assert.Equal((runnerStays, objectStays), (runner.Exists(), _thing.Exists()));
        runner.Stop(true);
        Assert.Equal(2, _values.Count);
    }

    [Fact]
    public void A_kept_runner_plays_again()
    {
        // AddAction doesn't play by itself, so the frame below writes nothing. FinishType.None
        // keeps the runner alive beyond the end, which Replay needs.
        var runner = _thing.AddAction(Run()).SetFinishType(FinishType.None);
        Step(0.1);
        Assert.Empty(_values);
        for (var round = 0; round < 2; round++)
        {
            _values.Clear();
            runner.Replay();
            runner.ForceUpdate(1);
            Assert.Equal([0, 1], _values);
        }
    }

    [Theory]
    [InlineData(DeltaTimeType.Scaled, 0.5f, 0.1f)]
    [InlineData(DeltaTimeType.Unscaled, 0.5f, 0.2f)]
    [InlineData(DeltaTimeType.UnscaledIfGreaterThanZero, 0.5f, 0.2f)]
    [InlineData(DeltaTimeType.Scaled, 0, 0f)]
    [InlineData(DeltaTimeType.Unscaled, 0, 0.2f)]
    [InlineData(DeltaTimeType.UnscaledIfGreaterThanZero, 0, null)]
    public void The_time_type_says_whose_seconds_count(DeltaTimeType type, float timeScale, float? value)
    {
        Clock.TimeScale = timeScale;
        var runner = _thing.PlayAction(Run()).SetDeltaTimeType(type);
        runner.Speed = 2;
        // With a time scale of 0.5 and a speed of 2, a frame of 0.1 gives 0.1 * 0.5 * 2 = 0.1 when
        // scaled and 0.2 when not. At a scale of 0 the scaled runner still updates and writes
        // another 0, whereas UnscaledIfGreaterThanZero writes nothing, which the null stands for.
        Step(0.1);
        Assert.Equal(value is null ? [0] : [0, value.Value], _values);
    }

    [Theory]
    [InlineData(UpdateType.FixedUpdate, 5)]
    [InlineData(UpdateType.LateFixedUpdate, 1)]
    [InlineData(UpdateType.LateUpdate, 1)]
    public void The_update_type_says_how_often(UpdateType type, int updates)
    {
        _thing.PlayAction(Run(), type);
        Step(0.1);
        // The 1 is the value written by playing. FixedUpdate adds 5 for a frame of 0.1, so it
        // counts 6 and then 11; LateUpdate counts 2 and then 3; LateFixedUpdate counts 2 and stays
        // there in the second frame.
        Assert.Equal(1 + updates, _values.Count);
        Step(0.1);
        Assert.Equal(1 + (type == UpdateType.LateFixedUpdate ? 1 : 2 * updates), _values.Count);
    }

    [Fact]
    public void Stopping_reaches_the_runners_that_it_names()
    {
        var child = new GameObject("child", _thing.transform);
        var calls = new List<string>();
        foreach (var (owner, name) in new[] { (_thing, "first"), (_thing, "second"), (child, "first"), (child, "second") })
            owner.PlayAction(Sequence.Create(1, () => calls.Add($"{owner.Name} {name}"))).Name = name;

        // This leaves the second runner of the thing alive, as StopAction(true) still ends it
        // further down. The name of the first runners does reach them, the child's included. The
        // true asks for a forced end, which makes the delayed call come at once.
        _thing.StopAction("second", true);
        Assert.Empty(calls);
        _thing.StopAction("first", true);
        _thing.StopAction("first", true);
        Assert.Equal(["thing first", "child first"], calls);
        _thing.StopAction(true);
        Assert.Equal("thing second", calls[^1]);
        child.StopAllActions();
        // The 12 frames take 1.2 seconds, longer than the delay of 1, so a runner that had
        // survived would have made its call by now.
        for (var i = 0; i < 12; i++)
            Step(0.1);
        Assert.Equal(3, calls.Count);
        ((GameObject?)null).StopAction();
    }

    [Fact]
    public void A_running_action_allocates_nothing()
    {
        float seen = 0;
        _thing.PlayAction(Repeat.Create(Sequence.Create(
            CallFuncFloat.Create(FloatController.CreateLerp(0, 1, 0.1f, Easers.BackOut), value => seen = value),
            Delay.Create(0.05f, 0.1f),
            CallFunc.Create(() => seen = 2))));
        // A first run gets one-time allocations out of the way before the counting starts. The
        // closures above are created once, with the action.
        Host.Run(Game, 1);
        Assert.Equal(0, CountAllocated(1));
        Assert.InRange(seen, 0, 2);
    }

    [Fact]
    public void Speed_grows_up_to_a_limit()
    {
        var runner = _thing.PlayAction(Run());
        // The query is lazy: speed is raised as Assert.Equal walks through it. 2.25 * 1.5 would be
        // 3.375, so the third value is cut to 3. A second walk would go on from there.
        var speeds = Enumerable.Range(0, 4).Select(_ =>
        {
            runner.IncreaseSpeed(1.5f, 3);
            return runner.Speed;
        });
        Assert.Equal([1.5f, 2.25f, 3, 3], speeds);
    }

    [Fact]
    public void A_clips_event_calls_back_once_or_the_time_runs_out()
    {
        var animator = _thing.AddComponent<Animator>();
        animator.Clips.Add(new Clip("Land") { { 0.1f, nameof(AnimationEventType.AirlanderLanded) }, { 0.2f, "dust" } });
        var handler = _thing.AddComponent<AnimationEventHandler>();
        var calls = 0;
        var landing = AnimationEventCallback.Create(_thing, AnimationEventType.AirlanderLanded, 1, () => calls++);
        var late = AnimationEventCallback.Create(_thing, AnimationEventType.SpaceshipLanded, 1, () => calls += 10);
        var both = Parallel.Create(landing, late);
        both.Play();
        // Half of the one second that both waits allow. The clip's event then ends the first wait,
        // and the same event sent again no longer counts. Two updates of 0.25 complete the second,
        // so the other wait runs out and adds its 10.
        both.Update(0.5f);
        handler.OnTrigger(AnimationEventType.CutsceneBoosterFinished);
        Assert.Equal(0, calls);
        animator.Play("Land");
        animator.Update(0.3f);
        handler.OnTrigger(AnimationEventType.AirlanderLanded);
        Assert.Equal(1, calls);
        both.Update(0.25f);
        Assert.True(landing.Finished);
        both.Update(0.25f);
        Assert.Equal(11, calls);
        Assert.True(both.Finished);
    }
}
