using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Nimbril;

/// <summary>A drawing that an object of the decoration map has from some level on.</summary>
/// <param name="X">From the object's foot, in world units.</param>
/// <param name="Y">The same.</param>
internal sealed record DecoPart(string Drawing, int Level, float X = 0, float Y = 0)
{
    /// <summary>At each time: how far it is from its place, and its angle.</summary>
    public Func<float, (float X, float Y, float Angle)>? Motion { get; init; }

    /// <summary>What belongs to the empty plot goes with the first build.</summary>
    public bool ShowsAt(int level) => Level == 0 ? level == 0 : level >= Level;
}

/// <summary>The place of an object on the decoration map, and its parts from back to front.</summary>
/// <param name="Size">When it is finished; that much takes taps.</param>
internal sealed record DecoPlot(string Name, Vector2 Foot, Vector2 Size, DecoPart[] Parts)
{
    /// <summary>Which object the first lesson builds.</summary>
    public const int TutorialIndex = 3;

    /// <summary>How many levels the drawings have. They are spread over those of the tuning.</summary>
    public const int DrawnLevels = 4;

    private const float WheelHub = 2.02f;
    private const float WheelRadius = 1.3f;
    private const float WheelSpeed = -9;
    private const int CabinCount = 8;

    private static readonly DecoPart _site = new("site", 0);

    /// <summary>In the order of the tuning's objects, which is also from back to front.</summary>
    public static IReadOnlyList<DecoPlot> All { get; } =
    [
        new("Wheel", new(0, 1.2f), new(2.8f, 3.4f),
        [
            _site,
            new("wheel/rim", 2, 0, WheelHub) { Motion = Turning },
            new("wheel/lights", 4, 0, WheelHub) { Motion = Turning },
            new("wheel/frame", 1),
            .. Enumerable.Range(0, CabinCount).Select(Cabin),
            new("wheel/star", 4, 0, WheelHub) { Motion = Rocking(8) },
        ]),
        new("Circus", new(-1.92f, -0.85f), new(3, 2.3f),
        [
            _site,
            new("circus/wings", 3),
            new("circus/ring", 1),
            new("circus/tent", 2),
            new("circus/lights", 4),
            new("pennant", 4, 0, 2.02f) { Motion = Rocking(6) },
            new("circus/ball", 1, 1, 0.02f) { Motion = Rocking(25) },
        ]),
        new("Carousel", new(1.98f, -0.9f), new(2.7f, 2.3f),
        [
            _site,
            new("carousel/floor", 1),
            new("carousel/car-1", 3, -0.74f, 0.56f) { Motion = Bobbing(0.08f, 0) },
            new("carousel/car-2", 3, 0.74f, 0.56f) { Motion = Bobbing(0.08f, 2) },
            new("carousel/car-3", 3, 0, 0.42f) { Motion = Bobbing(0.08f, 4) },
            new("pennant", 4, 0, 2.1f) { Motion = Rocking(6) },
            new("carousel/roof", 2),
            new("carousel/lights", 4),
        ]),
        new("IceCream", new(-1.9f, -3.62f), new(2.6f, 2.2f),
        [
            _site,
            new("stall/balloons", 4, -0.86f, 0.4f) { Motion = Rocking(5) },
            new("stall/cone", 3, 0.1f, 1.42f) { Motion = Rocking(3) },
            new("stall/counter", 1),
            new("stall/awning", 2),
            new("stall/lights", 4),
        ]),
        new("Pond", new(1.88f, -3.45f), new(2.9f, 1.9f),
        [
            _site,
            new("pond/arch", 4),
            new("pond/water", 1),
            new("pond/fountain", 3, 0, 0.2f),
            new("pond/lilies", 2),
            new("pond/duck", 2, -0.62f, 0.02f) { Motion = Swimming(0) },
            new("pond/duck", 3, 0.3f, -0.1f) { Motion = Swimming(2) },
            new("pond/floats", 4) { Motion = Bobbing(0.02f, 0) },
        ]),
    ];

    private static (float, float, float) Turning(float time) => (0, 0, WheelSpeed * time);

    private static Func<float, (float, float, float)> Rocking(float angle) => time => (0, 0, angle * float.Sin(1.6f * time));

    private static Func<float, (float, float, float)> Bobbing(float height, float start)
        => time => (0, height * float.Sin(2.2f * time + start), 0);

    private static Func<float, (float, float, float)> Swimming(float start)
        => time => (0.14f * float.Sin(0.6f * time + start), 0, 5 * float.Sin(2 * time + start));

    private static DecoPart Cabin(int index) => new($"wheel/cabin-{1 + index % 4}", 3, 0, WheelHub)
    {
        Motion = time =>
        {
            var (sin, cos) = float.SinCos(float.DegreesToRadians(WheelSpeed * time + 360f * index / CabinCount));
            return (WheelRadius * cos, WheelRadius * sin, 4 * float.Sin(1.5f * time + index));
        },
    };
}
