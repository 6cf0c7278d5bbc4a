using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Drives the train into every rail cell that has become empty, before any piece may fall there.</summary>
public sealed class TrainController
{
    private const int CarriageCount = 2;

    private readonly BoardManager _board;
    private readonly List<Cell> _cells;

    /// <summary>The head first.</summary>
    private readonly List<TrainPart> _parts = [];

    /// <summary>The rail of the head; it counts on beyond the last one.</summary>
    private int _index;
    private Routine? _driving;

    public TrainController(BoardManager board)
    {
        (_board, _cells) = (board, board.RailCells);
        Join(ItemType.Train);
    }

    /// <summary>A train that ends its way on a level rail leaves to the right.</summary>
    private Direction Exit => _cells[^1].BotItem!.Orientation is var way && way.IsVertical() ? way : Direction.Right;

    private bool CanDrive => _index + 1 >= _cells.Count || _cells[_index + 1].IsEmpty;

    public void OnUpdate()
    {
        if (_driving is not { IsDone: false })
            _driving = _board.StartRoutine(TrainCheck());
    }

    private IEnumerator<Wait> TrainCheck()
    {
        using var hold = _board.Hold(HoldType.AllFalls);
        // The first piece of a match calls; the others are gone a frame later.
        yield return Wait.NextFrame;
        if (!CanDrive)
            yield break;

        using var input = _board.Hold(HoldType.Input);
        SoundManager.PlaySound(Config.FindSound("train"));
        while (CanDrive && _index - _parts.Count + 1 < _cells.Count)
        {
            Step();
            yield return Wait.Until(() => _parts.TrueForAll(static part => part.Cell is null || part.FinishedMoving));
            if (_parts.Count <= CarriageCount && _cells[0].IsEmpty)
                Join(ItemType.TrainChild);
        }
        if (_index < _cells.Count)
            yield break;

        _board.TrainController = null;
        EffectManager.CreateEffect(_cells[^1].Position, EffectType.CoinEmmiter);
        yield return Wait.Until(() => _parts.TrueForAll(static part => part.FinishedMoving));
    }

    private void Step()
    {
        _index++;
        for (var i = 0; i < _parts.Count; i++)
        {
            if (_index - i < _cells.Count)
                _parts[i].DriveTo(_cells[_index - i]);
            else if (_index - i == _cells.Count)
                _parts[i].DriveOff(Exit, GetExitPoint());
        }
    }

    private Vector3 GetExitPoint()
    {
        var (rows, columns) = Exit.ToStep();
        return _cells[^1].Position + new Vector3(columns * _board.BoardWidth / 2, -rows * _board.BoardHeight / 2, 0);
    }

    private void Join(ItemType type)
    {
        var part = (TrainPart)_board.GenerateItem(_cells[0], type);
        part.SetOrientation(_cells.Count > 1 ? _cells[0].GetDirTo(_cells[1]) : Exit);
        part.PlayAnimation(AnimationName.Create);
        _parts.Add(part);
    }
}
