/*
 * Gives out the effect templates by name. A property that calls Load without an argument passes
 * its own name, filled in by the compiler, so CarSmoke reads "Effects/CarSmoke"; renaming such a
 * property changes the path that is loaded. The methods choose a template by car type or direction
 * and therefore spell its name out. Nothing is stored here: each read asks Resources again, and
 * the result may be null.
 */
using Engine;

namespace Nimbril;

// Each of these is the template of the same name.
public sealed partial class EffectFactory
{
    // Cars.

    public GameObject? CarSmoke => Load();

    /// <summary>
    /// Pooled by EffectHelper, which sets the car's picture and the start colour at each use.
    /// </summary>
    public GameObject? DeployCar => Load();

    /// <summary>
    /// Pooled by EffectHelper, which looks for a child named by MatchingEffect.Emblems to show the
    /// sign of the matched colour; without that child the burst plays unchanged.
    /// </summary>
    public GameObject? Matching => Load();

    public GameObject? MonoCarChange => Load();

    public GameObject? MergeCar => Load();

    public GameObject? SpawnSpecialCar => Load();

    public GameObject? HighlightSpecialCar => Load();

    public GameObject? PutSpecialCar => Load();

    public GameObject? JokerMove => Load();

    public GameObject? JokerChange => Load();

    public GameObject? ClownMove => Load();

    public GameObject? ClownActive => Load();

    public GameObject? PoliceCarMove => Load();

    public GameObject? RaceCarMove => Load();

    public GameObject? BusMove => Load();

    public GameObject? TrainIdleSmoke => Load();

    public GameObject? TrainMoveSmoke => Load();

    public GameObject? PickupTruckBox => Load();

    public GameObject? HelicopterLand => Load();

    /// <summary>Shown where a special car sets off; null for other cars.</summary>
    public GameObject? GetDeploy(SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => Load("DeployJoker"),
        SpecialCarType.Clown => Load("DeployClown"),
        SpecialCarType.PoliceCar => Load("DeployPoliceCar"),
        _ => null,
    };

    /// <summary>
    /// EffectConfig.GetCutsceneSpeed covers the same three types, so a new vehicle needs an entry
    /// in both.
    /// </summary>
    public GameObject? GetCutscene(SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => Load("CutsceneRainbowBus"),
        SpecialCarType.Clown => Load("CutsceneTowTruck"),
        SpecialCarType.PoliceCar => Load("CutscenePoliceCar"),
        _ => null,
    };

    // Obstacles.

    public GameObject? TrafficConeDamaged => Load();

    /// <summary>
    /// Reads the other property instead of calling Load, so the name filled in stays
    /// TrafficConeDamaged and no template of its own is needed. The next two do the same.
    /// </summary>
    public GameObject? TrafficConeDestroyed => TrafficConeDamaged;

    public GameObject? ContainerDestroyed => TrafficConeDamaged;

    public GameObject? LiftTruckBoxDamaged => TrafficConeDamaged;

    public GameObject? ContainerChain => Load();

    public GameObject? RoadBlockDamaged => Load();

    public GameObject? Fountain => Load();

    public GameObject? SculptureBrick => Load();

    public GameObject? Ice => Load();

    public GameObject? ColorBomb => Load();

    public GameObject? ColorBombSpread => Load();

    public GameObject? SnowBomb => Load();

    public GameObject? SnowHighlight => Load();

    public GameObject? Locker2Spread => Load();

    public GameObject? RailroadHighlight => Load();

    /// <summary>The vertical one for a horizontal direction, and the other way round.</summary>
    public GameObject? GetBench(Direction direction) => Load(direction is Direction.Left or Direction.Right ? "VBench" : "HBench");

    /// <summary>
    /// Here H goes with horizontal, unlike GetBench, where the letters are crossed.
    /// </summary>
    public GameObject? GetConcreteBarrierDamaged(bool isHorizontal)
        => Load(isHorizontal ? "HConcreteBarrierDamaged" : "VConcreteBarrierDamaged");

    public GameObject? GetObstacle1x2Damaged(bool isHorizontal) => Load(isHorizontal ? "HObstacle1x2Damaged" : "VObstacle1x2Damaged");

    // Mana, scores and notices.

    public GameObject? Smoke => Load();

    public GameObject? ManaBubble => Load();

    /// <summary>
    /// Pooled by EffectHelper. CreateManaMove makes its sprites opaque again, because returning a
    /// bubble hides them.
    /// </summary>
    public GameObject? CollectMana => Load();

    public GameObject? HighlightNextCar => Load();

    public GameObject? HighlightAddMove => Load();

    public GameObject? HighlightDoubleMana => Load();

    public GameObject? Combo => Load();

    public GameObject? ScoreStar => Load();

    public GameObject? DigitOutlineSprite => Load();

    public GameObject? FilledSprite => Load();

    public GameObject? EffectFirework => Load();

    public GameObject? EffectFireworkWinGame => Load();

    public GameObject? EffectStarUIAround => Load();

    public GameObject? EffectMoveToTarget => Load();
}
