using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>
/// What the goal wants of the board just now. Every goal comes down to three things: something is hit from beside, a match is
/// made on something, or cells are cleared so that a vehicle can pass or land.
/// </summary>
public sealed class GoalMap
{
    private readonly HashSet<Cell> _way = [];
    private readonly Board _board;
    private readonly TargetType _goal;

    public GoalMap(Board board, LevelData level)
    {
        (_board, _goal) = (board, level.TargetType);
        for (var row = 0; row < board.RowCount; row++)
        {
            for (var column = 0; column < board.ColumnCount; column++)
            {
                if (board.GetCell(row, column) is { } cell)
                    AddWayFrom(cell);
            }
        }
        if (level.TrainPath is { } rails)
            AddPath(rails);
        level.TramPaths.ForEach(AddPath);
        level.RaceCarPaths.ForEach(AddPath);
        level.BusPaths.ForEach(AddPath);
    }

    /// <summary>Whatever stands here has to go.</summary>
    public bool IsWay(Cell cell) => _way.Contains(cell);

    public bool WantsMatchOn(Cell cell)
        => cell.Ground is { Target: true } || cell.GroundAbove is { Target: true } or { Type: EntityType.SculptureBrick };

    /// <summary>The bare cells on which a match of these cells makes grass grow.</summary>
    public int CountSown(IEnumerable<Cell> match)
    {
        var cells = _goal == TargetType.PlantGrass ? match.Distinct().ToArray() : [];
        var bare = cells.Count(static cell => cell.GroundAbove is not Grass);
        return bare < cells.Length ? bare : 0;
    }

    public bool WantsHitOn(Cell cell) => cell.Object switch
    {
        null or Car or Block => false,
        DriveOffVehicle or LinkedTruck or RaceCar or Carriage or LiftTruck or LiftTruckBox or CommodityTruck => false,
        // Loaded or mended, it waits only for its road.
        GoalVehicle { MoveEnabled: true } => false,
        var thing => IsWay(cell) || thing.Target || IsGoalKind(thing.Type),
    };

    private bool IsGoalKind(EntityType kind)
        => kind == EntityType.CommodityTruckBox || (_goal != TargetType.None && kind.GetTargetType() == _goal);

    private void AddWayFrom(Cell cell)
    {
        if (cell.Ground is Pad pad)
            AddArea(cell, pad.Controller);
        if (cell.Object is DriveOffVehicle or LinkedTruck or LiftTruck or WaitingVehicle or VehicleGroup)
            AddLane(cell, cell.Object.Direction);
        if (_goal == TargetType.None && cell.HasCar)
            _way.Add(cell);
    }

    private void AddArea(Cell corner, PadController pad)
    {
        if (corner.Object?.Type == pad.ObjectType)
            return;
        pad.GetSize(out var rows, out var columns);
        for (var i = 0; i < rows * columns; i++)
            _way.Add(_board.GetCell(corner.Row + i / columns, corner.Column + i % columns)!);
    }

    private void AddLane(Cell start, Direction direction)
    {
        var lane = new HashSet<Cell>();
        for (var cell = start; _board.GetNeighbourCell(cell, direction) is { } next && lane.Add(next); cell = next)
        {
            if (next.ObjectBelow is { IsRedirecter: true } sign)
                direction = sign.Direction;
        }
        _way.UnionWith(lane);
    }

    /// <summary>What lies behind the vehicle no longer matters.</summary>
    private void AddPath(Path path)
    {
        var cells = new List<Cell>();
        path.BrowseCells((row, column) =>
        {
            if (_board.GetCell(row, column) is { } cell)
                cells.Add(cell);
            return true;
        });
        if (cells.FindIndex(static cell => cell.Object is PathVehicle or Carriage) is >= 0 and var vehicle)
            _way.UnionWith(cells[vehicle..]);
    }
}
