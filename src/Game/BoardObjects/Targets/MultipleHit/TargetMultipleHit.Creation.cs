/*
 * Gives each kind of TargetMultipleHit its numbers. The Create operations pass template, type,
 * hits and score to CreateTargetMultipleHit, which constructs the entity in the callback of
 * CreateEntity. On Board, the Read operations carry the goal in a Kind attribute and call the
 * matching Create. EntityFactory fetches the templates by name. The hits given here must agree
 * with the levels that the template builds, as each is written down separately.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    /// <summary>
    /// The level starts at 1 and the hit that takes it past maxLevel collects, so maxLevel is the
    /// number of hits needed: with 3, the levels run 2, 3 and then 4, which is the collection. The
    /// goal to count comes from the type through GetTargetType, so a new kind needs an answer there
    /// as well as a Goal in its Kind attribute.
    /// </summary>
    private TargetMultipleHit CreateTargetMultipleHit(
        int row, int column, GameObject template, EntityType type, int maxLevel, int score,
        EntityColor color = EntityColor.None, bool hasOffset = false)
        => CreateEntity<TargetMultipleHit>(template, row, column,
            target => target.Construct(type, color, maxLevel, type.GetTargetType(), score), hasOffset);

    /// <summary>
    /// Wreck, Scooter, Balloon and CarStatue ask for the offset; the other kinds here keep the
    /// default of false.
    /// </summary>
    public TargetMultipleHit CreateWreck(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.Wreck, EntityType.Wreck, 3, Configs.WreckScore, hasOffset: true);

    /// <summary>
    /// Two hits: the first changes the picture with the pump's own sound, the second collects it.
    /// </summary>
    public TargetMultipleHit CreateGasPump(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.GasPump, EntityType.GasPump, 2, Configs.GasPumpScore);

    public TargetMultipleHit CreateCarryTruck(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.CarryTruck, EntityType.CarryTruck, 3, Configs.CarryTruckScore);

    public TargetMultipleHit CreateSnowman(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.Snowman, EntityType.Snowman, 3, Configs.SnowmanScore);

    public TargetMultipleHit CreateUFO(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.UFO, EntityType.UFO, 2, Configs.UFOScore);

    /// <summary>
    /// Four hits use up the triggers of TargetMultipleHitAnimator, whose last one is Hit3; a fifth
    /// level would show the same state as the fourth.
    /// </summary>
    public TargetMultipleHit CreateScooter(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.Scooter, EntityType.Scooter, 4,
            Configs.ScooterScore, hasOffset: true);

    /// <summary>
    /// The colour is used twice: it picks the template, and it goes into the entity, which passes
    /// it to RemoveColor when collected. Virtual, so that Board can count what is made.
    /// </summary>
    public virtual TargetMultipleHit CreateColoredSnowman(int row, int column, EntityColor color)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.GetColoredSnowman(color), EntityType.ColoredSnowman, 3,
            Configs.ColoredSnowmanScore, color);

    public TargetMultipleHit CreateBalloon(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.Balloon, EntityType.Balloon, 3,
            Configs.BalloonScore, hasOffset: true);

    public TargetMultipleHit CreateCarStatue(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.CarStatue, EntityType.CarStatue,
            4, Configs.CarStatueScore, hasOffset: true);
}

public static partial class Configs
{
    /// <summary>
    /// Each score is for the whole object: it is spawned once on collection, and the hits before
    /// that give none.
    /// </summary>
    public const int WreckScore = 300;
    public const int GasPumpScore = 100;
    public const int CarryTruckScore = 150;
    public const int SnowmanScore = 300;
    public const int UFOScore = 150;
    public const int ScooterScore = 400;
    public const int ColoredSnowmanScore = 300;
    public const int BalloonScore = 300;
    public const int CarStatueScore = 350;
}

public sealed partial class Board
{
    /// <summary>
    /// Snowmen read from a level come through here too, as ReadColoredSnowman calls this override,
    /// so both ways of making one are counted.
    /// </summary>
    public override TargetMultipleHit CreateColoredSnowman(int row, int column, EntityColor color)
        => Count(base.CreateColoredSnowman(row, column, color));

    [Kind(EntityType.Wreck, Goal = TargetType.RepairWreck, Character = "builder")]
    internal Entity? ReadWreck(int row, int column) => CreateWreck(row, column);

    [Kind(EntityType.GasPump, Goal = TargetType.CollectGasPump)]
    internal Entity? ReadGasPump(int row, int column) => CreateGasPump(row, column);

    [Kind(EntityType.CarryTruck, Goal = TargetType.CollectCarryTruck)]
    internal Entity? ReadCarryTruck(int row, int column) => CreateCarryTruck(row, column);

    [Kind(EntityType.Snowman, Goal = TargetType.CollectSnowman)]
    internal Entity? ReadSnowman(int row, int column) => CreateSnowman(row, column);

    [Kind(EntityType.UFO, Goal = TargetType.HelpUFO, Character = "pilot")]
    internal Entity? ReadUFO(int row, int column) => CreateUFO(row, column);

    [Kind(EntityType.Scooter, Goal = TargetType.RepairScooter, Character = "builder")]
    internal Entity? ReadScooter(int row, int column) => CreateScooter(row, column);

    /// <summary>
    /// The colour in the level's parameters goes through Swap before anything is made, so template,
    /// entity and count all use the swapped one.
    /// </summary>
    [Kind(EntityType.ColoredSnowman, Goal = TargetType.CollectColoredSnowman, Icon = "objects/coloured-snowman-1:none")]
    internal Entity? ReadColoredSnowman(int row, int column) => CreateColoredSnowman(row, column, Swap(LevelData.GetColor(_params)));

    [Kind(EntityType.Balloon, Goal = TargetType.BlowBalloon)]
    internal Entity? ReadBalloon(int row, int column) => CreateBalloon(row, column);

    [Kind(EntityType.CarStatue, Goal = TargetType.BuildCarStatue, Character = "builder")]
    internal Entity? ReadCarStatue(int row, int column) => CreateCarStatue(row, column);
}

public sealed partial class EntityFactory
{
    public GameObject Wreck => GetTemplate("Wreck");

    public TripleSprite Wrecks => GetThreeLevels("objects/wreck");

    public GameObject GasPump => GetTemplate("GasPump");

    public GameObject CarryTruck => GetTemplate("CarryTruck");

    public GameObject Snowman => GetTemplate("Snowman");

    public TripleSprite Snowmans => GetThreeLevels("objects/snowman");

    public GameObject UFO => GetTemplate("UFO");

    public GameObject Scooter => GetTemplate("Scooter");

    public GameObject Balloon => GetTemplate("Balloon");

    public GameObject CarStatue => GetTemplate("CarStatue");

    /// <summary>
    /// The name has to match a Template attribute, such as Entities/ColoredSnowman/red, so a new
    /// colour needs both an entry in _paints and a template of its own.
    /// </summary>
    public GameObject GetColoredSnowman(EntityColor color) => GetTemplate("ColoredSnowman/" + _paints.ForceGet((int)color));
}
