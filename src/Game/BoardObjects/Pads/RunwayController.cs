/*
 * Runs a landing strip from its setup to its plane's arrival. Construct turns direction and length
 * into a rectangle, and the base then makes the picture, through CreatePad, and registers the
 * strip. When a turn leaves all its cells free, OnCollected flies the plane to the end block and
 * fills only that block. Crossings are drawn once the board has loaded, when every strip of the
 * kind is known. The static overloads take a board and a pad, so they work without a controller.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A strip of cells. Its plane rolls to the far end and blocks only the cells that it stands on.</summary>
public partial class RunwayController : PadController
{
    /// <summary>
    /// Decides the picture, the drawing order, the end block and the flight, so it must be set
    /// before the base Construct runs.
    /// </summary>
    protected Direction _direction;

    public override EntityType PadType => EntityType.Runway;

    public override GameObject PadPrefab => EntityFactory.Instance!.GetRunway(_direction);

    public override TargetType TargetType => TargetType.HelpPlane;

    public override int Score => Configs.PlaneScore;

    /// <summary>
    /// The plane stands at one end, so the firework and the score belong there and not at the
    /// middle of the strip.
    /// </summary>
    public override Vector3 ScorePosition => PlanePosition;

    /// <summary>The cells across the strip, and the side of the square that the plane takes.</summary>
    public virtual int PlaneSize => 1;

    protected virtual GameObject PlanePrefab => EntityFactory.Instance!.Plane;

    protected virtual TripleSprite PlaneSprites => EntityFactory.Instance!.Planes;

    protected virtual Sprite? CrossSprite => EntityFactory.Instance!.RunwayCross;

    protected virtual RunwayParams RunwayParams => Config.RunwayParams;

    /// <summary>Upright strips lie on top of those that they cross.</summary>
    public int SortingOrder => SortingOrders.GetGround(_row) + (_direction.IsVertical() ? _rowCount : 0);

    /// <summary>The middle of the cells on which the plane stops.</summary>
    public Vector3 PlanePosition => GetBlockCenter(Board.Instance, EndCell.Position, PlaneSize);

    public Cell EndCell
    {
        get
        {
            GetEndCell(out var row, out var column);
            return _cells[row, column];
        }
    }

    public void Construct(Transform parent, Cell?[,] cells, int row, int column, Direction direction, int length)
    {
        // Comes first because the base Construct calls CreatePad, which already reads the
        // direction for the prefab, the order and the size.
        _direction = direction;
        GetPadSize(PlaneSize, direction, length, out var rowCount, out var columnCount);
        Construct(parent, cells, row, column, rowCount, columnCount);
    }

    /// <summary>
    /// The base has stored the row and the counts by now, and both the sorting order and the size
    /// of the picture depend on them.
    /// </summary>
    protected override GameObject CreatePad(Transform parent, Vector3 position)
    {
        var pad = base.CreatePad(parent, position);
        pad.GetComponentInChildren<SpriteRenderer>()!.SortingOrder = SortingOrder;
        SetPadSize(Board.Instance, pad, _direction, _rowCount, _columnCount, RunwayParams.PadOffset);
        return pad;
    }

    /// <summary>
    /// Runs while the first strip of a kind registers, before even that one is in the list. The
    /// crosses therefore wait for BoardLoaded and read the list only then. Runway and Runway2 keep
    /// separate lists, so crosses are sought only within one kind. The second call replaces the
    /// base's highlighting with one that is over at once.
    /// </summary>
    protected override void OnFirstOfKind(List<PadController> controllers)
    {
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, () => AddCrosses([.. controllers.Cast<RunwayController>()]));
        Board.Instance.SetHighlightTargets(static done => done());
    }

    /// <summary>The top left one of the plane's cells, counted within the strip.</summary>
    public void GetEndCell(out int row, out int column)
    {
        // Only Down and Right end away from the top left. A strip to the right, 5 long with a
        // plane of 2, ends at row 0, column 3; Left and Up end at 0, 0.
        row = _direction == Direction.Down ? _rowCount - PlaneSize : 0;
        column = _direction == Direction.Right ? _columnCount - PlaneSize : 0;
    }

    protected override void OnCollected(Callback callback)
    {
        var plane = CreatePlane(
            PlanePrefab, PlaneSprites, RunwayParams, Board.Instance, Pad, _direction, _rowCount,
            _columnCount, PlanePosition, out var flight);
        // The flight comes first, since the plane must stay above everything until it stands. The
        // callback comes last, when the cells are blocked.
        plane.PlayAction(Sequence.Create(flight, () =>
        {
            SortOnGround(plane);
            GetEndCell(out var row, out var column);
            // Walks the square row by row: with a size of 2, i = 0 to 3 gives the offsets (0,0),
            // (0,1), (1,0) and (1,1).
            for (var i = 0; i < PlaneSize * PlaneSize; i++)
                AddObjectEntity(plane, _cells[row + i / PlaneSize, column + i % PlaneSize]);
            callback();
        }));
    }

    /// <summary>
    /// The length runs along the direction and the plane's size across it: size 2 and length 5 give
    /// 2 by 5 when flat, 5 by 2 when upright.
    /// </summary>
    public static void GetPadSize(int planeSize, Direction direction, int length, out int rowCount, out int columnCount)
        => (rowCount, columnCount) = direction.IsHorizontal() ? (planeSize, length) : (length, planeSize);

    public static void SetPadSize(IBoard board, GameObject pad, Direction direction, int length)
        => SetPadSize(board, pad, direction, length, length, Config.RunwayParams.PadOffset);

    public static void SetPadSize(IBoard board, GameObject pad, Direction direction, int rowCount, int columnCount, float padOffset)
    {
        var strip = pad.GetComponentInChildren<SpriteRenderer>()!;
        // Only the side along the strip is set; the width across comes from the drawing. Hence
        // callers may pass the length for both counts.
        if (direction.IsHorizontal())
            strip.SetWidth(padOffset + board.UnscaledCellSize * columnCount);
        else
            strip.SetHeight(padOffset + board.UnscaledCellSize * rowCount);
        strip.FlipX = direction == Direction.Left;
    }

    /// <summary>
    /// Rows grow downward while Y grows upward, hence the minus. Size 1 stays at the cell's middle;
    /// size 2 moves half a cell right and half a cell down.
    /// </summary>
    private static Vector3 GetBlockCenter(IBoard board, Vector3 topLeft, int size)
        => topLeft + new Vector3(1, -1, 0) * ((size - 1) * board.CellSize / 2);

    private static void AddCrosses(RunwayController[] runways)
    {
        // Starting from upright strips alone finds each crossing once. The inner loop also meets
        // the strip itself and other upright ones, which GetIntersection turns down.
        foreach (var upright in runways.Where(static runway => runway._direction.IsVertical()))
        {
            foreach (var other in runways)
            {
                if (upright.GetIntersection(other, out var row, out var column))
                {
                    AddCross(Board.Instance, upright.Pad, upright.SortingOrder, upright.CrossSprite, upright.PlaneSize,
                        Board.Instance.GetCellPosition(row, column), upright.RunwayParams.CrossOffsetY);
                }
            }
        }
    }

    /// <summary>
    /// Works from either strip; row and column are filled even when the answer is false. A flat
    /// strip in row 4 over columns 2 to 6 and an upright one in column 5 over rows 1 to 5 meet at
    /// row 4, column 5. For wide strips this is the top left cell of the crossing.
    /// </summary>
    public bool GetIntersection(RunwayController other, out int row, out int column)
    {
        var (flat, upright) = _direction.IsHorizontal() ? (this, other) : (other, this);
        (row, column) = (flat._row, upright._column);
        return flat._direction.IsHorizontal() && upright._direction.IsVertical()
            && column >= flat._column && column < flat._column + flat._columnCount
            && row >= upright._row && row < upright._row + upright._rowCount;
    }

    public static void AddCross(IBoard board, GameObject pad, int padSortingOrder, Vector3 position)
        => AddCross(board, pad, padSortingOrder, EntityFactory.Instance!.RunwayCross, 1, position, Config.RunwayParams.CrossOffsetY);

    public static void AddCross(
        IBoard board, GameObject pad, int padSortingOrder, Sprite? crossSprite, int planeSize, Vector3 position, float crossOffsetY)
    {
        // Hangs on the upright strip's pad and is drawn one step above it, so it covers both
        // strips.
        var cross = pad.Child("Cross").AddComponent<SpriteRenderer>();
        cross.transform.Position = GetBlockCenter(board, position, planeSize) + new Vector3(0, crossOffsetY, 0);
        (cross.Sprite, cross.SortingOrder) = (crossSprite, padSortingOrder + 1);
    }
}

public static partial class Configs
{
    public const int PlaneScore = 250;
}
