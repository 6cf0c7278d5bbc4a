using System;

namespace Engine;

/// <summary>The place of one renderer, or of a group of them, in the order of drawing.</summary>
/// <param name="owner">Null for the root, which holds what is in no group.</param>
internal sealed class DrawNode(Component? owner)
{
    private const int OrderLimit = 1 << 27;

    private readonly int _id = owner?.Id ?? 0;
    private int _layer;
    private int _order;

    public Component? Owner { get; } = owner;

    /// <summary>Null for a group.</summary>
    public Renderer? Renderer { get; } = owner as Renderer;

    /// <summary>Compares like layer, order and order of making, one after the other.</summary>
    public ulong Key { get; private set; } = KeyOf(0, 0, owner?.Id ?? 0);

    /// <summary>Where it stands in the list of all working nodes; -1 while it doesn't work.</summary>
    public int Index { get; set; } = -1;

    /// <summary>The group that draws it, as of the last sorting; null for the root only.</summary>
    public DrawNode? Group { get; set; }

    public DrawNode? FirstChild { get; set; }

    public DrawNode? LastChild { get; set; }

    public DrawNode? Next { get; set; }

    public int Layer
    {
        get => _layer;
        set => Change(ref _layer, value);
    }

    public int Order
    {
        get => _order;
        set => Change(ref _order, value);
    }

    public static ulong KeyOf(int layer, int order, int id)
        => (ulong)Math.Clamp(layer, 0, 15) << 60 | (ulong)(Math.Clamp(order, -OrderLimit, OrderLimit - 1) + OrderLimit) << 32 | (uint)id;

    public void Append(DrawNode child)
    {
        child.Next = null;
        if (LastChild is null)
            FirstChild = child;
        else
            LastChild.Next = child;
        LastChild = child;
    }

    private void Change(ref int field, int value)
    {
        if (field == value)
            return;
        field = value;
        Key = KeyOf(_layer, _order, _id);
        if (Index >= 0)
            DrawOrder.Current.Changed();
    }
}
