using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// Draws a line through points of the world. Its material's texture runs along it, from 0 at the start to 1 at the end.
/// </summary>
public sealed class LineRenderer : Renderer
{
    /// <summary>A sharp corner sticks out no further than this many half widths.</summary>
    private const float LongestMitre = 2;

    private readonly List<Vector3> _points = [];
    private Rect _box;
    private float _length;
    private bool _isStale;

    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>The points move, turn and grow with the object.</summary>
    public bool IsLocal { get; set; }

    public int PositionCount => _points.Count;

    public Vector3 GetPosition(int index) => _points[index];

    public void SetPositions(params ReadOnlySpan<Vector3> positions)
    {
        Clear();
        foreach (var position in positions)
            AddPosition(position);
    }

    public void AddPosition(Vector3 position)
    {
        _points.Add(position);
        _isStale = true;
    }

    public void Clear()
    {
        _points.Clear();
        _isStale = true;
    }

    protected internal override Rect Bounds
    {
        get
        {
            Refresh();
            var margin = new Vector2(Math.Max(StartWidth, EndWidth) / 2 * LongestMitre);
            var area = new Rect(_box.Position - margin, _box.Size + margin * 2);
            return _points.Count < 2 ? default : IsLocal ? area.Transform(transform.LocalToWorld) : area;
        }
    }

    private void Refresh()
    {
        if (!_isStale)
            return;
        _isStale = false;
        _length = 0;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < _points.Count; i++)
        {
            (min, max) = (Vector2.Min(min, At(i)), Vector2.Max(max, At(i)));
            _length += i == 0 ? 0 : Vector2.Distance(At(i - 1), At(i));
        }
        _box = new Rect(min, max - min);
    }

    private Vector2 At(int index) => new(_points[index].X, _points[index].Y);

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        Refresh();
        if (_points.Count < 2 || _length <= 0)
            return;
        var material = SharedMaterial;
        var (scale, offset) = material is null ? (Vector2.One, Vector2.Zero) : (material.TextureScale, material.TextureOffset);
        var corners = list.AddQuads(state with { Texture = material?.Texture }, _points.Count - 1);
        var way = 0f;
        for (var i = 0; i < _points.Count; i++)
        {
            way += i == 0 ? 0 : Vector2.Distance(At(i - 1), At(i));
            var part = way / _length;
            var side = GetSide(i) * ((StartWidth + (EndWidth - StartWidth) * part) / 2);
            var color = (Color.Lerp(StartColor, EndColor, part) * Tint).Packed;
            var right = new DrawVertex(At(i) - side, new Vector2(part, 0) * scale + offset, color);
            var left = new DrawVertex(At(i) + side, new Vector2(part, 1) * scale + offset, color);
            if (i > 0)
                (corners[i * 4 - 2], corners[i * 4 - 1]) = (right, left);
            if (i < _points.Count - 1)
                (corners[i * 4], corners[i * 4 + 1]) = (right, left);
        }
        if (IsLocal)
            DrawVertex.Place(corners, corners, transform.LocalToWorld);
    }

    /// <summary>To the left of the line, as long as the corner needs it for an even width.</summary>
    private Vector2 GetSide(int index)
    {
        var before = GetDirection(index, -1);
        var after = GetDirection(index, 1);
        if (before == Vector2.Zero || after == Vector2.Zero)
            return Left(before + after);
        var middle = before + after;
        if (middle.LengthSquared() < 1e-6f)
            return Left(after);
        middle = Vector2.Normalize(middle);
        return Left(middle) * Math.Min(LongestMitre, 1 / Math.Max(1e-3f, Vector2.Dot(middle, after)));
    }

    /// <summary>The way in which the line runs before or behind a point; 0 where there is nothing more.</summary>
    private Vector2 GetDirection(int index, int step)
    {
        for (var i = index + step; i >= 0 && i < _points.Count; i += step)
        {
            var way = (At(i) - At(index)) * step;
            if (way != Vector2.Zero)
                return Vector2.Normalize(way);
        }
        return Vector2.Zero;
    }

    private static Vector2 Left(Vector2 direction) => new(-direction.Y, direction.X);
}
