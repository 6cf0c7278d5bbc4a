using Engine;

namespace Pellwright;

/// <summary>Lets the mask on its object work on the orders from its own on, as many as its children take.</summary>
public sealed class SetSpriteMaskRange : Component, ISortingLayer
{
    private SpriteMask? _spriteMask;

    public int MaskChildCount { get; set; } = 1;

    public int Order
    {
        get => Mask.FrontSortingOrder;
        set => (Mask.FrontSortingOrder, Mask.BackSortingOrder) = (value + MaskChildCount, value);
    }

    public string LayerName
    {
        get => SortingLayer.Names[Mask.FrontSortingLayerId];
        set => Mask.FrontSortingLayerId = SortingLayer.Find(value);
    }

    private SpriteMask Mask => Helper.GetComponent(ref _spriteMask, gameObject)!;

    public void SetSorting(string LayerName, int Order)
    {
        this.Order = Order;
        this.LayerName = LayerName;
    }
}
