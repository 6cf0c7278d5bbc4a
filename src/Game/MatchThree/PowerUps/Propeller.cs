using System.Collections.Generic;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Hits its four neighbours, then flies to something that a goal needs. It can carry a bomb or a rocket there.</summary>
public sealed class Propeller : PowerUp
{
    private AudioSource? _audioSource;
    private (ItemType Type, Direction Direction) _payload;

    protected override SoundID AppearSoundID => SoundID.Propeller;
    protected override SoundID ActiveSoundID => SoundID.PropellerActive;

    public override void ResetItem()
    {
        base.ResetItem();
        _payload = default;
    }

    public void ActivateCombine(Cell cell, ItemType payload, Direction direction)
    {
        _payload = (payload, direction);
        ActivateAt(cell);
    }

    protected override void GoOff(Cell cell) => StartRoutine(KillTarget(cell));

    private IEnumerator<Pause> KillTarget(Cell cell)
    {
        using var hold = Board.Hold(HoldType.Turn);
        PlayActiveSound();
        EffectManager.CreateEffect(transform.Position, EffectType.Propeller);
        cell.DealDamage(DamageType.Propeller);

        var target = Board.GetPrioritizeCell() ?? cell;
        var load = _payload.Type == ItemType.None ? null : ShowLoad();
        target.IsTargeted = true;
        try
        {
            PlayAnimation(AnimationName.Active);
            MoveController.CurveTrajectory = true;
            MoveController.SetMoveStyle(MovementStyle.ExtremeEaseInOut);
            MoveController.SetTemporarySpeed(MovementConfig.PropellerSpeed);
            MoveController.MoveTo(target.Position);
            yield return Pause.Until(() => FinishedMoving);
        }
        finally
        {
            target.IsTargeted = false;
            load?.ReturnToPool();
        }
        OntargetContact(target);
    }

    private void OntargetContact(Cell target)
    {
        StopActiveSound();
        SoundID.PropellerImpact.PlaySound();
        target.OnDamaged(new(DamageType.Propeller));
        OnTargetKilled(target);
    }

    private void OnTargetKilled(Cell target)
    {
        EffectManager.CreateEffect(target.Position, EffectType.PropellerExplosion);
        if (_payload.Type != ItemType.None)
            Board.CombineController.Launch(_payload.Type, target, _payload.Direction);
        Board.OnItemMatch();
        Finish();
    }

    private EffectController ShowLoad()
    {
        HideCosmeticObj();
        var load = EffectManager.CreateEffectChild(transform, EffectType.CombineAnimation);
        load.GetComponent<CombineAnimationController>()!.Init(ItemType.Propeller, _payload.Type, Direction.None, _payload.Direction);
        return load;
    }

    /// <summary>It also ends when the propeller goes back to its pool in mid-air.</summary>
    private void PlayActiveSound()
    {
        if (!GamePrefs.SoundEnabled)
            return;
        _audioSource ??= gameObject.AddComponent<AudioSource>();
        (_audioSource.Clip, _audioSource.Loop) = (Config.GetSound(ActiveSoundID), true);
        _audioSource.Play();
    }

    private void StopActiveSound() => _audioSource?.Stop();
}
