using Engine;

namespace Nimbril;

public interface ISetSortingOrders
{
    int FirstOrder { get; }

    /// <summary>The order after the last one that it has taken.</summary>
    int LastOrder { get; }

    /// <summary>Takes the orders from this one on, and returns the next free one.</summary>
    int SetSortingOrder(int order);
}

/// <summary>Keeps the pictures of one thing on a map in their order, back to front, wherever the map puts the thing.</summary>
public sealed class SagaSortingOrders : Component, ISetSortingOrders
{
    private ISorted[]? _parts;

    public GameObject[] SortingObjects { get; set; } = [];

    public int FirstOrder { get; private set; }

    public int LastOrder { get; private set; }

    public int SetSortingOrder(int order)
    {
        FirstOrder = order;
        foreach (var part in _parts ??= System.Array.ConvertAll(SortingObjects, static item => item.GetComponent<ISorted>()!))
            part.SortingOrder = order++;
        return LastOrder = order;
    }
}
