using Engine;

namespace Nimbril;

// The order of drawing. A missing object or renderer has layer and order 0 and is left alone.
public static partial class ExtensionMethods
{
    /// <summary>What decides about an object's place: its own group or renderer, else the first group or renderer below it.</summary>
    private static ISorted? FindSorted(GameObject? go)
        => !go.Exists() ? null : go.GetComponent<SortingGroup>() ?? (ISorted?)go.GetComponent<Renderer>()
            ?? go.GetComponentInChildren<SortingGroup>() ?? (ISorted?)go.GetComponentInChildren<Renderer>();

    public static void SetSortingLayerID(this GameObject? go, int id)
    {
        if (FindSorted(go) is { } sorted)
            sorted.SortingLayerId = id;
    }

    public static void SetSortingOrder(this Renderer? renderer, int order)
    {
        if (renderer.Exists())
            renderer.SortingOrder = order;
    }

    /// <summary>Moves everything in and below the object; what a group sorts stays as it is within.</summary>
    public static void AddSortingOrder(this Transform transform, int delta)
    {
        if (transform.GetComponent<SortingGroup>() is { } group)
        {
            group.SortingOrder += delta;
            return;
        }
        if (transform.GetComponent<Renderer>() is { } renderer)
            renderer.SortingOrder += delta;
        for (var i = 0; i < transform.ChildCount; i++)
            transform.GetChild(i).AddSortingOrder(delta);
    }

    public static void AddSortingOrder(this GameObject? go, int delta) => go.OrNull()?.transform.AddSortingOrder(delta);

    public static void AddSortingOrder(this Component? component, int delta) => component.OrNull()?.transform.AddSortingOrder(delta);
}
