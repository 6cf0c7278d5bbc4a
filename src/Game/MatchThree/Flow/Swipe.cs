using System.Numerics;

namespace MatchThree;

/// <summary>A swipe from a cell, or without a direction a tap on it. As text "2,5D", or "2,5N" for the tap.</summary>
public readonly record struct Swipe(int Row, int Column, Direction Direction)
{
    private const string Letters = "NUDLR";

    public static Swipe Parse(string text)
    {
        var place = text[..^1].Split(',');
        return new(int.Parse(place[0]), int.Parse(place[1]), (Direction)(Letters.IndexOf(text[^1]) - 1));
    }

    public override string ToString() => $"{Row},{Column}{Letters[(int)Direction + 1]}";

    /// <summary>As a finger would.</summary>
    public void Make(BoardManager board)
    {
        var (rows, columns) = Direction.ToStep();
        var from = board.GetCenterPosition(Row, Column);
        var to = from + new Vector3(columns, -rows, 0) * board.CellWidth;
        board.MatchController.OnTouchPressed(from);
        board.MatchController.OnTouchMoved(to);
        board.MatchController.OnTouchReleased(to);
    }
}
