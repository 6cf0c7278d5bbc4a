using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A goal object that looks different after each hit.</summary>
public abstract class TargetMultipleHitAnimation : TargetAnimation
{
    /// <summary>The least time between two plays of the same sound.</summary>
    protected const float SoundStep = 0.2f;

    public AudioClip? HitSound { get; set; }

    /// <summary>From the hit until it changes.</summary>
    public float ChangeDelayTime { get; set; }

    public float ChangeTime { get; set; }

    public float HitTime => ChangeDelayTime + ChangeTime;

    /// <summary>The answer is how long the hit shows.</summary>
    public virtual float OnHit(int nextLevel, AudioClip? hitSound)
    {
        SoundTracker.PlaySound(hitSound ?? HitSound ?? SoundFactory.TargetDamaged, SoundStep);
        return PlayHit(nextLevel);
    }

    protected virtual float PlayHit(int nextLevel)
    {
        if (ChangeDelayTime > 0)
            this.DelayCallFunc(ChangeDelayTime, () => SetLevel(nextLevel, playEffect: true));
        else
            SetLevel(nextLevel, playEffect: true);
        return HitTime;
    }

    public abstract void SetLevel(int level, bool playEffect);

    public void ResetLevel() => SetLevel(1, playEffect: false);
}
