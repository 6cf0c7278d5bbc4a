using System.Numerics;

namespace Engine;

/// <summary>A rectangle with y up: its place is the lower left corner.</summary>
public readonly record struct Rect(Vector2 Position, Vector2 Size)
{
    public Rect(float x, float y, float width, float height)
        : this(new Vector2(x, y), new Vector2(width, height))
    {
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    public float XMin => Position.X;

    public float YMin => Position.Y;

    public float XMax => Position.X + Size.X;

    public float YMax => Position.Y + Size.Y;

    public Vector2 Center => Position + Size / 2;

    public bool Contains(Vector2 point)
        => point.X >= XMin && point.X < XMax && point.Y >= YMin && point.Y < YMax;

    /// <summary>The smallest upright rectangle around this one's image.</summary>
    public Rect Transform(in Matrix3x2 matrix)
    {
        var corner = Vector2.Transform(Position, matrix);
        var right = Size.X * new Vector2(matrix.M11, matrix.M12);
        var up = Size.Y * new Vector2(matrix.M21, matrix.M22);
        var min = corner + Vector2.Min(right, Vector2.Zero) + Vector2.Min(up, Vector2.Zero);
        return new Rect(min, Vector2.Abs(right) + Vector2.Abs(up));
    }

    public bool Overlaps(Rect other)
        => XMin < other.XMax && other.XMin < XMax && YMin < other.YMax && other.YMin < YMax;
}
