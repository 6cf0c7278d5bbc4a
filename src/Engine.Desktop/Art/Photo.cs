using System.IO;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Reads pictures that others have made: JPEG, PNG and whatever else Skia knows.</summary>
internal static class Photo
{
    public static Texture Read(byte[] file)
    {
        var size = SKBitmap.DecodeBounds(file).Size;
        var (width, height) = (size.Width, size.Height);
        if (width is < 1 or > Png.LargestSide || height is < 1 or > Png.LargestSide)
            throw new InvalidDataException("This is no picture, or none of a possible size.");
        using var bitmap = SKBitmap.Decode(file, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul))
            ?? throw new InvalidDataException("The picture can't be read.");
        var texture = new Texture(width, height);
        var rows = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var row = 0; row < height; row++)
            rows.Slice(row * width, width).CopyTo(texture.Pixels[((height - 1 - row) * width)..]);
        return texture;
    }
}
