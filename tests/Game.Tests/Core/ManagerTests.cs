using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class ManagerTests : GameTest
{
    private readonly List<string> calls = [];

    [Theory]
    [InlineData(0, 5, 1, 1)]
    [InlineData(-1, 5, 1, 1)]
    [InlineData(float.NaN, 5, 1, 1)]
    [InlineData(0.1f, 0, 0, 1)]
    [InlineData(0.1f, 1, 0, 1)]
    [InlineData(0.1f, 3, 0, 3)]
    [InlineData(0.15f, -1, 0, 5)]
    [InlineData(0.01f, -1, 0, 10)]
    public void ADelayedCallComesAtOnceOrAsOftenAsAsked(float delay, int repeat, int atOnce, int afterASecond)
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
    public void AKeptHandleNeverStopsALaterCall()
    {
        _ = Manager.Instance;
        Step();
        var old = Manager.Instance.DelayCallReturn(0.01f, () => calls.Add("first"));
        Step(0.05);
        var next = Manager.Instance.DelayCallReturn(0.01f, () => calls.Add("second"));
        Manager.StopDelayCall(ref old);
        Step(0.05);
        Assert.Equal(["first", "second"], calls);

        next = Manager.Instance.DelayCallReturn(0.01f, () => calls.Add("third"));
        Manager.StopDelayCall(ref next);
        Assert.Null(next);
        Step(0.05);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void ACallForTheNextUpdateWaitsAFrameWhenMadeInOne()
    {
        _ = Manager.Instance;
        Step();
        Manager.Instance.CallOnUpdate(() =>
        {
            calls.Add("outer");
            Manager.Instance.CallOnUpdate(value => calls.Add(value), "inner");
        });
        Step();
        Assert.Equal(["outer"], calls);
        Clock.TimeScale = 0;
        Step();
        Assert.Equal(["outer"], calls);
        Clock.TimeScale = 1;
        Step();
        Assert.Equal(["outer", "inner"], calls);
    }

    [Fact]
    public void PausesCountOnlyWhileNoAdCoversTheGame()
    {
        _ = Manager.Instance;
        Step();
        Manager.onApplicationPause += () => calls.Add("pause");
        Manager.onApplicationResume += () => calls.Add("resume");
        Manager.onApplicationQuit += () => calls.Add("quit");
        Game.Pause(false);
        Game.Pause(true);
        Game.Pause(true);
        Game.Pause(false);
        Game.Pause(false);
        Assert.Equal(["pause", "pause", "resume"], calls);
        AdsManager.ShowingAd = true;
        Game.Pause(true);
        AdsManager.ShowingAd = false;
        Game.Pause(false);
        Game.Dispose();
        Assert.Equal(["pause", "pause", "resume", "quit"], calls);
    }

    [Fact]
    public void TheNewestListenerHasTheKeys()
    {
        Manager.Instance.Init(isPassedLevel1: false);
        Step();
        var a = Listen("a");
        var b = Listen("b");
        var c = Listen("c");
        Step();
        b.Destroy();
        Step();
        c.Destroy();
        Step();
        Step();
        Assert.Equal(["c", "c", "c", "a"], calls);
        Assert.True(a.Exists());

        KeyListener Listen(string name)
        {
            var listener = new GameObject(name).AddComponent<KeyListener>();
            listener.UpdateKeyCallback = () => calls.Add(name);
            return listener;
        }
    }

    [Fact]
    public void ASceneUnloadDropsTheSceneListenersButKeepsTheManager()
    {
        Manager.Instance.Init(isPassedLevel1: false);
        Messenger.AddListener(EventID.ShowSaga, () => calls.Add("called"));
        var manager = Manager.Instance;
        Game.Scenes.Load("Empty");
        Step();
        EventID.ShowSaga.Broadcast();
        Assert.Empty(calls);
        Assert.Same(manager, Manager.Instance);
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
