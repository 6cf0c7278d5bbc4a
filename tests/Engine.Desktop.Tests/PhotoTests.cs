using System;
using System.IO;
using SkiaSharp;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class PhotoTests
{
    [Theory]
    [InlineData(SKEncodedImageFormat.Jpeg)]
    [InlineData(SKEncodedImageFormat.Png)]
    public void Pictures_of_others_are_read_with_the_bottom_row_first(SKEncodedImageFormat kind)
    {
        using var bitmap = new SKBitmap(16, 32);
        bitmap.Erase(SKColors.White);
        bitmap.Erase(SKColors.Black, new SKRectI(0, 16, 16, 32));
        using var file = bitmap.Encode(kind, 100);

        var picture = Photo.Read(file.ToArray());

        Assert.Equal((16, 32), (picture.Width, picture.Height));
        Assert.Equal((0xFF000000, 0xFFFFFFFF), (picture.Pixels[0], picture.Pixels[^1]));
    }

    [Fact]
    public void One_that_is_cut_off_is_none()
    {
        using var bitmap = new SKBitmap(64, 64);
        new Random(1).NextBytes(bitmap.GetPixelSpan());
        using var file = bitmap.Encode(SKEncodedImageFormat.Jpeg, 100);
        Assert.Throws<InvalidDataException>(() => Photo.Read(file.ToArray()[..(int)(file.Size / 2)]));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>Not found</html>")]
    public void Anything_else_is_none(string text)
        => Assert.Throws<InvalidDataException>(() => Photo.Read(System.Text.Encoding.UTF8.GetBytes(text)));
}
