using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static bool HasComponent<T>(this Component component) where T : class => component.gameObject.HasComponent<T>();

    public static bool HasComponent<T>(this GameObject go) where T : class => go.GetComponent<T>() is not null;

    public static T GetOrAddComponent<T>(this GameObject go) where T : Component, new()
        => go.GetComponent<T>() ?? go.AddComponent<T>();
}
