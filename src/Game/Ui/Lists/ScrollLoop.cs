/*
 * Hands the recycling list's questions and events on to the source given to Initialize; the base
 * class builds the cells a frame later and then reports completion.
 */
using Nimbril;

namespace Pellwright;

/// <summary>What a <see cref="ScrollLoop"/> shows.</summary>
public interface IGetScrollLoopData
{
    int ItemCount { get; }

    void OnInitCell(ICell cell, int index);

    /// <summary>
    /// With IsExtraView the index can also be -1 or ItemCount.
    /// </summary>
    void OnUpdateCell(ICell cell, int index);

    void OnItemUpdated();
}

public interface IScrollLoop : IScrollToPosition
{
    void Initialize(IGetScrollLoopData dataSource, Callback? onComplete);
}

/// <summary>The recycling list that tells its source of every move.</summary>
public sealed class ScrollLoop : RecyclingScroll, IScrollLoop
{
    private IGetScrollLoopData? _dataSource;
    private Callback? _onInitCompleted;

    /// <summary>
    /// Without a source the count is 0, so no cells arise and none of the calls below that need one
    /// is reached.
    /// </summary>
    protected override int ItemCount => _dataSource?.ItemCount ?? 0;

    /// <summary>
    /// A window of 800 with cells of 100 asks for 1,200, thus 12 cells if there are enough items.
    /// </summary>
    protected override float PoolCoverage => ViewHeight + 4 * CellHeight;

    public void Initialize(IGetScrollLoopData dataSource, Callback? onComplete)
    {
        (_dataSource, _onInitCompleted) = (dataSource, onComplete);
        Initialize();
    }

    protected override void InitCell(ICell cell, int index) => _dataSource!.OnInitCell(cell, index);

    protected override void SetCell(ICell cell, int index) => _dataSource!.OnUpdateCell(cell, index);

    protected override void OnInitialized() => _onInitCompleted?.Invoke();

    /// <summary>
    /// Runs after recycling, even when no cell had to move.
    /// </summary>
    protected override void OnScrolled() => _dataSource!.OnItemUpdated();
}
