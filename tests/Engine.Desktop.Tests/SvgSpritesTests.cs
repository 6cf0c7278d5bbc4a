/*
 * Checks how SVG drawings become sprites, when they are let go, and which of them are drawn ahead
 * into a cache folder. Drawings come from assets in memory or as text through Create. The tests
 * with a cache start the drawing ahead, await DrawingAhead and only then count the files, since
 * the work goes on in a task.
 */
using System.IO;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class SvgSpritesTests
{
    private const string Dot = """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><circle r="4"/></svg>""";

    /// <summary>
    /// A drawing 4000 high has a sheet to itself, so Unload frees it and the next Load makes
    /// another sprite. One 200 high stays, and Load returns the same object.
    /// </summary>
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

    [Fact]
    public async Task Only_the_folders_in_use_are_drawn_ahead_and_as_fine_as_the_window_needs()
    {
        var assets = new MemoryAssets();
        foreach (var name in (string[])["map/seen", "map/beside", "map/far/away", "farm/expected", "shop/unseen"])
            assets.Add($"art/{name}.svg", Dot);
        var cache = Directory.CreateTempSubdirectory("jolly-junction");
        var sprites = new SvgSprites(assets, cache.FullName);

        sprites.Load("map/seen");
        sprites.Fit(1.5f);
        sprites.BeginDrawingAhead();
        // A folder may be named after the drawing ahead has begun. The task is read after this
        // call, so that the wait includes it.
        sprites.Expect("farm/");
        await sprites.DrawingAhead;

        // The three are "map/seen", its neighbour "map/beside" and "farm/expected". The folder
        // below "map/" and the untouched "shop/" add none. Equal counts show that no file has
        // another ending.
        Assert.Equal((3, 3), (cache.GetFiles().Length, cache.GetFiles("*-3.pixels").Length));
        cache.Delete(recursive: true);
    }

    [Fact]
    public async Task Drawings_of_two_bundles_are_both_kept_although_they_have_one_name()
    {
        var cache = Directory.CreateTempSubdirectory("jolly-junction");
        var sprites = new SvgSprites(new MemoryAssets(), cache.FullName);

        sprites.Create("icon", Dot);
        // Only the radius differs, so a cache file that went by the name alone would be shared and
        // the count would be 1.
        sprites.Create("icon", Dot.Replace("r=\"4\"", "r=\"3\""));
        sprites.BeginDrawingAhead();
        await sprites.DrawingAhead;

        Assert.Equal(2, cache.GetFiles().Length);
        cache.Delete(recursive: true);
    }

    [Fact]
    public async Task A_drawing_of_a_bundle_that_is_not_shown_waits_its_turn_to_be_drawn_ahead()
    {
        var cache = Directory.CreateTempSubdirectory("jolly-junction");
        var sprites = new SvgSprites(new MemoryAssets(), cache.FullName, pixelsPerDesignPixel: 1);

        var waiting = (SpriteArt)sprites.Create("winter", Dot.Replace("height=\"8\"", "height=\"4000\"")).Texture!.RendererData!;
        // WaitingForActivation means that the task exists but has not been set going: creating a
        // sprite alone starts no drawing.
        Assert.Equal((TaskStatus.WaitingForActivation, false), (sprites.DrawingAhead.Status, waiting.IsComing));
        var shown = (SpriteArt)sprites.Create("star", Dot).Texture!.RendererData!;
        // Taking the picture draws it at once, without BeginDrawingAhead. The single file after it
        // belongs to "star", as "winter" is still waiting.
        shown.Take(sprites.Scale).Dispose();
        Assert.Single(cache.GetFiles());

        sprites.BeginDrawingAhead();
        await sprites.DrawingAhead;
        Assert.Equal(2, cache.GetFiles().Length);
        cache.Delete(recursive: true);
    }
}
