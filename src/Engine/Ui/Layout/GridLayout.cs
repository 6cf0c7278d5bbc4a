/*
 * Places the children that take part in equal cells, one axis per call. Everything follows from
 * the number of cells in a row, which comes from ColumnsIn or, when cells may shrink, from Fit.
 * Both read the rectangle's width, so even the vertical results hold only for the width it has at
 * that moment.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>Cells of one size, row by row from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 _cellSize = new(100, 100);
    private Vector2 _spacing;
    private int _columns;

    public Vector2 CellSize
    {
        get => _cellSize;
        set
        {
            _cellSize = value;
            SetDirty();
        }
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set
        {
            _spacing = value;
            SetDirty();
        }
    }

    /// <summary>Cells in a row; 0 puts in as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set
        {
            _columns = value;
            SetDirty();
        }
    }

    /// <summary>Shares the cells out among the rows that they need, and centres the last row when it is shorter.</summary>
    public bool HasEvenRows
    {
        get;
        set
        {
            field = value;
            SetDirty();
        }
    }

    /// <summary>Where there is no room for all cells they get smaller, in as many rows as leave them largest.</summary>
    public bool FitsCells
    {
        get;
        set
        {
            field = value;
            SetDirty();
        }
    }

    internal override float PreferredSize(RectTransform rect, Axis axis)
    {
        var count = Count(rect);
        // Without a set number of columns the width is given from outside: a single row would be the widest wish.
        var inRow = axis == Axis.Horizontal ? (_columns > 0 ? Math.Min(_columns, count) : count) : ColumnsIn(rect);
        // The division rounds up: 7 cells with 3 in a row need 3 rows. ColumnsIn gives at least 1,
        // so an empty grid doesn't divide by zero. Cells count at full size here, whatever
        // FitsCells does later.
        return PaddingAlong(axis) + (axis == Axis.Horizontal ? Length(inRow, axis) : Length((count + inRow - 1) / inRow, axis));
    }

    internal override void Arrange(RectTransform rect, Axis axis)
    {
        var count = Count(rect);
        var (inRow, scale) = FitsCells ? Fit(rect, count) : (ColumnsIn(rect), 1);
        var lines = axis == Axis.Horizontal ? Math.Min(inRow, count) : (count + inRow - 1) / inRow;
        var step = _cellSize.Along(axis) * scale + _spacing.Along(axis);
        // The last line has no gap after it. Three cells of 100 at half scale with a spacing of 10
        // have a step of 60 and a length of 170.
        var start = Start(rect, axis, lines * step - _spacing.Along(axis));
        var index = 0;
        for (var i = 0; i < rect.ChildCount; i++)
        {
            if (!TakesPart(rect.GetChild(i)))
                continue;
            // Reached at the first cell of a shorter last row: with 8 cells and 3 in a row, index
            // 6 shifts the start by half a step. A single row is left out, as its length was
            // already measured by its own cells.
            if ((HasEvenRows || FitsCells) && axis == Axis.Horizontal && index > 0 && index == count - count % inRow)
                start += (inRow - count % inRow) * step / 2;
            var line = axis == Axis.Horizontal ? index % inRow : index / inRow;
            var child = (RectTransform)rect.GetChild(i);
            if (FitsCells)
                child.LocalScale = new Vector3(scale, scale, 1);
            // Gets the unscaled size, because the child's own scale already shrinks it.
            Place(child, axis, start + line * step, _cellSize.Along(axis));
            index++;
        }
    }

    private int ColumnsIn(RectTransform rect)
    {
        if (_columns > 0)
            return _columns;
        var step = _cellSize.X + _spacing.X;
        // One spacing is added since n cells have only n - 1 gaps: 320 of room with cells of 100
        // and gaps of 10 gives 330 / 110 = 3. The small addition below keeps rounding errors from
        // losing a column.
        var space = rect.Size.X - PaddingAlong(Axis.Horizontal) + _spacing.X;
        var inRow = step <= 0 ? 1 : Math.Max(1, (int)(space / step + 0.001f));
        if (!HasEvenRows || Count(rect) is not (> 0 and var count))
            return inRow;
        // Where 4 would fit, 5 cells need 2 rows and so get 3 in a row instead of 4 and 1.
        var rows = (count + inRow - 1) / inRow;
        return (count + rows - 1) / rows;
    }

    private (int InRow, float Scale) Fit(RectTransform rect, int count)
    {
        // Stays at scale 0 when there are no cells or no room for any.
        var best = (InRow: 1, Scale: 0f);
        for (var rows = 1; rows <= count; rows++)
        {
            var inRow = (count + rows - 1) / rows;
            var scale = Math.Min(1, Math.Min(ScaleFor(inRow, Axis.Horizontal), ScaleFor(rows, Axis.Vertical)));
            // The margin lets fewer rows win a near tie. Four cells of 100 without gaps in 200 x
            // 200 reach 0.5 in one row, 1 in two and 0.67 in three, so two rows are kept.
            if (scale > best.Scale + 0.001f)
                best = (inRow, scale);
        }
        return best;

        // Gaps keep their size while cells shrink: 3 cells in 170 with gaps of 10 get 180 / 3 - 10
        // = 50 each, a scale of 0.5 for cells of 100.
        float ScaleFor(int cells, Axis axis)
            => ((rect.Size.Along(axis) - PaddingAlong(axis) + _spacing.Along(axis)) / cells - _spacing.Along(axis)) / _cellSize.Along(axis);
    }

    private float Length(int cells, Axis axis)
        => cells <= 0 ? 0 : cells * _cellSize.Along(axis) + (cells - 1) * _spacing.Along(axis);

    private static int Count(RectTransform rect)
    {
        var count = 0;
        for (var i = 0; i < rect.ChildCount; i++)
            count += TakesPart(rect.GetChild(i)) ? 1 : 0;
        return count;
    }
}
