using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using ICell = Pellwright.ICell;
using Xunit;

namespace Game.Tests;

public sealed class RecyclingListTests : PopupTest
{
    private readonly GameObject _window;
    private readonly Source _source;

    public RecyclingListTests()
    {
        _window = GameObject.CreateRect("Canvas").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>()
            .RectChild("List").Sized(400, 500);
        _source = new GameObject("Source").AddComponent<Source>();
    }

    private RecyclableScrollRect Start(int count, float rowHeight = 100, bool isExtraView = false)
    {
        var list = _window.RecyclingList<RecyclableScrollRect>(rowHeight, static row => row.With<Row>());
        (_source.ItemCount, list.IsExtraView) = (count, isExtraView);
        list.Initialize(_source);
        Wait(0.1);
        return list;
    }

    private ScrollViewAdapter StartLoop()
    {
        _window.RecyclingList<ScrollLoop>(100, static row => row.With<Row>());
        var adapter = _source.gameObject.AddComponent<ScrollViewAdapter>();
        (_source.ItemCount, adapter.ScrollView) = (100, _window);
        adapter.OnInit(null);
        Wait(0.1);
        return adapter;
    }

    private int[] Shown => [.. _window.GetComponentsInChildren<Row>().Select(static row => row.Index).Order()];

    /// <summary>Every row stands where its item belongs, and together they cover the window.</summary>
    private void AssertInOrder(RecyclingScroll list, float rowHeight = 100)
    {
        foreach (var row in _window.GetComponentsInChildren<Row>())
            Assert.Equal(-row.Index * rowHeight, row.gameObject.Rect!.AnchoredPosition.Y, 0.5f);
        var top = list.Content!.AnchoredPosition.Y;
        Assert.InRange(top, Shown[0] * rowHeight - 0.5f, (Shown[^1] + 1) * rowHeight - _window.Rect!.Size.Y + 0.5f);
    }

    [Theory]
    [InlineData(100, 8)]
    [InlineData(3, 3)]
    [InlineData(0, 0)]
    public void A_list_makes_only_the_rows_that_it_needs(int count, int rows)
    {
        var list = Start(count);
        Assert.Equal(Enumerable.Range(0, rows), Shown);
        Assert.Equal(count * 100, list.Content!.Size.Y);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(400)]
    public void The_window_shows_the_right_rows_after_any_steps_and_jumps(float rowHeight)
    {
        var list = Start(10_000, rowHeight);
        var dice = new Dice(5);
        for (var i = 0; i < 400; i++)
        {
            _source.Fills = 0;
            list.SetPosition(i % 20 == 0 ? dice.Range(0, 5) / 4f : Math.Clamp(list.VerticalPosition + dice.Range(-3e-4f, 3e-4f), 0, 1));
            AssertInOrder(list, rowHeight);
            Assert.InRange(_source.Fills, 0, list.PoolCount + 1);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.47f)]
    [InlineData(0)]
    public void A_list_that_grows_is_filled_to_its_end(float position)
    {
        var list = Start(100);
        list.SetPosition(position);
        _window.Sized(400, 1200);
        Wait(1);
        AssertInOrder(list);
        list.SetPosition(0.3f);
        AssertInOrder(list);
    }

    [Fact]
    public void Scrolling_allocates_nothing()
    {
        var list = Start(10_000);
        list.SetPosition(0.99f);
        var position = 1f;
        Assert.Equal(0, CountAllocated(() =>
        {
            for (var i = 0; i < 250; i++)
                list.SetPosition(position -= 0.0002f);
        }));
    }

    [Fact]
    public void The_mouse_wheel_scrolls()
    {
        var list = Start(100);
        Host.Input.Move(new Vector2(360, 640));
        Host.Input.Scroll(-10);
        Wait(0.1);
        Assert.Equal(800, list.Content!.AnchoredPosition.Y, 0.5f);
        AssertInOrder(list);
    }

    [Fact]
    public void A_reload_after_scrolling_fills_each_row_with_its_own_item()
    {
        var list = Start(100);
        list.SetPosition(0.47f);
        _source.Fills = 0;
        list.Reload();
        Assert.Equal(8, _source.Fills);
        AssertInOrder(list);
    }

    [Fact]
    public void A_jump_calls_back_also_to_where_the_list_is_and_before_it_is_built()
    {
        var list = Start(100);
        var arrivals = new List<int>();
        list.Initialize();
        list.SetPosition(0, () => arrivals.Add(Shown[^1]));
        Wait(0.1);
        list.SetPosition(0, () => arrivals.Add(Shown[^1]));
        Assert.Equal([99, 99], arrivals);
    }

    [Fact]
    public void Rows_of_a_longer_list_stay_out_of_a_shorter_one()
    {
        var list = Start(100);
        list.SetPosition(0.5f);
        _source.ItemCount = 3;
        list.Initialize();
        Wait(0.1);
        _source.Fills = 0;
        list.Reload();
        Assert.Equal([0, 1, 2], Shown);
        Assert.Equal(3, _source.Fills);
    }

    [Fact]
    public void The_extra_view_reaches_one_item_beyond_each_end()
    {
        var list = Start(20, isExtraView: true);
        list.SetPosition(-0.2f);
        Assert.Equal(20, Shown[^1]);
        list.SetPosition(1.2f);
        Assert.Equal(-1, Shown[0]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_glide_holds_the_input_until_it_arrives_or_its_list_is_gone(bool isDestroyed)
    {
        var calls = 0;
        StartLoop().OnScrollTo(0, 0.4f, () => calls++);
        Wait(0.2);
        Assert.Equal((9, 0, false), (Shown.Length, calls, UserInput.Enabled));
        if (isDestroyed)
            _window.Destroy();
        Wait(0.3);
        Assert.Equal((1, true), (calls, UserInput.Enabled));
        Assert.True(isDestroyed || Shown[^1] == 99);
    }

    [Fact]
    public void A_glide_that_cuts_another_short_holds_the_input_too()
    {
        var (adapter, calls) = (StartLoop(), 0);
        adapter.OnScrollTo(0, 0.4f, () => calls++);
        Wait(0.2);
        adapter.OnScrollTo(1, 0.4f, () => calls++);
        Wait(0.2);
        Assert.Equal((1, false), (calls, UserInput.Enabled));
        Wait(0.3);
        Assert.Equal((2, true), (calls, UserInput.Enabled));
    }

    private sealed class Row : ItemScroll
    {
        public int Index { get; set; }
    }

    private sealed class Source : Component, IDataSource, IGetCellCount, IInitCell, IUpdateCell
    {
        public int ItemCount { get; set; }

        public int Fills { get; set; }

        public RectTransform? PoolItem => null;

        public void InitCell(ICell cell, int index) => SetCell(cell, index);

        public void OnInitCell(ICell cell, int index) => SetCell(cell, index);

        public void OnUpdateCell(ICell cell, int index) => SetCell(cell, index);

        public void SetCell(ICell cell, int index) => (((Row)cell).Index, Fills) = (index, Fills + 1);
    }
}
