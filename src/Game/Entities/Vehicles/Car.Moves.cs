using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>Driving with smoke and sound, and the score of leaving.</content>
public sealed partial class Car
{
    private static readonly PerGame<int> _exitCount = new();
    private static readonly PerGame<int> _moveSoundIndex = new();

    private ParticleSystemPoolItem? _smokeEffectItem;

    /// <summary>Each further car that leaves after one deploy scores more.</summary>
    public static void OnDeployCar(CarType carType) => _exitCount.Value = 0;

    /// <summary>The cars of one pass play one sound after the other.</summary>
    public static void ResetSound() => _moveSoundIndex.Value = 0;

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _animator?.SetInteger(Triggers.Direction, (int)_direction);
        Virus?.OnCarTurned();
        OnDirectionChangedCallback?.Invoke();
    }

    public override void TeleportTo(Cell cell, Direction direction)
    {
        EffectHelper.ReturnCarSmoke(ref _smokeEffectItem);
        base.TeleportTo(cell, direction);
        Virus?.OnCarStopped();
    }

    public override void OnStartMove()
    {
        PlayDrive();
        if (InfoOnly)
        {
            SoundManager.PlaySound(SoundFactory.GetCarMoveOut(0));
            return;
        }
        SoundManager.PlaySound(SoundFactory.GetCarMoveOut(_moveSoundIndex.Value++));
        _smokeEffectItem = EffectHelper.CreateCarSmoke(transform, transform.Position);
        OnStartMoveCallback?.Invoke();
    }

    public override void OnMoveFinished()
    {
        if (InfoOnly)
        {
            SetTrigger(Triggers.Stop, isForce: true);
            return;
        }
        EffectHelper.ReturnCarSmoke(ref _smokeEffectItem);
        Virus?.OnCarStopped();
        OnMoveFinishedCallback?.Invoke();
    }

    public override void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback)
    {
        OnMoveFinished();
        if (moveBlocker is null || !moveBlocker.Entity.IsRedirecter)
            _isStopped = true;
        callback?.Invoke();
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        OnExitCallback?.Invoke();
        _animator?.enabled = false;
        SoundManager.PlaySound(SoundFactory.CarExit);
        EffectHelper.ReturnCarSmoke(ref _smokeEffectItem);
        MainGameEvent.Broadcast(MainGameEventID.CarRemoved, this, CarRemovedType.Exited);
        ShowExitScore(cell);
        _exitCount.Value++;
        base.OnExit(cell, callback);
    }

    /// <summary>Scores on the same cell appear one after the other, each above the last.</summary>
    private void ShowExitScore(Cell cell)
    {
        var config = MainGameConfig.Instance!;
        var side = Chance.Effects.Range(-1, 2);
        var position = cell.Position + new Vector3(0, side * Chance.Effects.Range(0.1f, 0.15f), 0);
        var score = Score + _exitCount.Value * config.NextCarExtraScore;
        var now = TimeHelper.CurrentTime;
        var wait = cell.LastCarScoreTime + config.NextCarScoreMinTime - now;
        if (wait > 0)
        {
            var overlap = ++cell.CarScoreOverlapCount;
            cell.LastCarScoreTime += config.NextCarScoreMinTime;
            MainGame.Instance.AddScore(wait, score, position, ScoreColor, isSmall: false, overlap);
        }
        else
        {
            cell.CarScoreOverlapCount = 0;
            cell.LastCarScoreTime = now;
            MainGame.Instance.AddScore(score, position, ScoreColor, isSmall: false, 0);
        }
    }

    public override void InfoReset()
    {
        transform.LocalScale = Vector3.One;
        SetTrigger(Triggers.Normal, isForce: true);
    }
}
