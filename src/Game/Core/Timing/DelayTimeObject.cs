using Nimbril;

/// <summary>One timer slot of <see cref="DelayTimeManager"/>.</summary>
public sealed class DelayTimeObject
{
    private float _timeStep;
    private double _endTime;

    public Callback? OnFinish { get; private set; }

    /// <summary>Stopped in this pass: the slot is not given to a new timer before the next pass has ended.</summary>
    public bool IsRetain { get; set; }

    public int ID { get; private set; } = DelayTimeManager.DEFAULT_ID;

    public bool OneTime { get; private set; }

    public bool IsFree => ID == DelayTimeManager.DEFAULT_ID;

    public void SetData(int id, float timeStep, double endTime, bool isOneTime, Callback? callback)
        => (ID, _timeStep, _endTime, OneTime, OnFinish) = (id, timeStep, endTime, isOneTime, callback);

    public bool IsDue(double currentTime) => !IsFree && currentTime >= _endTime;

    /// <summary>Calls back last: a callback that throws must not be called again for the same time.</summary>
    public void Finish()
    {
        var callback = OnFinish;
        if (OneTime)
            Free();
        else
            _endTime += _timeStep;
        callback?.Invoke();
    }

    public void Stop()
    {
        Free();
        IsRetain = true;
    }

    private void Free() => (ID, OnFinish) = (DelayTimeManager.DEFAULT_ID, null);
}
