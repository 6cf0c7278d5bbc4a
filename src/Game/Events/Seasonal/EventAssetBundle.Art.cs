/*
 * Hands out the art of the skin in use, piece by piece, by forwarding to Skin. Skin is null until
 * a skin is in use and the player has reached the events' level, so the same property can give
 * null now and a drawing later. Backdrops pair an upright background with its wide form, and
 * GetTarget picks the drawing for a level's goal.
 */
using Engine;

namespace Nimbril;

/// <content>What the skin dresses. Null means: use the built-in art.</content>
public static partial class EventAssetBundle
{
    public static AudioClip? MainGameBGM => Skin?.MainGameBGM;
    public static Sprite? MainGameBackground => Skin?.MainGameBackground;
    public static Sprite? ChallengeBackground => Skin?.ChallengeBackground;
    public static DoubleSprite? BoardCells => Skin?.BoardCells;
    public static GameObject? BoardBackgroundDecorPrefab => Skin?.BoardBackgroundDecorPrefab;
    public static Sprite[]? BoardBackgroundDecors => Skin?.BoardBackgroundDecors;
    public static Sprite? AmbulanceTarget => Skin?.AmbulanceTarget;
    public static TripleSprite? Ambulances => Skin?.Ambulances;
    public static Sprite? UnblockCarAmbulance => Skin?.UnblockCarAmbulance;
    public static GameObject? FlowerBedPrefab => Skin?.FlowerBedPrefab;
    public static Sprite? FlowerTop => Skin?.FlowerTop;
    public static Sprite? Curbstone => Skin?.Curbstone;
    public static GameObject? CurbstonePrefab => Skin?.CurbstonePrefab;
    public static Sprite? HelicopterTarget => Skin?.HelicopterTarget;
    public static Sprite? Helicopter => Skin?.Helicopter;
    public static Sprite[]? HelicopterWings => Skin?.HelicopterWings;
    public static Sprite? Helipad => Skin?.Helipad;
    public static TripleSprite? TrafficCones => Skin?.TrafficCones;
    public static GameObject?[]? TrafficConeDecorPrefabs => Skin?.TrafficConeDecorPrefabs;
    public static Sprite? GarbageTarget => Skin?.GarbageTarget;
    public static Sprite? Garbage => Skin?.Garbage;
    public static Sprite? TreeTarget => Skin?.TreeTarget;
    public static Sprite? Tree => Skin?.Tree;

    public static BackdropSkin? MainGameBackdrop => GetBackdrop(MainGameBackground);
    public static BackdropSkin? ChallengeBackdrop => GetBackdrop(ChallengeBackground);

    /// <summary>
    /// Skin can't be null past the check: both callers pass a background that was just read from
    /// it, and a null one ends here first.
    /// </summary>
    private static BackdropSkin? GetBackdrop(Sprite? upright) => upright is null ? null : new(upright, Skin!.GetWide(upright));

    /// <summary>
    /// Null has two sources: a goal that isn't listed, or a skin that lacks the drawing. The
    /// Halloween skin has no tree, so CollectTree gives null even while it is in use.
    /// </summary>
    public static Sprite? GetTarget(TargetType targetType) => targetType switch
    {
        TargetType.HelpAmbulance => AmbulanceTarget,
        TargetType.HelpHelicopter => HelicopterTarget,
        TargetType.CollectGarbage => GarbageTarget,
        TargetType.CollectTree => TreeTarget,
        _ => null,
    };
}
