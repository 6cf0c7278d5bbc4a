/*
 * Takes a barrier from its token in the level's text to an object on the board. LevelData checks
 * the token's numbers, while a Read method on Board takes direction and length from _params and
 * calls the matching Create method. That one gets a template from EntityFactory, makes a
 * controller on it and lets the controller construct itself. Plain and toggle barriers can be
 * created on any BaseBoard, folding and locking ones only on Board.
 */
using System;
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    internal BaseCell?[,] Cells => _cells;

    /// <summary>
    /// The cell at row and column must exist, as the post takes its position. The length leaves out
    /// the post: 2 gives a controller whose Length is 3.
    /// </summary>
    public BarrierController CreateBarrierController(int row, int column, Direction direction, int length)
    {
        var controller = CreateEntityController<BarrierController>(EntityFactory.Instance!.BarrierController);
        controller.Construct(_cells, row, column, direction, length);
        return controller;
    }

    public ToggleBarrierController CreateToggleBarrierController(int row, int column, Direction direction, int length)
    {
        var controller = CreateEntityController<ToggleBarrierController>(EntityFactory.Instance!.GetToggleBarrier(direction));
        controller.Construct(_cells, row, column, direction, length);
        return controller;
    }
}

public sealed partial class Board
{
    /// <summary>
    /// Unlike the two kinds above, it is not handed the cells, only its place in them.
    /// </summary>
    public FoldingBarrierController CreateFoldingBarrierController(int row, int column, Direction direction, int length)
    {
        var controller = CreateEntityController<FoldingBarrierController>(EntityFactory.Instance!.GetFoldingBarrier(direction));
        controller.Construct(row, column, direction, length);
        return controller;
    }

    public LockingBarrierController CreateLockingBarrierController(int row, int column, Direction direction, int length)
    {
        var controller = CreateEntityController<LockingBarrierController>(EntityFactory.Instance!.GetPlant(direction));
        controller.Construct(row, column, direction, length);
        return controller;
    }

    [Kind(EntityType.Barrier)]
    internal Entity? ReadBarrier(int row, int column) => ReadBarrier(row, column, CreateBarrierController);

    [Kind(EntityType.ToggleBarrier)]
    internal Entity? ReadToggleBarrier(int row, int column) => ReadBarrier(row, column, CreateToggleBarrierController);

    [Kind(EntityType.FoldingBarrier)]
    internal Entity? ReadFoldingBarrier(int row, int column) => ReadBarrier(row, column, CreateFoldingBarrierController);

    [Kind(EntityType.LockingBarrier)]
    internal Entity? ReadLockingBarrier(int row, int column) => ReadBarrier(row, column, CreateLockingBarrierController);

    /// <summary>
    /// Works on the token whose numbers are in _params at the time of the call. Only the head is
    /// returned, though the controller may fill more cells: a plain barrier at row 2, column 1,
    /// facing right with length 2, also puts bodies into columns 2 and 3.
    /// </summary>
    private BaseBarrier ReadBarrier(int row, int column, Func<int, int, Direction, int, BaseBarrierController> create)
    {
        LevelData.GetDirectionInt(_params, out var direction, out var length);
        return create(row, column, direction, length).Head;
    }
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.Barrier)]
    internal string? CheckBarrier(int row, int column, int[] numbers) => CheckArm(row, column, numbers);

    /// <summary>Its arm is one cell long whatever its number; without that cell it can only stand open.</summary>
    [TokenCheck(EntityType.ToggleBarrier)]
    internal string? CheckToggleBarrier(int row, int column, int[] numbers)
        => numbers[2] < 1 ? CheckDirection(numbers) : CheckArm(row, column, [numbers[0], numbers[1], 1]);

    /// <summary>
    /// Both kinds go through the same check as the plain barrier, except that their arm may cross
    /// holes.
    /// </summary>
    [TokenCheck(EntityType.FoldingBarrier)]
    [TokenCheck(EntityType.LockingBarrier)]
    internal string? CheckSegmentedBarrier(int row, int column, int[] numbers) => CheckArm(row, column, numbers, maySpanHoles: true);
}

public sealed partial class EntityFactory
{
    public GameObject BarrierController => GetTemplate("Barrier");

    /// <summary>
    /// The plain barrier has one template for all directions, and its controller picks the view
    /// from these; the other kinds get an object already turned.
    /// </summary>
    public TripleSprite Barriers => GetViews("objects/boom");

    public GameObject GetToggleBarrier(Direction direction) => GetTurned<ToggleBarrierTemplate>("ToggleBarrier", direction,
        (root, way) => root.GetComponentInChildren<SpriteRenderer>()!.SetSprite(GetViews("objects/gate"), way));

    public GameObject GetFoldingBarrier(Direction direction) => GetTurned<FoldingBarrierTemplate>("FoldingBarrier", direction, Stalk.Turn);

    public Sprite? FoldingBarrierGreenLed => GetSprite("objects/fold-light-green");

    public GameObject GetPlant(Direction direction) => GetTurned<LockingBarrierTemplate>("LockingBarrier", direction, Stalk.Turn);

    /// <summary>The plant of a locking barrier whose branch is gone.</summary>
    public Sprite? Plant => GetSprite("objects/plant-open");
}
