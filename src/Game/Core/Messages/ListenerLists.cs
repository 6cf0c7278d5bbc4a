using System;

namespace Nimbril;

/// <summary>
/// One listener list an event. A list is a combined delegate: it never changes once made, so a broadcast that is
/// under way calls the list as it stood when it began. All listeners of a list take the same arguments.
/// </summary>
internal sealed class ListenerLists(int count)
{
    private readonly Delegate?[] _lists = new Delegate?[count];

    public bool IsEmpty => Array.TrueForAll(_lists, static list => list is null);

    public void Add(int index, Delegate listener) => _lists[index] = Combine(_lists[index], listener);

    public void Remove(int index, Delegate listener) => _lists[index] = Without(_lists[index], listener);

    public void Clear() => Array.Clear(_lists);

    public T? Get<T>(int index) where T : Delegate => Typed<T>(_lists[index]);

    public static Delegate Combine(Delegate? list, Delegate listener)
    {
        CheckSame(list, listener);
        return Delegate.Combine(list, listener)!;
    }

    /// <summary>Takes out the occurrence that was added last; null when nothing is left.</summary>
    public static Delegate? Without(Delegate? list, Delegate listener)
    {
        CheckSame(list, listener);
        return Delegate.Remove(list, listener);
    }

    /// <summary>The list as its caller's kind of listener; a list of another kind is an error, before anyone is called.</summary>
    public static T? Typed<T>(Delegate? list) where T : Delegate
        => list is null ? null : list as T ?? throw Mismatch(list.GetType(), typeof(T));

    private static void CheckSame(Delegate? list, Delegate listener)
    {
        if (list is not null && list.GetType() != listener.GetType())
            throw Mismatch(list.GetType(), listener.GetType());
    }

    private static InvalidCastException Mismatch(Type list, Type given)
        => new($"The event's listeners are of the kind {list}, not {given}.");
}
