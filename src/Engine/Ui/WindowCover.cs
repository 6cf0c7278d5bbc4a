using System;
using System.Numerics;

namespace Engine;

/// <summary>Stretches its rectangle over the whole window, also where the canvas leaves space: for shades and blockers.</summary>
public sealed class WindowCover : Component
{
    protected internal override void OnEnabled()
    {
        CanvasScaler.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => CanvasScaler.Remove(this);

    internal void Fit()
    {
        if (gameObject.Rect is not { } rect)
            return;
        var view = UiView.Current;
        var scale = rect.Scale;
        if (scale.X == 0 || scale.Y == 0)
            return;
        rect.Size = view.Size / new Vector2(Math.Abs(scale.X), Math.Abs(scale.Y));
        rect.Pivot = new Vector2(0.5f);
        rect.Position = new Vector3(view.Center, rect.Position.Z);
    }
}
