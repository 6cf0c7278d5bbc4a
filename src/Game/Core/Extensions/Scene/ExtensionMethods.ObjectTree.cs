using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

// Finding objects by name, and walking a tree: an object first, then each child's tree in order.
public static partial class ExtensionMethods
{
    public static GameObject GetParent(this GameObject go) => go.transform.Parent!.gameObject;

    /// <summary>The first child of that name; only active ones count unless <paramref name="includeInactive"/>.</summary>
    public static Transform? GetChild(this Transform transform, string name, bool includeInactive = false)
    {
        for (var i = 0; i < transform.ChildCount; i++)
        {
            if (IsMatch(transform.GetChild(i).gameObject, name, includeInactive))
                return transform.GetChild(i);
        }
        return null;
    }

    public static GameObject? GetChild(this GameObject? go, string name, bool includeInactive = false)
        => go.OrNull()?.transform.GetChild(name, includeInactive)?.gameObject;

    /// <summary>One name for each level, inactive objects included.</summary>
    public static Transform? GetChild(this Transform transform, IReadOnlyList<string> path)
    {
        var found = transform;
        for (var i = 0; i < path.Count && found is not null; i++)
            found = found.GetChild(path[i], includeInactive: true);
        return found;
    }

    public static GameObject? GetChild(this GameObject go, IReadOnlyList<string> path) => go.transform.GetChild(path)?.gameObject;

    /// <summary>The nearest descendant of that name. It may stand below inactive ones.</summary>
    public static Transform? GetChildBFS(this Transform transform, string name, bool includeInactive = false)
        => GetChildBFS(new Queue<Transform>([transform]), name, includeInactive);

    public static GameObject? GetChildBFS(this GameObject? go, string name, bool includeInactive = false)
        => go.OrNull()?.transform.GetChildBFS(name, includeInactive)?.gameObject;

    /// <summary>Searches the children of the queue's objects, then their children, and so on.</summary>
    public static Transform? GetChildBFS(this Queue<Transform> queue, string name, bool includeInactive = false)
    {
        while (queue.TryDequeue(out var transform))
        {
            if (transform.GetChild(name, includeInactive) is { } found)
                return found;
            for (var i = 0; i < transform.ChildCount; i++)
                queue.Enqueue(transform.GetChild(i));
        }
        return null;
    }

    private static bool IsMatch(GameObject go, string name, bool includeInactive)
        => go.Exists() && go.Name == name && (includeInactive || go.ActiveSelf);

    public static void TraverseGameObjects(this GameObject go, Action<GameObject> callback)
        => go.transform.BrowseTransforms(transform => callback(transform.gameObject));

    public static void BrowseTransforms(this Transform transform, Action<Transform> callback)
    {
        callback(transform);
        for (int i = 0, count = transform.ChildCount; i < count; i++)
            transform.GetChild(i).BrowseTransforms(callback);
    }

    public static void DestroyChildren(this Transform transform)
    {
        for (var i = transform.ChildCount - 1; i >= 0; i--)
            transform.GetChild(i).gameObject.Destroy();
    }
}
