using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>The smoke of a train's head: thin while it waits, thick while it drives.</summary>
public sealed class Funnel
{
    private const float SmokeEndTime = 1.2f;

    public static readonly Vector2 FunnelLeftOffset = new(-0.29f, 0.57f), FunnelRightOffset = new(0.29f, 0.57f);
    public static readonly Vector2 FunnelUpOffset = new(0, 0.82f), FunnelDownOffset = new(0, 0.45f);

    private static readonly DirectionOffsets _offsets = new(FunnelLeftOffset, FunnelUpOffset, FunnelRightOffset, FunnelDownOffset);

    private readonly GameObject _funnel;

    /// <summary>No smoke shows yet.</summary>
    public Funnel(Transform head, Direction direction)
    {
        _funnel = head.gameObject.Child("Funnel");
        IdleSmoke = CreateSmoke(EffectFactory.Instance!.TrainIdleSmoke);
        MoveSmoke = CreateSmoke(EffectFactory.Instance.TrainMoveSmoke);
        SetDirection(direction);
    }

    public ParticleSystem IdleSmoke { get; }

    public ParticleSystem MoveSmoke { get; }

    private ParticleSystem CreateSmoke(GameObject? template)
    {
        var smoke = template.Create<ParticleSystem>(_funnel.transform)!;
        smoke.SortingOrder = SortingOrders.MaxObjectAbove + 2;
        smoke.SetShow(false);
        return smoke;
    }

    public void SetDirection(Direction direction) => _funnel.transform.LocalPosition = _offsets[direction];

    public void PlayIdleSmoke() => Change(MoveSmoke, IdleSmoke);

    public void PlayMoveSmoke() => Change(IdleSmoke, MoveSmoke);

    private static void Change(ParticleSystem from, ParticleSystem to)
    {
        from.gameObject.StopParticleSystem();
        to.SetShow(true);
        to.Play();
    }

    /// <summary>No more smoke comes, and what is in the air stays behind.</summary>
    public void Release(Transform parent)
    {
        MoveSmoke.gameObject.StopParticleSystem();
        MoveSmoke.transform.SetParent(parent);
        MainGame.Instance.DelayDestroy(SmokeEndTime, MoveSmoke.gameObject);
    }
}
