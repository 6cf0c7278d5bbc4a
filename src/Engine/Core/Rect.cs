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

    public bool Overlaps(Rect other)
        => XMin < other.XMax && other.XMin < XMax && YMin < other.YMax && other.YMin < YMax;
}
