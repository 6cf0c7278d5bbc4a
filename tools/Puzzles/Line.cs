using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Workshop;

namespace Puzzles;

/// <summary>One way to play a puzzle. The table deals cars by chance, so the line puts the puzzle's own in their place.</summary>
internal abstract class Line : Player
{
    private const int MatchLength = 3;

    /// <summary>A player of level 1 has no garage, and neither has a puzzle.</summary>
    private const int PlayerLevel = 1;

    public Play Play { get; private set; } = null!;

    /// <summary>Each as row_column.</summary>
    public List<string> Deploys { get; } = [];

    /// <summary>The colours that were taken from the queue.</summary>
    public List<EntityColor> Colors { get; } = [];

    /// <summary>Moves that went past a match that was to be had.</summary>
    public int DeclinedMatches { get; private set; }

    public bool UsedJoker => Colors.Count < Deploys.Count;

    public void Run(Table table, string level, int seed) => Play = table.Play(level, this, PlayerLevel, seed);

    public sealed override Cell Choose(Board board, MainGame mainGame)
    {
        var cells = GetFreeCells(board);
        var isJoker = mainGame.CurrentCarSource == MoveCarSourceType.Merged;
        var (cell, color) = Choose(board, cells, isJoker);
        Deploys.Add(GetName(cell));
        if (isJoker)
            return cell;
        Colors.Add(color);
        mainGame.SetMoveCar(new MoveCarData(color.ToCarType()));
        if (!HasMatch(board, cell, color, MatchLength) && cells.Exists(other => HasMatch(board, other, color, MatchLength)))
            DeclinedMatches++;
        return cell;
    }

    /// <summary>For a joker the colour doesn't count.</summary>
    protected abstract (Cell Cell, EntityColor Color) Choose(Board board, List<Cell> freeCells, bool isJoker);

    protected static string GetName(Cell cell) => $"{cell.Row}_{cell.Column}";

    public override string ToString() => string.Join(' ', Deploys);
}

/// <summary>Chooses the colours as well as the lanes, mostly so that cars meet their like: a win gives a puzzle its queue.</summary>
internal sealed class Author(EntityColor[] colors) : Line
{
    protected override (Cell Cell, EntityColor Color) Choose(Board board, List<Cell> freeCells, bool isJoker)
    {
        List<(Cell, EntityColor)> lots = [];
        foreach (var cell in freeCells)
        {
            foreach (var color in colors)
            {
                var weight = HasMatch(board, cell, color, 3) ? 16 : HasMatch(board, cell, color, 2) ? 6 : 1;
                lots.AddRange(Enumerable.Repeat((cell, color), weight));
            }
        }
        return lots[Random.Next(lots.Count)];
    }
}

/// <summary>Takes the free lanes with these indices, and after them always the first.</summary>
internal sealed class Explorer(List<EntityColor> queue, int[] beginning) : Line
{
    private readonly List<(int Taken, int Count)> _choices = [];

    /// <summary>The beginning of the line that comes after this one; null after the last.</summary>
    public int[]? GetNext()
    {
        var move = _choices.FindLastIndex(static choice => choice.Taken + 1 < choice.Count);
        return move < 0 ? null : [.. _choices[..move].ConvertAll(static choice => choice.Taken), _choices[move].Taken + 1];
    }

    protected override (Cell Cell, EntityColor Color) Choose(Board board, List<Cell> freeCells, bool isJoker)
    {
        var taken = _choices.Count < beginning.Length ? beginning[_choices.Count] : 0;
        _choices.Add((taken, freeCells.Count));
        return (freeCells[taken], queue[Colors.Count]);
    }
}

/// <summary>Plays another line again, without one of its moves.</summary>
internal sealed class Shortcut(Line line, int leftOut) : Line
{
    protected override (Cell Cell, EntityColor Color) Choose(Board board, List<Cell> freeCells, bool isJoker)
    {
        var wanted = line.Deploys[Skip(Deploys.Count)];
        return (freeCells.Find(cell => GetName(cell) == wanted) ?? freeCells[0],
            line.Colors[int.Min(Skip(Colors.Count), line.Colors.Count - 1)]);
    }

    private int Skip(int move) => move < leftOut ? move : move + 1;
}
