using Nimbril;

/// <summary>One timer slot of <see cref="DelayTimeManager"/>.</summary>
public sealed class DelayTimeObject
{
    private float _timeStep;
    private float _endTime;

    public Callback? OnFinish { get; private set; }

    /// <summary>Stopped in this pass: the slot is not given to a new timer before the next pass has ended.</summary>
    public bool IsRetain { get; set; }

    public int ID { get; private set; } = DelayTimeManager.DEFAULT_ID;

    public bool OneTime { get; private set; }

    public bool IsFree => ID == DelayTimeManager.DEFAULT_ID;

    public void SetData(int id, float timeStep, float endTime, bool isOneTime, Callback? callback)
        => (ID, _timeStep, _endTime, OneTime, OnFinish) = (id, timeStep, endTime, isOneTime, callback);

    /// <summary>Calls back when due; true when the timer has thereby ended.</summary>
    public bool CheckEndTime(float currentTime)
    {
        if (currentTime < _endTime)
            return false;
        var id = ID;
        OnFinish?.Invoke();
        if (ID != id)
            return false;
        if (!OneTime)
        {
            _endTime += _timeStep;
            return false;
        }
        Free();
        return true;
    }

    public void Stop()
    {
        Free();
        IsRetain = true;
    }

    private void Free() => (ID, OnFinish) = (DelayTimeManager.DEFAULT_ID, null);
}
