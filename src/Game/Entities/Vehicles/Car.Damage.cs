using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Matched, towed away, run over or given a colour.</content>
public sealed partial class Car
{
    private const float MergedTime = 0.1f;
    private const float MaxColorWait = 0.5f;

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo) => damageType switch
    {
        DamageType.MatchingAdjacent when _color == EntityColor.None && damageInfo is not null
            => Math.Min(ChangeColor(damageInfo.Color), MaxColorWait),
        DamageType.Matching => OnMatched(),
        DamageType.TowTruck or DamageType.PoliceCar or DamageType.RoadRoller => OnDestroyed(damageType),
        _ => -1,
    };

    private float OnMatched()
    {
        MainGameEvent.Broadcast(MainGameEventID.CarRemoved, this, CarRemovedType.Matched);
        Cell?.OnDamagedByMatching(_color);
        RemoveFromCell();
        if (Merged)
            return MergedTime;

        PlayMatching();
        var config = MainGameConfig.Instance!;
        var position = transform.Position;
        MainGame.Instance.DelayCall(config.MatchingEffectDelayTime, () => EffectHelper.CreateMatching(position, _color));
        this.PlayAction(Delay.Create(MatchingAnimLength)).SetFinishType(FinishType.DestroyGameObject);
        return config.MatchingDuration;
    }

    private float OnDestroyed(DamageType damageType)
    {
        PlayMatchingEffect();
        var action = CreateDestroyedAction();
        if (InfoOnly)
        {
            InfoSpawnScore(isSmall: false);
            this.PlayAction(action);
            return DestroyedTime;
        }
        MainGameEvent.Broadcast(MainGameEventID.CarRemoved, this,
            damageType == DamageType.RoadRoller ? CarRemovedType.DestroyedByRoadRoller : CarRemovedType.DestroyedBySpecialCar);
        SpawnScore(0, isSmall: false);
        RemoveFromCell();
        EndDrive();
        this.PlayAction(action).SetFinishType(FinishType.DestroyGameObject);
        return DestroyedTime;
    }

    /// <summary>The level's pooled bursts would lie behind the shade of a demonstration.</summary>
    public void PlayMatchingEffect()
    {
        if (!InfoOnly)
            EffectHelper.CreateMatching(transform.Position, _color);
        else if (PlayEffect(EffectFactory.Instance?.Matching) is { } burst)
            EffectHelper.SetEmblems(burst.With<AutoDestroyParticleSystem>(), _color);
    }

    public float InfoOnDestroyed() => OnDestroyed(DamageType.PoliceCar);
}
