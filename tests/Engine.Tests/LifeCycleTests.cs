/*
 * Checks the order in which objects, components, routines and scenes come to life and end. Probe
 * writes each callback it gets into the shared list _calls, and Doer runs whatever delegate a test
 * gives it. A test builds objects, runs frames with Step and compares the list, so both the order
 * and the number of calls count. Some tests clear the list halfway to look only at what follows.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public sealed class LifeCycleTests : GameTest
{
    /// <summary>
    /// The test framework makes a new instance for each test, so no test sees the calls of another.
    /// </summary>
    private readonly List<string> _calls = [];

    [Fact]
    public void An_object_is_created_at_once_and_started_before_its_first_frame()
    {
        var probe = new GameObject("a").AddComponent<Probe>();
        // The list is set only after AddComponent has returned, so "created" and "enabled" have
        // already gone to Early.
        probe.Calls = _calls;
        Assert.Equal("created enabled", probe.Early);
        Step();
        Assert.Equal(["started", "frame", "late"], _calls);
    }

    [Fact]
    public void What_a_frame_adds_is_started_in_it_and_ticked_in_the_next()
    {
        var adder = new GameObject().AddComponent<Doer>();
        adder.Frame = () =>
        {
            // Clears itself first, or the second frame would add another probe.
            adder.Frame = null;
            new GameObject("new").AddComponent<Probe>().Calls = _calls;
        };
        Step();
        // The new probe gets no late call either in the frame that adds it.
        Assert.Equal(["started"], _calls);
        Step();
        Assert.Equal(["started", "frame", "late"], _calls);
    }

    [Fact]
    public void An_inactive_object_waits_for_its_first_activation()
    {
        var parent = new GameObject("parent");
        parent.SetActive(false);
        // Under an inactive parent even OnCreated waits, so Early stays empty and the list gets
        // every call.
        var probe = new GameObject("child", parent.transform).AddComponent<Probe>();
        probe.Calls = _calls;
        Step();
        Assert.Empty(_calls);
        Assert.Equal("", probe.Early);

        parent.SetActive(true);
        Step();
        // Off and on again between frames gives "disabled" and "enabled", but no second "created"
        // or "started".
        parent.SetActive(false);
        parent.SetActive(true);
        Step();
        Assert.Equal(["created", "enabled", "started", "frame", "late", "disabled", "enabled", "frame", "late"], _calls);
    }

    [Fact]
    public void A_destroyed_object_is_missing_at_once_and_gone_at_the_end_of_the_frame()
    {
        var parent = new GameObject("parent");
        var child = parent.Child("child").AddComponent<Probe>();
        child.Calls = _calls;
        Step();
        _calls.Clear();
        // Neither static type knows of components, so Exists must find out from the object itself
        // that it was destroyed.
        object asObject = child;
        var asInterface = (IDisposable)child;

        parent.Destroy();

        Assert.False(asObject.Exists());
        Assert.False(asInterface.Exists());
        // OrNull turns a destroyed component into a real null, which is what ?. needs to stop.
        Assert.Null(child.OrNull()?.Name);
        // The root stays listed until the frame ends, though Exists already denies it.
        Assert.Contains(parent, Game.Scenes.Active.Roots);
        Step();
        Assert.Equal(["disabled", "removed"], _calls);
        Assert.DoesNotContain(parent, Game.Scenes.Active.Roots);
    }

    [Fact]
    public void A_fault_ends_its_own_callback_only_and_is_named()
    {
        var broken = new GameObject("outer").Child("broken").AddComponent<Doer>();
        broken.Frame = () => throw new InvalidOperationException("oops");
        var probe = new GameObject("a").AddComponent<Probe>();
        probe.Calls = _calls;
        Step();
        Assert.Contains("frame", _calls);
        // One failing frame gives exactly one error line, which names the object by its path from
        // the root.
        var line = Assert.Single(Game.LogLines, line => line.Level == LogLevel.Error);
        Assert.Contains("outer/broken", line.Text);
        Assert.Contains("oops", line.Text);
    }

    [Fact]
    public void A_templates_components_are_created_when_the_whole_tree_stands()
    {
        var prototype = Prototype.Create("car",
            root => root.With<Probe>(p => p.Calls = _calls).Child("wheel").With<Probe>(p => p.Calls = _calls));
        // A frame passes to show that the prototype itself is neither created nor ticked.
        Step();
        Assert.Empty(_calls);

        var copy = prototype.Copy();
        // Both components are created before either is enabled, so OnEnabled can rely on the whole
        // tree.
        Assert.Equal(["created", "created", "enabled", "enabled"], _calls);
        Assert.Equal("car", copy.Name);
        Assert.Same(Game.Scenes.Active, copy.transform.GetChild(0).gameObject.Scene);

        prototype.SetActive(false);
        _calls.Clear();
        // A copy takes over the inactive state, and its callbacks wait for SetActive.
        var hidden = prototype.Copy();
        Assert.Empty(_calls);
        hidden.SetActive(true);
        Assert.Equal(["created", "created", "enabled", "enabled"], _calls);
    }

    [Fact]
    public void Long_and_short_frames_hold_the_right_number_of_fixed_steps()
    {
        var steps = 0;
        new GameObject().AddComponent<Doer>().Fixed = () => steps++;
        for (var i = 0; i < 10; i++)
            Step(0.1);
        // Ten frames of 0.1 s make 1 s and 50 steps, so a fixed step is 0.02 s.
        Assert.Equal(50, steps);
        Clock.TimeScale = 0;
        Step(0.1);
        Assert.Equal(50, steps);
        Assert.Equal(0, Clock.DeltaTime);
        Assert.Equal(0.1f, Clock.UnscaledDeltaTime, 5);
        Clock.TimeScale = 1;
        // A frame of 5 s would need 250 steps but gets 5, as many as 0.1 s holds: long frames are
        // cut short.
        Step(5);
        Assert.Equal(55, steps);
    }

    [Fact]
    public void Routines_wait_and_end_with_their_object()
    {
        var owner = new GameObject().AddComponent<Doer>();
        var go = false;
        // A routine runs to its first wait inside StartRoutine, so both names are in the list
        // before any frame.
        var inner = owner.StartRoutine(Inner());
        owner.StartRoutine(Outer());
        Assert.Equal(["inner", "outer"], _calls);
        Step();
        Step();
        Assert.Equal(["inner", "outer"], _calls);
        // The condition reads this captured variable anew, so setting it here lets Inner go on in
        // the next frame.
        go = true;
        Step(0.1);
        Assert.Equal(["inner", "outer", "condition"], _calls);
        // Five frames make 0.5 s, enough for the wait of 0.35 s; Outer goes on once Inner has
        // ended.
        for (var i = 0; i < 5; i++)
            Step(0.1);
        Assert.Equal(["inner", "outer", "condition", "seconds", "after inner"], _calls);
        // Hiding the object ends its routines, and showing it again does not bring them back.
        owner.gameObject.SetActive(false);
        Step();
        owner.gameObject.SetActive(true);
        Step();
        Assert.Equal(5, _calls.Count);

        IEnumerator<Pause> Inner()
        {
            _calls.Add("inner");
            yield return Pause.Until(() => go);
            _calls.Add("condition");
            yield return Pause.Seconds(0.35f);
            _calls.Add("seconds");
        }

        IEnumerator<Pause> Outer()
        {
            _calls.Add("outer");
            yield return Pause.For(inner);
            _calls.Add("after inner");
            yield return Pause.NextFrame;
            yield return Pause.Until(() => false);
            _calls.Add("never");
        }
    }

    [Fact]
    public void A_routine_that_hides_its_object_runs_on_to_its_next_wait()
    {
        var owner = new GameObject().AddComponent<Doer>();
        owner.StartRoutine(Hide());
        Step();
        Assert.Equal(["hidden", "cleaned up"], _calls);

        IEnumerator<Pause> Hide()
        {
            var word = "hidden";
            try
            {
                yield return Pause.NextFrame;
                // Hiding does not cut off the code that is running: the word is still added, and
                // only at the next wait is the routine ended, which runs the finally block.
                owner.gameObject.SetActive(false);
                _calls.Add(word);
                yield return Pause.NextFrame;
                _calls.Add("never");
            }
            finally
            {
                _calls.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void A_scene_replaces_the_old_one_but_for_what_is_kept()
    {
        var kept = new GameObject("kept");
        kept.KeepAcrossScenes();
        var old = new GameObject("old").AddComponent<Probe>();
        old.Calls = _calls;
        Game.Scenes.Unloaded += scene => _calls.Add("unloaded");
        Game.Scenes.Loaded += scene => _calls.Add("loaded " + scene.Name);
        var load = Game.Scenes.Load("Test");
        // While one load is waiting, a second one fails at once and leaves the first as it was.
        Assert.True(Game.Scenes.Load("Test").HasFailed);
        Assert.False(load.IsDone);
        _calls.Clear();
        Step();
        Assert.True(load.IsDone);
        // The old scene gets its whole frame before it is taken down, and Unloaded comes before
        // Loaded.
        Assert.Equal(["started", "frame", "late", "disabled", "removed", "unloaded", "loaded Test"],
            _calls.Where(call => call != "created"));
        // The kept object lives on but is not among the roots of the new scene.
        Assert.Equal(["first", "second"], Game.Scenes.Active.Roots.Select(root => root.Name));
        Assert.True(kept.Exists());
        Assert.True(Game.Scenes.Load("Nowhere").HasFailed);
    }

    [Fact]
    public void A_place_in_the_world_survives_a_new_parent_and_a_scale_of_zero()
    {
        var parent = new GameObject("parent").At(3, 4).Turned(90).Scaled(2).transform;
        var child = new GameObject("child").At(1, 1).transform;
        child.SetParent(parent);
        Assert.Equal(new Vector3(1, 1, 0), Round(child.Position));
        // The parent is scaled by 2, so the child needs 1 / 2 to keep its size in the world.
        Assert.Equal(0.5f, child.LocalScale.X, 4);
        Assert.Equal(0, child.Angle, 3);

        // A scale of zero cannot be undone by division; an infinity or NaN stored now would still
        // show after the scale is back at one.
        parent.LocalScale = new Vector3(0, 0, 1);
        child.Position = new Vector3(5, 6, 0);
        new GameObject().transform.SetParent(parent);
        Assert.True(float.IsFinite(child.Position.X));
        parent.LocalScale = Vector3.One;
        Assert.True(float.IsFinite(child.Position.X + parent.GetChild(1).Position.X + parent.GetChild(1).LocalScale.X));
    }

    /// <summary>
    /// Turning leaves small float errors in X and Y; Z is compared as it is.
    /// </summary>
    private static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), v.Z);

    /// <summary>
    /// Load finds this builder by the name in the attribute.
    /// </summary>
    [Scene("Test")]
    private sealed class TestScene : SceneBuilder
    {
        public override void Build()
        {
            _ = new GameObject("first");
            _ = new GameObject("second");
        }
    }

    /// <summary>
    /// The delegates are read at each call, so a test may set, replace or clear them between
    /// frames, and null does nothing.
    /// </summary>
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

        /// <summary>
        /// Without a list the calls are joined in Early: "" becomes "created", then "created
        /// enabled".
        /// </summary>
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

        /// <summary>
        /// There is nothing to free; the interface gives the test of destroyed objects a second
        /// static type to ask through.
        /// </summary>
        public void Dispose() { }
    }
}
