using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace Workshop;

/// <summary>A won game as one line: its seed, then the deployer of each move as row_column.</summary>
public static class RecordedWin
{
    private const int Seeds = 20;

    /// <summary>The first win of the careful player; null when it has none.</summary>
    public static string? Record(Table table, string level, int number)
    {
        for (var seed = 1; seed <= Seeds; seed++)
        {
            var player = new Recorder(seed);
            if (table.Play(level, player, number, seed).HasWon)
                return $"{seed} {string.Join(' ', player.Moves)}";
        }
        return null;
    }

    public static bool Replay(Table table, string level, int number, string record)
    {
        var words = record.Split(' ');
        var player = new Replayer(new Queue<string>(words[1..]));
        return table.Play(level, player, number, int.Parse(words[0])).HasWon && player.IsTrue;
    }

    private static string Write(Cell cell) => $"{cell.Row}_{cell.Column}";

    private sealed class Recorder : Player
    {
        private readonly CarefulPlayer _player = new();

        public Recorder(int seed) => _player.Begin(seed);

        public List<string> Moves { get; } = [];

        public override Cell Choose(Board board, MainGame mainGame)
        {
            var cell = _player.Choose(board, mainGame);
            Moves.Add(Write(cell));
            return cell;
        }
    }

    private sealed class Replayer(Queue<string> moves) : Player
    {
        private bool _hasStrayed;

        /// <summary>It has made all the recorded moves, and no others.</summary>
        public bool IsTrue => !_hasStrayed && moves.Count == 0;

        public override Cell Choose(Board board, MainGame mainGame)
        {
            var cells = GetFreeCells(board);
            var recorded = moves.TryDequeue(out var move) ? cells.FirstOrDefault(cell => Write(cell) == move) : null;
            _hasStrayed |= recorded is null;
            return recorded ?? cells[0];
        }
    }
}
