using System;
using System.Numerics;

namespace Engine;

/// <summary>How a text meets the pixels of the window, so that its letters are sharp.</summary>
/// <param name="Scale">Pixels of the window for one of the text.</param>
/// <param name="Offset">How far the text's origin is from a whole pixel.</param>
internal readonly record struct TextGrid(float Scale, Vector2 Offset = default)
{
    public static TextGrid For(in Matrix3x2 toWorld)
    {
        var origin = Camera.Main?.WorldToScreen(new Vector3(toWorld.Translation, 0)) ?? default;
        return new TextGrid(ScaleFor(toWorld), Vector2.Round(origin * 16) / 16 - Vector2.Round(origin));
    }

    /// <summary>
    /// What grows or shrinks for a moment keeps its letters: they are made for the design's own scale, or for two,
    /// four... times of it.
    /// </summary>
    public static float ScaleFor(in Matrix3x2 toWorld)
    {
        var plain = UiView.PixelRatio;
        var shown = new Vector2(toWorld.M11, toWorld.M12).Length() * (Camera.Main?.PixelsPerUnit ?? 0);
        return shown <= plain * 1.25f ? plain : plain * MathF.Pow(2, MathF.Ceiling(MathF.Log2(shown / plain / 1.25f)));
    }

    /// <summary>The nearest place at which a picture's pixels are the window's.</summary>
    public Vector2 Fit(Vector2 place) => (Vector2.Round(place * Scale + Offset) - Offset) / Scale;

    /// <summary>The nearest size for which letters are drawn.</summary>
    public float Fit(float size) => Math.Max(1, MathF.Round(size * Scale)) / Scale;
}
