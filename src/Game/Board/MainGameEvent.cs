using Engine;

namespace Nimbril;

/// <summary>The event bus of the running level: board, entities, controls and displays meet here.</summary>
public static class MainGameEvent
{
    private static readonly PerGame<EventManager<MainGameEventID>> _events = new(() => new EventManager<MainGameEventID>());

    public static void AddListener(MainGameEventID id, Callback listener) => _events.Value.AddListener(id, listener);

    public static void AddListener<T>(MainGameEventID id, Callback<T> listener) => _events.Value.AddListener(id, listener);

    public static void AddListener<T1, T2>(MainGameEventID id, Callback<T1, T2> listener) => _events.Value.AddListener(id, listener);

    public static void RemoveListener(MainGameEventID id, Callback listener) => _events.Value.RemoveListener(id, listener);

    public static void RemoveListener<T>(MainGameEventID id, Callback<T> listener) => _events.Value.RemoveListener(id, listener);

    public static void RemoveListener<T1, T2>(MainGameEventID id, Callback<T1, T2> listener) => _events.Value.RemoveListener(id, listener);

    public static void Broadcast(MainGameEventID id) => _events.Value.Broadcast(id);

    public static void Broadcast<T>(MainGameEventID id, T arg) => _events.Value.Broadcast(id, arg);

    public static void Broadcast<T1, T2>(MainGameEventID id, T1 arg1, T2 arg2) => _events.Value.Broadcast(id, arg1, arg2);

    public static void AddTargetListener(Callback<TargetType> listener) => AddListener(MainGameEventID.TargetAchieved, listener);

    public static void RemoveTargetListener(Callback<TargetType> listener) => RemoveListener(MainGameEventID.TargetAchieved, listener);

    public static void BroadcastTarget(TargetType targetType) => Broadcast(MainGameEventID.TargetAchieved, targetType);

    public static void Clear() => _events.Value.Clear();
}
