/*
 * Holds what the lamps share: the lit flag, the idle timer, the switch with its sound, and the
 * removal as a group. A hit passes the damage check here and goes on to the subclass's own
 * OnDamaged, which calls Switch. The subclasses own the lists of lamps and hand them to AllOn and
 * RemoveAll.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Blocks its cell until every lamp of its kind is lit; then they all go together.</summary>
public abstract class Lamp : Entity
{
    public const float MinIdleTime = 2;
    public const float MaxIdleTime = 5;
    public const float DisappearDuration = 0.5f;

    private Animator _animator = null!;

    /// <summary>Until the next idle animation; none comes at 0.</summary>
    private float _idleTime;
    private bool _isTutorial;

    public bool On { get; private set; }

    /// <summary>The length of its idle animation as it is now.</summary>
    protected abstract float IdleDuration { get; }

    protected override void OnCreate()
    {
        _animator = GetComponentInChildren<Animator>()!;
        _animator.enabled = false;
        _animator.Prepare(nameof(Triggers.OnIdle), nameof(Triggers.OffIdle));
    }

    public override void OnPlay(bool isTutorial)
    {
        _isTutorial = isTutorial;
        _animator.enabled = true;
        RestartIdle(0);
    }

    /// <summary>
    /// In a tutorial this gives 0, whatever the extra time, so no idle animation comes. Otherwise
    /// an unlit street light, with 1.75 extra, waits 3.75 to 6.75.
    /// </summary>
    private void RestartIdle(float extraTime) => _idleTime = _isTutorial ? 0 : extraTime + Chance.Effects.Range(MinIdleTime, MaxIdleTime);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Only a positive timer counts down, and the frame that takes it to 0 or below goes on to
        // play the animation once.
        if (_idleTime <= 0 || (_idleTime -= Clock.DeltaTime) > 0)
            return;
        _animator.SetTrigger(On ? Triggers.OnIdle : Triggers.OffIdle);
        RestartIdle(IdleDuration);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => damageType.IsMatchingAdjacentOrSpecialCar() ? OnDamaged() : -1;

    protected abstract float OnDamaged();

    protected void Switch(bool isOn, AudioClip? sound)
    {
        On = isOn;
        _animator.SetTrigger(isOn ? Triggers.On : Triggers.Off);
        SoundManager.PlaySound(sound);
        RestartIdle(0);
    }

    /// <summary>
    /// TrueForAll is true for an empty list, so without the count a game whose lamps are gone would
    /// keep removing nothing.
    /// </summary>
    protected static bool AllOn(List<Lamp> lamps) => lamps.Count > 0 && lamps.TrueForAll(static lamp => lamp.On);

    protected static void RemoveAll(List<Lamp> lamps)
    {
        foreach (var lamp in lamps)
            lamp.Disappear();
        lamps.Clear();
    }

    private void Disappear()
    {
        // Stops the idle timer, so that its trigger can't break into the removal before the object
        // is destroyed.
        _idleTime = 0;
        _animator.SetTrigger(Triggers.Removed);
        SoundManager.PlaySound(SoundFactory.ObstacleDestroyed);
        SpawnScore(0.9f * DisappearDuration, isSmall: true);
        RemoveFromCell();
        MainGame.Instance.DelayDestroy(DisappearDuration, gameObject);
    }
}
