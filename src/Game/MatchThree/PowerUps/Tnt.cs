using System.Collections.Generic;
using Engine;

namespace MatchThree;

/// <summary>Hits the five by five cells around it.</summary>
public sealed class Tnt : PowerUp
{
    private const float ChainDelay = 0.2f;
    private const float BurstTime = 0.5f;

    protected override SoundID AppearSoundID => SoundID.Bomb;
    protected override SoundID ActiveSoundID => SoundID.BombActive;

    public override void OnDamaged(DamageParams param)
    {
        if (param.DamageType == DamageType.Tnt)
            StartRoutine(CatchFire());
        else
            base.OnDamaged(param);
    }

    private IEnumerator<Pause> CatchFire()
    {
        using var hold = Board.Hold(HoldType.NewFalls);
        PlayAnimation(AnimationName.Vibrate);
        yield return Pause.Seconds(ChainDelay);
        Activate();
    }

    protected override void GoOff(Cell cell) => StartRoutine(Burst(cell));

    private IEnumerator<Pause> Burst(Cell cell)
    {
        using var hold = Board.Hold(HoldType.Turn);
        ActiveSoundID.PlaySound();
        EffectManager.CreateEffect(transform.Position, EffectType.Tnt);
        PlayAnimation(AnimationName.Active);
        Board.PlayAnimation(AnimationName.VibrateBoard);
        Board.StopFallCycle();
        yield return Pause.NextFrame;
        cell.DealDamage(DamageType.Tnt);
        yield return Pause.Seconds(BurstTime);
        Finish();
    }
}
