using Engine;

namespace Pellwright;

public interface ICanvas
{
    void SetSortingOrder(int order);
}

/// <summary>Places the canvas on its object among those of the interface.</summary>
public sealed class SetCanvasSortingLayer : Component, ICanvas
{
    public void SetSortingOrder(int order)
    {
        if (GetComponent<Canvas>() is { } canvas)
            (canvas.SortingLayerId, canvas.SortingOrder) = (SortingLayer.Ui, order);
    }
}
