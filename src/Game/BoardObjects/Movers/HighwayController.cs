using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>One straight run of highway: its cells, its road and rails, and the posts and crossings where it meets others.</summary>
public sealed class HighwayController : Component
{
    private const float CellSize = Configs.BoardCellSize;
    private const float Half = CellSize / 2;
    private const float TopRailY = 0.55f, MiddleRailY = 0.56f, BottomRailY = -0.525f, SideRailX = Half - 0.01f;

    private static readonly PerGame<List<HighwayController>> _horizontalHighwayControllers = new(() => []);

    private BaseCell?[,] _cells = null!;
    private int _row;
    private int _column;
    private int _length;

    /// <summary>An earlier run lies right above it, and they share a rail.</summary>
    public bool IsMiddle => _horizontalHighwayControllers.Value.Exists(
        other => other._row == _row - 1 && _column >= other._column && _column <= other._column + other._length);

    private static EntityFactory Factory => EntityFactory.Instance!;

    public static bool IsOnHorizontalHighway(int row, int column)
        => _horizontalHighwayControllers.Value.Exists(run => run._row == row && column >= run._column
            && column < run._column + run._length);

    public bool HasHorizontalHighway(int row, int column) => GetHighway(row, column) is { Horizontal: true };

    public bool HasVerticalHighway(int row, int column) => GetHighway(row, column) is { Horizontal: false };

    private BaseCell? GetCell(int row, int column)
        => row >= 0 && column >= 0 && row < _cells.GetLength(0) && column < _cells.GetLength(1) ? _cells[row, column] : null;

    private Highway? GetHighway(int row, int column) => GetCell(row, column)?.Ground as Highway;

    public void Construct(BaseCell?[,] cells, int row, int column, int length, bool isHorizontal)
    {
        (_cells, _row, _column, _length) = (cells, row, column, length);
        transform.Position = cells[row, column]!.Position;
        foreach (var cell in BoardHelper.GetCells(cells, row, column, isHorizontal ? Direction.Right : Direction.Down, length))
        {
            var highway = gameObject.AddComponent<Highway>();
            highway.Construct(isHorizontal);
            cell!.Add(highway);
        }
        if (isHorizontal)
            ConstructHorizontal();
        else
            ConstructVertical();
    }

    private void ConstructHorizontal()
    {
        AddRow("Road", Factory.HorizontalHighways.Road, 0, _length, 0, SortingOrders.GetGround(_row));
        AddRow(IsMiddle ? "Middle" : "Top", Factory.HorizontalHighways.Rail, 0, _length, IsMiddle ? MiddleRailY : TopRailY,
            SortingOrders.GetObject(_row - 1) + 1);
        foreach (var side in (int[])[-1, 1])
        {
            AddCorner(_row, _column, side, -1, isHorizontal: true);
            AddCorner(_row, _column + _length - 1, side, 1, isHorizontal: true);
        }
        if (!AddCenter(_row, _column - 1))
            AddCenter(_row, _column + _length);

        _horizontalHighwayControllers.Value.Add(this);
        if (Entity.HasStatic(EntityType.Highway))
            return;
        Entity.AddStatic(EntityType.Highway, static () => _horizontalHighwayControllers.Value.Clear());
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded,
            static () => _horizontalHighwayControllers.Value.ForEach(static run => run.AddBottom()));
    }

    private void ConstructVertical()
    {
        var railOrder = SortingOrders.GetObjectBelow(_row + _length - 1) + 1;
        AddColumn("Road", Factory.VerticalHighways.Road, 0, SortingOrders.GetGround(_row));
        foreach (var side in (int[])[-1, 1])
        {
            AddColumn(side < 0 ? "Left" : "Right", Factory.VerticalHighways.Rail, side * SideRailX, railOrder);
            AddCorner(_row, _column, -1, side, isHorizontal: false);
            AddCorner(_row + _length - 1, _column, 1, side, isHorizontal: false);
        }
        if (!AddCenter(_row - 1, _column))
            AddCenter(_row + _length, _column);
    }

    /// <summary>Left out at both ends as far as a run below brings its own.</summary>
    private void AddBottom()
    {
        var (first, last) = (0, _length - 1);
        while (first <= last && HasHorizontalHighway(_row + 1, _column + first))
            first++;
        while (first <= last && HasHorizontalHighway(_row + 1, _column + last))
            last--;
        if (first <= last)
            AddRow("Bottom", Factory.HorizontalHighways.Rail, first, last - first + 1, BottomRailY, GetBottomBorderSortingOrder(_row));
    }

    /// <summary>A post joins the rails where a run of the other kind ends diagonally beside this one's end.</summary>
    private void AddCorner(int row, int column, int down, int right, bool isHorizontal)
    {
        var beside = isHorizontal ? GetHighway(row + down, column) : GetHighway(row, column + right);
        var meetsOther = isHorizontal ? HasVerticalHighway(row + down, column + right) : HasHorizontalHighway(row + down, column + right);
        if (beside is not null || !meetsOther)
            return;
        var upperRow = down < 0 ? row - 1 : row;
        AddPicture("Corner", Factory.HighwayCorner, GetOffset(row + down / 2f, column + right / 2f), GetCornerSortingOrder(upperRow));
    }

    /// <summary>A crossing is a cell without highway that has one on each side.</summary>
    private bool AddCenter(int row, int column)
    {
        if (GetCell(row, column) is null || GetHighway(row, column) is not null
            || GetHighway(row, column - 1) is null || GetHighway(row, column + 1) is null
            || GetHighway(row - 1, column) is null || GetHighway(row + 1, column) is null)
            return false;
        AddPicture("Center", Factory.HighwayCenter, GetOffset(row, column), SortingOrders.GetGround(row + 1) + 1);
        return true;
    }

    private static int GetBottomBorderSortingOrder(int row) => SortingOrders.GetObject(row) + 2;

    private static int GetCornerSortingOrder(int row) => SortingOrders.GetObjectAbove(row) + 2;

    private Vector2 GetOffset(float row, float column) => new Vector2(column - _column, _row - row) * CellSize;

    private void AddRow(string name, Sprite? drawing, int first, int count, float y, int order)
        => AddPicture(name, drawing, new Vector2(first * CellSize + (count - 1) * Half, y), order).SetWidth(count * CellSize);

    private void AddColumn(string name, Sprite? drawing, float x, int order)
        => AddPicture(name, drawing, new Vector2(x, -(_length - 1) * Half), order).SetHeight(_length * CellSize);

    private SpriteRenderer AddPicture(string name, Sprite? drawing, Vector2 position, int order)
    {
        var renderer = gameObject.Child(name).At(position.X, position.Y).AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.DrawMode, renderer.SortingOrder) = (drawing, SpriteDrawMode.Tiled, order);
        return renderer;
    }
}
