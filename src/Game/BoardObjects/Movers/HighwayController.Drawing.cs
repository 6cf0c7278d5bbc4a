using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>Its road and rails, and what joins them to other runs: posts at bends, and crossings.</content>
public sealed partial class HighwayController
{
    private const float CellSize = Configs.BoardCellSize;
    private const float HalfCell = CellSize / 2;

    /// <summary>Where the rails lie, from the middle of a cell.</summary>
    private const float TopRailY = 0.55f, MiddleRailY = 0.56f, BottomRailY = -0.525f, SideRailX = HalfCell - 0.01f;

    private static EntityFactory Factory => EntityFactory.Instance!;

    private void DrawHorizontal()
    {
        AddRow("Road", Factory.HorizontalHighways.Road, 0, _length, 0, SortingOrders.GetGround(_row));
        AddRow(IsMiddle ? "Middle" : "Top", Factory.HorizontalHighways.Rail, 0, _length, IsMiddle ? MiddleRailY : TopRailY,
            SortingOrders.GetObject(_row - 1) + 1);
        DrawEnd(_row, _column, Direction.Left);
        DrawEnd(_row, _column + _length - 1, Direction.Right);
    }

    private void DrawVertical()
    {
        var railOrder = SortingOrders.GetObjectBelow(_row + _length - 1) + 1;
        AddColumn("Road", Factory.VerticalHighways.Road, 0, SortingOrders.GetGround(_row));
        AddColumn("Left", Factory.VerticalHighways.Rail, -SideRailX, railOrder);
        AddColumn("Right", Factory.VerticalHighways.Rail, SideRailX, railOrder);
        DrawEnd(_row, _column, Direction.Up);
        DrawEnd(_row + _length - 1, _column, Direction.Down);
    }

    /// <summary>The lower rail. At its ends it stops where another run lies right below, whose upper rail serves both.</summary>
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

    /// <param name="row">Of the run's last cell.</param>
    /// <param name="column">Of the run's last cell.</param>
    /// <param name="way">Out of the run.</param>
    private void DrawEnd(int row, int column, Direction way)
    {
        AddCorner(row, column, way, way.GetLeft());
        AddCorner(row, column, way, way.GetRight());
        way.Move(ref row, ref column);
        AddCenter(row, column);
    }

    /// <summary>A post joins the rails where a run of the other kind ends diagonally beside this one's end.</summary>
    private void AddCorner(int row, int column, Direction way, Direction side)
    {
        var (otherRow, otherColumn) = (row, column);
        side.Move(ref otherRow, ref otherColumn);
        if (GetHighway(otherRow, otherColumn) is not null)
            return;
        way.Move(ref otherRow, ref otherColumn);
        if (way.IsHorizontal() ? HasVerticalHighway(otherRow, otherColumn) : HasHorizontalHighway(otherRow, otherColumn))
            AddPicture("Corner", Factory.HighwayCorner, GetOffset((row + otherRow) / 2f, (column + otherColumn) / 2f),
                GetCornerSortingOrder(Math.Min(row, otherRow)));
    }

    /// <summary>A crossing is a cell without highway that has one on each side. The last run that is built there draws it.</summary>
    private void AddCenter(int row, int column)
    {
        if (GetCell(row, column) is not null && GetHighway(row, column) is null
            && GetHighway(row, column - 1) is not null && GetHighway(row, column + 1) is not null
            && GetHighway(row - 1, column) is not null && GetHighway(row + 1, column) is not null)
            AddPicture("Center", Factory.HighwayCenter, GetOffset(row, column), SortingOrders.GetGround(row + 1) + 1);
    }

    private static int GetBottomBorderSortingOrder(int row) => SortingOrders.GetObject(row) + 2;

    private static int GetCornerSortingOrder(int row) => SortingOrders.GetObjectAbove(row) + 2;

    /// <summary>From the run's first cell to a place on the board; half a row or column lies between two cells.</summary>
    private Vector2 GetOffset(float row, float column) => new Vector2(column - _column, _row - row) * CellSize;

    private void AddRow(string name, Sprite? drawing, int first, int count, float y, int order)
        => AddPicture(name, drawing, new Vector2(first * CellSize + (count - 1) * HalfCell, y), order).SetWidth(count * CellSize);

    private void AddColumn(string name, Sprite? drawing, float x, int order)
        => AddPicture(name, drawing, new Vector2(x, -(_length - 1) * HalfCell), order).SetHeight(_length * CellSize);

    private SpriteRenderer AddPicture(string name, Sprite? drawing, Vector2 position, int order)
    {
        var renderer = gameObject.Child(name).At(position.X, position.Y).AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.DrawMode, renderer.SortingOrder) = (drawing, SpriteDrawMode.Tiled, order);
        return renderer;
    }
}
