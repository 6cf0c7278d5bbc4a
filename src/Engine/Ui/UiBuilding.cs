using System.Numerics;

namespace Engine;

/// <summary>
/// Short calls for building screens. They chain on the object that they change, in any order:
/// <code>
/// panel.RectChild("Title").Text("Settings", 48).Anchored(Anchor.Top, 0, -20);
/// panel.RectChild("Close").Image("ui/button-red").Sized(84, 78).Anchored(Anchor.TopRight).Button(Close);
/// </code>
/// Sizes and places are in pixels of the design, which is 720 wide and 1280 high.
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

    /// <summary>The place about which it turns and grows, and which stays where it is when a layout sizes it.</summary>
    public static GameObject Pivoted(this GameObject gameObject, Anchor pivot)
    {
        var rect = gameObject.Rect!;
        var moved = pivot.Fraction() - rect.Pivot;
        rect.Pivot += moved;
        rect.AnchoredPosition += moved * rect.Size;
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
