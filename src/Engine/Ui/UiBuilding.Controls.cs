using System;
using System.Numerics;

namespace Engine;

public static partial class UiBuilding
{
    /// <summary>
    /// Writes in the object, over its picture if it has one. In an object with a size the text wraps, and shrinks when it
    /// is too long all the same, as it may be in another language.
    /// </summary>
    public static GameObject Text(this GameObject gameObject, string text, float size, Color color, Anchor alignment = Anchor.Center)
        => gameObject.Text(text, size, color, null, alignment);

    /// <summary>The same in heavy white letters with the outline of the material.</summary>
    public static GameObject Text(this GameObject gameObject, string text, float size, TextMaterial material,
        Anchor alignment = Anchor.Center)
        => gameObject.Text(text, size, Color.White, material, alignment);

    private static GameObject Text(this GameObject gameObject, string text, float size, Color color,
        TextMaterial? material, Anchor alignment)
    {
        var view = gameObject.AddComponent<UiText>();
        (view.Text, view.FontSize, view.AutoSize, view.Alignment) = (text, size, true, alignment);
        (view.Color, view.TextMaterial, view.IsBold, view.RaycastTarget) = (color, material, material is not null, false);
        return gameObject.SizedBy(view);
    }

    /// <summary>Calls back when the object is tapped; its drawing gives way to the one with "-pressed" behind the name.</summary>
    public static GameObject Button(this GameObject gameObject, Action onClick)
        => gameObject.With<Button>(button => button.Clicked += onClick);

    /// <summary>
    /// Fills the upper side of a button's plate, which is a little above the middle of the drawing: for labels and icons.
    /// </summary>
    public static GameObject OnPlate(this GameObject gameObject)
    {
        gameObject.Stretched();
        gameObject.Rect!.AnchorMin = new Vector2(0, 0.12f);
        return gameObject;
    }

    /// <summary>Places the children side by side.</summary>
    public static GameObject Row(this GameObject gameObject, float spacing = 0, Anchor alignment = Anchor.Center)
        => gameObject.With<HorizontalLayout>(row => (row.Spacing, row.Alignment) = (spacing, alignment));

    /// <summary>Places the children one below the other.</summary>
    public static GameObject Column(this GameObject gameObject, float spacing = 0, Anchor alignment = Anchor.Top)
        => gameObject.With<VerticalLayout>(column => (column.Spacing, column.Alignment) = (spacing, alignment));

    /// <summary>Places the children in cells, as many in a row as fit.</summary>
    public static GameObject Grid(this GameObject gameObject, float width, float height, float spacing = 0, Anchor alignment = Anchor.Top)
        => gameObject.With<GridLayout>(grid => (grid.CellSize, grid.Spacing, grid.Alignment) = (new Vector2(width, height),
            new Vector2(spacing), alignment));

    /// <summary>Places the children in the middle: in a row when it has room for all, else smaller and in as many rows as help.</summary>
    public static GameObject FittingGrid(this GameObject gameObject, float width, float height, float spacing = 0)
    {
        gameObject.Grid(width, height, spacing, Anchor.Center).GetComponent<GridLayout>()!.FitsCells = true;
        return gameObject;
    }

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
