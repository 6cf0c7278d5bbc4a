using System;
using Engine;

namespace Nimbril;

/// <summary>
/// Calls that fall due after some scaled game time. Other threads come in through <see cref="Game.Post"/>, so nothing
/// is locked here.
/// </summary>
public sealed class DelayCallManager
{
    /// <summary>The delay of a call for the next update.</summary>
    public const float Epsilon = 0.001f;

    private readonly PoolList<DelayCallController> _list = new();
    private readonly Func<DelayCallController, bool> _update = static call => call.Update(Clock.DeltaTime);

    public bool IsEmpty => _list.IsEmpty;

    /// <summary>
    /// A negative repeat goes on until stopped; 0 and 1 both call once. Without a delay the callback runs at once,
    /// exactly once, and there is nothing to stop.
    /// </summary>
    public DelayCallHandle? DelayCall(float delay, Callback? callback, int repeat = 1)
    {
        if (!(delay > 0))
        {
            callback?.Invoke();
            return null;
        }
        var node = _list.Get();
        node.Value.Construct(delay, callback, repeat);
        _list.Add(node);
        return new DelayCallHandle(node.Value);
    }

    public DelayCallHandle? DelayCall<T>(float delay, Callback<T> callback, T value, int repeat = 1)
        => DelayCall(delay, () => callback(value), repeat);

    /// <summary>In this frame when scheduled before the pass, in the next one from inside a delayed call.</summary>
    public DelayCallHandle? CallOnUpdate(Callback? callback) => DelayCall(Epsilon, callback);

    public DelayCallHandle? CallOnUpdate<T>(Callback<T> callback, T value) => DelayCall(Epsilon, callback, value);

    public void OnUpdate()
    {
        if (!_list.IsEmpty)
            _list.Traverse(_update);
    }
}
