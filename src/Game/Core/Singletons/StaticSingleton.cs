using Engine;

namespace Nimbril;

/// <summary>
/// Placed by its scene, never made on demand; goes with the scene. A second one lives on, unregistered, but is woken
/// all the same.
/// </summary>
public abstract class StaticSingleton<T> : Component where T : StaticSingleton<T>
{
    private static readonly PerGame<T?> _instance = new();

    public static T? Instance => _instance.Value.OrNull();

    public static bool Active => _instance.Value.Exists();

    protected override void OnCreated()
    {
        if (!_instance.Value.Exists())
            _instance.Value = (T)this;
        OnAwake();
    }

    protected virtual void OnAwake() { }

    protected override void OnRemoved()
    {
        if (ReferenceEquals(_instance.Value, this))
            _instance.Value = null;
    }
}
