using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// What effects are made of. Each call adds one kind of particles and chains; several colours are mixed at random.
/// </summary>
internal static class EffectParts
{
    private static readonly Gradient _fading = new([new(0, Color.White)], [new(0, 1), new(0.5f, 1), new(1, 0)]);

    /// <summary>The first particles live on the object itself, others on children.</summary>
    public static ParticleSystem AddParticles(this GameObject root, string drawing, params ReadOnlySpan<Color> colors)
    {
        var isFirst = root.GetComponent<ParticleSystem>() is null;
        var particles = (isFirst ? root : root.Child(drawing)).AddComponent<ParticleSystem>();
        particles.Sprite = Resources.Load<Sprite>($"effects/{drawing}");
        particles.SortingLayerId = SortingLayers.EffectID;
        if (colors.Length == 1)
            particles.StartColor = colors[0];
        else if (colors.Length > 1)
            particles.StartColors = Mix(colors);
        return particles;
    }

    /// <summary>Bands of equal width, so that a place picked at random never lies between two colours.</summary>
    private static Gradient Mix(ReadOnlySpan<Color> colors)
    {
        var keys = new ColorKey[colors.Length * 2];
        for (var i = 0; i < colors.Length; i++)
        {
            keys[i * 2] = new ColorKey((float)i / colors.Length, colors[i]);
            keys[i * 2 + 1] = new ColorKey((i + 1f) / colors.Length, colors[i]);
        }
        return new Gradient(keys);
    }

    /// <summary>In world units across, however large the drawing is.</summary>
    public static FloatRange Across(this ParticleSystem particles, float min, float max)
    {
        var size = particles.Sprite?.Size ?? Vector2.One;
        return (min / Math.Max(size.X, size.Y), max / Math.Max(size.X, size.Y));
    }

    /// <summary>A short shine, so wide.</summary>
    public static GameObject Flash(this GameObject root, Color color, float width = 1.5f)
    {
        var flash = root.AddParticles("glow", color);
        (flash.Burst, flash.Life, flash.Speed, flash.Size) = (1, 0.22f, 0, flash.Across(width, width));
        (flash.SizeOverLife, flash.ColorOverLife) = ("0:0.5 1:1", _fading);
        return root;
    }

    /// <summary>A wave that grows so wide.</summary>
    public static GameObject Ring(this GameObject root, Color color, float width = 1.5f)
    {
        var ring = root.AddParticles("ring", color);
        (ring.Burst, ring.Life, ring.Speed, ring.Size) = (1, 0.35f, 0, ring.Across(width, width));
        (ring.SizeOverLife, ring.ColorOverLife) = ("0:0.25 0.6:0.9 1:1", _fading);
        return root;
    }

    /// <summary>Round puffs that roll outwards and shrink.</summary>
    public static GameObject Puffs(this GameObject root, int count, Color color, float width = 0.7f, float height = 0.7f)
    {
        var puffs = root.AddParticles("smoke", color);
        (puffs.Burst, puffs.Shape, puffs.ShapeSize) = (count, ParticleShape.Circle, new Vector2(width, height));
        (puffs.Life, puffs.Speed, puffs.Drag, puffs.Size) = ((0.35f, 0.6f), (0.8f, 2), 4, puffs.Across(0.35f, 0.65f));
        (puffs.Angle, puffs.Spin, puffs.SizeOverLife) = ((0, 360), (-60, 60), "0:0.4 0.25:1 1:0");
        return root;
    }

    /// <summary>Pieces that fly up, tumble and fall.</summary>
    public static GameObject Pieces(this GameObject root, string drawing, int count, params ReadOnlySpan<Color> colors)
        => root.Pieces(drawing, count, new Vector2(0.6f), colors);

    public static GameObject Pieces(this GameObject root, string drawing, int count, Vector2 area, params ReadOnlySpan<Color> colors)
    {
        var pieces = root.AddParticles(drawing, colors);
        (pieces.Burst, pieces.Shape, pieces.ShapeSize) = (count, ParticleShape.Rectangle, area);
        (pieces.Direction, pieces.Spread, pieces.Speed, pieces.Gravity) = (90, 150, (2, 4.2f), 10);
        (pieces.Life, pieces.Size, pieces.Angle, pieces.Spin) = ((0.5f, 0.8f), pieces.Across(0.16f, 0.32f), (0, 360), (-500, 500));
        pieces.SizeOverLife = "0:0.6 0.15:1 0.7:1 1:0";
        return root;
    }

    /// <summary>Pieces that shoot out to all sides and stop.</summary>
    public static GameObject Burst(this GameObject root, string drawing, int count, params ReadOnlySpan<Color> colors)
    {
        var pieces = root.AddParticles(drawing, colors);
        (pieces.Burst, pieces.Shape, pieces.ShapeSize) = (count, ParticleShape.Circle, new Vector2(0.4f));
        (pieces.Speed, pieces.Drag, pieces.Life, pieces.Size) = ((2.5f, 5), 5, (0.4f, 0.7f), pieces.Across(0.2f, 0.4f));
        (pieces.Angle, pieces.Spin, pieces.SizeOverLife) = ((-30, 30), (-200, 200), "0:0.3 0.2:1.1 0.6:1 1:0");
        return root;
    }

    /// <summary>Left behind by something that moves, until it is stopped.</summary>
    public static GameObject Trail(this GameObject root, string drawing, float rate, params ReadOnlySpan<Color> colors)
    {
        var trail = root.AddParticles(drawing, colors);
        (trail.Loops, trail.Rate, trail.Shape, trail.ShapeSize) = (true, rate, ParticleShape.Rectangle, new Vector2(0.5f, 0.4f));
        (trail.Speed, trail.Life, trail.Size) = ((0.1f, 0.5f), (0.3f, 0.5f), trail.Across(0.25f, 0.5f));
        (trail.Angle, trail.Spin, trail.SizeOverLife) = ((0, 360), (-90, 90), "0:0.5 0.3:1 1:0");
        return root;
    }

    /// <summary>Smoke from a funnel or an exhaust, until it is stopped.</summary>
    public static GameObject Chimney(this GameObject root, float rate, float speed, Color color)
    {
        var smoke = root.AddParticles("smoke", color);
        (smoke.Loops, smoke.Rate, smoke.Spread, smoke.Speed) = (true, rate, 30, (speed * 0.7f, speed));
        (smoke.Life, smoke.Size, smoke.Angle, smoke.Spin) = ((0.7f, 1.1f), smoke.Across(0.3f, 0.55f), (0, 360), (-40, 40));
        (smoke.SizeOverLife, smoke.ColorOverLife) = ("0:0.3 0.5:1 1:1.2", _fading);
        return root;
    }

    /// <summary>
    /// A sprite that flies between the board and what stands around it, so it is above both. Without a drawing whoever
    /// plays the effect chooses one.
    /// </summary>
    public static GameObject Picture(this GameObject root, string? drawing = null)
        => root.With<SpriteRenderer>(picture =>
        {
            picture.Sprite = drawing is null ? null : Resources.Load<Sprite>(drawing);
            (picture.SortingLayerId, picture.SortingOrder) = (SortingLayers.UIID, SortingOrders.UI + 1);
        });
}
