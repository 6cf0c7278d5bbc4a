using System;
using Engine;

namespace Nimbril;

/// <summary>New textures made of old ones, which must have their pixels in memory. Rows count from the bottom.</summary>
public static class TextureHelper
{
    /// <summary>One colour all over, or nothing at all.</summary>
    public static Texture CreateTexture(int width, int height, Color? color = null)
    {
        var pixels = new uint[width * height];
        Array.Fill(pixels, (color ?? Color.Clear).Packed);
        return new Texture(width, height, pixels);
    }

    public static Texture FlipHorizontal(Texture texture)
        => Rearrange(texture, texture.Width, texture.Height, (x, y) => (texture.Width - 1 - x, y));

    public static Texture FlipVertical(Texture texture)
        => Rearrange(texture, texture.Width, texture.Height, (x, y) => (x, texture.Height - 1 - y));

    public static Texture RotateLeft(Texture texture)
        => Rearrange(texture, texture.Height, texture.Width, (x, y) => (y, texture.Height - 1 - x));

    public static Texture RotateRight(Texture texture)
        => Rearrange(texture, texture.Height, texture.Width, (x, y) => (texture.Width - 1 - y, x));

    public static Texture CreateScaleTexture(Texture texture, float scale)
        => CreateScaleTexture(texture, (int)MathF.Round(texture.Width * scale), (int)MathF.Round(texture.Height * scale));

    /// <summary>Each pixel is the nearest of the old ones.</summary>
    public static Texture CreateScaleTexture(Texture texture, int newWidth, int newHeight)
        => Rearrange(texture, newWidth, newHeight,
            (x, y) => ((2 * x + 1) * texture.Width / (2 * newWidth), (2 * y + 1) * texture.Height / (2 * newHeight)));

    /// <summary>Cuts a triangle off each corner, its first row as wide as the size. What is too small stays as it is.</summary>
    public static Texture RemoveCorners(Texture texture, int cornerSize)
    {
        var (width, height) = (texture.Width, texture.Height);
        if (Math.Min(width, height) < 2 * cornerSize)
            return texture;
        var result = new Texture(width, height, texture.Pixels.ToArray());
        for (var row = 0; row < cornerSize; row++)
        {
            var cut = cornerSize - row;
            foreach (var y in (ReadOnlySpan<int>)[row, height - 1 - row])
            {
                var line = result.Pixels.Slice(y * width, width);
                line[..cut].Clear();
                line[^cut..].Clear();
            }
        }
        return result;
    }

    private static Texture Rearrange(Texture source, int width, int height, Func<int, int, (int X, int Y)> from)
    {
        var pixels = new uint[width * height];
        for (var i = 0; i < pixels.Length; i++)
        {
            var (x, y) = from(i % width, i / width);
            pixels[i] = source.Pixels[y * source.Width + x];
        }
        return new Texture(width, height, pixels) { Filter = source.Filter };
    }
}
