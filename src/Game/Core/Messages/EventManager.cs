using System;
using System.Runtime.CompilerServices;

namespace Nimbril;

/// <summary>
/// An event bus over an enumeration of its owner's choice, whose members count from 0 without gaps. Only its owner
/// clears it.
/// </summary>
public sealed class EventManager<TEvent> where TEvent : struct, Enum
{
    private readonly ListenerLists _lists = new(Enum.GetValues<TEvent>().Length);

    public bool Empty => _lists.IsEmpty;

    public void AddListener(TEvent id, Callback listener) => _lists.Add(Index(id), listener);

    public void AddListener<T>(TEvent id, Callback<T> listener) => _lists.Add(Index(id), listener);

    public void AddListener<T1, T2>(TEvent id, Callback<T1, T2> listener) => _lists.Add(Index(id), listener);

    public void AddListener<T1, T2, T3>(TEvent id, Callback<T1, T2, T3> listener) => _lists.Add(Index(id), listener);

    public void RemoveListener(TEvent id, Callback listener) => _lists.Remove(Index(id), listener);

    public void RemoveListener<T>(TEvent id, Callback<T> listener) => _lists.Remove(Index(id), listener);

    public void RemoveListener<T1, T2>(TEvent id, Callback<T1, T2> listener) => _lists.Remove(Index(id), listener);

    public void RemoveListener<T1, T2, T3>(TEvent id, Callback<T1, T2, T3> listener) => _lists.Remove(Index(id), listener);

    public void Broadcast(TEvent id) => _lists.Get<Callback>(Index(id))?.Invoke();

    public void Broadcast<T>(TEvent id, T arg) => _lists.Get<Callback<T>>(Index(id))?.Invoke(arg);

    public void Broadcast<T1, T2>(TEvent id, T1 arg1, T2 arg2) => _lists.Get<Callback<T1, T2>>(Index(id))?.Invoke(arg1, arg2);

    public void Broadcast<T1, T2, T3>(TEvent id, T1 arg1, T2 arg2, T3 arg3)
        => _lists.Get<Callback<T1, T2, T3>>(Index(id))?.Invoke(arg1, arg2, arg3);

    public void Clear() => _lists.Clear();

    /// <summary>The value without boxing; every enumeration of events is an int.</summary>
    private static int Index(TEvent id) => Unsafe.As<TEvent, int>(ref id);
}
