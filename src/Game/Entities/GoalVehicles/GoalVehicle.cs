using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A vehicle that the goal counts when it leaves the board. It fidgets while it stands, and flies to the goal counter.</summary>
public abstract class GoalVehicle : Vehicle
{
    private const float MaxSignDelay = 1;

    public static readonly Vector2 BoxOffsetLeft = new(0.23f, 0.165f), BoxOffsetRight = new(-0.23f, 0.165f);
    public static readonly Vector2 BoxOffsetUp = new(0, -0.07f), BoxOffsetDown = new(0, 0.41f);
    public static readonly Vector2 CloudOffsetLeft = new(0.2f, -0.08f), CloudOffsetRight = new(-0.2f, -0.08f);
    public static readonly Vector2 CloudOffsetUp = new(0, -0.14f), CloudOffsetDown = new(0, -0.02f);

    private ActionBehaviour? _idleAction;
    private ActionBehaviour? _signAction;

    /// <summary>Where the holder of the cloud is that shows what a vehicle waits for.</summary>
    protected static DirectionOffsets SignOffsets { get; } = new(CloudOffsetLeft, CloudOffsetUp, CloudOffsetRight, CloudOffsetDown);

    /// <summary>Where the load of a truck lies.</summary>
    protected static DirectionOffsets LoadOffsets { get; } = new(BoxOffsetLeft, BoxOffsetUp, BoxOffsetRight, BoxOffsetDown);

    /// <summary>The picture with all that is fixed to it; animations play on it, and leave the vehicle's place alone.</summary>
    protected GameObject Body { get; private set; } = null!;

    public override bool Target => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        Body = GetPart("Body");
    }

    protected GameObject GetPart(string name) => gameObject.GetChildBFS(name, includeInactive: true)!;

    protected SpriteRenderer GetRenderer(string name) => GetPart(name).GetComponent<SpriteRenderer>()!;

    protected void StartIdle()
    {
        if (!InfoOnly)
            _idleAction ??= PlayIdleAction(Body, AnimationConfig.VehicleIdle, MinIdleTime, MaxIdleTime);
    }

    protected void StopIdle() => _idleAction?.Stop(forceEnd: true);

    protected void ReplayIdle() => _idleAction?.Replay();

    /// <summary>For a vehicle that shows what it waits for. The random delay keeps the signs of several out of step.</summary>
    protected void StartSignSoon() => SelfDelayCall(Chance.Effects.Range(0, MaxSignDelay), InfoOnStart);

    /// <summary>A cloud that was hidden until now pops up.</summary>
    protected void PlaySign(PropertyCurve[] animation)
    {
        var (sign, cloud) = (GetPart("Sign"), GetPart("Cloud"));
        if (!cloud.ActiveSelf)
            sign.PlayAction(Scale.Create(sign, 0, sign.transform.LocalScale.X, AppearDuration, Easers.BackOut));
        cloud.SetActive(true);
        _signAction ??= cloud.PlayAction(animation, isLoop: true);
    }

    /// <summary>It bounces, and then shows what the hit has changed.</summary>
    protected void PlayHit(Callback onChanged)
    {
        SoundManager.PlaySound(SoundFactory.TargetDamaged);
        Body.PlayAction(AnimationConfig.VehicleDamaged, callback: onChanged);
    }

    public override void OnStartMove() => StopIdle();

    public override void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback)
    {
        ReplayIdle();
        callback?.Invoke();
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        transform.Position = cell.Position;
        BroadcastTarget();
        SpawnScore(0, isSmall: true);
        FlyToCounter(callback);
    }

    /// <summary>It is seen from the side, as on the counter's icon.</summary>
    protected void FlyToCounter(Callback? callback)
    {
        SetDirection(Direction.Right);
        OnCollect(callback);
    }
}
