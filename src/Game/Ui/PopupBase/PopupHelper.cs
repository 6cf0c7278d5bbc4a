/*
 * Keeps the listeners in a Hub and hands them the type of the popup. Those for one kind stand in
 * dictionaries under that type, those for any kind in two delegates of their own. The two are
 * posted separately: PostEventOpenPopupListner doesn't reach OnAnyPopupOpen, so telling both takes
 * two calls.
 */
using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// Tells who wants to know that a popup opens or has closed, one kind or any. Listeners live as long as the game: take
/// yours out when you go.
/// </summary>
public static class PopupHelper
{
    private static readonly PerGame<Hub> _hub = new(() => new Hub());

    public static event Callback<Type>? OnAnyPopupOpen
    {
        add => _hub.Value.AnyOpen += value;
        remove => _hub.Value.AnyOpen -= value;
    }

    public static event Callback<Type>? OnAnyPopupClose
    {
        add => _hub.Value.AnyClose += value;
        remove => _hub.Value.AnyClose -= value;
    }

    public static void AddOpenPopupListner(Type popupType, Callback<Type> callback) => Add(_hub.Value.Open, popupType, callback);

    public static void RemoveOpenPopupListner(Type popupType, Callback<Type> callback) => Remove(_hub.Value.Open, popupType, callback);

    public static void AddClosePopupListner(Type popupType, Callback<Type> callback) => Add(_hub.Value.Close, popupType, callback);

    public static void RemoveClosePopupListner(Type popupType, Callback<Type> callback) => Remove(_hub.Value.Close, popupType, callback);

    /// <summary>
    /// Looks for exactly this type, not for its base types or interfaces. Without listeners nothing
    /// happens; otherwise they run one after another before the call returns.
    /// </summary>
    public static void PostEventOpenPopupListner(Type popupType) => _hub.Value.Open.GetValueOrDefault(popupType)?.Invoke(popupType);

    public static void PostEventClosePopupListner(Type popupType) => _hub.Value.Close.GetValueOrDefault(popupType)?.Invoke(popupType);

    public static void PostEventOnAnyPopupOpen(Type popupType) => _hub.Value.AnyOpen?.Invoke(popupType);

    public static void PostEventOnAnyPopupClose(Type popupType) => _hub.Value.AnyClose?.Invoke(popupType);

    /// <summary>
    /// The first callback of a type is added to null, which gives the callback itself. Added twice,
    /// it is called twice.
    /// </summary>
    private static void Add(Dictionary<Type, Callback<Type>?> listeners, Type popupType, Callback<Type> callback)
        => listeners[popupType] = listeners.GetValueOrDefault(popupType) + callback;

    /// <summary>
    /// Takes out one entry: added twice and removed once, a callback is still called once. It must
    /// be the same method on the same object. After the last one null stays under the type, which
    /// posting and adding both accept.
    /// </summary>
    private static void Remove(Dictionary<Type, Callback<Type>?> listeners, Type popupType, Callback<Type> callback)
    {
        if (listeners.TryGetValue(popupType, out var known))
            listeners[popupType] = known - callback;
    }

    private sealed class Hub
    {
        public Dictionary<Type, Callback<Type>?> Open { get; } = [];

        public Dictionary<Type, Callback<Type>?> Close { get; } = [];

        public Callback<Type>? AnyOpen { get; set; }

        public Callback<Type>? AnyClose { get; set; }
    }
}
