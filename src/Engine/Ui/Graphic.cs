using System.Numerics;

namespace Engine;

/// <summary>
/// A visible part of the interface. It fills a mesh in its own coordinates, which is kept until something changes; its
/// canvas draws it, in the order of the tree.
/// </summary>
public abstract class Graphic : Component, IHasColor
{
    private readonly GraphicMesh mesh = new();
    private Color color = Color.White;
    private Material? material;
    private bool raycastTarget = true;
    private bool isDirty = true;
    private int seenVersion = -1;
    private Rect seenRect;

    public virtual Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            SetDirty();
        }
    }

    /// <summary>None draws plainly. It may be shared; after changing its colour call <see cref="SetDirty"/>.</summary>
    public virtual Material? Material
    {
        get => material;
        set
        {
            if (ReferenceEquals(material, value))
                return;
            material = value;
            SetDirty();
        }
    }

    /// <summary>Touches hit it, and don't reach what lies behind.</summary>
    public bool RaycastTarget
    {
        get => raycastTarget;
        set => raycastTarget = value;
    }

    /// <summary>The rectangle that it fills, in its own coordinates; empty for an object without one.</summary>
    public Rect Rect => gameObject.Rect?.Rect ?? default;

    /// <summary>The mesh is filled again before the next drawing.</summary>
    public void SetDirty() => isDirty = true;

    /// <summary>Its natural size changed as well: layouts have to know.</summary>
    protected void SetLayoutDirty()
    {
        isDirty = true;
        LayoutQueue.ContentChanged(gameObject.Rect);
    }

    /// <summary>Adds its triangles, with its colour, in its own coordinates.</summary>
    protected abstract void Fill(GraphicMesh mesh);

    /// <summary>Asked before each drawing: whether something outside of it makes its mesh out of date.</summary>
    private protected virtual bool IsOutdated => false;

    protected internal override void OnEnabled() => UiTree.Changed();

    protected internal override void OnDisabled() => UiTree.Changed();

    internal void Draw(DrawList list, in DrawState state, float alpha, RectMask? clip)
    {
        ref readonly var toWorld = ref transform.LocalToWorld;
        if (seenVersion != transform.Version)
        {
            seenVersion = transform.Version;
            isDirty |= seenRect != Rect;
        }
        if (isDirty || IsOutdated)
        {
            isDirty = false;
            seenRect = Rect;
            mesh.Clear();
            Fill(mesh);
        }
        mesh.Draw(list, state, toWorld, alpha, clip);
    }

    internal bool IsHit(Vector2 world)
    {
        if (!raycastTarget || gameObject.Rect is not { } rect || rect.LocalToWorld.GetDeterminant() == 0)
            return false;
        var local = rect.ToLocal(new Vector3(world, 0));
        return rect.Rect.Contains(new Vector2(local.X, local.Y));
    }

    /// <summary>Its colour with what the material adds.</summary>
    protected Color Tint => material is null ? color : color * material.Color;
}
