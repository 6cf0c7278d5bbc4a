using System;
using System.Numerics;

namespace Engine;

/// <summary>Space kept free at the four sides.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float all)
        : this(all, all, all, all)
    {
    }
}

/// <summary>Places the children of its rectangle, in their order.</summary>
public abstract class LayoutGroup : LayoutController
{
    private Insets _padding;
    private Anchor _alignment = Anchor.TopLeft;

    public Insets Padding
    {
        get => _padding;
        set
        {
            _padding = value;
            SetDirty();
        }
    }

    /// <summary>Where the children stand when they don't fill the space.</summary>
    public Anchor Alignment
    {
        get => _alignment;
        set
        {
            _alignment = value;
            SetDirty();
        }
    }

    /// <summary>The size in which the children have just enough space.</summary>
    internal abstract float PreferredSize(RectTransform rect, Axis axis);

    internal static bool TakesPart(Transform child)
        => child is RectTransform && child.gameObject is { ActiveSelf: true, IsDestroyed: false }
            && child.gameObject.GetComponent<LayoutElement>() is not { enabled: true, IgnoresLayout: true };

    private protected float PaddingAlong(Axis axis)
        => axis == Axis.Horizontal ? _padding.Left + _padding.Right : _padding.Top + _padding.Bottom;

    /// <summary>The free space before the first child, for children that need this much together.</summary>
    private protected float Start(RectTransform rect, Axis axis, float needed)
    {
        var free = rect.Size.Along(axis) - PaddingAlong(axis) - needed;
        return axis == Axis.Horizontal
            ? _padding.Left + free * _alignment.Fraction().X
            : _padding.Top + free * (1 - _alignment.Fraction().Y);
    }

    /// <summary>Sets one side of a child, counted from the left or from the top.</summary>
    private protected static void Place(RectTransform child, Axis axis, float start, float size)
    {
        var scale = child.LocalScale;
        if (axis == Axis.Horizontal)
        {
            child.AnchorMin = child.AnchorMin with { X = 0 };
            child.AnchorMax = child.AnchorMax with { X = 0 };
            child.SizeDelta = child.SizeDelta with { X = size };
            child.AnchoredPosition = child.AnchoredPosition with { X = start + size * child.Pivot.X * Math.Abs(scale.X) };
        }
        else
        {
            child.AnchorMin = child.AnchorMin with { Y = 1 };
            child.AnchorMax = child.AnchorMax with { Y = 1 };
            child.SizeDelta = child.SizeDelta with { Y = size };
            child.AnchoredPosition = child.AnchoredPosition with { Y = -start - size * (1 - child.Pivot.Y) * Math.Abs(scale.Y) };
        }
    }
}

internal static class AxisExtensions
{
    public static float Along(this Vector2 vector, Axis axis) => axis == Axis.Horizontal ? vector.X : vector.Y;
}
