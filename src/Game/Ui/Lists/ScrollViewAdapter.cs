using Engine;
using Nimbril;

namespace Pellwright;

public interface IInitScrollView
{
    void OnInit(Callback? onComplete);
}

public interface IGetCellCount
{
    int ItemCount { get; }
}

public interface IInitCell
{
    void OnInitCell(ICell cell, int index);
}

public interface IUpdateCell
{
    void OnUpdateCell(ICell cell, int index);
}

public interface ITakeScrollValueChanged
{
    /// <summary>The list has moved, and its cells are up to date.</summary>
    void OnItemUpdated();
}

/// <summary>The source of a <see cref="ScrollLoop"/>. It leaves each duty to the component on its object that takes it.</summary>
public class ScrollViewAdapter : GetComponentHelper, IGetScrollLoopData, IInitScrollView, IScrollToPosition
{
    private IScrollLoop? _iscrollLoop;
    private IGetCellCount? _igetCellCount;
    private IInitCell? _iinitCell;
    private IUpdateCell? _iupdateCell;
    private ITakeScrollValueChanged? _itakeScrollValueChanged;

    /// <summary>The object of the list.</summary>
    public GameObject? ScrollView { get; set; }

    public virtual int ItemCount => GetComponent(ref _igetCellCount, gameObject)?.ItemCount ?? 0;

    private IScrollLoop Loop => GetComponent(ref _iscrollLoop, ScrollView)!;

    public virtual void OnInitCell(ICell cell, int index) => GetComponent(ref _iinitCell, gameObject)?.OnInitCell(cell, index);

    public virtual void OnUpdateCell(ICell cell, int index) => GetComponent(ref _iupdateCell, gameObject)?.OnUpdateCell(cell, index);

    public virtual void OnItemUpdated() => GetComponent(ref _itakeScrollValueChanged, gameObject)?.OnItemUpdated();

    public virtual void OnInit(Callback? onComplete) => Loop.Initialize(this, onComplete);

    /// <summary>Nothing can be touched meanwhile.</summary>
    public virtual void OnScrollTo(float position, float duration, Callback? onComplete)
        => Loop.OnScrollTo(position, duration, UserInput.HoldUntil(this, onComplete));
}
