using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A goal vehicle that stays where it is, with a sign above it, until matches beside it or special cars have freed it.</summary>
public abstract class WaitingVehicle : GoalVehicle
{
    protected int _level = 1;
    private GameObject _sign = null!;

    /// <summary>The level from which it drives; each hit adds one.</summary>
    protected virtual int FreeLevel => 2;

    protected virtual float HitTime => DamagedDuration;

    protected virtual AudioClip? MoveSound => null;

    protected virtual PropertyCurve[] SignAnimation => AnimationConfig.BatteryCarIcon;

    public override bool MoveEnabled => _level >= FreeLevel;

    protected override void OnCreate()
    {
        base.OnCreate();
        _sign = GetPart("Sign");
    }

    public override void OnPlay(bool isTutorial)
    {
        base.OnPlay(isTutorial);
        StartSignSoon();
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _sign.transform.LocalPosition = SignOffsets[_direction];
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => !MoveEnabled && IsHitBy(damageType, damageInfo) ? InfoOnDamaged() : -1;

    /// <summary>Any kind of hit.</summary>
    public override float InfoOnDamaged()
    {
        _level++;
        OnHit();
        PlayHit(() =>
        {
            ShowLevel();
            if (MoveEnabled)
                StartIdle();
        });
        return HitTime;
    }

    /// <summary>At once; <see cref="ShowLevel"/> follows when it has bounced.</summary>
    protected virtual void OnHit() { }

    protected virtual void ShowLevel() => _sign.SetActive(!MoveEnabled);

    public override void OnStartMove()
    {
        SoundManager.PlaySound(MoveSound);
        base.OnStartMove();
    }

    public override void InfoOnStart() => PlaySign(SignAnimation);

    public override void InfoReset()
    {
        _level = 1;
        ShowLevel();
    }
}
