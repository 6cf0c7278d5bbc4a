using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril.Actions;

/// <summary>Runs one action on an object, as long as the object is there; the kinds differ in the moment of the frame.</summary>
public abstract class ActionBehaviour : Component
{
    private ActionX? _action;
    private DeltaTimeType _deltaTimeType;
    private FinishType _finishType = FinishType.DestroyAction;

    public float Speed { get; set; } = 1;

    public bool Finished { get; private set; } = true;

    /// <summary>For stopping it by name; it has nothing to do with the object's name.</summary>
    public new string? Name { get; set; }

    public float Duration => _action?.Duration ?? 0;

    /// <summary>Takes the action without playing it: that is for <see cref="Replay"/>.</summary>
    public void Construct(ActionX action) => _action = action;

    public void Play(ActionX action)
    {
        Finished = false;
        _action = action;
        action.Play();
        CheckFinished();
    }

    public void Replay()
    {
        Finished = false;
        _action?.Replay();
        CheckFinished();
    }

    public void Stop(bool forceEnd = false)
    {
        if (Finished)
            return;
        _action?.Stop(forceEnd);
        CheckFinished();
    }

    public void SetPaused(bool paused) => enabled = !paused;

    public ActionBehaviour SetDeltaTimeType(DeltaTimeType type)
    {
        _deltaTimeType = type;
        return this;
    }

    /// <summary>Counts from the next time the action finishes; one that was over at once has been handled already.</summary>
    public ActionBehaviour SetFinishType(FinishType type)
    {
        _finishType = type;
        return this;
    }

    public void IncreaseSpeed(float factor, float maxSpeed) => Speed = Math.Min(Speed * factor, maxSpeed);

    /// <summary>Goes on by that much at once, for example to begin part-way.</summary>
    public void ForceUpdate(float deltaTime)
    {
        if (Finished)
            return;
        if (_deltaTimeType != DeltaTimeType.Scaled)
        {
            if (Clock.TimeScale > 0)
                deltaTime /= Clock.TimeScale;
            else if (_deltaTimeType == DeltaTimeType.Unscaled)
                deltaTime = Clock.UnscaledDeltaTime;
            else
                return;
        }
        _action?.Update(deltaTime * Speed);
        CheckFinished();
    }

    private void CheckFinished()
    {
        // A callback of the action may have stopped the runner already.
        if (Finished || _action is { Finished: false })
            return;
        Finished = true;
        if (_finishType == FinishType.DestroyGameObject)
            gameObject.Destroy();
        else if (_finishType == FinishType.DestroyAction)
            Destroy();
    }

    public sealed class UpdateAction : ActionBehaviour
    {
        protected override void OnFrame() => ForceUpdate(Clock.DeltaTime);
    }

    public sealed class FixedUpdateAction : ActionBehaviour
    {
        protected override void OnFixedFrame() => ForceUpdate(Clock.DeltaTime);
    }

    /// <summary>Updates once only, at the end of the first fixed step after its start.</summary>
    public sealed class LateFixedUpdateAction : ActionBehaviour
    {
        protected override void OnStarted() => StartRoutine(Run());

        private IEnumerator<Pause> Run()
        {
            yield return Pause.FixedStep;
            ForceUpdate(Clock.DeltaTime);
        }
    }

    public sealed class LateUpdateAction : ActionBehaviour
    {
        protected override void OnLateFrame() => ForceUpdate(Clock.DeltaTime);
    }
}
