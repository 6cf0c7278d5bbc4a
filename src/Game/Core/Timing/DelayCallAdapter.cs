namespace Nimbril;

/// <summary>Keeps the call that its owner scheduled last, so that the owner can cancel it.</summary>
public sealed class DelayCallAdapter
{
    private DelayCallHandle? _controller;

    public void DelayCall(float delay, Callback? callback, int repeat = 1)
        => _controller = Manager.Instance.DelayCallReturn(delay, () =>
        {
            _controller = null;
            callback?.Invoke();
        }, repeat);

    public void DelayCall<T>(float delay, Callback<T> callback, T value, int repeat = 1)
        => DelayCall(delay, () => callback(value), repeat);

    public void Stop() => Manager.StopDelayCall(ref _controller);
}
