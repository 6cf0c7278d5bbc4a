/*
 * Matches each Messenger.Add with a Messenger.Remove of the same arguments, by remembering what
 * was registered. The Add overloads all end in AddAny, which stores the event, the delegate and
 * the permanent flag; Remove hands the same three back. The static versions work on a variable of
 * the owner, which they fill at the first Add and set to null at Remove.
 */
using System;

namespace Nimbril;

/// <summary>Holds one subscription of its owner at most, so that adding twice and removing twice do no harm.</summary>
public sealed class MessengerListener
{
    private EventID eventID;
    private Delegate? listener;
    private bool permanent;
    /// <summary>
    /// Alone tells whether a subscription is held: the other three fields keep their old values
    /// after Remove.
    /// </summary>
    private bool added;

    public bool Add(EventID eventID, Callback listener, bool permanent = false) => AddAny(eventID, listener, permanent);

    public bool Add<T>(EventID eventID, Callback<T> listener, bool permanent = false) => AddAny(eventID, listener, permanent);

    public bool Add<T1, T2>(EventID eventID, Callback<T1, T2> listener, bool permanent = false) => AddAny(eventID, listener, permanent);

    public bool Add<T1, T2, T3>(EventID eventID, Callback<T1, T2, T3> listener, bool permanent = false)
        => AddAny(eventID, listener, permanent);

    private bool AddAny(EventID eventID, Delegate listener, bool permanent)
    {
        // A different event or listener is refused too while one is held; to switch, call Remove
        // first.
        if (added)
            return false;
        (this.eventID, this.listener, this.permanent) = (eventID, listener, permanent);
        added = true;
        Messenger.Add(eventID, listener, permanent);
        return true;
    }

    public bool Remove()
    {
        if (!added)
            return false;
        // Cleared before the call, so that a Remove coming from within it finds nothing left to
        // do.
        added = false;
        Messenger.Remove(eventID, listener!, permanent);
        return true;
    }

    public static bool Add(ref MessengerListener? holder, EventID eventID, Callback listener, bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Add<T>(ref MessengerListener? holder, EventID eventID, Callback<T> listener, bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Add<T1, T2>(ref MessengerListener? holder, EventID eventID, Callback<T1, T2> listener, bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Add<T1, T2, T3>(ref MessengerListener? holder, EventID eventID, Callback<T1, T2, T3> listener, bool permanent = false)
        => (holder ??= new MessengerListener()).AddAny(eventID, listener, permanent);

    public static bool Remove(ref MessengerListener? holder)
    {
        // An owner that never added anything can call this without a check of its own.
        if (holder is null)
            return false;
        var removed = holder.Remove();
        holder = null;
        return removed;
    }
}
