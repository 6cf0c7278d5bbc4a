using System;
using Engine;

namespace Nimbril;

/// <summary>Removes its object when something has finished.</summary>
public abstract class AutoDestroyBehaviour : Component
{
    /// <summary>Called just before the object is destroyed.</summary>
    public Action<GameObject>? Callback { get; set; }

    protected void OnFinished()
    {
        Callback?.Invoke(gameObject);
        gameObject.Destroy();
    }
}
