/*
 * Furnishes an object as the template of one effect type. Build lets Draw pick the particles,
 * sprite or line for the type, then sets up the EffectController with the type, scaling and
 * lifetime that EffectManager and the controller's late frame go by. The helpers below Draw hold
 * looks that several types share or that take more than one step. An effect either ends by its
 * lifetime or stays until its owner returns it.
 */
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

internal static class EffectTemplates
{
    private const float Lifetime = 0.9f;

    public static void Build(GameObject root, EffectType type)
    {
        Draw(root, type);
        // An age never exceeds an endless lifetime, so these four stay until ReturnToPool is
        // called. Without AutoScale, CreateEffect also leaves the sizes of their children alone.
        var isOwned = type is EffectType.Rocket or EffectType.LightBall or EffectType.Tap or EffectType.CombineAnimation;
        // The burst of this type waits for Duration, so it gets 0.9 seconds beyond that, not 0.9
        // in all.
        var lifetime = type == EffectType.LightBallCombine ? CombineAnimationController.Duration + Lifetime : Lifetime;
        // The type must be the one that was drawn, because RemoveEffect finds the stack to return
        // to by it.
        root.With<EffectController>(effect =>
            (effect.Type, effect.AutoScale, effect.Lifetime) = (type, !isOwned, isOwned ? float.PositiveInfinity : lifetime));
    }

    /// <summary>
    /// None has no arm and draws nothing, yet Build still gives it a controller, so it is pooled
    /// and timed like the rest.
    /// </summary>
    private static GameObject Draw(GameObject root, EffectType type) => type switch
    {
        EffectType.Red => Piece(root, EffectPaints.Red),
        EffectType.Green => Piece(root, EffectPaints.Green),
        EffectType.Blue => Piece(root, EffectPaints.Blue),
        EffectType.Yellow => Piece(root, EffectPaints.Yellow),
        EffectType.Purple => Piece(root, EffectPaints.Purple),
        EffectType.WoodenBox => Box(root, EffectPaints.Wood),
        EffectType.WoodenBoxRed => Box(root, EffectPaints.Red),
        EffectType.WoodenBoxBlue => Box(root, EffectPaints.Blue),
        EffectType.WoodenBoxGreen => Box(root, EffectPaints.Green),
        EffectType.WoodenBoxPurple => Box(root, EffectPaints.Purple),
        EffectType.WoodenBoxYellow => Box(root, EffectPaints.Yellow),
        EffectType.Ice => root.Flash(EffectPaints.Ice).Pieces("chip", 8, EffectPaints.Ice, EffectPaints.Water),
        EffectType.Tnt => Blast(root, 5.5f),
        EffectType.TntCombine => Blast(root, 10),
        EffectType.Rocket => root.With<Rocket1h>(static flight => flight.Build()),
        EffectType.LightBall => Beam(root),
        EffectType.LightBallTink => root.Flash(Color.White, 3).Burst("star", 12, EffectPaints.Cars),
        EffectType.LightBallCombine => Nova(root),
        EffectType.Propeller => root.Ring(Color.White, 3).Puffs(6, EffectPaints.Smoke, 1.2f, 1.2f),
        EffectType.PropellerExplosion => root.Flash(EffectPaints.Gold, 2.2f).Burst("star", 8, EffectPaints.Teal, EffectPaints.Pink),
        EffectType.CoinEmmiter => root.Pieces("confetti", 24, EffectPaints.Cars).Burst("star", 8, EffectPaints.Gold),
        EffectType.ItemCombine => root.Flash(Color.White, 2.2f).Ring(EffectPaints.Gold, 2).Burst("spark", 8, EffectPaints.Gold),
        EffectType.Tap => root.Child("frame").With<SpriteRenderer>(static frame => frame.Sprite = Config.GetSprite("selected")),
        EffectType.MotionBlur => root.Puffs(3, Color.White.WithAlpha(0.5f), 0.3f, 0.3f),
        EffectType.CheckPass => root.Ring(EffectPaints.Green).Burst("star", 8, EffectPaints.Gold, Color.White),
        EffectType.CombineAnimation => root.With<CombineAnimationController>(static animation => animation.Build()),
        _ => root,
    };

    private static GameObject Piece(GameObject root, Color color) => root.Ring(color, 1.3f).Pieces("dot", 6, color, color, Color.White);

    private static GameObject Box(GameObject root, Color color) => root.Puffs(4, EffectPaints.Dust).Pieces("chip", 8, color);

    /// <summary>
    /// Everything grows with the width: 5.5 gives a flash of 6.6, a ring of 5.5 and 16 puffs, as
    /// the cast cuts 16.5 down; 10 gives 12, 10 and 30.
    /// </summary>
    private static GameObject Blast(GameObject root, float width)
        => root.Flash(EffectPaints.Gold, width * 1.2f).Ring(EffectPaints.Orange, width)
            .Puffs((int)(width * 3), EffectPaints.Smoke, width * 0.6f, width * 0.6f);

    /// <summary>Flashes as two light balls meet, and bursts when they have circled each other.</summary>
    private static GameObject Nova(GameObject root)
    {
        var burst = root.Child("burst").Flash(Color.White, 14).Ring(EffectPaints.Pink, 16).Ring(EffectPaints.Gold, 11)
            .Pieces("star", 40, new Vector2(8), EffectPaints.Cars);
        // Only what hangs below "burst" is delayed; the flash, ring and stars put on the root
        // afterwards start at once. Inactive objects are searched too, or their particles would
        // miss the delay.
        foreach (var particles in burst.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            particles.Delay = CombineAnimationController.Duration;
        return root.Flash(Color.White, 5).Ring(EffectPaints.Gold, 4).Burst("star", 12, EffectPaints.Cars);
    }

    /// <summary>
    /// The line must be on the root itself, where CreateEffectMiddle looks for it to set its two
    /// ends.
    /// </summary>
    private static GameObject Beam(GameObject root) => root.Trail("spark", 14, Color.White, EffectPaints.Gold).With<LineRenderer>(line =>
    {
        (line.StartWidth, line.EndWidth, line.SortingOrder) = (0.13f, 0.06f, 4);
        (line.StartColor, line.EndColor) = (Color.White, EffectPaints.Gold);
    });
}
