/*
 * Keeps one registered component for each type T across scene changes. Instance returns the
 * registered one, or else searches, or else makes an object and keeps it; OnCreated registers the
 * first to arrive and destroys the object of a later one.
 */
using Engine;

namespace Nimbril;

/// <summary>Found or made at the first use; outlives every scene. A second one removes itself with its object.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static readonly PerGame<T?> _instance = new();

    public static T Instance
    {
        get
        {
            if (_instance.Value.Exists())
                return _instance.Value;
            if (SingletonSearch.Find<T>() is { } found)
                return _instance.Value = found;
            var made = new GameObject(typeof(T).Name).AddComponent<T>();
            made.gameObject.KeepAcrossScenes();
            return _instance.Value = made;
        }
    }

    /// <summary>Whether there is one; never makes it.</summary>
    public static bool Active => _instance.Value.Exists();

    protected override void OnCreated()
    {
        if (!_instance.Value.Exists())
        {
            _instance.Value = (T)this;
            // Only a root object is kept here; a child is left to whatever happens to its parent.
            if (transform.Parent is null)
                gameObject.KeepAcrossScenes();
            OnAwake();
        }
        else if (!ReferenceEquals(_instance.Value, this))
        {
            gameObject.Destroy();
        }
    }

    protected virtual void OnAwake() { }

    protected override void OnRemoved()
    {
        // A duplicate that was just destroyed passes through here too and must leave the
        // registered one in place.
        if (ReferenceEquals(_instance.Value, this))
            _instance.Value = null;
    }
}
