/*
 * Plays a given list of lanes on a Table and tells in text what came of each. Table.Play asks
 * Choose for every move; the events heard until the next call belong to the move before, and
 * EndMove joins them into one line. When the lanes run out or one can't be taken, Choose adds the
 * board and ends the game with null.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;
using Nimbril;

namespace Workshop;

/// <summary>
/// A level tried by hand from a shell. Nothing is kept between two calls: the same moves with one more continue the game.
/// </summary>
public sealed class Attempt : Player
{
    private readonly int[] _lanes;
    private readonly StringBuilder _text = new();
    private readonly List<string> _events = [];
    /// <summary>
    /// The index of the next lane; once Choose has raised it, also the number of the move, from 1.
    /// </summary>
    private int _next;
    /// <summary>
    /// Empty as long as no move waits for its line.
    /// </summary>
    private string _move = "";

    private Attempt(int[] lanes) => _lanes = lanes;

    /// <summary>What each move did, and the board after the last. A lane that can't be taken ends the game there.</summary>
    public static string Run(Table table, LevelData level, int number, int seed, params int[] lanes)
    {
        var attempt = new Attempt(lanes);
        var play = table.Play(level.Serialize(), attempt, number, seed);
        // A game that ends with a move doesn't ask Choose again, so that move's line is still due.
        // After a null it adds nothing.
        attempt.EndMove();
        if (play.Fault is not null)
            attempt._text.AppendLine(play.Fault);
        else if (MainGame.Instance.IsEnded)
            attempt._text.AppendLine(play.HasWon ? $"Won with {play.Moves} of {level.MoveCount} moves." : "Lost: no move is left.");
        return attempt._text.ToString();
    }

    public override Cell? Choose(Board board, MainGame mainGame)
    {
        // Table.Play has cleared the Messenger and loaded the scene by now. Choose raises _next or
        // ends the game, so this happens once.
        if (_next == 0)
            Listen();
        EndMove();
        var goal = new GoalMap(board, mainGame.LevelData);
        if (_next == _lanes.Length)
        {
            _text.AppendLine(BoardText.Write(board, mainGame, goal));
            return null;
        }
        var lane = _lanes[_next++];
        // The pattern refuses a missing lane, which is null, as well as an occupied one.
        if (BoardText.FindLane(board, lane) is not { HasObject: false } cell)
        {
            _text.AppendLine($"{_next}. Lane {lane} is not there, or a car stands in it.\n{BoardText.Write(board, mainGame, goal)}");
            return null;
        }
        // Written before the car goes in, because the end is worked out from the board as it
        // stands now.
        _move = $"{_next}. {BoardText.Name(mainGame.CurrentCarType)} into {lane}"
            + BoardText.DescribeEnd(board, cell, mainGame.CurrentCarType);
        return cell;
    }

    private void Listen()
    {
        MainGameEvent.AddListener<List<Car>>(MainGameEventID.Matching, cars => _events.Add(
            $"match of {cars.Count} {BoardText.Name(cars[0].Color)} at "
            + string.Join(' ', cars.Select(static car => BoardText.Name(car.Cell!)))));
        MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, (car, how) =>
        {
            // The listener above has already told of matched cars.
            if (how != CarRemovedType.Matched)
                _events.Add($"a {BoardText.Name(car.Color)} car {(how == CarRemovedType.Exited ? "leaves the board" : "is cleared away")}");
        });
        MainGameEvent.AddTargetListener(_ => _events.Add("GOAL +1"));
    }

    private void EndMove()
    {
        if (_move.Length > 0)
            _text.AppendLine(string.Join("; ", _events.Prepend(_move)));
        _move = "";
        _events.Clear();
    }
}
