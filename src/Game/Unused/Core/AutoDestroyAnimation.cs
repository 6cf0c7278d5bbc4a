using Engine;

namespace Nimbril;

/// <summary>Removes an object whose clip has been played.</summary>
public sealed class AutoDestroyAnimation : AutoDestroyBehaviour
{
    private float? _delay;

    /// <summary>For another time than the clip's length, which a negative one stands for; set it before the start.</summary>
    public void SetDelay(float delay) => _delay = delay < 0 ? null : delay;

    protected override void OnStarted()
    {
        if (GetComponentInChildren<Animator>() is { } animator)
            _delay ??= animator.StateLength + Clock.FixedDeltaTime;
        else
            OnFinished();
    }

    protected override void OnFrame()
    {
        _delay -= Clock.DeltaTime;
        if (_delay <= 0)
            OnFinished();
    }
}
