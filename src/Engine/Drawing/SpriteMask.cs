using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Shows masked renderers where its sprite is more than half opaque. It works on what is in the same
/// <see cref="SortingGroup"/> as itself, with all that is grouped within; several masks add up.
/// </summary>
public sealed class SpriteMask : Component
{
    private readonly List<DrawVertex> shape = new(4);
    private Sprite? sprite;
    private bool hasRange;
    private (int Layer, int Order) back, front;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            sprite = value;
            shape.Clear();
            if (value is not null)
                SpriteGeometry.Fill(shape, value, new Rect(-value.Size * value.Pivot, value.Size), SpriteDrawMode.Simple, 0);
        }
    }

    /// <summary>
    /// Whether it only works between two places in the order of drawing: above <see cref="BackSortingOrder"/>, up to
    /// and with <see cref="FrontSortingOrder"/>. So two boards can have a mask each.
    /// </summary>
    public bool HasRange
    {
        get => hasRange;
        set => Change(ref hasRange, value);
    }

    public int BackSortingLayerId
    {
        get => back.Layer;
        set => Change(ref back.Layer, value);
    }

    public int BackSortingOrder
    {
        get => back.Order;
        set => Change(ref back.Order, value);
    }

    public int FrontSortingLayerId
    {
        get => front.Layer;
        set => Change(ref front.Layer, value);
    }

    public int FrontSortingOrder
    {
        get => front.Order;
        set => Change(ref front.Order, value);
    }

    /// <summary>The group that it is in, as of the last sorting.</summary>
    internal DrawNode? Group { get; set; }

    internal bool Covers(ulong key)
        => !hasRange || (key > DrawNode.KeyOf(back.Layer, back.Order, -1) && key <= DrawNode.KeyOf(front.Layer, front.Order, -1));

    internal void Draw(DrawList list, MaskUse use)
    {
        if (sprite is not null)
            DrawVertex.Place(CollectionsMarshal.AsSpan(shape), list.AddQuads(new DrawState(sprite.Texture, null, use), 1), transform.LocalToWorld);
    }

    private static void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        DrawOrder.Current.Changed();
    }

    protected internal override void OnEnabled() => DrawOrder.Current.Add(this);

    protected internal override void OnDisabled() => DrawOrder.Current.Remove(this);
}
