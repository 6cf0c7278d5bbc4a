using System.Numerics;

namespace Engine;

/// <summary>What can be seen: sprites, meshes, lines, particles, texts and canvases share one order of drawing.</summary>
public abstract class Renderer : Component, ISorted
{
    private readonly DrawNode node;
    private Material? material;
    private bool ownsMaterial;
    private bool isMasked;

    protected Renderer() => node = new DrawNode(this);

    /// <summary>The id of a <see cref="SortingLayer"/>; layers are drawn one after the other.</summary>
    public int SortingLayerId
    {
        get => node.Layer;
        set => node.Layer = value;
    }

    /// <summary>Within the layer, the lower first; equals in the order of their making.</summary>
    public int SortingOrder
    {
        get => node.Order;
        set => node.Order = value;
    }

    /// <summary>Shows only inside the <see cref="SpriteMask"/>s whose range it is in; without any it is not seen.</summary>
    public bool IsMasked
    {
        get => isMasked;
        set
        {
            if (isMasked == value)
                return;
            isMasked = value;
            if (node.Index >= 0)
                DrawOrder.Current.Changed();
        }
    }

    /// <summary>The material as others may share it; none draws plainly.</summary>
    public Material? SharedMaterial
    {
        get => material;
        set => (material, ownsMaterial) = (value, false);
    }

    /// <summary>This renderer's own material: a copy of the shared one from the first use on.</summary>
    public Material Material
    {
        get
        {
            if (!ownsMaterial)
                (material, ownsMaterial) = (material?.Copy() ?? new Material(), true);
            return material!;
        }
        set => (material, ownsMaterial) = (value, true);
    }

    /// <summary>The material as the draw state wants it: none when its colour and texture are all there is to it.</summary>
    internal Material? Shading => material is null || material.IsPlain ? null : material;

    /// <summary>The material's colour, to be multiplied into the vertices.</summary>
    protected Color Tint => material is null ? Color.White : material.Color;

    /// <summary>Where in the world it may draw; a camera that sees nothing of it leaves it out.</summary>
    protected internal virtual Rect Bounds => Everywhere;

    protected static Rect Everywhere => new(new Vector2(-1e18f), new Vector2(2e18f));

    /// <summary>
    /// Adds its triangles. Take the state as it comes, masks included, and put in the texture; the vertices' colours
    /// have to hold <see cref="Tint"/>.
    /// </summary>
    protected internal abstract void Draw(DrawList list, in DrawState state);

    protected internal override void OnEnabled() => DrawOrder.Current.Add(node);

    protected internal override void OnDisabled() => DrawOrder.Current.Remove(node);
}
