/*
 * Turns levels into animator triggers, for TargetMultipleHitAnimation to call after its change
 * delay. OnCreated has to find the animator before any of them is set.
 */
using Engine;

namespace Nimbril;

/// <summary>Its animator has a state for each level.</summary>
public sealed class TargetMultipleHitAnimator : TargetMultipleHitAnimation
{
    private Animator _animator = null!;

    /// <summary>0 for the pulse that all goal objects share.</summary>
    public float HighlightTime { get; set; }

    protected override void OnCreated() => _animator = GetComponentInChildren<Animator>()!;

    public override float PlayHighlight()
    {
        if (HighlightTime <= 0)
            return base.PlayHighlight();
        _animator.SetTrigger(Triggers.Highlight);
        return HighlightTime;
    }

    public override void PlayCollect() => _animator.SetTrigger(Triggers.Collect);

    /// <summary>
    /// A trigger's number is one less than the level, because level 1 is the untouched state: the
    /// second hit leads to level 3 and sets Hit2.
    /// </summary>
    public override void SetLevel(int level, bool playEffect) => _animator.SetTrigger(level switch
    {
        1 => Triggers.Reset,
        2 => Triggers.Hit1,
        3 => Triggers.Hit2,
        _ => Triggers.Hit3,
    });
}
