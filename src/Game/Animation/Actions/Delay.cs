using System;

namespace Nimbril.Actions;

/// <summary>Waits: a fixed time, one drawn anew after each reset, one computed when it begins, or until it is stopped.</summary>
public sealed class Delay : ActionX
{
    private FloatGetter _delayGetter;
    private float _delay;
    private float _time;

    private Delay(FloatGetter delayGetter)
    {
        _delayGetter = delayGetter;
        delayGetter.OnConstruct(ref _delay);
    }

    public override float Duration => _delay;

    private bool IsOver => _delay >= 0 && _delay <= _time;

    public static Delay Create(FloatGetter delayGetter) => new(delayGetter);

    public static Delay Create(float delay) => new(FloatGetter.Create(delay));

    public static Delay Create(float minDelay, float maxDelay) => new(FloatGetter.Create(minDelay, maxDelay));

    public static Delay Create(Func<float> func) => new(FloatGetter.Create(func));

    public static Delay CreateInfinity() => Create(-1);

    /// <summary>Makes it a fixed delay, ready to play.</summary>
    public void Construct(float delay)
    {
        if (!_delayGetter.Set(delay))
            _delayGetter = FloatGetter.Create(delay);
        Reset();
    }

    /// <summary>Changes this run alone.</summary>
    public void SetDelay(float delay) => _delay = delay;

    protected override bool OnPlay()
    {
        _time = 0;
        _delayGetter.OnPlay(ref _delay);
        return IsOver;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _time += deltaTime;
        return IsOver;
    }

    public override void Reset()
    {
        base.Reset();
        _delayGetter.OnReset(ref _delay);
        _time = 0;
    }
}
