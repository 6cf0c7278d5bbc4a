namespace Engine;

/// <summary>
/// Draws everything below its object (and the object itself) as one unit: outside it counts as one renderer with this
/// layer and order, and the layers and orders within sort the inside only. Groups may hold groups.
/// </summary>
public sealed class SortingGroup : Component, ISorted
{
    private readonly DrawNode node;

    public SortingGroup() => node = new DrawNode(this);

    /// <summary>The id of a <see cref="SortingLayer"/>.</summary>
    public int SortingLayerId
    {
        get => node.Layer;
        set => node.Layer = value;
    }

    public int SortingOrder
    {
        get => node.Order;
        set => node.Order = value;
    }

    protected internal override void OnEnabled()
    {
        gameObject.DrawGroup = node;
        DrawOrder.Current.Add(node);
    }

    protected internal override void OnDisabled()
    {
        if (gameObject.DrawGroup == node)
            gameObject.DrawGroup = null;
        DrawOrder.Current.Remove(node);
    }
}
