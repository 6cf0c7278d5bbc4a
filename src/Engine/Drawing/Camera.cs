using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a rectangle of the world, centred on its object and turned with it. Several draw one after the other.
/// </summary>
public sealed class Camera : Component
{
    private static readonly PerGame<List<Camera>> _working = new(() => []);

    private float _depth;
    private float? _aspect;

    /// <summary>The working cameras in their order of drawing.</summary>
    internal static List<Camera> Working => _working.Value;

    /// <summary>The first working camera that counts as one; null when there is none.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in Working)
            {
                if (camera.IsMain && !camera.IsDestroyed)
                    return camera;
            }
            return null;
        }
    }

    /// <summary>False for a camera that only adds something to the picture, such as the cover of a transition.</summary>
    public bool IsMain { get; set; } = true;

    /// <summary>Half the height of the view in world units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Width over height; that of its part of the window until it is set.</summary>
    public float Aspect
    {
        get => _aspect ?? Math.Max(1, PixelSize.X) / Math.Max(1, PixelSize.Y);
        set => _aspect = value;
    }

    /// <summary>Fills its part of the window first; null draws over what is there.</summary>
    public Color? Background { get; set; } = Color.Black;

    /// <summary>What it shows fills the window and lets nothing through, so the cameras behind it need not draw.</summary>
    public bool IsOpaque { get; set; }

    /// <summary>Like <see cref="IsOpaque"/>, but what is behind it will be seen soon: it is drawn, so that its art is made ready.</summary>
    public bool IsCurtain { get; set; }

    /// <summary>The lower first; equals in the order in which they began to work.</summary>
    public float Depth
    {
        get => _depth;
        set
        {
            _depth = value;
            if (Working.Remove(this))
                Insert();
        }
    }

    /// <summary>Its part of the window, as fractions from the lower left corner.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>A bit for each <see cref="GameObject.Layer"/> that it shows.</summary>
    public int CullingMask { get; set; } = -1;

    /// <summary>Pixels of the window for a unit of the world.</summary>
    internal float PixelsPerUnit => PixelSize.Y / Math.Max(1e-6f, OrthographicSize * 2);

    private Vector2 PixelSize => Viewport.Size * new Vector2(Screen.Width, Screen.Height);

    private Vector2 HalfSize => new(OrthographicSize * Aspect, OrthographicSize);

    /// <summary>From -1..1 in both directions to the world.</summary>
    private Matrix3x2 ClipToWorld
    {
        get
        {
            var place = transform.Position;
            return Matrix3x2.CreateScale(HalfSize)
                * Matrix3x2.CreateRotation(transform.Angle * (MathF.PI / 180))
                * Matrix3x2.CreateTranslation(place.X, place.Y);
        }
    }

    internal Matrix3x2 WorldToClip => Matrix3x2.Invert(ClipToWorld, out var result) ? result : default;

    /// <summary>The upright rectangle of the world around all that it shows.</summary>
    internal Rect View => new Rect(-1, -1, 2, 2).Transform(ClipToWorld);

    /// <summary>From pixels, counted from the window's lower left corner, to the plane z = 0.</summary>
    public Vector3 ScreenToWorld(Vector2 pixels)
    {
        var inView = (pixels - Viewport.Position * new Vector2(Screen.Width, Screen.Height)) / Vector2.Max(PixelSize, Vector2.One);
        return new Vector3(Vector2.Transform(inView * 2 - Vector2.One, ClipToWorld), 0);
    }

    public Vector2 WorldToScreen(Vector3 world)
    {
        var clip = Vector2.Transform(new Vector2(world.X, world.Y), WorldToClip);
        return Viewport.Position * new Vector2(Screen.Width, Screen.Height) + (clip + Vector2.One) / 2 * PixelSize;
    }

    private void Insert()
    {
        var index = Working.FindLastIndex(other => other._depth <= _depth) + 1;
        Working.Insert(index, this);
    }

    protected internal override void OnEnabled() => Insert();

    protected internal override void OnDisabled() => Working.Remove(this);
}
