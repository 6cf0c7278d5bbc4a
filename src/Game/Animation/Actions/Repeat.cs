using Engine;

namespace Nimbril.Actions;

/// <summary>
/// An action again and again: a number of times, or for ever when that is negative. 0 plays it once, like 1.
/// </summary>
public sealed class Repeat(ActionX action, int repeat) : ActionX
{
    private int _remaining;

    public override GameObject? Target
    {
        set => base.Target = action.Target = value;
    }

    public override float Duration => repeat < 0 ? -1 : action.Duration * repeat;

    public static Repeat Create(ActionX action, int repeat = -1) => new(action, repeat);

    protected override bool OnPlay()
    {
        _remaining = repeat;
        action.Play();
        // An instant action runs all its times here; an endless one leaves the next to the next update.
        while (repeat > 0 && !Finished && action.Finished)
        {
            if (--_remaining < 1)
                return true;
            action.Replay();
        }
        return false;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        if (!action.Update(deltaTime) || Finished)
            return false;
        if (repeat >= 0 && --_remaining < 1)
            return true;
        action.Replay();
        return false;
    }

    protected override void OnStop(bool forceEnd) => action.Stop(forceEnd);

    public override void Reset()
    {
        action.Reset();
        base.Reset();
    }
}
