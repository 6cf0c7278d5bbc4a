using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    private TargetMultipleHit CreateTargetMultipleHit(
        int row, int column, GameObject template, EntityType type, int maxLevel, int score,
        EntityColor color = EntityColor.None, bool hasOffset = false)
        => CreateEntity<TargetMultipleHit>(template, row, column,
            target => target.Construct(type, color, maxLevel, type.GetTargetType(), score), hasOffset);

    public TargetMultipleHit CreateWreck(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.Wreck, EntityType.Wreck, 3, Configs.WreckScore, hasOffset: true);

    public TargetMultipleHit CreateGasPump(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.GasPump, EntityType.GasPump, 2, Configs.GasPumpScore);

    public TargetMultipleHit CreateCarryTruck(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.CarryTruck, EntityType.CarryTruck, 3, Configs.CarryTruckScore);

    public TargetMultipleHit CreateSnowman(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.Snowman, EntityType.Snowman, 3, Configs.SnowmanScore);

    public TargetMultipleHit CreateUFO(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.UFO, EntityType.UFO, 2, Configs.UFOScore);

    public TargetMultipleHit CreateScooter(int row, int column)
        => CreateTargetMultipleHit(row, column, EntityFactory.Instance!.Scooter, EntityType.Scooter, 4,
            Configs.ScooterScore, hasOffset: true);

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

public sealed partial class Board
{
    public override TargetMultipleHit CreateColoredSnowman(int row, int column, EntityColor color)
        => Count(base.CreateColoredSnowman(row, column, color));

    [TokenReader(EntityType.Wreck)]
    internal Entity? ReadWreck(int row, int column) => CreateWreck(row, column);

    [TokenReader(EntityType.GasPump)]
    internal Entity? ReadGasPump(int row, int column) => CreateGasPump(row, column);

    [TokenReader(EntityType.CarryTruck)]
    internal Entity? ReadCarryTruck(int row, int column) => CreateCarryTruck(row, column);

    [TokenReader(EntityType.Snowman)]
    internal Entity? ReadSnowman(int row, int column) => CreateSnowman(row, column);

    [TokenReader(EntityType.UFO)]
    internal Entity? ReadUFO(int row, int column) => CreateUFO(row, column);

    [TokenReader(EntityType.Scooter)]
    internal Entity? ReadScooter(int row, int column) => CreateScooter(row, column);

    [TokenReader(EntityType.ColoredSnowman)]
    internal Entity? ReadColoredSnowman(int row, int column) => CreateColoredSnowman(row, column, Swap(LevelData.GetColor(_params)));

    [TokenReader(EntityType.Balloon)]
    internal Entity? ReadBalloon(int row, int column) => CreateBalloon(row, column);

    [TokenReader(EntityType.CarStatue)]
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

    public GameObject GetColoredSnowman(EntityColor color) => GetTemplate("ColoredSnowman/" + _paints.ForceGet((int)color));
}
