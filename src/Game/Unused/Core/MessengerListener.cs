/*
 * Remembers what was subscribed at Messenger, so that Remove needs no arguments. The public Add
 * overloads all end in AddAny, which stores event, listener and permanence and then subscribes;
 * Remove hands the same three back. The static forms work on a holder field of the owner, creating
 * it on the first Add and clearing it on Remove.
 */
using System;

namespace Nimbril;

/// <summary>Holds one subscription of its owner at most, so that adding twice and removing twice do no harm.</summary>
public sealed class MessengerListener
{
    private EventID _eventID;
    private Delegate? _listener;
    private bool _permanent;
    /// <summary>
    /// Alone decides whether a subscription is held; the other fields count only while it is true.
    /// </summary>
    private bool _added;

    public bool Add(EventID eventID, Callback listener, bool permanent = false) => AddAny(eventID, listener, permanent);

    public bool Add<T>(EventID eventID, Callback<T> listener, bool permanent = false) => AddAny(eventID, listener, permanent);

    public bool Add<T1, T2>(EventID eventID, Callback<T1, T2> listener, bool permanent = false) => AddAny(eventID, listener, permanent);

    public bool Add<T1, T2, T3>(EventID eventID, Callback<T1, T2, T3> listener, bool permanent = false)
        => AddAny(eventID, listener, permanent);

    private bool AddAny(EventID eventID, Delegate listener, bool permanent)
    {
        // A second Add is refused even for another event or listener; Remove must come first.
        if (_added)
            return false;
        (_eventID, _listener, _permanent) = (eventID, listener, permanent);
        // Set before Messenger is called, so an Add on this holder from within that call would be
        // refused.
        _added = true;
        Messenger.Add(eventID, listener, permanent);
        return true;
    }

    public bool Remove()
    {
        if (!_added)
            return false;
        _added = false;
        // The listener can't be null here, since _added becomes true only after AddAny has stored
        // one.
        Messenger.Remove(_eventID, _listener!, _permanent);
        return true;
    }

    /// <summary>
    /// The holder is created even when the field was null, and stays in the caller's field for the
    /// later Remove.
    /// </summary>
    public static bool Add(ref MessengerListener? holder, EventID eventID, Callback listener, bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Add<T>(ref MessengerListener? holder, EventID eventID, Callback<T> listener, bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Add<T1, T2>(ref MessengerListener? holder, EventID eventID, Callback<T1, T2> listener, bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Add<T1, T2, T3>(ref MessengerListener? holder, EventID eventID, Callback<T1, T2, T3> listener,
        bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Remove(ref MessengerListener? holder)
    {
        if (holder is null)
            return false;
        var removed = holder.Remove();
        // The next static Add makes a new holder.
        holder = null;
        return removed;
    }
}
