using System.Numerics;
using Engine;

namespace Nimbril;

// Showing, hiding and making scene objects. A missing object is left alone.
public static partial class ExtensionMethods
{
    public static void SetShow(this Component? component, bool show) => component.OrNull()?.gameObject.SetActive(show);

    /// <summary>A new object of the template; null without one.</summary>
    public static GameObject? Create(this GameObject? template, Transform? parent, bool worldPositionStays = false)
        => template.OrNull()?.Copy(parent, worldPositionStays);

    public static GameObject? Create(this GameObject? template, Transform? parent, Vector3 position, bool worldPositionStays = false)
    {
        var created = template.Create(parent, worldPositionStays);
        created?.transform.Position = position;
        return created;
    }

    public static GameObject? Create(this GameObject? template, Canvas canvas) => template.Create(canvas.transform);

    /// <summary>Its component of that type, if it has one.</summary>
    public static T? Create<T>(this GameObject? template, Transform? parent, bool worldPositionStays = false) where T : class
        => template.Create(parent, worldPositionStays)?.GetComponent<T>();

    public static T? Create<T>(this GameObject? template, Transform? parent, Vector3 position, bool worldPositionStays = false)
        where T : class
        => template.Create(parent, position, worldPositionStays)?.GetComponent<T>();

    public static T? Create<T>(this GameObject? template, Canvas canvas) where T : class
        => template.Create(canvas)?.GetComponent<T>();

    /// <summary>A template: made to be copied, and in no scene.</summary>
    public static bool IsPrefab(this GameObject? go) => go.Exists() && go.Scene is null;
}
