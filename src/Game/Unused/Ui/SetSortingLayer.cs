/*
 * Reads and writes the sorting layer and order of a renderer on another object, behind an
 * interface that hides what is being sorted.
 */
using Engine;

namespace Pellwright;

/// <summary>Who draws over whom.</summary>
public interface ISortingLayer
{
    int Order { get; set; }

    string LayerName { get; set; }

    void SetSorting(string LayerName, int Order);
}

/// <summary>The place in the drawing order of another object's renderer.</summary>
public sealed class SetSortingLayer : Component, ISortingLayer
{
    private Renderer? _renderer;

    public GameObject? SortingObject { get; set; }

    public int Order
    {
        get => Renderer.SortingOrder;
        set => Renderer.SortingOrder = value;
    }

    public string LayerName
    {
        // The id of a layer serves as the index into the names; the setter goes the other way with
        // Find.
        get => SortingLayer.Names[Renderer.SortingLayerId];
        set => Renderer.SortingLayerId = SortingLayer.Find(value);
    }

    /// <summary>
    /// SortingObject has to be set and carry a renderer before the order or layer is used.
    /// </summary>
    private Renderer Renderer => Helper.GetComponent(ref _renderer, SortingObject)!;

    public void SetSorting(string LayerName, int Order)
    {
        // The parameters hide the properties of the same name, so without "this" they would only
        // be assigned to themselves.
        this.Order = Order;
        this.LayerName = LayerName;
    }
}
