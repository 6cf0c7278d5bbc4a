using System.Numerics;

namespace Engine;

/// <summary>Widths of the nine-slice border in pixels.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public bool IsEmpty => Left <= 0 && Bottom <= 0 && Right <= 0 && Top <= 0;
}

/// <summary>A picture: a rectangle of a texture with its scale, pivot and nine-slice border. It never changes.</summary>
public sealed class Sprite
{
    public const float DefaultPixelsPerUnit = 100;

    /// <param name="texture">Null for a picture without pixels, as the headless host makes them.</param>
    /// <param name="textureRect">In texels from the texture's lower left corner.</param>
    /// <param name="size">In design pixels, whatever the resolution in which the picture was drawn.</param>
    /// <param name="pivot">As a fraction of the size, from the lower left corner.</param>
    /// <param name="border">In design pixels.</param>
    public Sprite(string name, Texture? texture, Rect textureRect, Vector2 size, Vector2 pivot,
        Border border = default, float pixelsPerUnit = DefaultPixelsPerUnit)
    {
        (Name, Texture, TextureRect, PixelSize) = (name, texture, textureRect, size);
        (Pivot, Border, PixelsPerUnit) = (pivot, border, pixelsPerUnit);
    }

    public string Name { get; }

    public Texture? Texture { get; }

    public Rect TextureRect { get; }

    public Vector2 PixelSize { get; }

    public Vector2 Pivot { get; }

    public Border Border { get; }

    public float PixelsPerUnit { get; }

    /// <summary>In world units.</summary>
    public Vector2 Size => PixelSize / PixelsPerUnit;

    /// <summary>Its place in the texture as fractions, v = 0 at the bottom.</summary>
    public Rect Uv => Texture is null ? default
        : new Rect(TextureRect.Position / new Vector2(Texture.Width, Texture.Height),
            TextureRect.Size / new Vector2(Texture.Width, Texture.Height));
}
