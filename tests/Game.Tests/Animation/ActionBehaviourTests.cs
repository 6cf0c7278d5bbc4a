using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Animation;

public sealed class ActionBehaviourTests : GameTest
{
    private readonly GameObject thing;
    private readonly List<float> values = [];

    public ActionBehaviourTests() => thing = new GameObject("thing");

    /// <summary>Goes from 0 to 1 in a second and writes down every value.</summary>
    private CallFuncFloat Run() => CallFuncFloat.Create(FloatController.CreateLerp(0, 1, 1), values.Add);

    [Fact]
    public void AnActionBeginsAtOnceAndMovesFromTheNextFrameOn()
    {
        var runner = thing.PlayAction(Sequence.Create(CallFunc.Create(() => values.Add(-1)), Run()));
        Assert.Equal([-1, 0], values);
        Step(0.1);
        Assert.Equal([-1, 0, 0.1f], values);
        runner.SetPaused(true);
        Step(0.1);
        runner.SetPaused(false);
        Step(0.1);
        Assert.Equal(0.2f, values[^1]);
        runner.ForceUpdate(0.5f);
        Assert.Equal(0.7f, values[^1]);
    }

    [Fact]
    public void AnInstantActionLeavesNoRunner()
    {
        var runner = thing.PlayAction(CallFunc.Create(() => values.Add(1)));
        Assert.Equal([1], values);
        Assert.False(runner.Exists());
    }

    [Theory]
    [InlineData(FinishType.None, true, true)]
    [InlineData(FinishType.DestroyAction, false, true)]
    [InlineData(FinishType.DestroyGameObject, false, false)]
    public void AForcedStopShowsTheEndAndFinishes(FinishType type, bool runnerStays, bool objectStays)
    {
        var runner = thing.PlayAction(Run()).SetFinishType(type);
        runner.Stop(true);
        Assert.Equal([0, 1], values);
        Assert.Equal((runnerStays, objectStays), (runner.Exists(), thing.Exists()));
        runner.Stop(true);
        Assert.Equal(2, values.Count);
    }

    [Fact]
    public void AKeptRunnerPlaysAgain()
    {
        var runner = thing.AddAction(Run()).SetFinishType(FinishType.None);
        Step(0.1);
        Assert.Empty(values);
        for (var round = 0; round < 2; round++)
        {
            values.Clear();
            runner.Replay();
            runner.ForceUpdate(1);
            Assert.Equal([0, 1], values);
        }
    }

    [Theory]
    [InlineData(DeltaTimeType.Scaled, 0.5f, 0.1f)]
    [InlineData(DeltaTimeType.Unscaled, 0.5f, 0.2f)]
    [InlineData(DeltaTimeType.UnscaledIfGreaterThanZero, 0.5f, 0.2f)]
    [InlineData(DeltaTimeType.Scaled, 0, 0f)]
    [InlineData(DeltaTimeType.Unscaled, 0, 0.2f)]
    [InlineData(DeltaTimeType.UnscaledIfGreaterThanZero, 0, null)]
    public void TheTimeTypeSaysWhoseSecondsCount(DeltaTimeType type, float timeScale, float? value)
    {
        Clock.TimeScale = timeScale;
        var runner = thing.PlayAction(Run()).SetDeltaTimeType(type);
        runner.Speed = 2;
        Step(0.1);
        Assert.Equal(value is null ? [0] : [0, value.Value], values);
    }

    [Theory]
    [InlineData(UpdateType.FixedUpdate, 5)]
    [InlineData(UpdateType.LateFixedUpdate, 1)]
    [InlineData(UpdateType.LateUpdate, 1)]
    public void TheUpdateTypeSaysHowOften(UpdateType type, int updates)
    {
        thing.PlayAction(Run(), type);
        Step(0.1);
        Assert.Equal(1 + updates, values.Count);
        Step(0.1);
        Assert.Equal(1 + (type == UpdateType.LateFixedUpdate ? 1 : 2 * updates), values.Count);
    }

    [Fact]
    public void StoppingReachesTheRunnersThatItNames()
    {
        var child = new GameObject("child", thing.transform);
        var calls = new List<string>();
        foreach (var (owner, name) in new[] { (thing, "first"), (thing, "second"), (child, "first"), (child, "second") })
            owner.PlayAction(Sequence.Create(1, () => calls.Add($"{owner.Name} {name}"))).Name = name;

        thing.StopAction("second", true);
        Assert.Empty(calls);
        thing.StopAction("first", true);
        thing.StopAction("first", true);
        Assert.Equal(["thing first", "child first"], calls);
        thing.StopAction(true);
        Assert.Equal("thing second", calls[^1]);
        child.StopAllActions();
        for (var i = 0; i < 12; i++)
            Step(0.1);
        Assert.Equal(3, calls.Count);
        ((GameObject?)null).StopAction();
    }

    [Fact]
    public void ARunningActionAllocatesNothing()
    {
        float seen = 0;
        thing.PlayAction(Repeat.Create(Sequence.Create(
            CallFuncFloat.Create(FloatController.CreateLerp(0, 1, 0.1f, Easers.BackOut), value => seen = value),
            Delay.Create(0.05f, 0.1f),
            CallFunc.Create(() => seen = 2))));
        Host.Run(Game, 1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.Run(Game, 1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.InRange(seen, 0, 2);
    }

    [Fact]
    public void SpeedGrowsUpToALimit()
    {
        var runner = thing.PlayAction(Run());
        var speeds = Enumerable.Range(0, 4).Select(_ =>
        {
            runner.IncreaseSpeed(1.5f, 3);
            return runner.Speed;
        });
        Assert.Equal([1.5f, 2.25f, 3, 3], speeds);
    }

    [Fact]
    public void AClipsEventCallsBackOnceOrTheTimeRunsOut()
    {
        var animator = thing.AddComponent<Animator>();
        animator.Clips.Add(new Clip("Land") { { 0.1f, nameof(AnimationEventType.AirlanderLanded) }, { 0.2f, "dust" } });
        var handler = thing.AddComponent<AnimationEventHandler>();
        var calls = 0;
        var landing = AnimationEventCallback.Create(thing, AnimationEventType.AirlanderLanded, 1, () => calls++);
        var late = AnimationEventCallback.Create(thing, AnimationEventType.SpaceshipLanded, 1, () => calls += 10);
        var both = Parallel.Create(landing, late);
        both.Play();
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
