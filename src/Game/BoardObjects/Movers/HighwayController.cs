/*
 * Builds one run of highway: Construct puts a Highway into each cell, draws the road and rails,
 * and adds a horizontal run to a list kept for each game. That list tells whether a run lies right
 * above another and whether a cell is on a horizontal run. Questions about neighbours go through
 * the cells' ground instead, and so find runs of both kinds.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>One straight run of highway.</summary>
public sealed partial class HighwayController : Component
{
    private static readonly PerGame<List<HighwayController>> _horizontalHighwayControllers = new(() => []);

    private BaseCell?[,] _cells = null!;
    private int _row;
    private int _column;
    private int _length;

    /// <summary>An earlier run lies right above it, and they share a rail.</summary>
    public bool IsMiddle => _horizontalHighwayControllers.Value.Exists(
        other => other._row == _row - 1 && _column >= other._column && _column <= other._column + other._length);

    /// <summary>
    /// The end is exclusive: a run of 3 from column 2 covers 2, 3 and 4.
    /// </summary>
    public static bool IsOnHorizontalHighway(int row, int column)
        => _horizontalHighwayControllers.Value.Exists(run => run._row == row && column >= run._column
            && column < run._column + run._length);

    public bool HasHorizontalHighway(int row, int column) => GetHighway(row, column) is { Horizontal: true };

    public bool HasVerticalHighway(int row, int column) => GetHighway(row, column) is { Horizontal: false };

    /// <summary>
    /// Places off the board give null like missing cells, so the drawing code can ask beyond the
    /// edge.
    /// </summary>
    private BaseCell? GetCell(int row, int column)
        => row >= 0 && column >= 0 && row < _cells.GetLength(0) && column < _cells.GetLength(1) ? _cells[row, column] : null;

    private Highway? GetHighway(int row, int column) => GetCell(row, column)?.Ground as Highway;

    public void Construct(BaseCell?[,] cells, int row, int column, int length, bool isHorizontal)
    {
        (_cells, _row, _column, _length) = (cells, row, column, length);
        transform.Position = cells[row, column]!.Position;
        // The cells get their highways before anything is drawn, since corners and crossings are
        // found by reading the ground.
        foreach (var cell in BoardHelper.GetCells(cells, row, column, isHorizontal ? Direction.Right : Direction.Down, length))
        {
            var highway = gameObject.AddComponent<Highway>();
            highway.Construct(isHorizontal);
            cell!.Add(highway);
        }
        if (isHorizontal)
        {
            DrawHorizontal();
            Register();
        }
        else
        {
            DrawVertical();
        }
    }

    private void Register()
    {
        _horizontalHighwayControllers.Value.Add(this);
        if (Entity.HasStatic(EntityType.Highway))
            return;
        Entity.AddStatic(EntityType.Highway, static () => _horizontalHighwayControllers.Value.Clear());
        // The lower rails wait until the board is loaded, because a run right below, which makes
        // part of the rail needless, may be built after this one.
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded,
            static () => _horizontalHighwayControllers.Value.ForEach(static run => run.AddBottom()));
    }
}
