namespace Nimbril.Actions;

/// <summary>
/// One action after the other. The next begins in the update in which the last one ended and moves from the update after
/// that: time left over is not handed on.
/// </summary>
public sealed partial class Sequence : ActionGroup
{
    private int _currentIdx;

    private Sequence(ActionX[] actions) : base(actions) { }

    /// <summary>The sum; negative when one part is endless.</summary>
    public override float Duration
    {
        get
        {
            var sum = 0f;
            foreach (var action in _actions)
            {
                var duration = action.Duration;
                if (duration < 0)
                    return duration;
                sum += duration;
            }
            return sum;
        }
    }

    protected override bool OnPlay()
    {
        _currentIdx = 0;
        _actions[0].Play();
        PlayOn();
        return false;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _actions[_currentIdx].Update(deltaTime);
        PlayOn();
        return false;
    }

    /// <summary>Up to the first part that takes time. A part may have stopped or replayed the whole.</summary>
    private void PlayOn()
    {
        while (!Finished && _actions[_currentIdx].Finished)
        {
            if (_currentIdx + 1 == _actions.Length)
                Finished = true;
            else
                _actions[++_currentIdx].Play();
        }
    }

    protected override void OnStop(bool forceEnd)
    {
        _actions[_currentIdx].Stop(forceEnd);
        while (forceEnd && _currentIdx + 1 < _actions.Length)
            _actions[++_currentIdx].Stop(true);
    }

    /// <summary>From the current part back to the first, so that each finds things as it left them.</summary>
    public override void Reset()
    {
        for (var i = _currentIdx; i >= 0; i--)
            _actions[i].Reset();
        _currentIdx = 0;
        base.Reset();
    }
}
