/*
 * Scales a sprite evenly to cover the main camera's view, then removes only this component; Fit
 * can also be called alone.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Lets its sprite cover the view once, at the start.</summary>
public sealed class BackgroundFitter : Component
{
    protected override void OnStarted()
    {
        if (GetComponentInChildren<SpriteRenderer>() is { } renderer)
            Fit(renderer);
        Destroy();
    }

    public static void Fit(SpriteRenderer renderer)
    {
        if (renderer.Sprite is not { } sprite || Context.MainCamera is not { } camera)
            return;
        var ratio = camera.GetSize() / sprite.Size;
        // The larger ratio leaves no gap: a 16x9 view and an 8x6 sprite give 2 and 1.5, so the
        // sprite grows to 16x12.
        var scale = Math.Max(ratio.X, ratio.Y);
        renderer.transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
