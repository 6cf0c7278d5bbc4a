/*
 * Puts children one after the other along one axis and aligns each of them by itself along the
 * other. Measure combines what SizeOf finds for the children; PreferredSize hands the total to
 * LayoutSize.Of when this group sits inside another, and Arrange shares out the space by it.
 * LayoutQueue arranges all widths below a root before the heights, and a parent before its
 * children, so this rectangle has its size from above before its children get theirs.
 */
using System;

namespace Engine;

/// <summary>Children one after the other.</summary>
public abstract class LineLayout : LayoutGroup
{
    private float _spacing;
    private bool _setsWidth, _setsHeight;

    public float Spacing
    {
        get => _spacing;
        set
        {
            _spacing = value;
            SetDirty();
        }
    }

    /// <summary>Gives the children the width that they prefer, and what is left to those who want more; else they keep theirs.</summary>
    public bool SetsWidth
    {
        get => _setsWidth;
        set
        {
            _setsWidth = value;
            SetDirty();
        }
    }

    public bool SetsHeight
    {
        get => _setsHeight;
        set
        {
            _setsHeight = value;
            SetDirty();
        }
    }

    private protected abstract Axis Line { get; }

    internal override float PreferredSize(RectTransform rect, Axis axis) => Measure(rect, axis).Preferred + PaddingAlong(axis);

    internal override void Arrange(RectTransform rect, Axis axis)
    {
        var all = Measure(rect, axis);
        var space = rect.Size.Along(axis) - PaddingAlong(axis);
        if (axis == Line)
            ArrangeAlong(rect, axis, all, space);
        else
            ArrangeAcross(rect, axis, space);
    }

    private void ArrangeAlong(RectTransform rect, Axis axis, LayoutSize all, float space)
    {
        // With a minimum of 40, a preferred total of 100 and a space of 70, shrink is 30 / 60 =
        // 0.5, and a child that prefers 60 with a minimum of 20 gets 40. With less space than 40
        // shrink stays at 1: the children stop at their minimum and run over the edge.
        var extra = Math.Max(0, space - all.Preferred);
        // Too little space takes from all the same share of what they have above their minimum.
        var shrink = space < all.Preferred && all.Preferred > all.Min
            ? (all.Preferred - Math.Max(space, all.Min)) / (all.Preferred - all.Min)
            : 0;
        var fills = Sets(axis) && (all.Flexible > 0 || shrink > 0);
        // As long as the minimum fits, children that fill the space leave nothing free, and the
        // first starts right after the padding. Otherwise the alignment moves the whole block.
        var at = Start(rect, axis, fills ? Math.Max(space, all.Min) : all.Preferred);
        for (var i = 0; i < rect.ChildCount; i++)
        {
            if (!TakesPart(rect.GetChild(i)))
                continue;
            var child = (RectTransform)rect.GetChild(i);
            var wanted = SizeOf(child, axis);
            var size = wanted.Preferred;
            if (fills)
                size += (all.Flexible > 0 ? extra * wanted.Flexible / all.Flexible : 0) - (wanted.Preferred - wanted.Min) * shrink;
            Place(child, axis, at, size);
            // Place takes the size before scaling, but the next child starts after what this one
            // covers: a size of 50 at scale 2 moves on by 100 and the spacing.
            at += size * Scale(child, axis) + _spacing;
        }
    }

    private void ArrangeAcross(RectTransform rect, Axis axis, float space)
    {
        for (var i = 0; i < rect.ChildCount; i++)
        {
            if (!TakesPart(rect.GetChild(i)))
                continue;
            var child = (RectTransform)rect.GetChild(i);
            var wanted = SizeOf(child, axis);
            // The bounds are sorted because Math.Clamp throws when the lower one is greater. In a
            // space of 100, a child that prefers 150 gets 100 if its minimum is 20, but 120 if its
            // minimum is 120.
            var size = !Sets(axis) ? wanted.Preferred
                : wanted.Flexible > 0 ? space : Math.Clamp(wanted.Preferred, Math.Min(wanted.Min, space), Math.Max(wanted.Min, space));
            Place(child, axis, Start(rect, axis, size * Scale(child, axis)), size);
        }
    }

    private bool Sets(Axis axis) => axis == Axis.Horizontal ? _setsWidth : _setsHeight;

    private static float Scale(RectTransform child, Axis axis)
        => Math.Abs(axis == Axis.Horizontal ? child.LocalScale.X : child.LocalScale.Y);

    private LayoutSize SizeOf(RectTransform child, Axis axis)
    {
        if (Sets(axis))
            return LayoutSize.Of(child, axis);
        // Its own fitter runs after this group, so its size of now may be out of date.
        var size = ContentSizeFitter.Fits(child, axis) ? LayoutSize.Of(child, axis).Preferred : child.Size.Along(axis);
        // Equal minimum and preferred sizes and no flexible share keep ArrangeAlong from
        // stretching or shrinking children that keep their size.
        return new LayoutSize(size, size, 0);
    }

    private LayoutSize Measure(RectTransform rect, Axis axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        var count = 0;
        for (var i = 0; i < rect.ChildCount; i++)
        {
            // Only a RectTransform passes TakesPart, which the cast below relies on.
            if (!TakesPart(rect.GetChild(i)))
                continue;
            var child = (RectTransform)rect.GetChild(i);
            var size = SizeOf(child, axis);
            var scale = Scale(child, axis);
            count++;
            flexible += size.Flexible;
            if (axis == Line)
                (min, preferred) = (min + size.Min * scale, preferred + size.Preferred * scale);
            else
                (min, preferred) = (Math.Max(min, size.Min * scale), Math.Max(preferred, size.Preferred * scale));
        }
        // Gaps lie only between children, so none or one has no gap, and three of 50 with a
        // spacing of 10 need 170.
        var gaps = axis == Line ? Math.Max(0, count - 1) * _spacing : 0;
        return new LayoutSize(min + gaps, preferred + gaps, flexible);
    }
}

/// <summary>From left to right.</summary>
public sealed class HorizontalLayout : LineLayout
{
    private protected override Axis Line => Axis.Horizontal;
}

/// <summary>From the top down.</summary>
public sealed class VerticalLayout : LineLayout
{
    private protected override Axis Line => Axis.Vertical;
}
