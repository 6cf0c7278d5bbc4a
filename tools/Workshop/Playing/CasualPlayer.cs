using Nimbril;

namespace Workshop;

/// <summary>Takes a match when it sees one, else puts the car near another of its colour.</summary>
public sealed class CasualPlayer : Player
{
    private const double OverlookedMatches = 0.2;

    public override Cell Choose(Board board, MainGame mainGame)
    {
        var cells = GetFreeCells(board);
        if (!mainGame.CurrentCarType.IsColorCar())
            return Pick(cells);
        var color = mainGame.CurrentCarType.GetEntityColor();
        var matches = cells.FindAll(cell => HasMatch(board, cell, color, MatchingHelper.MinMatching));
        if (matches.Count > 0 && Random.NextDouble() >= OverlookedMatches)
            return Pick(matches);
        var near = cells.FindAll(cell => HasMatch(board, cell, color, 2));
        return Pick(near.Count > 0 ? near : cells);
    }
}
