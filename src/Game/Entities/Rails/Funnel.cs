using Engine;

namespace Nimbril;

/// <summary>The smoke of a train's head: thin while it waits, thick while it drives.</summary>
public sealed class Funnel
{
    private const float SmokeEndTime = 1.2f;

    private static readonly DirectionOffsets _offsets = DirectionOffsets.Mirrored(0.29f, 0.57f, upY: 0.82f, downY: 0.45f);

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
