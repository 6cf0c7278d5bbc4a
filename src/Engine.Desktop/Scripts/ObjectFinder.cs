/*
 * Turns a name, or a path of names, into a point in the window. FindOnScreen walks the active
 * scene and then the kept one, drops what does not match, and turns the middle of the rest into
 * pixels. The last one inside the window wins, as later in the walk counts as further in front.
 * Nothing is remembered between calls.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Engine.Desktop;

/// <summary>Finds what a person would point at.</summary>
internal static class ObjectFinder
{
    /// <summary>
    /// The middle, in pixels, of the foremost active object of that name whose middle is in the window. "Shop/Close"
    /// finds the Close below a Shop, however deep.
    /// </summary>
    public static Vector2? FindOnScreen(string name)
    {
        if (Camera.Main is not { } camera)
            return null;
        var names = name.Split('/');
        var scenes = Game.Current.Scenes;
        return scenes.Active.Roots.Concat(scenes.Kept.Roots).SelectMany(Tree)
            .Where(found => IsNamed(found, names))
            .Select(found => MiddleOf(found) is { } middle ? camera.WorldToScreen(middle) : (Vector2?)null)
            .LastOrDefault(IsInWindow);
    }

    private static bool IsNamed(GameObject found, ReadOnlySpan<string> names)
    {
        if (found.Name != names[^1])
            return false;
        names = names[..^1];
        // Climbs with the names still to be met, the innermost first, and skips parents between
        // them: for "Shop/Close", a Close in a Panel in a Shop passes Panel, meets Shop and leaves
        // none.
        for (var above = found.transform.Parent; above is not null && names.Length > 0; above = above.Parent)
        {
            if (above.Name == names[^1])
                names = names[..^1];
        }
        return names.Length == 0;
    }

    private static IEnumerable<GameObject> Tree(GameObject root)
    {
        // Ends the whole branch, so nothing below an inactive object is found.
        if (!root.ActiveInHierarchy || !root.Exists())
            yield break;
        yield return root;
        for (var i = 0; i < root.transform.ChildCount; i++)
        {
            foreach (var below in Tree(root.transform.GetChild(i).gameObject))
                yield return below;
        }
    }

    private static Vector3? MiddleOf(GameObject found)
    {
        if (found.GetComponent<IScriptTarget>() is { } target)
            return target.Place;
        if (found.Rect is { } rect)
            return rect.ToWorld(new Vector3(rect.Rect.Center, 0));
        return found.GetComponent<Collider2D>() is { } shape ? new Vector3(shape.Bounds.Center, 0) : found.transform.Position;
    }

    /// <summary>
    /// Null fails the pattern. The far edges are outside: in a width of 800, 799 is in and 800 is
    /// not.
    /// </summary>
    private static bool IsInWindow(Vector2? place)
        => place is { X: >= 0, Y: >= 0 } inside && inside.X < Screen.Width && inside.Y < Screen.Height;
}
