using System;
using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class MessengerTests : GameTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void ABroadcastCallsTheListAsItStoodWhenItBegan()
    {
        Callback<int> b = value => calls.Add("b" + value);
        Callback<int> d = value => calls.Add("d" + value);
        Callback<int> a = value =>
        {
            calls.Add("a" + value);
            Messenger.RemoveListener(EventID.CoinsChanged, b);
            Messenger.AddListener(EventID.CoinsChanged, d);
        };
        Messenger.AddListener(EventID.CoinsChanged, a);
        Messenger.AddListener(EventID.CoinsChanged, b);
        EventID.CoinsChanged.Broadcast(1);
        Assert.Equal(["a1", "b1"], calls);
        Messenger.RemoveListener(EventID.CoinsChanged, a);
        calls.Clear();
        EventID.CoinsChanged.Broadcast(2);
        Assert.Equal(["d2"], calls);
    }

    [Fact]
    public void PermanentListenersComeLastAndOutliveClear()
    {
        Messenger.AddListener(EventID.ShowSaga, () => calls.Add("permanent"), permanent: true);
        Messenger.AddListener(EventID.ShowSaga, () =>
        {
            calls.Add("scene");
            if (calls.Count == 1)
                Messenger.AddListener(EventID.ShowSaga, () => calls.Add("late"), permanent: true);
        });
        EventID.ShowSaga.Broadcast();
        Assert.Equal(["scene", "permanent", "late"], calls);
        Messenger.Clear();
        EventID.ShowSaga.Broadcast();
        Assert.Equal(["scene", "permanent", "late", "permanent", "late"], calls);
    }

    [Fact]
    public void AListenerOfAnotherKindIsRefusedAndChangesNothing()
    {
        Messenger.AddListener(EventID.ChangeAvatar, () => calls.Add("called"));
        Assert.Throws<InvalidCastException>(() => Messenger.AddListener<int>(EventID.ChangeAvatar, _ => calls.Add("wrong")));
        Assert.Throws<InvalidCastException>(() => EventID.ChangeAvatar.Broadcast(5));
        Assert.Empty(calls);
        EventID.ChangeAvatar.Broadcast();
        Assert.Equal(["called"], calls);
    }

    [Fact]
    public void AHolderKeepsOneSubscription()
    {
        MessengerListener? holder = null;
        Assert.True(MessengerListener.Add(ref holder, EventID.ShowSaga, () => calls.Add("one")));
        Assert.False(MessengerListener.Add(ref holder, EventID.ShowSaga, () => calls.Add("two")));
        EventID.ShowSaga.Broadcast();
        Assert.True(MessengerListener.Remove(ref holder));
        Assert.False(MessengerListener.Remove(ref holder));
        EventID.ShowSaga.Broadcast();
        Assert.Equal(["one"], calls);
    }

    [Fact]
    public void ABroadcastAllocatesNothing()
    {
        var sum = 0;
        Messenger.AddListener<int>(EventID.CoinsChanged, value => sum += value);
        MainGameEvent.AddTargetListener(_ => sum++);
        Run();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal(2002, sum);

        static void Run()
        {
            Messenger.Broadcast(EventID.CoinsChanged, 1000);
            MainGameEvent.BroadcastTarget(TargetType.CollectTree);
        }
    }

    [Fact]
    public void AnEventManagerIsEmptyWhenItsLastListenerIsGone()
    {
        var events = new EventManager<MainGameEventID>();
        Callback listener = () => calls.Add("called");
        events.AddListener(MainGameEventID.TargetAchieved, listener);
        events.AddListener(MainGameEventID.TargetAchieved, listener);
        Assert.False(events.Empty);
        events.RemoveListener(MainGameEventID.TargetAchieved, listener);
        events.Broadcast(MainGameEventID.TargetAchieved);
        Assert.Equal(["called"], calls);
        events.RemoveListener(MainGameEventID.TargetAchieved, listener);
        Assert.True(events.Empty);
    }
}
