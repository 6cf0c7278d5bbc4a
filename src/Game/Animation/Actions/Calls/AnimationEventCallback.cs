/*
 * Waits for an animation event of one type and calls back once, with a countdown as the fallback.
 * The constructor subscribes to the handler found on the object or its children, so a matching
 * event counts even before the action is played. Event, timeout and forced stop all fetch the
 * callback through TakeCallback, so whichever comes first uses it up. They share _time as well: at
 * 0 or below, the wait is over.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>One call when a clip of the object reports an event, or when that takes too long.</summary>
public sealed class AnimationEventCallback : ActionX
{
    private readonly AnimationEventType _eventType;
    private readonly float _timeout;
    private Callback? _callback;
    private float _time;

    private AnimationEventCallback(GameObject? gameObject, AnimationEventType eventType, float timeout, Callback? callback)
    {
        (_eventType, _timeout, _time, _callback) = (eventType, timeout, timeout, callback);
        if (gameObject.OrNull()?.GetComponentInChildren<AnimationEventHandler>() is { } handler)
            handler.Callback += OnEvent;
    }

    public override float Duration => _timeout;

    public static AnimationEventCallback Create(
        GameObject? gameObject, AnimationEventType eventType, float timeout, Callback? callback)
        => new(gameObject, eventType, timeout, callback);

    protected override bool OnPlay() => _time <= 0;

    protected override bool OnUpdate(float deltaTime)
    {
        if (_time <= 0)
            return true;
        // With a timeout of 0.5 and steps of 0.2, the third update falls below 0 and makes the
        // call.
        _time -= deltaTime;
        if (_time > 0)
            return false;
        TakeCallback()?.Invoke();
        return true;
    }

    protected override void OnStop(bool forceEnd)
    {
        // Taken on a plain stop too, so that an event arriving later finds nothing to call.
        var callback = TakeCallback();
        if (!forceEnd)
            return;
        _time = -1;
        callback?.Invoke();
    }

    /// <summary>Waits anew, but a callback that has been used doesn't come back.</summary>
    public override void Reset()
    {
        base.Reset();
        _time = _timeout;
    }

    private void OnEvent(AnimationEventType type)
    {
        if (type != _eventType)
            return;
        // Ends the wait; the next update sees it and reports the finish without a second call.
        _time = -1;
        TakeCallback()?.Invoke();
    }

    /// <summary>
    /// Empties the field before the caller invokes, so a callback that stops this action can't run
    /// twice.
    /// </summary>
    private Callback? TakeCallback()
    {
        var callback = _callback;
        _callback = null;
        return callback;
    }
}
