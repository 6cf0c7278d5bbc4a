using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A clamp that goes with the first match of its car.</summary>
public sealed class Locker2 : VehicleState
{
    private GameObject _locker = null!;

    public override EntityType Type => EntityType.Locker2;

    public override int Score => Configs.Locker2Score;

    protected override void OnCreate() => _locker = gameObject.GetChild("Body")!;

    /// <summary>It splashes over the vehicle before it shows.</summary>
    public override void OnSpawned(Callback? callback)
    {
        SoundManager.PlaySound(SoundFactory.Locker2Appear);
        _locker.SetActive(false);
        var effects = EffectFactory.Instance!;
        EffectHelper.PlayFrames(PlayEffect(effects.Locker2Spread), effects.Locker2Spreads, () =>
        {
            _locker.OrNull()?.SetActive(true);
            callback?.Invoke();
        });
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => damageType == DamageType.Matching || damageType.IsSpecialCarOrRoadRoller() ? OnDestroyed() : -1;

    protected override ActionX CreateDisappearance() => CreateDestroyedAction(_locker);
}

public static partial class Configs
{
    public const int Locker2Score = 75;
}
