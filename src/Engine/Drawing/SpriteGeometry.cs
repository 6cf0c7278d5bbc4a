using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Cuts sprites into quads.</summary>
internal static class SpriteGeometry
{
    /// <summary>More pieces than this in a row are stretched instead: a dot tiled over a wall is one colour anyway.</summary>
    private const int MostPieces = 256;

    /// <summary>Fills an area with white quads, their corners as in <see cref="DrawList.AddQuads"/>.</summary>
    /// <param name="pixel">Size of one of the sprite's pixels in units of the area.</param>
    public static void Fill(List<DrawVertex> quads, Sprite sprite, Rect area, SpriteDrawMode mode, float pixel)
    {
        var border = mode == SpriteDrawMode.Simple ? default : sprite.Border;
        var uv = sprite.Uv;
        var isTiled = mode == SpriteDrawMode.Tiled;
        var columns = new Cuts(area.XMin, area.Width, uv.XMin, uv.Width, border.Left, border.Right, sprite.PixelSize.X, pixel, isTiled);
        var rows = new Cuts(area.YMin, area.Height, uv.YMin, uv.Height, border.Bottom, border.Top, sprite.PixelSize.Y, pixel, isTiled);
        for (var row = 0; row < rows.Count; row++)
        {
            var (bottom, top, vBottom, vTop) = rows[row];
            for (var column = 0; column < columns.Count; column++)
            {
                var (left, right, uLeft, uRight) = columns[column];
                if (left == right || bottom == top)
                    continue;
                quads.Add(new DrawVertex(new Vector2(left, bottom), new Vector2(uLeft, vBottom), uint.MaxValue));
                quads.Add(new DrawVertex(new Vector2(left, top), new Vector2(uLeft, vTop), uint.MaxValue));
                quads.Add(new DrawVertex(new Vector2(right, bottom), new Vector2(uRight, vBottom), uint.MaxValue));
                quads.Add(new DrawVertex(new Vector2(right, top), new Vector2(uRight, vTop), uint.MaxValue));
            }
        }
    }

    /// <summary>Where one axis is cut: a border, the pieces of the middle, the other border.</summary>
    private readonly struct Cuts
    {
        private readonly float _start, _end, _middleStart, _middleEnd, _step;
        private readonly float _uvStart, _uvEnd, _uvMiddleStart, _uvMiddleEnd, _uvSpare;

        public Cuts(float start, float length, float uv, float uvLength, float before, float after, float pixels, float pixel, bool isTiled)
        {
            // An area narrower than both borders squeezes them.
            var squeeze = Math.Min(1, length / Math.Max(float.Epsilon, (before + after) * pixel));
            (_start, _end, _uvStart, _uvEnd) = (start, start + length, uv, uv + uvLength);
            (_middleStart, _middleEnd) = (start + before * pixel * squeeze, _end - after * pixel * squeeze);
            (_uvMiddleStart, _uvMiddleEnd) = (uv + uvLength * before / pixels, _uvEnd - uvLength * after / pixels);
            var middle = Math.Max(0, _middleEnd - _middleStart);
            var piece = (pixels - before - after) * pixel;
            // A squeezed middle would be blurred, and with it the edges that run through it: it is cut instead.
            if (!isTiled && piece > middle)
                _uvSpare = (_uvMiddleEnd - _uvMiddleStart) * (1 - middle / piece) / 2;
            _step = isTiled && piece > 0 && middle / piece <= MostPieces ? piece : middle;
            Count = 2 + (_step > 0 ? (int)MathF.Ceiling(middle / _step - 1e-4f) : 0);
        }

        public int Count { get; }

        public (float From, float To, float UvFrom, float UvTo) this[int index]
        {
            get
            {
                if (index == 0)
                    return (_start, _middleStart, _uvStart, _uvMiddleStart);
                if (index == Count - 1)
                    return (_middleEnd, _end, _uvMiddleEnd, _uvEnd);
                var from = _middleStart + _step * (index - 1);
                var to = index == Count - 2 ? _middleEnd : from + _step;
                return (from, to, _uvMiddleStart + _uvSpare,
                    _uvMiddleStart + _uvSpare + (_uvMiddleEnd - _uvMiddleStart - 2 * _uvSpare) * ((to - from) / _step));
            }
        }
    }
}
