using System.IO;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Reads pictures that others have made: JPEG, PNG and whatever else Skia knows.</summary>
internal static class Photo
{
    public static Texture Read(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("This is no picture.");
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (width > Png.LargestSide || height > Png.LargestSide)
            throw new InvalidDataException("The picture is too large.");
        // Of one that is cut off, the game would keep the half that is there.
        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        if (codec.GetPixels(format, out var pixels) != SKCodecResult.Success)
            throw new InvalidDataException("The picture can't be read to its end.");
        var texture = new Texture(width, height);
        var rows = MemoryMarshal.Cast<byte, uint>(pixels);
        for (var row = 0; row < height; row++)
            rows.Slice(row * width, width).CopyTo(texture.Pixels[((height - 1 - row) * width)..]);
        return texture;
    }
}
