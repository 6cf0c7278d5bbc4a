using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Flies from one park light to the next, and away after the last. Unmirrored it looks left.</summary>
public sealed class Bird : SpineBehaviour
{
    private const float ScreenOffsetX = 3;
    private const float EnterExitOffsetY = 2;

    /// <summary>How much higher than both lights the arc between them is pulled.</summary>
    private const float ControlOffsetY = 1;
    private const float EnterDuration = 0.5f;
    private const float FlyDuration = 1;
    private const float ExitDuration = 1;

    private static readonly MinMaxFloat _idleDelay = new(2, 3);

    private readonly IdleController _idleController = new();
    private Transform? _parentTransform;
    private ActionBehaviour? _moveAction;

    /// <summary>Beyond the nearer side of the view.</summary>
    public static float GetOutsideX(Vector3 position)
        => position.X < 0 ? Context.MainCamera!.GetLeft() - ScreenOffsetX : Context.MainCamera!.GetRight() + ScreenOffsetX;

    public void Enter(ParkLight parkLight, Callback callback)
    {
        GetComponent<SortingGroup>()!.SortingOrder = SortingOrders.MaxObjectAbove;
        _idleController.Construct(_idleDelay, () =>
        {
            PlayAnimation(AnimationNames.Idle);
            _idleController.AddDelay(GetAnimationLength(AnimationNames.Idle));
        });
        SkeletonAnimation?.Prepare(AnimationNames.Idle);
        _parentTransform = transform.Parent;
        PlayAnimation(AnimationNames.Flying, loop: true);
        transform.Position -= new Vector3(0, EnterExitOffsetY, 0);
        Face(parkLight.LandPos);
        _moveAction = this.PlayAction(Sequence.Create(
            Move.Create(this, parkLight.LandPos, EnterDuration, Easers.SineInOut), CreateLanding(parkLight, callback)));
    }

    public void FlyTo(ParkLight parkLight, Callback callback)
    {
        var (start, end) = (transform.Position, parkLight.LandPos);
        var control = new Vector3((start.X + end.X) / 2, Math.Max(start.Y, end.Y) + ControlOffsetY, 0);
        _moveAction = this.PlayAction(Sequence.Create(
            TakeOff(end), QuadBezierMove.Create(this, end, control, FlyDuration, EaseType.Linear), CreateLanding(parkLight, callback)));
    }

    public void Exit()
    {
        var end = transform.Position with { X = GetOutsideX(transform.Position), Y = transform.Position.Y + EnterExitOffsetY };
        _moveAction = this.PlayAction(Sequence.Create(TakeOff(end), Move.Create(this, end, ExitDuration, Easers.SineInOut)))
            .SetFinishType(FinishType.DestroyGameObject);
    }

    /// <summary>Leaves its light at once; the action is the wait until it is in the air.</summary>
    private ActionX TakeOff(Vector3 end)
    {
        StopMove();
        StopIdle();
        transform.SetParent(_parentTransform);
        transform.LocalScale = Vector3.One;
        PlayAnimation(AnimationNames.FlyStart);
        SoundManager.PlaySound(SoundFactory.Bird);
        Face(end);
        return Sequence.Create(GetAnimationLength(AnimationNames.FlyStart), () => PlayAnimation(AnimationNames.Flying, loop: true));
    }

    private ActionX CreateLanding(ParkLight parkLight, Callback callback) => Sequence.Create(
        CallFunc.Create(() =>
        {
            SetFlipX(false);
            PlayAnimation(AnimationNames.FlyEnd);
        }),
        Delay.Create(GetAnimationLength(AnimationNames.FlyEnd)),
        CallFunc.Create(() =>
        {
            // The light may be hidden, or a belt may have carried it on: the bird takes its place from the perch.
            transform.SetParent(parkLight.Perch, worldPositionStays: false);
            transform.LocalPosition = Vector3.Zero;
            PlayIdle();
            callback();
        }));

    private void Face(Vector3 point)
    {
        if (point.X != transform.Position.X)
            SetFlipX(point.X > transform.Position.X);
    }

    public void StopMove() => _moveAction.OrNull()?.Stop();

    public void PlayIdle() => _idleController.Play();

    public void StopIdle() => _idleController.Stop();

    protected override void OnFrame() => _idleController.Update();
}

public static partial class SoundFactory
{
    public static AudioClip? Bird => Find("board/bird");
}
