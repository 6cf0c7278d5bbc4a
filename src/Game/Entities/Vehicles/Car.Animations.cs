/*
 * Turns what a car is asked to show into triggers for its animator. A plain request waits in
 * _nextTrigger, where a later one replaces it, until OnUpdate sends it. A forced one goes out at
 * once and discards the one that waits. _idleTime runs beside this and tells whether an idle clip
 * is still playing.
 */
using Engine;

namespace Nimbril;

/// <content>What it is asked to show; the last request of a frame counts.</content>
public sealed partial class Car
{
    /// <summary>The number of its animator that tells from where it is pushed.</summary>
    internal const string Push = "Push";

    /// <summary>
    /// Equals the last key of the Wrong clip in CarTemplate; change both together.
    /// </summary>
    private const float WrongTime = 0.667f;
    private const string Deploying = nameof(Triggers.Deploy);
    private const string Resting = nameof(Triggers.Normal);

    private static readonly int _push = Animator.GetId(Push);

    private Animator? _animator;
    private int _nextTrigger = Triggers.None;
    private float _idleTime;

    private float MatchingAnimLength => _animator?.GetLength("Matching") ?? 0;

    private void FindAnimations()
    {
        _animator = GetComponentInChildren<Animator>();
        _animator?.Prepare(nameof(Triggers.Idle1), nameof(Triggers.Idle2));
    }

    public bool Idling => _idleTime > 0;

    /// <summary>At once with force, else with the next frame.</summary>
    public void SetTrigger(int trigger, bool isForce)
    {
        // Emptied when forced, else the older request would overrule this one with the next
        // update.
        _nextTrigger = isForce ? Triggers.None : trigger;
        if (isForce)
            _animator?.SetTrigger(trigger);
    }

    public override float PlayTouchedAnimation()
    {
        SetTrigger(Triggers.Wrong, isForce: true);
        return WrongTime;
    }

    public void PlayIdle()
    {
        var isFirst = Chance.Effects.Value < 0.5f;
        SetTrigger(isFirst ? Triggers.Idle1 : Triggers.Idle2, isForce: false);
        // Set at once, though the clip starts with the next update. Without an animator it is 0,
        // and the car doesn't count as idling.
        _idleTime = _animator?.GetLength(isFirst ? "Idle1" : "Idle2") ?? 0;
    }

    public void StopIdle()
    {
        // Otherwise the Normal trigger would replace a request that has nothing to do with idling.
        if (Idling)
            StopAll();
    }

    public void Hint() => SetTrigger(Triggers.Hint, isForce: false);

    public void StopHint() => StopAll();

    public void Ready() => SetTrigger(Triggers.Ready, isForce: false);

    public void StopAll() => SetTrigger(Triggers.Normal, isForce: false);

    public void PlayMatching() => SetTrigger(Triggers.Matching, isForce: false);

    /// <summary>Pops out of the place where it goes in.</summary>
    public void PlayDeploy() => SetTrigger(Triggers.Deploy, isForce: true);

    private void PlayDrive()
    {
        // Lets a car that is popping out finish that clip.
        if (_animator?.StateName != Deploying)
            SetTrigger(Triggers.Drive, isForce: true);
    }

    protected override void OnArrived()
    {
        SetTrigger(Triggers.Stop, isForce: true);
        SoundManager.PlaySound(SoundFactory.CarStop);
        // Pushes just the next car ahead; PlayPushed doesn't hand it on.
        if (Cell is { } cell && _board.GetNeighbourCell(cell, _direction)?.GetCar() is { } next)
            next.PlayPushed(_direction);
    }

    /// <summary>Only while it has nothing else to show.</summary>
    private void PlayPushed(Direction direction)
    {
        if (_nextTrigger != Triggers.None || _animator?.StateName != Resting)
            return;
        // Set before the trigger, because the four Pushed clips are told apart by this number.
        _animator.SetInteger(_push, (int)direction);
        SetTrigger(Triggers.Pushed, isForce: true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (_nextTrigger != Triggers.None)
        {
            _animator?.SetTrigger(_nextTrigger);
            // A request other than idling ends the idle time early, so Idling turns false even if
            // the clip had time left.
            if (_nextTrigger != Triggers.Idle1 && _nextTrigger != Triggers.Idle2)
                _idleTime = 0;
            _nextTrigger = Triggers.None;
        }
        if (_idleTime > 0)
            _idleTime -= Clock.DeltaTime;
    }
}
