/*
 * Builds the looks of the targets that take several hits, in two ways. AnimatedTargetTemplate
 * generates animator clips and adds a TargetMultipleHitAnimator to trigger them;
 * CrumblingTargetTemplate hands a list of sprites to a TargetMultipleHitSpriteRenderer. The sealed
 * classes supply only a path, the number of levels and, for coloured snowmen, a paint. Pictures
 * are numbered from 1, and the levels must agree with the hits that the board's Create operations
 * pass.
 */
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Jumps into its next picture at each hit, and once more when it is collected.</summary>
internal abstract class AnimatedTargetTemplate(string path, int levels, float height = 0) : EntityTemplate($"{path}-1")
{
    private const string Body = "Body";
    /// <summary>
    /// The moment within a hit clip when the picture is swapped, not the length of the change.
    /// </summary>
    private const float ChangeTime = 0.12f;
    private const float HitTime = 0.4f;
    private const float CollectTime = 0.25f;

    public override void Build(GameObject root)
    {
        base.Build(root.At(0, height));
        root.With<Animator>(animator =>
        {
            animator.Clips.Add(new Clip("Reset") { { Body, (0, GetPicture(1)) } });
            // Starts at 2, as level 1 is the Reset clip; three levels give Hit1 and Hit2.
            for (var level = 2; level <= levels; level++)
                animator.Clips.Add(CreateHit(level));
            // Keeps the last picture, and is back at its normal size at 0.25 s, which is
            // CollectTime.
            animator.Clips.Add(new Clip("Collect")
            {
                { Body, (0, GetPicture(levels)) },
                { Body, ClipProperty.ScaleX, "0:1 0.08:1.15 0.2:0.9 0.25:1" },
                { Body, ClipProperty.ScaleY, "0:1 0.08:0.82 0.2:1.2 0.25:1" },
            });
        });
        // The component's ChangeTime takes the full 0.4 s of a hit clip, so that the time reported
        // for a hit covers the whole jump and not just the swap at 0.12 s.
        root.With<TargetMultipleHitAnimator>(static animation => (animation.ChangeTime, animation.CollectTime) = (HitTime, CollectTime));
    }

    /// <summary>
    /// For level 3 this makes Hit2: it begins with picture 2 and swaps to picture 3 at 0.12 s, just
    /// when the body is squashed flattest, which covers the jump between pictures. Scales end at 1,
    /// so the next clip starts without a jerk.
    /// </summary>
    private Clip CreateHit(int level) => new($"Hit{level - 1}")
    {
        { Body, (0, GetPicture(level - 1)), (ChangeTime, GetPicture(level)) },
        { Body, ClipProperty.ScaleX, "0:1 0.12:1.2 0.22:0.9 0.32:1.05 0.4:1" },
        { Body, ClipProperty.ScaleY, "0:1 0.12:0.75 0.22:1.18 0.32:0.96 0.4:1" },
    };

    private Sprite? GetPicture(int level) => Resources.Load<Sprite>($"{path}-{level}");
}

/// <summary>Loses a piece in a puff at each hit.</summary>
internal abstract class CrumblingTargetTemplate(string path, int levels, string paint = "") : EntityTemplate($"{path}-1{paint}")
{
    private const float ChangeTime = 0.2f;

    public override void Build(GameObject root)
    {
        base.Build(root);
        root.With<TargetMultipleHitSpriteRenderer>(animation =>
        {
            // With 3 levels and the paint ":red" this loads objects/coloured-snowman-1:red up to
            // -3:red. The order matters, as the renderer takes the sprite at level - 1.
            animation.Sprites = [.. Enumerable.Range(1, levels).Select(level => Resources.Load<Sprite>($"{path}-{level}{paint}"))];
            // Stays null when there is no EffectFactory.
            animation.ChangeEffect = EffectFactory.Instance?.Smoke;
            animation.ChangeTime = ChangeTime;
        });
    }
}

[Template("Entities/Wreck")]
internal sealed class WreckTemplate() : AnimatedTargetTemplate("objects/wreck", 3);

[Template("Entities/GasPump")]
internal sealed class GasPumpTemplate() : AnimatedTargetTemplate("objects/gas-pump", 2);

[Template("Entities/CarryTruck")]
internal sealed class CarryTruckTemplate() : AnimatedTargetTemplate("objects/carry-truck", 3);

[Template("Entities/UFO")]
internal sealed class UFOTemplate() : AnimatedTargetTemplate("objects/saucer", 2);

[Template("Entities/Scooter")]
internal sealed class ScooterTemplate() : AnimatedTargetTemplate("objects/scooter", 4);

[Template("Entities/Balloon")]
internal sealed class BalloonTemplate() : AnimatedTargetTemplate("objects/balloon", 3);

[Template("Entities/CarStatue")]
internal sealed class CarStatueTemplate() : AnimatedTargetTemplate("objects/car-statue", 4);

[Template("Entities/Snowman")]
internal sealed class SnowmanTemplate() : CrumblingTargetTemplate("objects/snowman", 3);

/// <summary>
/// One template for each colour, because the paint is part of the sprite's path; the end of the
/// name is what GetColoredSnowman asks for.
/// </summary>
[Template("Entities/ColoredSnowman/red")]
internal sealed class RedSnowmanTemplate() : CrumblingTargetTemplate("objects/coloured-snowman", 3, ":red");

[Template("Entities/ColoredSnowman/green")]
internal sealed class GreenSnowmanTemplate() : CrumblingTargetTemplate("objects/coloured-snowman", 3, ":green");

[Template("Entities/ColoredSnowman/blue")]
internal sealed class BlueSnowmanTemplate() : CrumblingTargetTemplate("objects/coloured-snowman", 3, ":blue");

[Template("Entities/ColoredSnowman/yellow")]
internal sealed class YellowSnowmanTemplate() : CrumblingTargetTemplate("objects/coloured-snowman", 3, ":yellow");

[Template("Entities/ColoredSnowman/purple")]
internal sealed class PurpleSnowmanTemplate() : CrumblingTargetTemplate("objects/coloured-snowman", 3, ":purple");
