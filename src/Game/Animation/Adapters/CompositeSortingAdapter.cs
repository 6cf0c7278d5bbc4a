/*
 * Lets several sorting adapters be used as one. The base gets a null target, so the overrides work
 * on an array copied from the list at construction.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Moves its parts as one block: the lowest takes the order that is set, the others keep their distance to it.</summary>
public sealed class CompositeSortingAdapter(List<SortingAdapter> sortingAdapters) : SortingAdapter((ISorted?)null)
{
    private readonly SortingAdapter[] _sortingAdapters = [.. sortingAdapters];
    /// <summary>
    /// Zero without parts, since DefaultIfEmpty then gives Min a single 0.
    /// </summary>
    private int _minSortingOrder = sortingAdapters.Select(adapter => adapter.SortingOrder).DefaultIfEmpty().Min();

    public override int SortingLayerID
    {
        get => _sortingAdapters is [var first, ..] ? first.SortingLayerID : SortingLayers.DefaultID;
        set
        {
            foreach (var adapter in _sortingAdapters)
                adapter.SortingLayerID = value;
        }
    }

    public override int SortingOrder
    {
        get => _minSortingOrder;
        set
        {
            // Parts at 3 and 5 that are set to 10 move by 7, to 10 and 12. The minimum may change
            // only after the loop, or later parts would get no shift.
            foreach (var adapter in _sortingAdapters)
                adapter.SortingOrder += value - _minSortingOrder;
            _minSortingOrder = value;
        }
    }

    public override void Reset()
    {
        foreach (var adapter in _sortingAdapters)
            adapter.Reset();
    }
}
