using Engine;

/// <summary>Gives the first renderer in or below its object a place in the order of drawing.</summary>
public sealed class RendererSortingHelper : Component
{
    public string SortingLayerName { get; set; } = "Default";

    public int SortingOrder { get; set; }

    public void Set()
    {
        if (GetComponentInChildren<Renderer>() is { } renderer)
            (renderer.SortingLayerId, renderer.SortingOrder) = (SortingLayer.Find(SortingLayerName), SortingOrder);
    }
}
