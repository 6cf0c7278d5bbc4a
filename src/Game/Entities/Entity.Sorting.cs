using Engine;

namespace Nimbril;

/// <content>
/// The order of drawing: of its adapter when a kind has set one, else of its own sorting group, else of its first
/// renderer.
/// </content>
public abstract partial class Entity
{
    protected SortingAdapter? _sortingAdapter;

    public virtual Sprite? Sprite => GetComponentInChildren<SpriteRenderer>()?.Sprite;

    public virtual int SortingOrder
        => _sortingAdapter?.SortingOrder
            ?? GetComponent<SortingGroup>()?.SortingOrder
            ?? GetComponentInChildren<Renderer>()?.SortingOrder
            ?? 0;

    public virtual void SetSortingLayerID(int sortingLayerID)
    {
        if (_sortingAdapter is not null)
            _sortingAdapter.SortingLayerID = sortingLayerID;
        else if (GetComponent<SortingGroup>() is { } group)
            group.SortingLayerId = sortingLayerID;
        else if (GetComponentInChildren<Renderer>() is { } renderer)
            renderer.SortingLayerId = sortingLayerID;
    }

    public virtual void SetSortingOrder(int sortingOrder)
    {
        if (_sortingAdapter is not null)
            _sortingAdapter.SortingOrder = sortingOrder;
        else if (GetComponent<SortingGroup>() is { } group)
            group.SortingOrder = sortingOrder;
        else if (GetComponentInChildren<Renderer>() is { } renderer)
            renderer.SortingOrder = sortingOrder;
    }

    public virtual void AddSortingOrder(int deltaSortingOrder) => SetSortingOrder(SortingOrder + deltaSortingOrder);

    public virtual void SetMaskEnabled(bool enabled) => gameObject.SetMaskEnabled(enabled);

    public virtual SortingAdapter CreateSortingAdapterForTutorialHighlight() => new(gameObject);

    public virtual int TutorialHighlightDeltaSortingOrder => 0;

    /// <summary>Lifts the whole object as one; a group that had to be added for that goes again on its reset.</summary>
    public SortingAdapter CreateSortingAdapterWithSortingGroup(GameObject? go = null)
    {
        go ??= gameObject;
        return go.GetComponent<SortingGroup>() is { } group
            ? new SortingAdapter(group, isRemoveWhenReset: false)
            : new SortingAdapter(go.AddComponent<SortingGroup>(), isRemoveWhenReset: true);
    }
}
