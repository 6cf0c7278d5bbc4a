using System;

namespace Engine;

/// <summary>
/// Makes its camera show the whole design of 720 x 1280 at 100 pixels a unit, and as much more of the scene as the
/// window has room for.
/// </summary>
public sealed class DesignCamera : Component
{
    protected internal override void OnEnabled()
    {
        CanvasScaler.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => CanvasScaler.Remove(this);

    internal void Fit()
    {
        if (gameObject.GetComponent<Camera>() is { } camera)
            camera.OrthographicSize = Math.Max(UiView.Design.Y, UiView.Design.X / camera.Aspect) / 2 / Sprite.DefaultPixelsPerUnit;
    }
}
