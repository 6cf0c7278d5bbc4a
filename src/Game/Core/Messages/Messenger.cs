using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// The game's global event bus. Scene listeners are dropped at each scene unload; permanent ones stay until they are
/// removed. A broadcast calls the scene listeners first, then the permanent ones, each in the order of subscribing.
/// </summary>
public static class Messenger
{
    private static readonly PerGame<ListenerLists> _sceneLists = new(() => new ListenerLists(Enum.GetValues<EventID>().Length));
    private static readonly PerGame<Dictionary<EventID, Delegate>> _permanentLists = new(() => []);

    public static void AddListener(EventID eventID, Callback listener, bool permanent = false) => Add(eventID, listener, permanent);

    public static void AddListener<T>(EventID eventID, Callback<T> listener, bool permanent = false) => Add(eventID, listener, permanent);

    public static void AddListener<T1, T2>(EventID eventID, Callback<T1, T2> listener, bool permanent = false)
        => Add(eventID, listener, permanent);

    public static void AddListener<T1, T2, T3>(EventID eventID, Callback<T1, T2, T3> listener, bool permanent = false)
        => Add(eventID, listener, permanent);

    public static void RemoveListener(EventID eventID, Callback listener, bool permanent = false) => Remove(eventID, listener, permanent);

    public static void RemoveListener<T>(EventID eventID, Callback<T> listener, bool permanent = false)
        => Remove(eventID, listener, permanent);

    public static void RemoveListener<T1, T2>(EventID eventID, Callback<T1, T2> listener, bool permanent = false)
        => Remove(eventID, listener, permanent);

    public static void RemoveListener<T1, T2, T3>(EventID eventID, Callback<T1, T2, T3> listener, bool permanent = false)
        => Remove(eventID, listener, permanent);

    internal static void Add(EventID eventID, Delegate listener, bool permanent)
    {
        if (!permanent)
            _sceneLists.Value.Add((int)eventID, listener);
        else
            _permanentLists.Value[eventID] = ListenerLists.Combine(_permanentLists.Value.GetValueOrDefault(eventID), listener);
    }

    internal static void Remove(EventID eventID, Delegate listener, bool permanent)
    {
        if (!permanent)
            _sceneLists.Value.Remove((int)eventID, listener);
        else if (!_permanentLists.Value.TryGetValue(eventID, out var list))
            return;
        else if (ListenerLists.Without(list, listener) is { } rest)
            _permanentLists.Value[eventID] = rest;
        else
            _permanentLists.Value.Remove(eventID);
    }

    public static void Broadcast(EventID eventID)
    {
        Scene<Callback>(eventID)?.Invoke();
        Permanent<Callback>(eventID)?.Invoke();
    }

    public static void Broadcast<T>(EventID eventID, T arg)
    {
        Scene<Callback<T>>(eventID)?.Invoke(arg);
        Permanent<Callback<T>>(eventID)?.Invoke(arg);
    }

    public static void Broadcast<T1, T2>(EventID eventID, T1 arg1, T2 arg2)
    {
        Scene<Callback<T1, T2>>(eventID)?.Invoke(arg1, arg2);
        Permanent<Callback<T1, T2>>(eventID)?.Invoke(arg1, arg2);
    }

    public static void Broadcast<T1, T2, T3>(EventID eventID, T1 arg1, T2 arg2, T3 arg3)
    {
        Scene<Callback<T1, T2, T3>>(eventID)?.Invoke(arg1, arg2, arg3);
        Permanent<Callback<T1, T2, T3>>(eventID)?.Invoke(arg1, arg2, arg3);
    }

    private static T? Scene<T>(EventID eventID) where T : Delegate => _sceneLists.Value.Get<T>((int)eventID);

    private static T? Permanent<T>(EventID eventID) where T : Delegate
        => ListenerLists.Typed<T>(_permanentLists.Value.GetValueOrDefault(eventID));

    /// <summary>Drops every scene listener, also those of objects that live on.</summary>
    public static void Clear() => _sceneLists.Value.Clear();
}
