using System;
using System.Numerics;
using Engine;

namespace Nimbril;

// Scene objects, sprites and colours.
public static partial class Helper
{
    /// <summary>How much a board has to shrink to fit between the two in height and into the view in width; it never grows.</summary>
    public static float GetScale(Transform topTransform, Transform bottomTransform, float boardWidth,
        float boardHeight, float boardHorizontalPadding)
    {
        var width = (Context.MainCamera?.GetWidth() ?? boardWidth) - 2 * boardHorizontalPadding;
        var height = Math.Abs(topTransform.Position.Y - bottomTransform.Position.Y);
        return Math.Min(1, Math.Min(width / boardWidth, height / boardHeight));
    }

    /// <summary>Each part from 0 to 255.</summary>
    public static Color GetColor(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f);

    /// <summary>Shows the whole texture, with the pivot in its middle.</summary>
    public static Sprite CreateSprite(Texture texture, float pixelsPerUnit = 100)
    {
        var size = new Vector2(texture.Width, texture.Height);
        return new Sprite(texture.Name, texture, new Rect(Vector2.Zero, size), size, new Vector2(0.5f), pixelsPerUnit: pixelsPerUnit);
    }

    /// <summary>A white square of one unit.</summary>
    public static Sprite CreateMaskSprite()
        => CreateSprite(new Texture(1, 1, [uint.MaxValue]) { Filter = TextureFilter.Nearest }, pixelsPerUnit: 1);

    public static void SetAlpha(Image image, float alpha) => image.Color = image.Color.WithAlpha(alpha);

    /// <summary>Of the first group in or below the object, else of the first renderer.</summary>
    public static void SetSortingOrder(GameObject go, int sortingOrder)
    {
        if ((go.GetComponentInChildren<SortingGroup>() ?? (ISorted?)go.GetComponentInChildren<Renderer>()) is { } sorted)
            sorted.SortingOrder = sortingOrder;
    }

    /// <summary>An empty object at the world's origin, wherever its parent is.</summary>
    public static GameObject CreateGameObject(string name, Transform? parent) => Attach(new GameObject(name), parent);

    /// <summary>An empty rectangle in the middle of its parent.</summary>
    public static GameObject CreateRectTransform(string name, Transform? parent)
    {
        var created = Attach(GameObject.CreateRect(name), parent);
        created.Layer = LayerMasks.UI;
        created.Rect!.AnchoredPosition = Vector2.Zero;
        return created;
    }

    public static GameObject CreateRectTransform(string name, Canvas? canvas) => CreateRectTransform(name, canvas.OrNull()?.transform);

    private static GameObject Attach(GameObject go, Transform? parent)
    {
        go.transform.SetParent(parent);
        go.transform.ResetScale();
        return go;
    }

    /// <summary>The first in the active scene.</summary>
    public static T? FindComponent<T>() where T : class => Find(static root => root.GetComponentInChildren<T>());

    /// <summary>The first that a root object of the active scene has itself.</summary>
    public static T? FindRootComponent<T>() where T : class => Find(static root => root.GetComponent<T>());

    private static T? Find<T>(Func<GameObject, T?> look) where T : class
    {
        foreach (var root in Game.Current.Scenes.Active.Roots)
        {
            if (root.Exists() && look(root) is { } found)
                return found;
        }
        return null;
    }
}
