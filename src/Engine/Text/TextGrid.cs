using System;
using System.Numerics;

namespace Engine;

/// <summary>How a text meets the pixels of the window, so that its letters are sharp.</summary>
/// <param name="Scale">Pixels of the window for one of the text.</param>
/// <param name="Offset">How far the text's origin is from a whole pixel.</param>
internal readonly record struct TextGrid(float Scale, Vector2 Offset = default)
{
    /// <summary>By how much letters may be stretched while their text moves.</summary>
    private const float MostGrowth = 1.5f;

    /// <param name="isAtRest">The letters are made for just the size in which they are shown, if that is more than the design's.</param>
    public static TextGrid For(in Matrix3x2 toWorld, bool isAtRest)
    {
        var origin = Camera.Main?.WorldToScreen(new Vector3(toWorld.Translation, 0)) ?? default;
        return new TextGrid(isAtRest ? Math.Max(UiView.PixelRatio, GetShownScale(toWorld)) : ScaleFor(toWorld, MostGrowth),
            Vector2.Round(origin * 16) / 16 - Vector2.Round(origin));
    }

    /// <summary>
    /// What grows or shrinks for a moment keeps its letters: they are made for the design's own scale, or for two,
    /// four... times of it.
    /// </summary>
    /// <param name="growth">By how much they may be stretched.</param>
    public static float ScaleFor(in Matrix3x2 toWorld, float growth = 1.25f)
        => UiView.PixelRatio * MathF.Pow(2, Math.Max(0, MathF.Ceiling(MathF.Log2(GetShownScale(toWorld) / UiView.PixelRatio / growth))));

    /// <summary>Whether the letters will do while the text moves.</summary>
    public bool Serves(in Matrix3x2 toWorld) => GetShownScale(toWorld) <= Scale * MostGrowth;

    private static float GetShownScale(in Matrix3x2 toWorld)
        => new Vector2(toWorld.M11, toWorld.M12).Length() * (Camera.Main?.PixelsPerUnit ?? 0);

    /// <summary>The nearest place at which a picture's pixels are the window's.</summary>
    public Vector2 Fit(Vector2 place) => (Vector2.Round(place * Scale + Offset) - Offset) / Scale;

    /// <summary>The nearest size for which letters are drawn.</summary>
    public float Fit(float size) => Math.Max(1, MathF.Round(size * Scale)) / Scale;
}
