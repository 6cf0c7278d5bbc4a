using Engine;
using Nimbril;
using Nimbril.Actions;

/// <summary>The chest on its icon: it breathes and glows while it can be opened.</summary>
public sealed class StarChestAnimation : IconPackAnimation
{
    private const float ScaleUp = 1.05f;
    private const float ScaleDown = 0.95f;
    private const float DelayFirstJump = 5;

    private bool _hasReward;

    public GameObject EffectChest { get; set; } = null!;

    public override void PlayIdleAnimation()
    {
        if (!_hasReward)
        {
            base.PlayIdleAnimation();
            return;
        }
        var step = DurationMoveY / 3;
        Play(Repeat.Create(Sequence.Create(
            Scale.Create(Icon, 1, ScaleUp, step), Scale.Create(Icon, ScaleUp, ScaleDown, step), Scale.Create(Icon, ScaleDown, 1, step))));
    }

    public void PlayAnimation(bool hasReward)
    {
        EffectChest.SetActive(hasReward);
        if (_hasReward == hasReward)
            return;
        _hasReward = hasReward;
        if (!enabled || !gameObject.ActiveInHierarchy)
            return;
        ResetAnimation();
        DelayJump(hasReward ? DelayFirstJump : DelayJumpTime);
        PlayIdleAnimation();
    }
}
