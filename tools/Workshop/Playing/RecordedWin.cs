using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>The proof that a level can be won without boosters. As a line: the level, the seed, and each deployer as row_column.</summary>
public sealed record RecordedWin(int Level, int Seed, (int Row, int Column)[] Deploys)
{
    private const int Seeds = 40;

    /// <summary>The careful player's first win.</summary>
    public static RecordedWin? Find(Table table, string level, int number)
        => Enumerable.Range(1, Seeds).Select(seed => (Seed: seed, Play: table.Play(level, new CarefulPlayer(), number, seed)))
            .Where(static game => game.Play.HasWon).Select(game => new RecordedWin(number, game.Seed, [.. game.Play.Deploys]))
            .FirstOrDefault();

    public static RecordedWin Parse(string line)
    {
        var numbers = line.Split(' ', '_').Select(int.Parse).ToArray();
        return new RecordedWin(numbers[0], numbers[1], [.. numbers[2..].Chunk(2).Select(static place => (place[0], place[1]))]);
    }

    /// <summary>Whether just these moves still win it.</summary>
    public bool Holds(Table table, string level)
        => table.Play(level, new Repeater(Deploys), Level, Seed) is { HasWon: true } play && play.Deploys.SequenceEqual(Deploys);

    public override string ToString() => $"{Level} {Seed} {string.Join(' ', Deploys.Select(static at => $"{at.Row}_{at.Column}"))}";

    /// <summary>Where the game has taken another course, it plays on anywhere.</summary>
    private sealed class Repeater((int Row, int Column)[] deploys) : Player
    {
        private int _next;

        public override Cell Choose(Board board, MainGame mainGame)
        {
            var (cells, wanted) = (GetFreeCells(board), deploys.ElementAtOrDefault(_next++));
            return cells.Find(cell => (cell.Row, cell.Column) == wanted) ?? cells[0];
        }
    }
}
