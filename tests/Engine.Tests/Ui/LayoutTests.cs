using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

/// <summary>Places are left, bottom, width and height in a window of 720 x 1280.</summary>
public sealed class LayoutTests : UiTest
{
    [Fact]
    public void A_line_places_its_children_and_follows_every_change()
    {
        var row = Screen.RectChild("row").Sized(400, 100).Anchored(Anchor.BottomLeft);
        var layout = row.AddComponent<HorizontalLayout>();
        (layout.Spacing, layout.Padding, layout.Alignment) = (10, new Insets(20, 5, 0, 0), Anchor.TopLeft);
        var first = row.RectChild("a").Sized(50, 20);
        row.RectChild("b").Sized(30, 40);
        Step();
        Assert.Equal("20 75 50 20 | 80 55 30 40", Places(row));

        layout.Alignment = Anchor.Center;
        Step();
        Assert.Equal("165 37.5 50 20 | 225 27.5 30 40", Places(row));

        row.RectChild("c").Sized(100, 100).With<LayoutElement>(element => element.IgnoresLayout = true);
        first.SetActive(false);
        Step();
        Assert.Equal("195 27.5 30 40", Place(row.transform.GetChild(1).gameObject));

        first.SetActive(true);
        first.Sized(70, 20);
        first.transform.SetAsLastSibling();
        row.Sized(200, 100);
        Step();
        Assert.Equal("55 27.5 30 40", Place(row.transform.GetChild(0).gameObject));
        Assert.Equal("95 37.5 70 20", Place(first));
    }

    [Theory]
    [InlineData(300, "0 0 100 50 | 100 0 200 50")]
    [InlineData(120, "0 0 80 50 | 80 0 40 50")]
    public void A_sizing_line_shares_out_what_is_left_and_what_is_missing(float width, string places)
    {
        var row = Screen.RectChild("row").Sized(width, 50).Anchored(Anchor.BottomLeft);
        row.With<HorizontalLayout>(layout => (layout.SetsWidth, layout.SetsHeight) = (true, true));
        row.RectChild("a").With<LayoutElement>(a => (a.MinWidth, a.PreferredWidth, a.FlexibleHeight) = (60, 100, 1));
        row.RectChild("b").With<LayoutElement>(b => (b.PreferredWidth, b.FlexibleWidth, b.FlexibleHeight) = (80, 1, 1));
        Step();
        Assert.Equal(places, Places(row));
    }

    [Fact]
    public void A_grid_fills_its_rows_and_a_fitter_grows_with_them()
    {
        var grid = Screen.RectChild("grid").Sized(250, 0).Pivoted(Anchor.Top).Anchored(Anchor.TopLeft);
        grid.With<GridLayout>(layout => (layout.CellSize, layout.Spacing) = (new Vector2(100, 50), new Vector2(20, 10)));
        grid.With<ContentSizeFitter>(fitter => fitter.FitsHeight = true);
        for (var i = 0; i < 3; i++)
            grid.RectChild($"cell {i}");
        Step();
        Assert.Equal("0 1170 250 110", Place(grid));
        Assert.Equal("0 1230 100 50 | 120 1230 100 50 | 0 1170 100 50", Places(grid));
        grid.GetComponent<GridLayout>()!.HasEvenRows = true;
        Step();
        Assert.Equal("0 1230 100 50 | 120 1230 100 50 | 60 1170 100 50", Places(grid));

        grid.Sized(370, 0).RectChild("cell 3");
        Step();
        Assert.Equal("0 1230 100 50 | 120 1230 100 50 | 0 1170 100 50 | 120 1170 100 50", Places(grid));

        grid.transform.GetChild(0).gameObject.Destroy();
        Step();
        Step();
        Assert.Equal("0 1230 370 50", Place(grid));
    }

    [Theory]
    [InlineData(1, "10 10 80 80")]
    [InlineData(3, "0 50 50 50 | 50 50 50 50 | 25 0 50 50")]
    public void A_fitting_grid_makes_its_cells_as_large_as_there_is_room(int count, string places)
    {
        var grid = Screen.RectChild("grid").Sized(0, 0).Anchored(Anchor.BottomLeft).FittingGrid(80, 80);
        for (var i = 0; i < count; i++)
            grid.RectChild($"cell {i}");
        Step();
        grid.Sized(100, 100);
        Step();
        Assert.Equal(places, Places(grid));
    }

    [Fact]
    public void Lists_in_lists_grow_from_the_inside_in_one_frame()
    {
        var list = Screen.RectChild("list").Sized(200, 0).Pivoted(Anchor.Top).Anchored(Anchor.TopLeft);
        list.With<VerticalLayout>(layout => layout.SetsHeight = true).With<ContentSizeFitter>(fitter => fitter.FitsHeight = true);
        var inner = list.RectChild("inner").With<VerticalLayout>();
        inner.RectChild("x").Sized(200, 30);
        list.RectChild("last").With<LayoutElement>(element => element.PreferredHeight = 40);
        Step();
        Assert.Equal("0 1210 200 70", Place(list));

        inner.RectChild("y").Sized(200, 50);
        Step();
        Assert.Equal("0 1160 200 120", Place(list));
        Assert.Equal("0 1160 100 40", Place(list.transform.GetChild(1).gameObject));
    }
}
