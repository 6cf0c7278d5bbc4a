using System;
using System.Numerics;

namespace Engine;

/// <summary>In what resolution letters have to be drawn.</summary>
internal static class TextPixels
{
    /// <summary>
    /// Pixels of the window for one of the text. What grows or shrinks for a moment keeps its letters: they are made for
    /// the design's own scale, or for two, four... times of it.
    /// </summary>
    public static float For(in Matrix3x2 toWorld)
    {
        var scale = new Vector2(toWorld.M11, toWorld.M12).Length() * Sprite.DefaultPixelsPerUnit;
        var enlarged = scale <= 1.25f ? 1 : MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale / 1.25f)));
        return UiView.PixelRatio * enlarged;
    }
}
