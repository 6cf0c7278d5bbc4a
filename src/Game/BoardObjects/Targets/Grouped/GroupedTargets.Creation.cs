/*
 * Creates the grouped targets, from the level token down to the template. The Read methods of
 * Board turn a token into a Create call for a real entity, never an info one. The Create methods
 * fetch the template from EntityFactory and set up what they get. The Check methods of LevelData
 * test the room that a sculpture or a pumpkin tree takes up.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    /// <summary>
    /// Door and tire are not set here: the car finds them in OnPlay or gets them from SetParts.
    /// </summary>
    public MiniCooper CreateMiniCooper(int row, int column, bool isInfo)
        => CreateEntity<MiniCooper>(EntityFactory.Instance!.MiniCooper, row, column, car => car.InfoOnly = isInfo);

    public TargetPart CreateMiniCooperDoor(int row, int column)
        => CreateTargetPart(EntityFactory.Instance!.MiniCooperDoor, row, column, EntityType.MiniCooperDoor);

    public TargetPart CreateMiniCooperTire(int row, int column)
        => CreateTargetPart(EntityFactory.Instance!.MiniCooperTire, row, column, EntityType.MiniCooperTire);

    /// <summary>
    /// Door and tire differ only in template and type, and MiniCooper looks for that type when it
    /// claims its parts. They carry no colour.
    /// </summary>
    private TargetPart CreateTargetPart(GameObject template, int row, int column, EntityType type)
        => CreateEntity<TargetPart>(template, row, column, part => part.Construct(type, EntityColor.None));

    public Sculpture CreateSculpture(int row, int column, bool isVertical, bool isInfo)
    {
        // The orientation goes to the template and to Construct; both need the same value, or
        // picture and layout would disagree.
        var sculpture = CreateEntity<Sculpture>(EntityFactory.Instance!.GetSculpture(isVertical), row, column);
        sculpture.Construct(isVertical, isInfo);
        return sculpture;
    }

    public SculptureBrick CreateSculptureBrick(int row, int column)
        => CreateEntity<SculptureBrick>(EntityFactory.Instance!.SculptureBrick, row, column);

    /// <summary>
    /// The length counts the cells after the root: 3 gives three pumpkins, and the root's own cell
    /// comes on top. An info tree gets its vine here but no pumpkins.
    /// </summary>
    public PumpkinTree CreatePumpkinTree(int row, int column, Direction direction, int length, bool isInfo)
        => CreateEntity<PumpkinTree>(EntityFactory.Instance!.GetPumpkinTree(direction), row, column,
            tree => tree.Construct(direction, length, isInfo));
}

public sealed partial class Board
{
    [Kind(EntityType.MiniCooper, Goal = TargetType.RepairMiniCooper, Icon = "objects/mini-car-3", Character = "builder")]
    internal Entity? ReadMiniCooper(int row, int column) => CreateMiniCooper(row, column, isInfo: false);

    [Kind(EntityType.MiniCooperDoor)]
    internal Entity? ReadMiniCooperDoor(int row, int column) => CreateMiniCooperDoor(row, column);

    [Kind(EntityType.MiniCooperTire)]
    internal Entity? ReadMiniCooperTire(int row, int column) => CreateMiniCooperTire(row, column);

    [Kind(EntityType.Sculpture, Goal = TargetType.CollectSculpture)]
    internal Entity? ReadSculpture(int row, int column) => CreateSculpture(row, column, IsVertical(), isInfo: false);

    [Kind(EntityType.PumpkinTree, Goal = TargetType.CollectPumpkin, Fruit = EntityType.Pumpkin)]
    internal Entity? ReadPumpkinTree(int row, int column)
    {
        // Direction and length come from _params, so this has to run while that holds the numbers
        // of this very token.
        LevelData.GetDirectionInt(_params, out var direction, out var length);
        return CreatePumpkinTree(row, column, direction, length, isInfo: false);
    }
}

public sealed partial class LevelData
{
    /// <summary>
    /// Needs at least two numbers. The second one chooses the size: 1 passes true to GetSize, 0
    /// passes false.
    /// </summary>
    [TokenCheck(EntityType.Sculpture)]
    internal string? CheckSculpture(int row, int column, int[] numbers) => CheckArea(row, column, Sculpture.GetSize(numbers[1] > 0));

    /// <summary>
    /// A tree takes up a line of cells from its root and not a rectangle, hence the check of an
    /// arm.
    /// </summary>
    [TokenCheck(EntityType.PumpkinTree)]
    internal string? CheckPumpkinTree(int row, int column, int[] numbers) => CheckArm(row, column, numbers);
}

public sealed partial class EntityFactory
{
    /// <summary>
    /// The names here are those in the Template attributes without the leading "Entities/", so both
    /// have to be renamed together.
    /// </summary>
    public GameObject MiniCooper => GetTemplate("MiniCooper");

    public GameObject MiniCooperDoor => GetTemplate("MiniCooperDoor");

    public GameObject MiniCooperTire => GetTemplate("MiniCooperTire");

    public GameObject GetSculpture(bool isVertical) => GetTemplate(isVertical ? "VerticalSculpture" : "Sculpture");

    public GameObject SculptureBrick => GetTemplate("SculptureBrick");

    /// <summary>
    /// The choice affects only looks, so it draws from Chance.Effects and not from the Chance.Range
    /// that settles a flower's colour.
    /// </summary>
    public Sprite? GetRandomSculptureBrick() => GetLevelSprite("board/brick", Chance.Effects.Range(1, 3), 2);

    /// <summary>
    /// One template serves the four directions, turned by Stalk.Turn.
    /// </summary>
    public GameObject GetPumpkinTree(Direction direction) => GetTurned<PumpkinTreeTemplate>("PumpkinTree", direction, Stalk.Turn);

    public GameObject Pumpkin => GetTemplate("Pumpkin");

    /// <summary>
    /// Pumpkin swaps between these two when it is freed and when it is reset.
    /// </summary>
    public Sprite? GetPumpkin(bool isAttached) => GetSprite(isAttached ? "objects/pumpkin-attached" : "objects/pumpkin");
}
