/*
 * Tests the event system: Messenger with its scene and permanent listeners, the MessengerListener
 * holder, and EventManager on its own. Listeners write to _calls or add to a sum, so a test can
 * compare who was called, in which order and how often. Several tests change the listeners while a
 * broadcast is under way, because game code reacting to an event may do the same.
 */
using System;
using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class MessengerTests : GameTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void A_broadcast_calls_the_list_as_it_stood_when_it_began()
    {
        Callback<int> b = value => _calls.Add("b" + value);
        Callback<int> d = value => _calls.Add("d" + value);
        Callback<int> a = value =>
        {
            _calls.Add("a" + value);
            // Both changes are made in the middle of the broadcast: b is still called this time,
            // and d has to wait for the next one.
            Messenger.RemoveListener(EventID.CoinsChanged, b);
            Messenger.AddListener(EventID.CoinsChanged, d);
        };
        Messenger.AddListener(EventID.CoinsChanged, a);
        Messenger.AddListener(EventID.CoinsChanged, b);
        EventID.CoinsChanged.Broadcast(1);
        Assert.Equal(["a1", "b1"], _calls);
        // Without this, a would run again at the second broadcast and add d a second time.
        Messenger.RemoveListener(EventID.CoinsChanged, a);
        _calls.Clear();
        EventID.CoinsChanged.Broadcast(2);
        Assert.Equal(["d2"], _calls);
    }

    [Fact]
    public void Permanent_listeners_come_last_and_outlive_clear()
    {
        Messenger.AddListener(EventID.ShowSaga, () => _calls.Add("permanent"), permanent: true);
        Messenger.AddListener(EventID.ShowSaga, () =>
        {
            _calls.Add("scene");
            // The count lets only the first broadcast add the listener. It is called in that same
            // broadcast, because the permanent listeners have their turn after the scene listeners
            // and the addition was made before it.
            if (_calls.Count == 1)
                Messenger.AddListener(EventID.ShowSaga, () => _calls.Add("late"), permanent: true);
        });
        EventID.ShowSaga.Broadcast();
        Assert.Equal(["scene", "permanent", "late"], _calls);
        Messenger.Clear();
        EventID.ShowSaga.Broadcast();
        Assert.Equal(["scene", "permanent", "late", "permanent", "late"], _calls);
    }

    [Fact]
    public void A_listener_of_another_kind_is_refused_and_changes_nothing()
    {
        Messenger.AddListener(EventID.ChangeAvatar, () => _calls.Add("called"));
        Assert.Throws<InvalidCastException>(() => Messenger.AddListener<int>(EventID.ChangeAvatar, _ => _calls.Add("wrong")));
        // The listener without arguments fixes the kind for this event, so both adding one for int
        // and broadcasting an int throw. The plain broadcast below shows that the first listener
        // is still in place.
        Assert.Throws<InvalidCastException>(() => EventID.ChangeAvatar.Broadcast(5));
        Assert.Empty(_calls);
        EventID.ChangeAvatar.Broadcast();
        Assert.Equal(["called"], _calls);
    }

    [Fact]
    public void A_holder_keeps_one_subscription()
    {
        MessengerListener? holder = null;
        Assert.True(MessengerListener.Add(ref holder, EventID.ShowSaga, () => _calls.Add("one")));
        // The holder is already filled, so Add returns false and "two" is never called. Remove
        // empties it, which is why a second Remove returns false as well.
        Assert.False(MessengerListener.Add(ref holder, EventID.ShowSaga, () => _calls.Add("two")));
        EventID.ShowSaga.Broadcast();
        Assert.True(MessengerListener.Remove(ref holder));
        Assert.False(MessengerListener.Remove(ref holder));
        EventID.ShowSaga.Broadcast();
        Assert.Equal(["one"], _calls);
    }

    [Fact]
    public void A_broadcast_allocates_nothing()
    {
        var sum = 0;
        Messenger.AddListener<int>(EventID.CoinsChanged, value => sum += value);
        MainGameEvent.AddTargetListener(_ => sum++);
        // This run lies outside the measurement, so anything set up on first use is not counted.
        // It adds 1000 and 1, which also proves that both listeners are reached.
        Run();
        Assert.Equal(1001, sum);
        Assert.Equal(0, CountAllocated(Run));

        static void Run()
        {
            Messenger.Broadcast(EventID.CoinsChanged, 1000);
            MainGameEvent.BroadcastTarget(TargetType.CollectTree);
        }
    }

    [Fact]
    public void An_event_manager_is_empty_when_its_last_listener_is_gone()
    {
        var events = new EventManager<MainGameEventID>();
        Callback listener = () => _calls.Add("called");
        events.AddListener(MainGameEventID.TargetAchieved, listener);
        // The same listener may be added twice and is then held twice. One removal takes away one
        // entry, so the broadcast still calls it once, and Empty turns true only after the second
        // removal.
        events.AddListener(MainGameEventID.TargetAchieved, listener);
        Assert.False(events.Empty);
        events.RemoveListener(MainGameEventID.TargetAchieved, listener);
        events.Broadcast(MainGameEventID.TargetAchieved);
        Assert.Equal(["called"], _calls);
        events.RemoveListener(MainGameEventID.TargetAchieved, listener);
        Assert.True(events.Empty);
    }
}
