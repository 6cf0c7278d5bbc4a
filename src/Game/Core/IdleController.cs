using Engine;

namespace Nimbril;

/// <summary>Calls back again and again after random pauses, while its owner updates it.</summary>
public sealed class IdleController
{
    private float _minDelay;
    private float _maxDelay;
    private Callback? _callback;
    private float _delay;
    private bool _isPlaying;

    public void Construct(MinMaxFloat range, Callback? callback) => Construct(range.Min, range.Max, callback);

    public void Construct(float minDelay, float maxDelay, Callback? callback)
        => (_minDelay, _maxDelay, _callback, _isPlaying) = (minDelay, maxDelay, callback, false);

    public void Play()
    {
        _delay = Chance.Effects.Range(_minDelay, _maxDelay);
        _isPlaying = true;
    }

    public void Stop() => _isPlaying = false;

    public void AddDelay(float delay) => _delay += delay;

    public void Update()
    {
        if (!_isPlaying || (_delay -= Clock.DeltaTime) >= 0)
            return;
        _delay = Chance.Effects.Range(_minDelay, _maxDelay);
        _callback?.Invoke();
    }
}
