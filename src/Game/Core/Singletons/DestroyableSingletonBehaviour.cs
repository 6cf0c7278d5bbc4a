using Engine;

namespace Nimbril;

/// <summary>Found or made at the first use; goes with its scene. A second one lives on, unregistered.</summary>
public abstract class DestroyableSingletonBehaviour<T> : Component where T : DestroyableSingletonBehaviour<T>, new()
{
    private static readonly PerGame<T?> instance = new();

    public static T Instance
    {
        get
        {
            if (!instance.Value.Exists())
                instance.Value = SingletonSearch.Find<T>() ?? new GameObject(typeof(T).Name).AddComponent<T>();
            return instance.Value;
        }
    }

    public static bool Active => instance.Value.Exists();

    protected override void OnCreated()
    {
        if (instance.Value.Exists())
            return;
        instance.Value = (T)this;
        OnAwake();
    }

    protected virtual void OnAwake() { }

    protected override void OnRemoved()
    {
        if (ReferenceEquals(instance.Value, this))
            instance.Value = null;
    }
}
