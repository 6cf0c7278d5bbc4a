/*
 * Looks up a component, and gives null when OrNull yields no object.
 */
using Engine;

namespace Pellwright;

public static partial class Helper
{
    public static T? GetComponent<T>(GameObject? gameObject) where T : class => gameObject.OrNull()?.GetComponent<T>();
}
