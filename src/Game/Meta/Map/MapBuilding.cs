using System;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>Short calls for the things that stand on a map. Places and sizes are in world units.</summary>
public static class MapBuilding
{
    public static GameObject Drawn(this GameObject item, string? drawing, int order = 0) => item.With<SpriteRenderer>(picture =>
    {
        picture.Sprite = drawing is null ? null : Resources.Load<Sprite>(drawing);
        picture.SortingOrder = order;
    });

    /// <summary>A rectangle of one colour.</summary>
    public static GameObject Filled(this GameObject item, Color color, float width, float height, int order = 0)
    {
        var picture = item.Drawn("map/plain", order).GetComponent<SpriteRenderer>()!;
        (picture.Color, picture.DrawMode, picture.Size) = (color, SpriteDrawMode.Sliced, new(width, height));
        return item;
    }

    /// <summary>Heavy white letters for a ground of that colour.</summary>
    /// <param name="size">In pixels of the design.</param>
    public static GameObject Lettered(this GameObject item, float size, ColorType ground, int order = 0) => item.With<WorldText>(text =>
    {
        (text.FontSize, text.IsBold, text.Alignment) = (size, true, Anchor.Center);
        (text.TextMaterial, text.SortingOrder) = (UIFactory.GetTextMeshMaterial(ground), order);
    });

    /// <summary>Makes a button of it: it sounds, and grows under the finger.</summary>
    public static GameObject Tappable(this GameObject item, float width, float height, Action onClick)
        => item.With<BoxCollider2D>(area => area.Size = new(width, height))
            .With<Button2D>(button => button.AddListener(onClick))
            .With<ScaleButton2D>();

    /// <summary>What the map sorts as one thing, from back to front.</summary>
    public static GameObject Ordered(this GameObject item, params GameObject[] parts)
        => item.With<SagaSortingOrders>(orders => orders.SortingObjects = parts);
}
