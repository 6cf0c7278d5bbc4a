using System;
using System.Numerics;

namespace Engine;

internal enum Visibility
{
    None,
    Part,
    Whole,
}

/// <summary>
/// Shows what lies below its object only inside its rectangle. The triangles are cut before they are drawn, so the
/// renderer draws a list with its neighbours in one go.
/// </summary>
public sealed class RectMask : Component
{
    /// <summary>A triangle gains at most a corner at each edge; two masks in one another are the most that is cut exactly.</summary>
    internal const int MostCorners = 11;

    private static readonly int[] _fan = MakeFan();

    private readonly Edge[] _edges = new Edge[4];
    private int _seenVersion = -1;

    /// <summary>A line in the world with its inner side.</summary>
    private readonly record struct Edge(Vector2 Inward, float Distance)
    {
        public float Inside(Vector2 point) => Vector2.Dot(Inward, point) - Distance;
    }

    /// <summary>The next mask above; set while a canvas collects its parts.</summary>
    internal RectMask? Outer { get; set; }

    protected internal override void OnEnabled() => UiTree.Changed();

    protected internal override void OnDisabled() => UiTree.Changed();

    internal bool Contains(Vector2 world)
    {
        Refresh();
        foreach (var edge in _edges)
        {
            if (edge.Inside(world) < 0)
                return false;
        }
        return Outer?.Contains(world) ?? true;
    }

    /// <summary>Where a box in local coordinates lies.</summary>
    internal Visibility Test(Vector2 min, Vector2 max, in Matrix3x2 toWorld)
    {
        Refresh();
        var a = Vector2.Transform(min, toWorld);
        var b = Vector2.Transform(new Vector2(min.X, max.Y), toWorld);
        var c = Vector2.Transform(max, toWorld);
        var d = Vector2.Transform(new Vector2(max.X, min.Y), toWorld);
        var result = Outer?.Test(min, max, toWorld) ?? Visibility.Whole;
        foreach (var edge in _edges)
        {
            var inside = (edge.Inside(a) >= 0 ? 1 : 0) + (edge.Inside(b) >= 0 ? 1 : 0) + (edge.Inside(c) >= 0 ? 1 : 0)
                + (edge.Inside(d) >= 0 ? 1 : 0);
            if (inside == 0)
                return Visibility.None;
            if (inside < 4 && result == Visibility.Whole)
                result = Visibility.Part;
        }
        return result;
    }

    /// <summary>Cuts a triangle in world coordinates; the answer is the number of corners that remain.</summary>
    internal int Cut(ReadOnlySpan<DrawVertex> triangle, Span<DrawVertex> result)
    {
        Span<DrawVertex> other = stackalloc DrawVertex[MostCorners];
        triangle.CopyTo(result);
        var count = triangle.Length;
        for (var mask = this; mask is not null && count >= 3; mask = mask.Outer)
        {
            mask.Refresh();
            for (var i = 0; i < 4 && count >= 3; i++)
            {
                count = Cut(result[..count], other, mask._edges[i]);
                other[..count].CopyTo(result);
            }
        }
        return count;
    }

    private static int Cut(ReadOnlySpan<DrawVertex> polygon, Span<DrawVertex> result, Edge edge)
    {
        var count = 0;
        var previous = polygon[^1];
        var previousInside = edge.Inside(previous.Position);
        foreach (var corner in polygon)
        {
            var inside = edge.Inside(corner.Position);
            if (inside >= 0 != previousInside >= 0 && count < result.Length)
                result[count++] = Between(previous, corner, previousInside / (previousInside - inside));
            if (inside >= 0 && count < result.Length)
                result[count++] = corner;
            (previous, previousInside) = (corner, inside);
        }
        return count;
    }

    private static DrawVertex Between(in DrawVertex a, in DrawVertex b, float t)
        => new(Vector2.Lerp(a.Position, b.Position, t), Vector2.Lerp(a.Uv, b.Uv, t),
            a.Color == b.Color ? a.Color : Blend(a.Color, b.Color, t));

    private static uint Blend(uint a, uint b, float t)
    {
        var result = 0u;
        for (var shift = 0; shift < 32; shift += 8)
        {
            var from = a >> shift & 0xFF;
            result |= (uint)(from + ((b >> shift & 0xFF) - (float)from) * t + 0.5f) << shift;
        }
        return result;
    }

    /// <summary>The triangles of a polygon with this many corners.</summary>
    internal static ReadOnlySpan<int> Fan(int corners) => _fan.AsSpan(0, (corners - 2) * 3);

    private static int[] MakeFan()
    {
        var result = new int[(MostCorners - 2) * 3];
        for (var i = 0; i < MostCorners - 2; i++)
            (result[i * 3], result[i * 3 + 1], result[i * 3 + 2]) = (0, i + 1, i + 2);
        return result;
    }

    private void Refresh()
    {
        if (_seenVersion == transform.Version || gameObject.Rect is not { } rect)
            return;
        _ = rect.LocalToWorld;
        _seenVersion = rect.Version;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var middle = (corners[0] + corners[2]) / 2;
        for (var i = 0; i < 4; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % 4]);
            var inward = new Vector2(to.Y - from.Y, from.X - to.X);
            var distance = Vector2.Dot(inward, new Vector2(from.X, from.Y));
            // A mirrored mask runs round the other way.
            _edges[i] = Vector2.Dot(inward, new Vector2(middle.X, middle.Y)) < distance
                ? new Edge(-inward, -distance)
                : new Edge(inward, distance);
        }
    }
}
