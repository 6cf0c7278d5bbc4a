using System.Linq;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>One end of a good move, so that a script can play without knowing the pieces: a power-up, else the lowest swap.</summary>
internal sealed class BestSwipe : Component, IScriptTarget
{
    public bool IsEnd { get; set; }

    public Vector3? Place
    {
        get
        {
            var board = BoardManager.Instance;
            if (!board.IsSettled || !board.AcceptsInput)
                return null;
            if (board.GetAllCell().Find(static cell => cell.PowerUp is not null) is { } powerUp)
                return powerUp.Position;
            if (Detector3.FindMoves(board.GetSimpleCellData()).LastOrDefault() is not { Origin: { } origin } swap)
                return null;
            var start = board.Cells[origin.Row, origin.Column];
            return (IsEnd ? board.OffSetCell(start, swap.Direction)! : start).Position;
        }
    }
}
