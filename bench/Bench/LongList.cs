using System;
using System.Linq;
using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;
using Pellwright;
using ICell = Pellwright.ICell;

/// <summary>
/// A frame of a recycling list that scrolls by half a row, with real letters. It must allocate nothing, take as long with
/// 10,000 rows as with 100, and have no more rows than fit in sight plus a few.
/// </summary>
[MemoryDiagnoser]
public class LongList : IDataSource
{
    private const float RowHeight = 100;
    private const int RowsInSight = 10;

    private DrawingHost _host = null!;
    private Game _game = null!;
    private RecyclableScrollRect _list = null!;
    private string[] _names = [];
    private float _step;

    [Params(100, 10_000)]
    public int ItemCount { get; set; }

    public RectTransform? PoolItem => null;

    [GlobalSetup]
    public void Start()
    {
        _host = new DrawingHost();
        _game = new Game(_host, new TypeCatalog(typeof(Manager).Assembly));
        _names = [.. Enumerable.Range(1, ItemCount).Select(static number => $"Player {number}")];
        _step = -0.5f / (ItemCount - RowsInSight);
        new GameObject("Camera").With<Camera>().With<DesignCamera>();
        _list = GameObject.CreateRect("Canvas").With<Canvas>().With<CanvasScaler>().RectChild("List").Sized(600, RowsInSight * RowHeight)
            .RecyclingList<RecyclableScrollRect>(RowHeight, static row => row.Image("ui/panel-inset").Text("", 36, Color.White));
        _list.Initialize(this);
        _host.Run(_game, 1);
        if (_list.PoolCount > RowsInSight + 5)
            throw new InvalidOperationException($"{_list.PoolCount} rows for {RowsInSight} in sight.");
    }

    [Benchmark, Limit(TimesFirstParams = 1.25, AllocatesNothing = true)]
    public void Frame()
    {
        if (_list.VerticalPosition + _step is < 0 or > 1)
            _step = -_step;
        _list.VerticalPosition += _step;
        _host.Step(_game, 1 / 60.0);
    }

    public void InitCell(ICell cell, int index) => SetCell(cell, index);

    public void SetCell(ICell cell, int index) => cell.GetComponent<UiText>()!.Text = _names[index];

    [GlobalCleanup]
    public void End() => _game.Dispose();
}
