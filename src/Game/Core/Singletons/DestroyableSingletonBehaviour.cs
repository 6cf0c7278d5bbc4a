/*
 * Keeps one registered component for each type T. Instance returns it, or else searches for one
 * and then makes one; OnCreated registers a component that arrives first, and OnRemoved clears the
 * entry again.
 */
using Engine;

namespace Nimbril;

/// <summary>Found or made at the first use; goes with its scene. A second one lives on, unregistered.</summary>
public abstract class DestroyableSingletonBehaviour<T> : Component where T : DestroyableSingletonBehaviour<T>, new()
{
    private static readonly PerGame<T?> _instance = new();

    public static T Instance
    {
        get
        {
            if (!_instance.Value.Exists())
                _instance.Value = SingletonSearch.Find<T>() ?? new GameObject(typeof(T).Name).AddComponent<T>();
            return _instance.Value;
        }
    }

    public static bool Active => _instance.Value.Exists();

    protected override void OnCreated()
    {
        // A second component stops here, so its OnAwake is not called.
        if (_instance.Value.Exists())
            return;
        _instance.Value = (T)this;
        OnAwake();
    }

    protected virtual void OnAwake() { }

    protected override void OnRemoved()
    {
        // An unregistered second one must not clear the entry of the first when it goes.
        if (ReferenceEquals(_instance.Value, this))
            _instance.Value = null;
    }
}
