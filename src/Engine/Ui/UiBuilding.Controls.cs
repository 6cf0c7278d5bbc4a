using System;
using System.Numerics;

namespace Engine;

public static partial class UiBuilding
{
    /// <summary>Writes in the object's rectangle, over its picture if it has one: a button needs no child for its label.</summary>
    public static GameObject Text(this GameObject gameObject, string text, float size = 28, Color? color = null, TextMaterial? material = null)
        => gameObject.With<UiText>(view =>
        {
            (view.Text, view.FontSize, view.Color, view.TextMaterial) = (text, size, color ?? Color.White, material);
            view.RaycastTarget = false;
        });

    public static GameObject Button(this GameObject gameObject, Action onClick) => gameObject.With<Button>(button => button.Clicked += onClick);

    /// <summary>Places the children side by side.</summary>
    public static GameObject Row(this GameObject gameObject, float spacing = 0, Anchor alignment = Anchor.Center)
        => gameObject.With<HorizontalLayout>(row => (row.Spacing, row.Alignment) = (spacing, alignment));

    /// <summary>Places the children one below the other.</summary>
    public static GameObject Column(this GameObject gameObject, float spacing = 0, Anchor alignment = Anchor.Top)
        => gameObject.With<VerticalLayout>(column => (column.Spacing, column.Alignment) = (spacing, alignment));

    /// <summary>Places the children in cells, as many in a row as fit.</summary>
    public static GameObject Grid(this GameObject gameObject, float width, float height, float spacing = 0, Anchor alignment = Anchor.Top)
        => gameObject.With<GridLayout>(grid => (grid.CellSize, grid.Spacing, grid.Alignment) = (new Vector2(width, height), new Vector2(spacing), alignment));

    /// <summary>
    /// Lets a new child, "Content", scroll up and down in the object's rectangle. It is as high as the layout that
    /// <paramref name="build"/> gives it.
    /// </summary>
    public static GameObject Scroll(this GameObject gameObject, Action<GameObject> build)
    {
        var content = gameObject.RectChild("Content", build);
        content.With<ContentSizeFitter>(fitter => fitter.FitsHeight = true);
        var rect = content.Rect!;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(0, 1), new Vector2(1, 1), new Vector2(0.5f, 1));
        (rect.SizeDelta, rect.AnchoredPosition) = (default, default);
        return gameObject.With<RectMask>().With<TouchArea>().With<ScrollRect>(scroll => scroll.Content = rect);
    }
}
