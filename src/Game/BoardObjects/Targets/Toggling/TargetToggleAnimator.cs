using Engine;

namespace Nimbril;

public sealed class TargetToggleAnimator : TargetToggleAnimation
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

    protected override void SetOn() => _animator.SetTrigger(Triggers.On);

    protected override void SetOff(bool isReset) => _animator.SetTrigger(isReset ? Triggers.Reset : Triggers.Off);
}
