using System.Collections.Generic;
using Engine;

namespace Pellwright;

/// <summary>A component that looks others up with short calls.</summary>
public abstract class GetComponentHelper : Component
{
    protected static T? GetComponent<T>(ref T? cache, GameObject? gameObject) where T : class => Helper.GetComponent(ref cache, gameObject);

    protected static T? GetComponent<T>(IGetComponent? source) where T : class => Helper.GetComponent<T>(source);

    protected static T? GetComponent<T>(GameObject? gameObject) where T : class => Helper.GetComponent<T>(gameObject);

    protected static T[]? GetComponents<T>(ref T[]? cache, GameObject? gameObject) where T : class
        => Helper.GetComponents(ref cache, gameObject);

    protected static T[]? GetComponents<T>(GameObject? gameObject) where T : class => Helper.GetComponents<T>(gameObject);

    protected static T? ForceGet<T>(IReadOnlyList<T>? items, int index) => Helper.ForceGet(items, index);
}
