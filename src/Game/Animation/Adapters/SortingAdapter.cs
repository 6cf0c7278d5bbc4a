using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Lifts something in the order of drawing, for a highlight, and puts it back where it was.</summary>
public class SortingAdapter
{
    private readonly ISorted? _target;
    private readonly int _sortingLayerID;
    private readonly int _sortingOrder;
    private readonly bool _isRemoveSortingGroup;

    /// <summary>The first group in or below the object, else the first renderer.</summary>
    public SortingAdapter(GameObject go)
        : this(go.GetComponentInChildren<SortingGroup>() ?? (ISorted?)go.GetComponentInChildren<Renderer>())
    {
    }

    /// <param name="isRemoveWhenReset">True for a group that was added only for the highlight.</param>
    public SortingAdapter(SortingGroup? sortingGroup, bool isRemoveWhenReset)
        : this(sortingGroup)
        => _isRemoveSortingGroup = isRemoveWhenReset;

    public SortingAdapter(Renderer? renderer)
        : this((ISorted?)renderer)
    {
    }

    protected SortingAdapter(ISorted? target)
    {
        _target = target;
        if (target is not null)
            (_sortingLayerID, _sortingOrder) = (target.SortingLayerId, target.SortingOrder);
    }

    public static SortingAdapter Create(GameObject go) => new(go);

    public static SortingAdapter Create(Component component) => new(component.gameObject);

    public static SortingAdapter Create(List<SortingAdapter> adapters) => new CompositeSortingAdapter(adapters);

    public virtual int SortingLayerID
    {
        get => _target?.SortingLayerId ?? 0;
        set => _target?.SortingLayerId = value;
    }

    public virtual int SortingOrder
    {
        get => _target?.SortingOrder ?? 0;
        set => _target?.SortingOrder = value;
    }

    public virtual void Set(int sortingLayerID, int sortingOrder) => (SortingLayerID, SortingOrder) = (sortingLayerID, sortingOrder);

    public virtual void Reset()
    {
        if (_isRemoveSortingGroup && _target is SortingGroup group)
            group.Destroy();
        else
            Set(_sortingLayerID, _sortingOrder);
    }
}
