using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Drives the train into every rail cell that has become empty, before any piece may fall there.</summary>
public sealed class TrainController
{
    private readonly BoardManager _board;
    private readonly List<Cell> _cells;
    private readonly Train _train;

    /// <summary>The rail of the head; it counts on beyond the last one.</summary>
    private int _index;
    private Routine? _driving;

    public TrainController(BoardManager board)
    {
        (_board, _cells) = (board, board.RailCells);
        _train = board.GenerateItem(_cells[0], ItemType.Train).ToTrain()!;
        Join(_train);
    }

    /// <summary>A train that ends its way on a level rail leaves to the right.</summary>
    private Direction Exit => _cells[^1].BotItem!.Orientation is var way && way.IsVertical() ? way : Direction.Right;

    private bool CanDrive => _index + 1 >= _cells.Count || _cells[_index + 1].IsEmpty;

    private IEnumerable<TrainPart> Parts => [_train, .. _train.TrainChild];

    public void OnUpdate()
    {
        if (_driving is not { IsDone: false })
            _driving = _board.StartRoutine(TrainCheck());
    }

    private IEnumerator<Pause> TrainCheck()
    {
        using var hold = _board.Hold(HoldType.AllFalls);
        // The first piece of a match calls; the others are gone a frame later.
        yield return Pause.NextFrame;
        if (!CanDrive)
            yield break;

        using var input = _board.Hold(HoldType.Input);
        SoundManager.PlaySound(Config.FindSound("train"));
        while (CanDrive && _index - _train.TrainChild.Count < _cells.Count)
        {
            Drive(_train, ++_index);
            TrainChildCheck(_index - 1);
            yield return Pause.Until(() => Parts.All(static part => part.Cell is null || part.FinishedMoving));
            if (_train.Level > 0 && _cells[0].IsEmpty)
                Join(_train.InitChild(_cells[0]));
        }
        if (_index < _cells.Count)
            yield break;

        _board.TrainController = null;
        EffectManager.CreateEffect(_cells[^1].Position, EffectType.CoinEmmiter);
        yield return Pause.Until(() => Parts.All(static part => part.FinishedMoving));
    }

    /// <summary>Draws the carriages up, the first onto that rail.</summary>
    private void TrainChildCheck(int index)
    {
        foreach (var carriage in _train.TrainChild)
            Drive(carriage, index--);
    }

    private void Drive(TrainPart part, int index)
    {
        if (index < _cells.Count)
            part.DriveTo(_cells[index]);
        else if (index == _cells.Count)
            part.DriveOff(Exit, GetExitPoint());
    }

    private Vector3 GetExitPoint()
    {
        var (rows, columns) = Exit.ToStep();
        return _cells[^1].Position + new Vector3(columns * _board.BoardWidth / 2, -rows * _board.BoardHeight / 2, 0);
    }

    private void Join(TrainPart part)
    {
        part.SetOrientation(_cells.Count > 1 ? _cells[0].GetDirTo(_cells[1]) : Exit);
        part.PlayAnimation(AnimationName.Create);
    }
}
