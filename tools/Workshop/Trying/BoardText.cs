/*
 * Writes the board, the goal, the moves, the coming cars and the free lanes as one block of text.
 * Write makes an instance for a single text: DrawRows describes each cell and names its things
 * through the legend, DescribeGoal lists the cells that matter to the goal, and DescribeLanes
 * foretells where the current car would stop. Attempt also uses the static methods, so its move
 * lines and the board share the same names and lane numbers.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Nimbril;

namespace Workshop;

/// <summary>A board in play as text: all that a player sees, and which lanes the current car can take.</summary>
internal sealed class BoardText
{
    private readonly Board _board;
    private readonly GoalMap _goal;
    /// <summary>
    /// Whether the goal's way is marked with "!" and the cars on it are listed; not so for a level
    /// without a target type.
    /// </summary>
    private readonly bool _hasWay;
    private readonly Legend _legend = new();

    private BoardText(Board board, GoalMap goal, bool hasWay) => (_board, _goal, _hasWay) = (board, goal, hasWay);

    public static string Write(Board board, MainGame mainGame, GoalMap goal)
    {
        var text = new BoardText(board, goal, mainGame.LevelData.TargetType != TargetType.None);
        // Drawn first, since the legend at the end is asked for its names along the way.
        var rows = text.DrawRows();
        // No more of the coming cars than the game shows its player.
        var next = mainGame.NextMoveCars.Take(mainGame.ShownNextCars).Select(static car => Name(car.CarType));
        return $"""

            {rows}
            goal   {text.DescribeGoal(mainGame.LevelData.TargetType)}
            moves  {mainGame.MoveController.Moves} left
            now    {Name(mainGame.CurrentCarType)}, then {string.Join(", ", next)}
            lanes  {text.DescribeLanes(mainGame.CurrentCarType)}

            {text._legend}
            """;
    }

    /// <summary>Rows are numbers, columns letters, as in b3.</summary>
    public static string Name(Cell cell) => $"{(char)('a' + cell.Column)}{cell.Row + 1}";

    /// <summary>
    /// Colour cars go by their colour in small letters, others by the name of their type.
    /// </summary>
    public static string Name(Nimbril.CarType car) => car.IsColorCar() ? Name(car.GetEntityColor()) : $"{car}";

    public static string Name(EntityColor color) => $"{color}".ToLowerInvariant();

    /// <summary>
    /// The order that gives lanes their numbers. FindLane, DescribeLanes and Describe all rely on
    /// it, so that a number read from the board is the one to type in.
    /// </summary>
    private static IEnumerable<Cell> GetLanes(Board board)
        => board.Deployers.Select(static deployer => deployer.Cell!).OrderBy(static cell => cell.Id);

    /// <summary>
    /// Lanes count from 1; 0 or a number too high gives null.
    /// </summary>
    public static Cell? FindLane(Board board, int lane) => GetLanes(board).ElementAtOrDefault(lane - 1);

    /// <summary>Where the car would stop, and whether it would match there.</summary>
    public static string DescribeEnd(Board board, Cell cell, Nimbril.CarType car)
    {
        var end = Player.GetEnd(board, cell, out var direction);
        // GetEnd reckons with a plain car, so nothing is foretold for another kind.
        if (!car.IsColorCar())
            return "";
        // A colour changer on the way may have painted the car, so the match is tested with the
        // colour it arrives in.
        var color = Player.GetColorAt(board, cell, end, car.GetEntityColor());
        // The exit is tested first: a car that leaves the board is never reported as a match.
        return end.IsExit(direction) ? ">out"
            : board.GetMatchingCars(color, direction, end.Row, end.Column, []) ? $">{Name(end)} MATCH"
            : $">{Name(end)}";
    }

    /// <summary>
    /// Numbers are given before occupied lanes drop out. With lane 2 taken, 1 and 3 keep theirs, as
    /// in "1&gt;b3  3&gt;out".
    /// </summary>
    private string DescribeLanes(Nimbril.CarType car)
        => string.Join("  ", GetLanes(_board).Select((cell, i) => cell.HasObject ? "" : $"{i + 1}{DescribeEnd(_board, cell, car)}")
            .Where(static lane => lane.Length > 0));

    private string DrawRows()
    {
        var cells = Enumerable.Range(0, _board.RowCount).Select(row
            => Enumerable.Range(0, _board.ColumnCount).Select(column => Describe(_board.GetCell(row, column))).ToArray()).ToArray();
        // One width for the whole board, from its longest cell and a space, keeps the letters
        // above their columns.
        var width = cells.Max(static row => row.Max(static cell => cell.Length)) + 1;
        // Four spaces match the two places of the row number and the two spaces behind it.
        var text = new StringBuilder("    ");
        for (var column = 0; column < _board.ColumnCount; column++)
            text.Append($"{(char)('a' + column)}".PadRight(width));
        for (var row = 0; row < cells.Length; row++)
            text.Append('\n').Append($"{row + 1,2}  ").Append(string.Concat(cells[row].Select(cell => cell.PadRight(width))).TrimEnd());
        return text.Append('\n').ToString();
    }

    /// <summary>What stands here, then what covers or holds it, then what lies below. A cover hides the rest.</summary>
    private string Describe(Cell? cell)
    {
        // A gap in the board stays blank, while an empty cell gets a dot.
        if (cell is null)
            return "";
        // At most one thing for each layer, from the lowest layer to the highest.
        var things = Enum.GetValues<EntityLayer>().Select(layer => cell.GetEntity(thing => thing.Layer == layer)).OfType<Entity>().ToList();
        // Keeps the lowest coverable thing and what lies above it. Without one the index is -1 and
        // the list stays whole.
        if (things.FindIndex(static thing => thing.Coverable) is >= 0 and var cover)
            things = things[cover..];
        var above = things.Where(static thing => thing.Layer > EntityLayer.Object).Select(thing => $"+{_legend.Name(thing)}");
        // A deployer carries its lane number before its name; for other things the null adds no
        // text.
        var below = things.Where(static thing => thing.Layer < EntityLayer.Object)
            .Select(thing => $"/{(thing is Deployer ? 1 + GetLanes(_board).ToList().IndexOf(cell) : null)}{_legend.Name(thing)}");
        var top = things.Find(static thing => thing.Layer == EntityLayer.Object) is { } some ? _legend.Name(some) : "";
        var text = $"{top}{string.Concat(above)}{string.Concat(below)}{(_hasWay && _goal.IsWay(cell) ? "!" : "")}";
        // The slash only parts what lies below from what stands above it, so it goes when nothing
        // does.
        return text.Length == 0 ? "." : text.TrimStart('/');
    }

    private string DescribeGoal(TargetType goal)
    {
        // Row by row: with 7 columns, place 9 is row 1, column 2, which is c2. OfType leaves out
        // the gaps.
        var cells = Enumerable.Range(0, _board.RowCount * _board.ColumnCount)
            .Select(place => _board.GetCell(place / _board.ColumnCount, place % _board.ColumnCount)).OfType<Cell>().ToArray();
        return (goal == TargetType.None ? "" : $"{goal}, ")
            + $"{TargetController.Instance!.CountText.Text} to go. {TextManager.GetText(goal)}"
            + List("match beside", cells.Where(cell => _goal.WantsHitOn(cell) && !Legend.IsBound(cell.Object)), static cell => cell.Object!)
            + List("match on", cells.Where(_goal.WantsMatchOn),
                static cell => cell.GetEntity(static thing => thing.Layer < EntityLayer.ObjectBelow)!)
            + List("clear", cells.Where(cell => _hasWay && _goal.IsWay(cell) && cell.HasCar), static _ => null);

        // Without cells the heading goes, too. The seven spaces put the line below the text that
        // follows "goal" in Write.
        static string List(string what, IEnumerable<Cell> cells, Func<Cell, Entity?> getThing)
            => string.Join(", ", cells.Select(cell => Name(cell) + Legend.DescribeNeed(getThing(cell)))) is { Length: > 0 } places
                ? $"\n       {what}: {places}"
                : "";
    }
}
