using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public sealed class LifeCycleTests : GameTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void AnObjectIsCreatedAtOnceAndStartedBeforeItsFirstFrame()
    {
        var probe = new GameObject("a").AddComponent<Probe>();
        probe.Calls = calls;
        Assert.Equal("created enabled", probe.Early);
        Step();
        Assert.Equal(["started", "frame", "late"], calls);
    }

    [Fact]
    public void WhatAFrameAddsIsStartedInItAndTickedInTheNext()
    {
        var adder = new GameObject().AddComponent<Doer>();
        adder.Frame = () =>
        {
            adder.Frame = null;
            new GameObject("new").AddComponent<Probe>().Calls = calls;
        };
        Step();
        Assert.Equal(["started"], calls);
        Step();
        Assert.Equal(["started", "frame", "late"], calls);
    }

    [Fact]
    public void AnInactiveObjectWaitsForItsFirstActivation()
    {
        var parent = new GameObject("parent");
        parent.SetActive(false);
        var probe = new GameObject("child", parent.transform).AddComponent<Probe>();
        probe.Calls = calls;
        Step();
        Assert.Empty(calls);
        Assert.Equal("", probe.Early);

        parent.SetActive(true);
        Step();
        parent.SetActive(false);
        parent.SetActive(true);
        Step();
        Assert.Equal(["created", "enabled", "started", "frame", "late", "disabled", "enabled", "frame", "late"], calls);
    }

    [Fact]
    public void ADestroyedObjectIsMissingAtOnceAndGoneAtTheEndOfTheFrame()
    {
        var parent = new GameObject("parent");
        var child = parent.Child("child").AddComponent<Probe>();
        child.Calls = calls;
        Step();
        calls.Clear();
        object asObject = child;
        var asInterface = (IDisposable)child;

        parent.Destroy();

        Assert.False(asObject.Exists());
        Assert.False(asInterface.Exists());
        Assert.Null(child.OrNull()?.Name);
        Assert.Contains(parent, Game.Scenes.Active.Roots);
        Step();
        Assert.Equal(["disabled", "removed"], calls);
        Assert.DoesNotContain(parent, Game.Scenes.Active.Roots);
    }

    [Fact]
    public void AFaultEndsItsOwnCallbackOnlyAndIsNamed()
    {
        var broken = new GameObject("outer").Child("broken").AddComponent<Doer>();
        broken.Frame = () => throw new InvalidOperationException("oops");
        var probe = new GameObject("a").AddComponent<Probe>();
        probe.Calls = calls;
        Step();
        Assert.Contains("frame", calls);
        var line = Assert.Single(Game.LogLines, line => line.Level == LogLevel.Error);
        Assert.Contains("outer/broken", line.Text);
        Assert.Contains("oops", line.Text);
    }

    [Fact]
    public void ATemplatesComponentsAreCreatedWhenTheWholeTreeStands()
    {
        var prototype = Prototype.Create("car", root => root.With<Probe>(p => p.Calls = calls).Child("wheel").With<Probe>(p => p.Calls = calls));
        Step();
        Assert.Empty(calls);

        var copy = prototype.Copy();
        Assert.Equal(["created", "created", "enabled", "enabled"], calls);
        Assert.Equal("car", copy.Name);
        Assert.Same(Game.Scenes.Active, copy.transform.GetChild(0).gameObject.Scene);

        prototype.SetActive(false);
        calls.Clear();
        var hidden = prototype.Copy();
        Assert.Empty(calls);
        hidden.SetActive(true);
        Assert.Equal(["created", "created", "enabled", "enabled"], calls);
    }

    [Fact]
    public void LongAndShortFramesHoldTheRightNumberOfFixedSteps()
    {
        var steps = 0;
        new GameObject().AddComponent<Doer>().Fixed = () => steps++;
        for (var i = 0; i < 10; i++)
            Step(0.1);
        Assert.Equal(50, steps);
        Clock.TimeScale = 0;
        Step(0.1);
        Assert.Equal(50, steps);
        Assert.Equal(0, Clock.DeltaTime);
        Assert.Equal(0.1f, Clock.UnscaledDeltaTime, 5);
        Clock.TimeScale = 1;
        Step(5);
        Assert.Equal(55, steps);
    }

    [Fact]
    public void RoutinesWaitAndEndWithTheirObject()
    {
        var owner = new GameObject().AddComponent<Doer>();
        var go = false;
        var inner = owner.StartRoutine(Inner());
        owner.StartRoutine(Outer());
        Assert.Equal(["inner", "outer"], calls);
        Step();
        Step();
        Assert.Equal(["inner", "outer"], calls);
        go = true;
        Step(0.1);
        Assert.Equal(["inner", "outer", "condition"], calls);
        for (var i = 0; i < 5; i++)
            Step(0.1);
        Assert.Equal(["inner", "outer", "condition", "seconds", "after inner"], calls);
        owner.gameObject.SetActive(false);
        Step();
        owner.gameObject.SetActive(true);
        Step();
        Assert.Equal(5, calls.Count);

        IEnumerator<Wait> Inner()
        {
            calls.Add("inner");
            yield return Wait.Until(() => go);
            calls.Add("condition");
            yield return Wait.Seconds(0.35f);
            calls.Add("seconds");
        }

        IEnumerator<Wait> Outer()
        {
            calls.Add("outer");
            yield return Wait.For(inner);
            calls.Add("after inner");
            yield return Wait.NextFrame;
            yield return Wait.Until(() => false);
            calls.Add("never");
        }
    }

    [Fact]
    public void ARoutineThatHidesItsObjectRunsOnToItsNextWait()
    {
        var owner = new GameObject().AddComponent<Doer>();
        owner.StartRoutine(Hide());
        Step();
        Assert.Equal(["hidden", "cleaned up"], calls);

        IEnumerator<Wait> Hide()
        {
            var word = "hidden";
            try
            {
                yield return Wait.NextFrame;
                owner.gameObject.SetActive(false);
                calls.Add(word);
                yield return Wait.NextFrame;
                calls.Add("never");
            }
            finally
            {
                calls.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void ASceneReplacesTheOldOneButForWhatIsKept()
    {
        var kept = new GameObject("kept");
        kept.KeepAcrossScenes();
        var old = new GameObject("old").AddComponent<Probe>();
        old.Calls = calls;
        Game.Scenes.Unloaded += scene => calls.Add("unloaded");
        Game.Scenes.Loaded += scene => calls.Add("loaded " + scene.Name);
        var load = Game.Scenes.Load("Test");
        Assert.True(Game.Scenes.Load("Test").HasFailed);
        Assert.False(load.IsDone);
        calls.Clear();
        Step();
        Assert.True(load.IsDone);
        Assert.Equal(["started", "frame", "late", "disabled", "removed", "unloaded", "loaded Test"], calls.Where(call => call != "created"));
        Assert.Equal(["first", "second"], Game.Scenes.Active.Roots.Select(root => root.Name));
        Assert.True(kept.Exists());
        Assert.True(Game.Scenes.Load("Nowhere").HasFailed);
    }

    [Fact]
    public void APlaceInTheWorldSurvivesANewParentAndAScaleOfZero()
    {
        var parent = new GameObject("parent").At(3, 4).Turned(90).Scaled(2).transform;
        var child = new GameObject("child").At(1, 1).transform;
        child.SetParent(parent);
        Assert.Equal(new Vector3(1, 1, 0), Round(child.Position));
        Assert.Equal(0.5f, child.LocalScale.X, 4);
        Assert.Equal(0, child.Angle, 3);

        parent.LocalScale = new Vector3(0, 0, 1);
        child.Position = new Vector3(5, 6, 0);
        new GameObject().transform.SetParent(parent);
        Assert.True(float.IsFinite(child.Position.X));
        parent.LocalScale = Vector3.One;
        Assert.True(float.IsFinite(child.Position.X + parent.GetChild(1).Position.X + parent.GetChild(1).LocalScale.X));
    }

    private static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), v.Z);

    [Scene("Test")]
    private sealed class TestScene : SceneBuilder
    {
        public override void Build()
        {
            _ = new GameObject("first");
            _ = new GameObject("second");
        }
    }

    private sealed class Doer : Component
    {
        public Action? Frame { get; set; }

        public Action? Fixed { get; set; }

        protected override void OnFrame() => Frame?.Invoke();

        protected override void OnFixedFrame() => Fixed?.Invoke();
    }

    private sealed class Probe : Component, IDisposable
    {
        public List<string>? Calls { get; set; }

        public string Early { get; private set; } = "";

        private void Add(string call)
        {
            if (Calls is null)
                Early = (Early + " " + call).Trim();
            else
                Calls.Add(call);
        }

        protected override void OnCreated() => Add("created");

        protected override void OnEnabled() => Add("enabled");

        protected override void OnStarted() => Add("started");

        protected override void OnFrame() => Add("frame");

        protected override void OnLateFrame() => Add("late");

        protected override void OnDisabled() => Add("disabled");

        protected override void OnRemoved() => Add("removed");

        public void Dispose() { }
    }
}
