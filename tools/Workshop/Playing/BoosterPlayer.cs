using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>Sends one special car into one lane.</summary>
public sealed class BoosterPlayer(Nimbril.CarType car, int lane) : Player
{
    public override Cell Choose(Board board, MainGame mainGame)
    {
        mainGame.SetMoveCar(new MoveCarData(car));
        var cells = GetFreeCells(board);
        return cells[lane % cells.Count];
    }

    /// <summary>The boosters that a player has at this level, and that win it all by themselves.</summary>
    public static Nimbril.CarType[] FindWinners(Table table, LevelData level, int number)
    {
        var text = Table.WithMoves(level, 1);
        var lanes = Enumerable.Range(0, Shape.Of(level).Deployers).ToArray();
        return [.. GetOpen(number).Where(car => lanes.Any(lane => table.Play(text, new BoosterPlayer(car, lane), number, seed: 1).HasWon))];
    }

    private static IEnumerable<Nimbril.CarType> GetOpen(int number)
        => new[] { BoosterType.Joker, BoosterType.Clown, BoosterType.PoliceCar }
            .Where(type => number > LevelUnlockFunctionScriptableObject.GetLevelUnlockBooster(type))
            .Select(static type => type.ToCarType());
}
