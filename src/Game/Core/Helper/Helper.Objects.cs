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

    /// <summary>The first in the active scene.</summary>
    public static T? FindComponent<T>() where T : class => Find(static root => root.GetComponentInChildren<T>());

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
