using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>What the decoration map draws, from back to front.</summary>
internal enum DecoOrder
{
    Night,
    Sky,
    Stars,
    Moon,
    Grass,
    Hills,
    Ground,
    Light,
    Thing,
    Shadow,
    Rays,

    /// <summary>The first of them; the others follow.</summary>
    Object,
    Weeds = Object + 20,
    Sparkle,
    Price,
    PriceText,
}

/// <summary>The meadow at dusk on which the fair is built, and what moves above it.</summary>
internal sealed class DecoScenery : Component
{
    /// <summary>More than any window shows.</summary>
    public const float Size = 50.4f;

    private const float Horizon = 2.1f;
    private const float SkyHeight = 4.6f;
    private const string Rising = "linear 0:0 26:-520";
    private const string Fading = "0:0 2:1 18:1 26:0";
    private const string Swaying = "0:0 3:14 6:0";
    private const string Glowing = "0:0 1:1 2.4:1 3.4:0 4:0";

    private static readonly MapThing[] _things =
    [
        new("point", new(-2.7f, 2.7f)) { X = Swaying, Y = Rising, Alpha = Fading, Start = 6, ScaleX = "0:0.6", ScaleY = "0:0.6" },
        new("point", new(2.2f, 2.7f)) { X = Swaying, Y = Rising, Alpha = Fading, Start = 3, ScaleX = "0:0.45", ScaleY = "0:0.45" },
        new("point", new(-6.5f, 2.7f)) { X = Swaying, Y = Rising, Alpha = Fading, Start = 12, ScaleX = "0:0.7", ScaleY = "0:0.7" },
        new("point", new(7.4f, 2.7f)) { X = Swaying, Y = Rising, Alpha = Fading, Start = 9, ScaleX = "0:0.6", ScaleY = "0:0.6" },
        new("firefly", new(-3.1f, 1.5f)) { X = "0:0 4:40 8:0", Y = Swaying, Alpha = Glowing },
        new("firefly", new(3.2f, -1.6f)) { X = "0:0 3:-30 6:0", Y = Swaying, Alpha = Glowing, Start = 1.5f },
        new("firefly", new(-5.2f, -2.4f)) { X = "0:0 5:60 10:0", Y = Swaying, Alpha = Glowing, Start = 2.5f },
        new("firefly", new(6, 0.2f)) { X = "0:0 4:-50 8:0", Y = Swaying, Alpha = Glowing, Start = 3 },
    ];

    private SpriteRenderer[] _pictures = [];

    public void Build()
    {
        gameObject.Child("Night").At(0, Size / 2).Filled(Color.Parse("#3a3596"), Size, Size, (int)DecoOrder.Night);
        gameObject.Child("Grass").At(0, Horizon - Size / 2).Filled(Color.Parse("#56b873"), Size, Size, (int)DecoOrder.Grass);
        Spread("sky", Horizon + SkyHeight / 2, SkyHeight, DecoOrder.Sky, SpriteDrawMode.Sliced);
        Spread("stars", Horizon + 7.2f, 12, DecoOrder.Stars, SpriteDrawMode.Tiled);
        Spread("hills", Horizon + 0.2f, 2, DecoOrder.Hills, SpriteDrawMode.Tiled);
        gameObject.Child("Moon").At(2.72f, 3.95f).Painted("moon", DecoOrder.Moon);
        gameObject.Child("Ground").At(0, -3).Painted("ground", DecoOrder.Ground);
        for (var step = 1; step <= 3; step++)
        {
            gameObject.Child("Grove").At(0.2f - 7.2f * step, -2.6f).Painted("grove", DecoOrder.Ground);
            gameObject.Child("Grove").At(7.2f * step - 0.2f, -2.9f).Painted("grove", DecoOrder.Ground);
        }
        _pictures = System.Array.ConvertAll(_things,
            thing => gameObject.Child("Thing").Painted(thing.Drawing, DecoOrder.Thing).GetComponent<SpriteRenderer>()!);
        OnFrame();
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _pictures.Length; i++)
            _things[i].Pose(_pictures[i], Clock.Time);
    }

    private void Spread(string drawing, float y, float height, DecoOrder order, SpriteDrawMode mode)
    {
        var picture = gameObject.Child(drawing).At(0, y).Painted(drawing, order).GetComponent<SpriteRenderer>()!;
        (picture.DrawMode, picture.Size) = (mode, new Vector2(Size, height));
    }
}

internal static class DecoBuilding
{
    /// <summary>Shows a drawing of the event's bundle in the world.</summary>
    public static GameObject Painted(this GameObject item, string drawing, DecoOrder order) => item.With<SpriteRenderer>(picture
        => (picture.Sprite, picture.SortingOrder) = (DecoSimulationAssetBundle.GetSpriteByName(drawing), (int)order));
}
