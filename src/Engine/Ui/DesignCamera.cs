using System;

namespace Engine;

/// <summary>
/// Makes its camera show the whole design of 720 x 1280 at 100 pixels a unit, and as much more of the scene as the
/// window has room for.
/// </summary>
public sealed class DesignCamera : Component
{
    /// <summary>
    /// So many times larger the scene shows in a wide window, where what stands above and below it in an upright one has gone
    /// to its sides. The whole design of a <see cref="WideFrame"/> then fits into the window.
    /// </summary>
    public float WideZoom { get; set; } = 1;

    protected internal override void OnEnabled()
    {
        CanvasScaler.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => CanvasScaler.Remove(this);

    internal void Fit()
    {
        if (gameObject.GetComponent<Camera>() is not { } camera)
            return;
        var isZoomed = Screen.IsWide && WideZoom != 1;
        var design = isZoomed ? UiView.WideDesign : UiView.Design;
        var height = Math.Max(design.Y, design.X / camera.Aspect) / 2 / Sprite.DefaultPixelsPerUnit;
        camera.OrthographicSize = isZoomed ? height / WideZoom : height;
    }
}
