using Nimbril;

namespace Workshop;

/// <summary>
/// Thinks three cars ahead, like an attentive player: tries each lane, and takes the one after which most is done and the board promises
/// most. Each of these tries plays the game anew from its first move.
/// </summary>
internal sealed class PlanningPlayer : Player
{
    /// <summary>The car to be sent and those that wait behind it.</summary>
    private const int CarsInSight = 3;

    /// <summary>Compared with what the careful player thinks of a lane.</summary>
    private const double GoalValue = 30, ScoreValue = 0.03;

    private readonly int[] _moves;
    private readonly int _end;
    private readonly CarefulPlayer _careful = new();
    private int _next;
    private int _lanes;
    private double _value;

    /// <param name="moves">The lanes to take, by their place among the free ones.</param>
    /// <param name="ahead">So many more moves follow, as the careful player would go on.</param>
    private PlanningPlayer(int[] moves, int ahead) => (_moves, _end) = (moves, moves.Length + ahead);

    /// <summary>A whole game.</summary>
    public static Play Play(Table table, string level, int number, int seed)
    {
        int[] moves = [];
        while (true)
        {
            var here = new PlanningPlayer(moves, ahead: 0);
            var game = table.Play(level, here, number, seed);
            if (here._lanes == 0)
                return game;
            var best = 0;
            var bestValue = double.MinValue;
            for (var lane = 0; lane < here._lanes; lane++)
            {
                var tried = new PlanningPlayer([.. moves, lane], CarsInSight - 1);
                var play = table.Play(level, tried, number, seed);
                if (play.HasWon)
                    return play;
                var value = tried._value + ScoreValue * play.Score;
                if (value > bestValue)
                    (best, bestValue) = (lane, value);
            }
            moves = [.. moves, best];
        }
    }

    public override Cell? Choose(Board board, MainGame mainGame)
    {
        if (_next == 0)
            MainGameEvent.AddTargetListener(_ => _value += GoalValue);
        var lanes = GetFreeCells(board);
        if (_next == _end)
        {
            _lanes = lanes.Count;
            _value += _careful.GetPromise(board, mainGame);
            return null;
        }
        var move = _next++;
        return move < _moves.Length ? lanes[_moves[move]] : _careful.Choose(board, mainGame);
    }
}
