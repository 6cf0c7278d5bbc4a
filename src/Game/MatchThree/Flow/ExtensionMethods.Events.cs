using Nimbril;

namespace MatchThree;

/// <content>Listening to an event, and telling it, by its id.</content>
public static partial class ExtensionMethods
{
    public static void AddEventListener(this MainGameEventID id, Callback listener) => GameManager.Events?.AddListener(id, listener);

    public static void AddEventListener<T>(this MainGameEventID id, Callback<T> listener) => GameManager.Events?.AddListener(id, listener);

    public static void RemoveEventListener(this MainGameEventID id, Callback listener) => GameManager.Events?.RemoveListener(id, listener);

    public static void RemoveEventListener<T>(this MainGameEventID id, Callback<T> listener)
        => GameManager.Events?.RemoveListener(id, listener);

    public static void BroadcastEvent(this MainGameEventID id) => GameManager.Events?.Broadcast(id);

    public static void BroadcastEvent<T>(this MainGameEventID id, T value) => GameManager.Events?.Broadcast(id, value);
}
