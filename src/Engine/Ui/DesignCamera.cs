using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Makes its camera show the whole design of 720 x 1280 at 100 pixels a unit, and as much more of the scene as the
/// window has room for.
/// </summary>
public sealed class DesignCamera : Component
{
    /// <summary>
    /// What a wide window leaves between the columns at its sides, in pixels of the design: this much, and half of what the
    /// window is wider than need be.
    /// </summary>
    private const float WideRoom = 1110;

    private const float WideMargin = 36;

    private Vector2 _offset;

    protected internal override void OnEnabled()
    {
        CanvasScaler.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => CanvasScaler.Remove(this);

    /// <summary>What is free on each side of a board that is no wider than high, in pixels of the design.</summary>
    /// <param name="window">See <see cref="WideFrame"/>.</param>
    public static float GetSideRoom(Vector2 window)
    {
        var room = GetRoom(window);
        return (window.X - Math.Min(room.X, room.Y)) / 2;
    }

    private static Vector2 GetRoom(Vector2 window)
        => new(WideRoom + (window.X - UiView.WideDesign.X) / 2, window.Y - 2 * WideMargin);

    internal void Fit()
    {
        if (gameObject.GetComponent<Camera>() is not { } camera)
            return;
        var area = Screen.IsWide ? CanvasScaler.WideArea : null;
        var offset = area?.Center ?? Vector2.Zero;
        camera.transform.Position += new Vector3(offset - _offset, 0);
        _offset = offset;
        if (area is { Size: var size })
        {
            var window = UiView.GetWideWindow(UiView.WideDesign.X);
            var room = GetRoom(window);
            camera.OrthographicSize = Math.Max(size.X / room.X, size.Y / room.Y) * window.Y / 2;
            return;
        }
        camera.OrthographicSize = Math.Max(UiView.Design.Y, UiView.Design.X / camera.Aspect) / 2 / Sprite.DefaultPixelsPerUnit;
    }
}
