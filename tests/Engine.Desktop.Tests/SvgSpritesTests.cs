using System.IO;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class SvgSpritesTests
{
    [Theory]
    [InlineData(4000, true)]
    [InlineData(200, false)]
    public void Only_a_drawing_with_a_sheet_of_its_own_is_given_back(int height, bool isFreed)
    {
        var assets = new MemoryAssets().Add("art/picture.svg", $"""<svg width="200" height="{height}"></svg>""");
        var sprites = new SvgSprites(assets, Path.GetTempPath());
        var first = sprites.Load("picture")!;

        sprites.Unload("picture");

        Assert.Equal(isFreed, sprites.Load("picture") != first);
    }
}
