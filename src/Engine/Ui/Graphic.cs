using System.Numerics;

namespace Engine;

/// <summary>
/// A visible part of the interface. It fills a mesh in its own coordinates, which is kept until something changes; its
/// canvas draws it, in the order of the tree.
/// </summary>
public abstract class Graphic : Component, IHasColor
{
    private readonly GraphicMesh _mesh = new();
    private Color _color = Color.White;
    private Material? _material;
    private bool _raycastTarget = true;
    private bool _isDirty = true;
    private int _seenVersion = -1;
    private Rect _seenRect;

    public virtual Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            _color = value;
            SetDirty();
        }
    }

    /// <summary>Null draws plainly. It may be shared; after changing its colour call <see cref="SetDirty"/>.</summary>
    public virtual Material? Material
    {
        get => _material;
        set
        {
            if (ReferenceEquals(_material, value))
                return;
            _material = value;
            SetDirty();
        }
    }

    /// <summary>Touches hit it, and don't reach what lies behind.</summary>
    public bool RaycastTarget
    {
        get => _raycastTarget;
        set => _raycastTarget = value;
    }

    /// <summary>The rectangle that it fills, in its own coordinates; empty for an object without one.</summary>
    public Rect Rect => gameObject.Rect?.Rect ?? default;

    /// <summary>The mesh is filled again before the next drawing.</summary>
    public void SetDirty() => _isDirty = true;

    /// <summary>Its natural size changed as well: layouts have to know.</summary>
    protected void SetLayoutDirty()
    {
        _isDirty = true;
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
        if (_seenVersion != transform.Version)
        {
            _seenVersion = transform.Version;
            _isDirty |= _seenRect != Rect;
        }
        if (_isDirty || IsOutdated)
        {
            _isDirty = false;
            _seenRect = Rect;
            _mesh.Clear();
            Fill(_mesh);
        }
        _mesh.Draw(list, state, toWorld, alpha, clip);
    }

    internal bool IsHit(Vector2 world)
    {
        if (!_raycastTarget || gameObject.Rect is not { } rect || rect.LocalToWorld.GetDeterminant() == 0)
            return false;
        var local = rect.ToLocal(new Vector3(world, 0));
        return rect.Rect.Contains(new Vector2(local.X, local.Y));
    }

    /// <summary>Its colour with what the material adds.</summary>
    protected Color Tint => _material is null ? _color : _color * _material.Color;
}
