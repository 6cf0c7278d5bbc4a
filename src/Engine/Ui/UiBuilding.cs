using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Short calls for building screens. They chain on the object that they change, in any order; <c>RectChild</c> goes on
/// with the child.
/// <code>
/// var panel = screen.RectChild("Settings").Image("ui/panel").Sized(580, 640);
/// panel.RectChild("Title").Text("Settings", 48, ink).Anchored(Anchor.Top, 0, -20);
/// panel.RectChild("Close").Image("ui/button-red").Sized(76, 78).Anchored(Anchor.TopRight, 18, 18).Button(Close);
/// panel.RectChild("Levels").Stretched(40, 100, 40, 40).Scroll(list =&gt;
/// {
///     list.Column(spacing: 12);
///     foreach (var level in levels)
///         list.RectChild(level.Name, row =&gt; BuildRow(row, level));
/// });
/// </code>
/// Sizes and places are in pixels of the design, 720 wide and 1280 high, y up; a canvas with a <see cref="CanvasScaler"/>
/// fits it into every window. What comes later in the tree is drawn above, and touched first. A picture or a text brings
/// its own size until the object gets one. What is to be copied is built in a callback, as the row is here.
/// </summary>
public static partial class UiBuilding
{
    public static GameObject Sized(this GameObject gameObject, float width, float height)
    {
        var rect = gameObject.Rect!;
        var grown = new Vector2(width, height) - rect.Size;
        rect.Size += grown;
        rect.AnchoredPosition += grown * (rect.Pivot - rect.AnchorMin);
        return gameObject;
    }

    /// <summary>
    /// Holds the object by one of its nine places at the same place of its parent, moved by so much: Top with y = -20
    /// is 20 below the upper edge. It still turns and grows about its middle.
    /// </summary>
    public static GameObject Anchored(this GameObject gameObject, Anchor anchor, float x = 0, float y = 0)
    {
        var rect = gameObject.Rect!;
        var place = anchor.Fraction();
        (rect.AnchorMin, rect.AnchorMax) = (place, place);
        rect.AnchoredPosition = new Vector2(x, y) + rect.Size * (rect.Pivot - place);
        return gameObject;
    }

    /// <summary>Fills the parent but for the margins.</summary>
    public static GameObject Stretched(this GameObject gameObject, float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        gameObject.Rect!.Stretch(left, top, right, bottom);
        return gameObject;
    }

    /// <summary>
    /// Places it in one way while the window is upright and in another while it is wide, also when that changes later. Only the
    /// place and the size should differ: what is animated moves inside of it.
    /// <code>
    /// var frame = canvas.RectChild("Frame").With&lt;WideFrame&gt;();
    /// frame.RectChild("Moves").Image("ui/panel-blue").Sized(132, 140).Placed(
    ///     upright: static panel => panel.Anchored(Anchor.TopLeft, 14, -10),
    ///     wide: static panel => panel.Anchored(Anchor.Left, 40, 300));
    /// </code>
    /// </summary>
    public static GameObject Placed(this GameObject gameObject, Action<GameObject> upright, Action<GameObject> wide)
    {
        var placement = gameObject.AddComponent<Placement>();
        (placement.Upright, placement.Wide) = (upright, wide);
        placement.Apply();
        return gameObject;
    }

    /// <summary>The place about which it turns and grows, and which stays where it is when a layout sizes it.</summary>
    public static GameObject Pivoted(this GameObject gameObject, Anchor pivot)
    {
        var rect = gameObject.Rect!;
        var moved = pivot.Fraction() - rect.Pivot;
        rect.Pivot += moved;
        rect.AnchoredPosition += moved * rect.SizeDelta;
        return gameObject;
    }

    /// <summary>Shows a drawing by its path below assets/art, in its own size unless the object has got one.</summary>
    public static GameObject Image(this GameObject gameObject, string path) => gameObject.Image(Resources.Load<Sprite>(path));

    public static GameObject Image(this GameObject gameObject, Sprite? sprite)
    {
        var image = gameObject.AddComponent<Image>();
        image.Sprite = sprite;
        if (sprite is { Border.IsEmpty: false })
            image.Type = ImageType.Sliced;
        return gameObject.SizedBy(image);
    }

    /// <summary>As large as what it shows, until it gets a size of its own.</summary>
    private static GameObject SizedBy(this GameObject gameObject, IContentSize content)
    {
        if (gameObject.Rect is { HasSize: false } rect && content.PreferredWidth is > 0 and var width)
        {
            gameObject.Sized(width, content.PreferredHeight);
            rect.HasSize = false;
        }
        return gameObject;
    }

    /// <summary>Fills the rectangle with a plain colour.</summary>
    public static GameObject Image(this GameObject gameObject, Color color)
    {
        gameObject.AddComponent<Image>().Color = color;
        return gameObject;
    }
}
