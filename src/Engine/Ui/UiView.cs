using System;
using System.Numerics;

namespace Engine;

/// <summary>What the main camera shows of the world, in world units.</summary>
public readonly record struct UiView(Vector2 Center, Vector2 Size)
{
    /// <summary>The size in which the interface is designed, in pixels, whatever the window.</summary>
    public static readonly Vector2 Design = new(720, 1280);

    /// <summary>The same for the layouts of wide windows.</summary>
    public static readonly Vector2 WideDesign = new(1860, 1280);

    /// <summary>The size of a wide window in pixels of the design, which shrink until it is wide enough.</summary>
    public static Vector2 GetWideWindow(float minWidth)
    {
        var window = Design.Y * new Vector2((float)Screen.Width / Screen.Height, 1);
        return window / Math.Min(1, window.X / minWidth);
    }

    public static UiView Current => Camera.Main is { } camera
        ? new UiView(new Vector2(camera.transform.Position.X, camera.transform.Position.Y),
            camera.OrthographicSize * 2 * new Vector2(camera.Aspect, 1))
        : new UiView(Vector2.Zero, new Vector2(Screen.Width, Screen.Height) / (PixelRatio * Sprite.DefaultPixelsPerUnit));

    /// <summary>Of the design, in world units: as large as lets the whole design fit.</summary>
    public float PixelSize => Math.Min(Size.X / Design.X, Size.Y / Design.Y);

    /// <summary>Window pixels for a pixel of the design: as many as let the whole design fit.</summary>
    public static float PixelRatio => Math.Max(0.01f, Math.Min(Screen.Width / Design.X, Screen.Height / Design.Y));
}
