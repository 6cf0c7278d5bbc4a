using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>What a <see cref="RecyclableScrollRect"/> shows.</summary>
public interface IDataSource
{
    int ItemCount { get; }

    /// <summary>The template of the cells, for a list that has none of its own.</summary>
    RectTransform? PoolItem { get; }

    /// <summary>The first filling of a cell after the list was initialised.</summary>
    void InitCell(ICell cell, int index);

    void SetCell(ICell cell, int index);
}

/// <summary>The recycling list that is fed by an <see cref="IDataSource"/>.</summary>
public sealed class RecyclableScrollRect : RecyclingScroll
{
    public IDataSource? DataSource { get; set; }

    /// <summary>Called when the cells are there.</summary>
    public Callback? OnInitCompleted { get; set; }

    /// <summary>It initialises itself at its start, if it has a source by then.</summary>
    public bool SelfInitialize { get; set; } = true;

    public override RectTransform? PrototypeCell => base.PrototypeCell ??= DataSource?.PoolItem;

    protected override int ItemCount => DataSource?.ItemCount ?? 0;

    protected override float PoolCoverage => ViewHeight * 1.5f;

    public void Initialize(IDataSource dataSource)
    {
        DataSource = dataSource;
        Initialize();
    }

    protected override void OnStarted()
    {
        if (SelfInitialize && DataSource is not null && !IsInitialized)
            Initialize();
    }

    protected override void InitCell(ICell cell, int index) => DataSource!.InitCell(cell, index);

    protected override void SetCell(ICell cell, int index) => DataSource!.SetCell(cell, index);

    protected override void OnInitialized() => OnInitCompleted?.Invoke();
}
