namespace Engine;

/// <summary>What can be seen: sprites, meshes, lines, particles, texts and canvases share one order of drawing.</summary>
public abstract class Renderer : Component
{
    private int sortingLayer;
    private int sortingOrder;
    private Material? material;
    private bool ownsMaterial;

    /// <summary>The id of a <see cref="SortingLayer"/>; layers are drawn one after the other.</summary>
    public int SortingLayerId
    {
        get => sortingLayer;
        set
        {
            if (sortingLayer == value)
                return;
            sortingLayer = value;
            DrawOrder.Changed();
        }
    }

    /// <summary>Within the layer, the lower first; equals in the order of their making.</summary>
    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            if (sortingOrder == value)
                return;
            sortingOrder = value;
            DrawOrder.Changed();
        }
    }

    public bool IsMasked { get; set; }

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

    /// <summary>Adds its triangles. The state to use comes from <see cref="DrawOrder"/>, masks included.</summary>
    protected internal abstract void Draw(DrawList list, in DrawState state);

    protected internal override void OnEnabled() => DrawOrder.Add(this);

    protected internal override void OnDisabled() => DrawOrder.Remove(this);
}
