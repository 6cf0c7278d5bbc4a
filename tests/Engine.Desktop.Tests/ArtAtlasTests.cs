using System;
using System.IO;
using System.Linq;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class ArtAtlasTests
{
    // No folder can be made below a file, so nothing is kept.
    private readonly SvgSprites _sprites = new(new MemoryAssets(), Path.Combine(typeof(ArtAtlasTests).Assembly.Location, "none"));
    private readonly ArtAtlas _atlas = new();

    [Fact]
    public void Drawings_of_one_sheet_are_drawn_in_one_go()
    {
        var list = ListOf(Create(10, 10), Create(50, 20), Create(8, 1200));

        _atlas.Arrange(list);
        list.Relocate(ArtAtlas.Find);
        var batcher = new DrawBatcher();
        batcher.Arrange(list);

        Assert.Equal([12, 6], batcher.GetBatches(0).ToArray().Select(static command => command.IndexCount));
    }

    [Fact]
    public void A_small_drawing_that_is_still_shown_moves_when_its_sheet_is_needed()
    {
        var small = Create(10, 40);
        var backdrops = CreateBackdrops(ArtAtlas.KeptSheets - 1);
        _atlas.Arrange(ListOf([small, .. backdrops]));
        var sheet = small.Place!.Value.Sheet;
        var (before, after) = (Create(1000, 1000), Create(1000, 1000));

        _atlas.Arrange(ListOf([before, small, .. backdrops]));
        var arrivals = _atlas.Arrange(ListOf([after, small, .. backdrops]));

        Assert.Equal([after, small], arrivals.OrderByDescending(static art => art.Texture.Width));
        Assert.Equal([after, small], sheet.Drawings);
        Assert.Null(before.Place);
    }

    [Fact]
    public void A_frame_gets_all_the_sheets_that_it_needs_and_the_extra_ones_go_again()
    {
        var backdrops = CreateBackdrops(ArtAtlas.KeptSheets + 2);

        _atlas.Arrange(ListOf(backdrops));
        Assert.Equal(backdrops.Length, backdrops.Select(static art => art.Place!.Value.Sheet).Distinct().Count());

        for (var frame = 0; frame < 100; frame++)
            _atlas.Arrange(ListOf());
        Assert.Equal(ArtAtlas.KeptSheets, backdrops.Count(static art => art.Place is not null));
    }

    [Fact]
    public void A_wide_backdrop_takes_the_sheet_of_the_last_one()
    {
        var (first, second, third) = (Create(1300, 700), Create(1300, 700), Create(1300, 700));

        _atlas.Arrange(ListOf(first));
        var sheet = first.Place!.Value.Sheet;
        for (var frame = 0; frame < 100; frame++)
            _atlas.Arrange(ListOf());
        _atlas.Arrange(ListOf(second, third));

        Assert.Same(sheet, second.Place!.Value.Sheet);
        Assert.NotSame(sheet, third.Place!.Value.Sheet);
        Assert.Null(first.Place);
    }

    private SpriteArt[] CreateBackdrops(int count) => [.. Enumerable.Range(0, count).Select(_ => Create(8, 1500))];

    private SpriteArt Create(int width, int height)
    {
        var svg = $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width * 2}" height="{height * 2}"><g/></svg>""";
        return (SpriteArt)_sprites.Create("empty", svg).Texture!.RendererData!;
    }

    private static DrawList ListOf(params ReadOnlySpan<SpriteArt> drawings)
    {
        var list = new DrawList();
        list.BeginPass(default, default, null);
        foreach (var art in drawings)
            list.AddQuad(new DrawState(art.Texture));
        return list;
    }
}
