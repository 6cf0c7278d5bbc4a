using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The ways in which the road can wind through a zone, from assets/config/MapLayouts.json.</summary>
[Resource("Classic/MapLayouts")]
public sealed class MapLayouts : SingletonScriptableObject<MapLayouts>
{
    /// <summary>For each layout its buttons, in pixels of a zone's picture.</summary>
    private readonly float[][][] _layouts = [];
    private MapLayout[]? _all;

    public IReadOnlyList<MapLayout> All
        => _all ??= [.. _layouts.Select(static buttons => new MapLayout([.. buttons.Select(MapLayout.FromPicture)]))];
}

/// <summary>Where the buttons of a zone stand, from the zone's middle, and the road that joins them.</summary>
public sealed class MapLayout
{
    public const float ZoneHeight = 19.2f;
    public const float PictureWidth = 9.6f;

    /// <summary>This many straight steps make one piece of road.</summary>
    public const int StepsPerPiece = 8;

    private const float PieceLength = 0.64f;

    /// <summary>How far a bend reaches towards the next button.</summary>
    private const float Roundness = 0.38f;
    private const int Samples = 24;

    public MapLayout(Vector2[] buttons)
    {
        Positions = Array.ConvertAll(buttons, static button => new Vector3(button, 0));
        Road = Divide(Trace([new(0, -ZoneHeight / 2), .. buttons, new(0, ZoneHeight / 2)]));
    }

    /// <summary>In the order of the levels.</summary>
    public IReadOnlyList<Vector3> Positions { get; }

    /// <summary>The middle of the road in even steps, from the middle of the lower edge to that of the upper one.</summary>
    public IReadOnlyList<Vector2> Road { get; }

    /// <summary>From the pixels of a zone's picture, which count from its upper left corner.</summary>
    public static Vector2 FromPicture(float[] pixels)
        => new(pixels[0] / Sprite.DefaultPixelsPerUnit - PictureWidth / 2, ZoneHeight / 2 - pixels[1] / Sprite.DefaultPixelsPerUnit);

    /// <summary>A smooth line through the points. It begins and ends upright, so that any two zones fit.</summary>
    private static List<Vector2> Trace(Vector2[] points)
    {
        List<Vector2> line = [points[0]];
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var (from, to) = (points[i], points[i + 1]);
            var reach = Vector2.Distance(from, to) * Roundness;
            var (a, b) = (from + Heading(i) * reach, to - Heading(i + 1) * reach);
            for (var sample = 1; sample <= Samples; sample++)
            {
                var (t, rest) = ((float)sample / Samples, 1 - (float)sample / Samples);
                line.Add(rest * rest * rest * from + 3 * rest * t * (rest * a + t * b) + t * t * t * to);
            }
        }
        return line;

        Vector2 Heading(int i) => i == 0 || i == points.Length - 1 ? Vector2.UnitY
            : Vector2.Normalize(Vector2.Normalize(points[i] - points[i - 1]) + Vector2.Normalize(points[i + 1] - points[i]));
    }

    /// <summary>Into whole pieces of road.</summary>
    private static Vector2[] Divide(List<Vector2> line)
    {
        var ways = new float[line.Count];
        for (var i = 1; i < line.Count; i++)
            ways[i] = ways[i - 1] + Vector2.Distance(line[i - 1], line[i]);
        var steps = new Vector2[(int)MathF.Round(ways[^1] / PieceLength) * StepsPerPiece + 1];
        for (int step = 0, i = 1; step < steps.Length; step++)
        {
            var way = ways[^1] * step / (steps.Length - 1);
            while (i < line.Count - 1 && ways[i] < way)
                i++;
            steps[step] = Vector2.Lerp(line[i - 1], line[i], (way - ways[i - 1]) / (ways[i] - ways[i - 1]));
        }
        return steps;
    }
}
