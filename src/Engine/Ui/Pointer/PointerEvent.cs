using System.Numerics;

namespace Engine;

/// <summary>The touch as the interface sees it. There is one; take out what has to be kept.</summary>
public sealed class PointerEvent
{
    private Camera? _camera;

    /// <summary>In pixels from the lower left corner of the window.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>Where it went down.</summary>
    public Vector2 PressPosition { get; private set; }

    /// <summary>Its way since then.</summary>
    public Vector2 Way => Position - PressPosition;

    /// <summary>Notches of the wheel.</summary>
    public float Wheel { get; internal set; }

    public Vector3 World => ToWorld(Position);

    /// <summary>Where it is in the coordinates of an object.</summary>
    public Vector2 In(Transform transform) => Flat(transform.ToLocal(World));

    /// <summary>Where it went down, in the coordinates of an object.</summary>
    public Vector2 PressIn(Transform transform) => Flat(transform.ToLocal(ToWorld(PressPosition)));

    internal void Press(Vector2 position, Camera? through)
    {
        _camera = through;
        (Position, PressPosition, Delta) = (position, position, default);
    }

    internal void MoveTo(Vector2 position) => (Position, Delta) = (position, position - Position);

    private Vector3 ToWorld(Vector2 pixels) => (_camera.OrNull() ?? Camera.Main)?.ScreenToWorld(pixels) ?? default;

    private static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Y);
}
