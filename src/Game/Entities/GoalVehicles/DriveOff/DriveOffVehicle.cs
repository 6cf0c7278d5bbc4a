/*
 * Gives a goal vehicle its idle fidget and its driving sound. OnPlay starts the idle, and
 * OnStartMove starts the sound and keeps its id. Both OnMoveFinished and OnExit stop the sound by
 * that id, whether the drive ends on the board or off it.
 */
using Engine;

namespace Nimbril;

/// <summary>A goal vehicle that needs nothing but a free lane.</summary>
public abstract class DriveOffVehicle : GoalVehicle
{
    /// <summary>Several that start together sound one after the other.</summary>
    public const float MoveSoundDelayStep = 0.15f;

    private int _moveSoundId;

    protected abstract AudioClip? MoveSound { get; }

    public override float PlayHighlight() => PlayHighlight(Body);

    public override void OnPlay(bool isTutorial)
    {
        base.OnPlay(isTutorial);
        StartIdle();
    }

    public override void OnStartMove()
    {
        _moveSoundId = SoundTracker.PlaySound(MoveSound, MoveSoundDelayStep);
        base.OnStartMove();
    }

    public override void OnMoveFinished(IMoveBlocker? moveBlocker, Callback? callback)
    {
        // Before the base call, because that one invokes the callback.
        SoundTracker.StopPlaySound(_moveSoundId);
        base.OnMoveFinished(moveBlocker, callback);
    }

    public override void OnExit(Cell cell, Callback? callback)
    {
        SoundTracker.StopPlaySound(_moveSoundId);
        base.OnExit(cell, callback);
    }
}
