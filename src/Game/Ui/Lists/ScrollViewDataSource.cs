using System.Numerics;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Feeds the list that is attached to its object, and is handed the cells' own components to fill.</summary>
public abstract class ScrollViewDataSource<TCell> : GetComponentHelper, IDataSource
    where TCell : class
{
    private ScrollViewAttach? _attach;

    public abstract int ItemCount { get; }

    public RectTransform? PoolItem { get; set; }

    public RecyclableScrollRect ScrollRect => Attach.ScrollRect;

    private ScrollViewAttach Attach => GetComponent(ref _attach, gameObject)!;

    public void InitCell(ICell cell, int index) => InitItemData(cell.GetComponent<TCell>()!, index);

    public void SetCell(ICell cell, int index) => SetItemData(cell.GetComponent<TCell>()!, index);

    /// <summary>Shows the items from the top; for a first time, and whenever their number has changed.</summary>
    public void InitItems()
    {
        ScrollRect.Changed -= OnValueChanged;
        ScrollRect.Changed += OnValueChanged;
        Attach.Initialize(this, OnInitComplete);
    }

    public void ReloadItems() => Attach.Reload();

    public void ResetScrollView(Callback? onComplete = null) => ScrollRect.SetPosition(1, onComplete);

    public void GoToPosition(float position, float duration, Callback? onComplete = null)
        => ScrollRect.OnScrollTo(position, duration, onComplete);

    protected virtual void InitItemData(TCell cell, int index) => SetItemData(cell, index);

    protected abstract void SetItemData(TCell cell, int index);

    protected virtual void OnValueChanged(Vector2 position) { }

    protected virtual void OnInitComplete() { }
}
