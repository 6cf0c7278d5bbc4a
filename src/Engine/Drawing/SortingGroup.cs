namespace Engine;

/// <summary>
/// Draws everything below its object (and the object itself) as one unit: outside it counts as one renderer with this
/// layer and order, and the layers and orders within sort the inside only. Groups may hold groups.
/// </summary>
public sealed class SortingGroup : Component, ISorted
{
    private readonly DrawNode _node;

    public SortingGroup() => _node = new DrawNode(this);

    /// <summary>The id of a <see cref="SortingLayer"/>.</summary>
    public int SortingLayerId
    {
        get => _node.Layer;
        set => _node.Layer = value;
    }

    public int SortingOrder
    {
        get => _node.Order;
        set => _node.Order = value;
    }

    protected internal override void OnEnabled()
    {
        gameObject.DrawGroup = _node;
        DrawOrder.Current.Add(_node);
    }

    protected internal override void OnDisabled()
    {
        if (gameObject.DrawGroup == _node)
            gameObject.DrawGroup = null;
        DrawOrder.Current.Remove(_node);
    }
}
