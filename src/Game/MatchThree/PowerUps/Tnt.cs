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

    private IEnumerator<Wait> CatchFire()
    {
        using var hold = Board.Hold(HoldType.NewFalls);
        PlayAnimation(AnimationName.Vibrate);
        yield return Wait.Seconds(ChainDelay);
        Activate();
    }

    protected override void GoOff(Cell cell) => StartRoutine(Burst(cell));

    private IEnumerator<Wait> Burst(Cell cell)
    {
        using var hold = Board.Hold(HoldType.Turn);
        ActiveSoundID.PlaySound();
        EffectManager.CreateEffect(transform.Position, EffectType.Tnt);
        PlayAnimation(AnimationName.Active);
        Board.PlayAnimation(AnimationName.VibrateBoard);
        Board.StopFallCycle();
        yield return Wait.NextFrame;
        cell.DealDamage(DamageType.Tnt);
        yield return Wait.Seconds(BurstTime);
        Finish();
    }
}
