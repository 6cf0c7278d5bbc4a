/*
 * Tests what Manager does for the rest of the game: delayed calls, calls for the next update,
 * pause and quit events, key listeners, and its own survival of a scene load. The tests share the
 * pattern of registering callbacks that write to _calls, moving frames on with Step, and comparing
 * the whole list, so both order and number count. Manager.Instance is reached before the first
 * Step.
 */
using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class ManagerTests : GameTest
{
    private readonly List<string> _calls = [];

    /// <summary>
    /// A delay of zero, below zero or NaN calls once at once and ignores the repeat count. Repeat 0
    /// and 1 both mean one call, and -1 goes on without end. Over ten frames of 0.1, a delay of
    /// 0.15 fires in frames 2, 4, 6, 8 and 10, so the time left over is not carried on, and 0.01
    /// fires at most once a frame.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 1, 1)]
    [InlineData(-1, 5, 1, 1)]
    [InlineData(float.NaN, 5, 1, 1)]
    [InlineData(0.1f, 0, 0, 1)]
    [InlineData(0.1f, 1, 0, 1)]
    [InlineData(0.1f, 3, 0, 3)]
    [InlineData(0.15f, -1, 0, 5)]
    [InlineData(0.01f, -1, 0, 10)]
    public void A_delayed_call_comes_at_once_or_as_often_as_asked(float delay, int repeat, int atOnce, int afterASecond)
    {
        var count = 0;
        Step();
        Manager.Instance.DelayCall(delay, () => count++, repeat);
        Assert.Equal(atOnce, count);
        for (var i = 0; i < 10; i++)
            Step(0.1);
        Assert.Equal(afterASecond, count);
    }

    [Fact]
    public void A_kept_handle_never_stops_a_later_call()
    {
        _ = Manager.Instance;
        Step();
        var old = Manager.Instance.DelayCallReturn(0.01f, () => _calls.Add("first"));
        Step(0.05);
        var next = Manager.Instance.DelayCallReturn(0.01f, () => _calls.Add("second"));
        // The first call has already run, so its handle is out of date here, and stopping it must
        // leave the waiting second call alone.
        Manager.StopDelayCall(ref old);
        Step(0.05);
        Assert.Equal(["first", "second"], _calls);

        next = Manager.Instance.DelayCallReturn(0.01f, () => _calls.Add("third"));
        Manager.StopDelayCall(ref next);
        Assert.Null(next);
        Step(0.05);
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void A_call_for_the_next_update_waits_a_frame_when_made_in_one()
    {
        _ = Manager.Instance;
        Step();
        Manager.Instance.CallOnUpdate(() =>
        {
            _calls.Add("outer");
            Manager.Instance.CallOnUpdate(value => _calls.Add(value), "inner");
        });
        Step();
        Assert.Equal(["outer"], _calls);
        // A frame with time scale zero neither runs the waiting call nor loses it; it comes with
        // the first frame after time moves again.
        Clock.TimeScale = 0;
        Step();
        Assert.Equal(["outer"], _calls);
        Clock.TimeScale = 1;
        Step();
        Assert.Equal(["outer", "inner"], _calls);
    }

    [Fact]
    public void Pauses_count_only_while_no_ad_covers_the_game()
    {
        _ = Manager.Instance;
        Step();
        Manager.onApplicationPause += () => _calls.Add("pause");
        Manager.onApplicationResume += () => _calls.Add("resume");
        Manager.onApplicationQuit += () => _calls.Add("quit");
        // Resume needs a pause before it: the first false and the last false add nothing, while
        // two pauses in a row are both reported.
        Game.Pause(false);
        Game.Pause(true);
        Game.Pause(true);
        Game.Pause(false);
        Game.Pause(false);
        Assert.Equal(["pause", "pause", "resume"], _calls);
        // The pause under an ad is not reported, so the resume after it stays silent too, even
        // though the ad is gone by then.
        AdsManager.ShowingAd = true;
        Game.Pause(true);
        AdsManager.ShowingAd = false;
        Game.Pause(false);
        Game.Dispose();
        Assert.Equal(["pause", "pause", "resume", "quit"], _calls);
    }

    [Fact]
    public void The_newest_listener_has_the_keys()
    {
        Manager.Instance.Init(isPassedLevel1: false);
        Step();
        var a = Listen("a");
        var b = Listen("b");
        var c = Listen("c");
        Step();
        b.Destroy();
        Step();
        // A destroyed listener still gets the keys in the following Step, which gives the third
        // "c". The Step after that passes over b, already gone, and reaches a.
        c.Destroy();
        Step();
        Step();
        Assert.Equal(["c", "c", "c", "a"], _calls);
        Assert.True(a.Exists());

        KeyListener Listen(string name)
        {
            var listener = new GameObject(name).AddComponent<KeyListener>();
            listener.UpdateKeyCallback = () => _calls.Add(name);
            return listener;
        }
    }

    [Fact]
    public void A_scene_unload_drops_the_scene_listeners_but_keeps_the_manager()
    {
        Manager.Instance.Init(isPassedLevel1: false);
        Messenger.AddListener(EventID.ShowSaga, () => _calls.Add("called"));
        var manager = Manager.Instance;
        Game.Scenes.Load("Empty");
        Step();
        EventID.ShowSaga.Broadcast();
        Assert.Empty(_calls);
        Assert.Same(manager, Manager.Instance);
        // A second Manager is gone as soon as it is added, and Instance still gives the first.
        var second = new GameObject("second").AddComponent<Manager>();
        Assert.False(second.Exists());
        Assert.Same(manager, Manager.Instance);
    }

    [Scene("Empty")]
    private sealed class EmptyScene : SceneBuilder
    {
        public override void Build() { }
    }
}
