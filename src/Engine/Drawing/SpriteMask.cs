using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Shows masked renderers where its sprite is more than half opaque. It works on what is in the same
/// <see cref="SortingGroup"/> as itself, with all that is grouped within; several masks add up.
/// </summary>
public sealed class SpriteMask : Component
{
    private readonly List<DrawVertex> _shape = new(4);
    private Sprite? _sprite;
    private bool _hasRange;
    private (int Layer, int Order) _back, _front;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _sprite = value;
            _shape.Clear();
            if (value is not null)
                SpriteGeometry.Fill(_shape, value, new Rect(-value.Size * value.Pivot, value.Size), SpriteDrawMode.Simple, 0);
        }
    }

    /// <summary>
    /// Whether it only works between two places in the order of drawing: above <see cref="BackSortingOrder"/>, up to
    /// and with <see cref="FrontSortingOrder"/>. So two boards can have a mask each.
    /// </summary>
    public bool HasRange
    {
        get => _hasRange;
        set => Change(ref _hasRange, value);
    }

    public int BackSortingOrder
    {
        get => _back.Order;
        set => Change(ref _back.Order, value);
    }

    public int FrontSortingLayerId
    {
        get => _front.Layer;
        set => Change(ref _front.Layer, value);
    }

    public int FrontSortingOrder
    {
        get => _front.Order;
        set => Change(ref _front.Order, value);
    }

    /// <summary>The group that it is in, as of the last sorting.</summary>
    internal DrawNode? Group { get; set; }

    internal bool Covers(ulong key)
        => !_hasRange || (key > DrawNode.KeyOf(_back.Layer, _back.Order, -1) && key <= DrawNode.KeyOf(_front.Layer, _front.Order, -1));

    internal void Draw(DrawList list, MaskUse use)
    {
        if (_sprite is not null)
            DrawVertex.Place(CollectionsMarshal.AsSpan(_shape), list.AddQuads(new DrawState(_sprite.Texture, null, use), 1),
                transform.LocalToWorld);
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
