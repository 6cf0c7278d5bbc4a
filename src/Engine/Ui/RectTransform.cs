using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// A transform with a rectangle, placed by anchors: fractions of the parent's rectangle between which it spans.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f, 0.5f);
    private Vector2 _anchorMax = new(0.5f, 0.5f);
    private Vector2 _pivot = new(0.5f, 0.5f);
    private Vector2 _sizeDelta = new(100, 100);

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle that stands at the transform's position and about which it turns.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Change(ref _pivot, value);
    }

    /// <summary>The size beyond what the anchors span; the size itself when both anchors are one point.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            HasSize = true;
            Change(ref _sizeDelta, value);
        }
    }

    /// <summary>False until somebody gives it a size: pictures and texts then bring their own.</summary>
    internal bool HasSize { get; set; }

    /// <summary>From the anchors' reference point to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => new(Offset.X, Offset.Y);
        set => Offset = new Vector3(value, Offset.Z);
    }

    /// <summary>From the lower left anchor to the rectangle's lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - _sizeDelta * _pivot;
        set
        {
            var grown = OffsetMin - value;
            SizeDelta += grown;
            AnchoredPosition -= grown * (Vector2.One - _pivot);
        }
    }

    /// <summary>From the upper right anchor to the rectangle's upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var grown = value - OffsetMax;
            SizeDelta += grown;
            AnchoredPosition += grown * _pivot;
        }
    }

    public Vector2 Size
    {
        get => _sizeDelta + (_anchorMin == _anchorMax ? default : ParentSize * (_anchorMax - _anchorMin));
        set => SizeDelta = value - ParentSize * (_anchorMax - _anchorMin);
    }

    /// <summary>The rectangle in its own coordinates; the pivot is at 0.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-_pivot * size, size);
        }
    }

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : default;

    internal override Vector2 Origin => Parent is RectTransform parent
        ? parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot)
        : default;

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(new Vector3(rect.XMin, rect.YMin, 0));
        corners[1] = ToWorld(new Vector3(rect.XMin, rect.YMax, 0));
        corners[2] = ToWorld(new Vector3(rect.XMax, rect.YMax, 0));
        corners[3] = ToWorld(new Vector3(rect.XMax, rect.YMin, 0));
    }

    /// <summary>Fills the parent, but for the margins.</summary>
    public RectTransform Stretch(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        (OffsetMin, OffsetMax) = (new Vector2(left, bottom), new Vector2(-right, -top));
        return this;
    }

    /// <summary>Both anchors at one point of the parent, with a size and a place from there.</summary>
    public RectTransform Place(Vector2 anchor, Vector2 size, Vector2 position = default)
    {
        (AnchorMin, AnchorMax, SizeDelta, AnchoredPosition) = (anchor, anchor, size, position);
        return this;
    }

    internal override void TakePlacement(Transform source, bool inWorld)
    {
        if (source is RectTransform rect)
        {
            (_anchorMin, _anchorMax, _pivot) = (rect._anchorMin, rect._anchorMax, rect._pivot);
            (SizeDelta, HasSize) = (rect.SizeDelta, rect.HasSize);
            MarkMoved();
        }
        base.TakePlacement(source, inWorld);
        if (!inWorld && source is RectTransform { AnchoredPosition: var anchored })
            AnchoredPosition = anchored;
    }

    /// <summary>How many working layout controllers its object has.</summary>
    internal int LayoutControllers { get; set; }

    internal override void OnChildrenChanged()
    {
        UiTree.Changed();
        LayoutQueue.ChildrenChanged(this);
    }

    internal override void OnParentChanged()
    {
        UiTree.Changed();
        base.OnParentChanged();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkMoved();
        if (Parent is RectTransform parent)
            LayoutQueue.ChildrenChanged(parent);
    }
}
