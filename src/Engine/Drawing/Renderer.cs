using System.Numerics;

namespace Engine;

/// <summary>What can be seen: sprites, meshes, lines, particles, texts and canvases share one order of drawing.</summary>
public abstract class Renderer : Component, ISorted
{
    private readonly DrawNode _node;
    private Material? _material;
    private bool _ownsMaterial;
    private bool _isMasked;

    protected Renderer() => _node = new DrawNode(this);

    /// <summary>The id of a <see cref="SortingLayer"/>; layers are drawn one after the other.</summary>
    public int SortingLayerId
    {
        get => _node.Layer;
        set => _node.Layer = value;
    }

    /// <summary>Within the layer, the lower first; equals in the order of their making.</summary>
    public int SortingOrder
    {
        get => _node.Order;
        set => _node.Order = value;
    }

    /// <summary>Shows only inside the <see cref="SpriteMask"/>s whose range it is in; without any it is not seen.</summary>
    public bool IsMasked
    {
        get => _isMasked;
        set
        {
            if (_isMasked == value)
                return;
            _isMasked = value;
            if (_node.Index >= 0)
                DrawOrder.Current.Changed();
        }
    }

    /// <summary>The material as others may share it; null draws plainly.</summary>
    public Material? SharedMaterial
    {
        get => _material;
        set => (_material, _ownsMaterial) = (value, false);
    }

    /// <summary>This renderer's own material: a copy of the shared one from the first use on.</summary>
    public Material Material
    {
        get
        {
            if (!_ownsMaterial)
                (_material, _ownsMaterial) = (_material?.Copy() ?? new Material(), true);
            return _material!;
        }
        set => (_material, _ownsMaterial) = (value, true);
    }

    /// <summary>The material as the draw state wants it: null when its colour and texture are all there is to it.</summary>
    internal Material? Shading => _material is null || _material.IsPlain ? null : _material;

    /// <summary>The material's colour, to be multiplied into the vertices.</summary>
    protected Color Tint => _material is null ? Color.White : _material.Color;

    /// <summary>Where in the world it may draw; a camera that sees nothing of it leaves it out.</summary>
    protected internal virtual Rect Bounds => Everywhere;

    protected static Rect Everywhere => new(new Vector2(-1e18f), new Vector2(2e18f));

    /// <summary>
    /// Adds its triangles. Take the state as it comes, masks included, and put in the texture; the vertices' colours
    /// have to hold <see cref="Tint"/>.
    /// </summary>
    protected internal abstract void Draw(DrawList list, in DrawState state);

    protected internal override void OnEnabled() => DrawOrder.Current.Add(_node);

    protected internal override void OnDisabled() => DrawOrder.Current.Remove(_node);
}
