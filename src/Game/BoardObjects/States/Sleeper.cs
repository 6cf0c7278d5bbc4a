using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A sleeping vehicle: a match next to it wakes it.</summary>
public sealed class Sleeper : VehicleState, IStartAfterLayout
{
    private GameObject _all = null!;
    private GameObject _sprite = null!;
    private PingPongZoom? _pingPongZoom;

    public override EntityType Type => EntityType.Sleeper;

    public override int Score => Configs.SleeperScore;

    protected override bool StopsMatching => true;

    protected override AudioClip? DestroyedSound => SoundFactory.SleeperDamaged;

    protected override void OnCreate()
    {
        _all = gameObject.GetChild("All")!;
        _sprite = _all.GetChild("Body")!;
    }

    public override float OnLayout(bool isSkip)
    {
        Show();
        if (isSkip)
            return -1;
        PlayAppearance(_all, null, null);
        return AppearDuration;
    }

    public override void OnSpawned(Callback? callback)
    {
        SoundManager.PlaySound(SoundFactory.SleeperAppear);
        PlayAppearance(_all, null, () =>
        {
            OnStart();
            callback?.Invoke();
        });
    }

    /// <summary>From now on it breathes.</summary>
    public void OnStart()
    {
        if (!this.Exists() || _pingPongZoom.Exists())
            return;
        _pingPongZoom = _sprite.AddComponent<PingPongZoom>();
        _pingPongZoom.Construct(1, 1.2f, 1, 0.9f, 1);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => damageType == DamageType.MatchingAdjacent || damageType.IsSpecialCarOrRoadRoller() ? OnDestroyed() : -1;

    public float InfoOnDestroyed() => OnDestroyed();

    protected override ActionX CreateDisappearance()
    {
        _pingPongZoom.OrNull()?.Destroy();
        return CreateDestroyedAction(_all);
    }

    public void InfoReset()
    {
        _all.transform.LocalScale = Vector3.One;
        OnStart();
    }
}

public static partial class Configs
{
    public const int SleeperScore = 100;
}
