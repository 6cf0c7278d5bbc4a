using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class TextureHelperTests
{
    /// <summary>Rows from the top, a letter for each pixel.</summary>
    private static Texture Read(string rows)
    {
        var lines = rows.Split('/').Reverse().ToArray();
        return new Texture(lines[0].Length, lines.Length, [.. string.Concat(lines).Select(letter => (uint)letter)]);
    }

    private static string Write(Texture texture)
        => string.Join('/', texture.Pixels.ToArray().Chunk(texture.Width).Reverse()
            .Select(row => string.Concat(row.Select(pixel => pixel == 0 ? '.' : (char)pixel))));

    [Theory]
    [InlineData("mirror", "abc/def", "cba/fed")]
    [InlineData("upside down", "abc/def", "def/abc")]
    [InlineData("left", "abc/def", "cf/be/ad")]
    [InlineData("right", "abc/def", "da/eb/fc")]
    [InlineData("half", "abcde/fghij/klmno", "bd/ln")]
    [InlineData("double", "ab", "aabb/aabb")]
    [InlineData("cut 2", "abcd/efgh/ijkl/mnop", "..../.fg./.jk./....")]
    [InlineData("cut 2", "abc/def/ghi", "abc/def/ghi")]
    public void Pixels_go_where_they_should(string change, string before, string after)
    {
        var texture = Read(before);
        var result = change switch
        {
            "mirror" => TextureHelper.FlipHorizontal(texture),
            "upside down" => TextureHelper.FlipVertical(texture),
            "left" => TextureHelper.RotateLeft(texture),
            "right" => TextureHelper.RotateRight(texture),
            "half" => TextureHelper.CreateScaleTexture(texture, 0.5f),
            "double" => TextureHelper.CreateScaleTexture(texture, 2),
            "cut 2" => TextureHelper.RemoveCorners(texture, 2),
            _ => throw new ArgumentException(change),
        };
        Assert.Equal(after, Write(result));
        Assert.Equal(before, Write(texture));
    }
}
