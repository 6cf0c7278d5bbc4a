/*
 * Runs two actions in order as if they were one. OnPlay starts the first and OnUpdate feeds time
 * to whichever is current; both use PlayNext, which moves on once the first has finished.
 * _currentAction is the shared state: it tells updating, stopping and resetting how far the run
 * has come.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>
/// One action, then another. When the second is over at once, this says so an update later than a longer sequence would.
/// </summary>
public sealed class Sequence2 : ActionX
{
    private readonly ActionX _action1;
    private readonly ActionX _action2;
    private ActionX _currentAction;

    private Sequence2(ActionX action1, ActionX action2)
        => (_action1, _action2, _currentAction) = (action1, action2, action1);

    public override GameObject? Target
    {
        set => base.Target = _action1.Target = _action2.Target = value;
    }

    public override float Duration
    {
        get
        {
            // A negative length is passed on instead of added: 2 and 3 give 5, but 2 and -1 give
            // -1, not 1.
            var (duration1, duration2) = (_action1.Duration, _action2.Duration);
            return duration1 < 0 ? duration1 : duration2 < 0 ? duration2 : duration1 + duration2;
        }
    }

    public static Sequence2 Create(ActionX action1, ActionX action2) => new(action1, action2);

    public static Sequence2 Create(float delay, ActionX action) => new(Delay.Create(delay), action);

    public static Sequence2 Create(ActionX action, float delay) => new(action, Delay.Create(delay));

    protected override bool OnPlay()
    {
        _currentAction = _action1;
        _action1.Play();
        PlayNext();
        return _currentAction == _action2 && _action2.Finished;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _currentAction.Update(deltaTime);
        if (_currentAction == _action2)
            return _action2.Finished;
        PlayNext();
        return false;
    }

    private void PlayNext()
    {
        // The first part may have stopped the whole.
        if (Finished || !_action1.Finished)
            return;
        _currentAction = _action2;
        _action2.Play();
    }

    protected override void OnStop(bool forceEnd)
    {
        _currentAction.Stop(forceEnd);
        if (!forceEnd || _currentAction == _action2)
            return;
        // A forced end must also bring the second action to its end, though it was never played.
        _currentAction = _action2;
        _action2.Stop(true);
    }

    public override void Reset()
    {
        base.Reset();
        _currentAction.Reset();
        if (_currentAction == _action1)
            return;
        // The second action is reset before the first, so where both change the same thing, the
        // first has the last word.
        _currentAction = _action1;
        _action1.Reset();
    }
}
