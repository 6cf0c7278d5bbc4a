using Engine;
using Nimbril;

/// <summary>Timers for components: started and stopped by their owner, by the id or all at once.</summary>
public static class Service
{
    public static int AddDelayTime(Component owner, float timeStep, Callback? callback, bool isOneTime)
        => DelayTimeManager.Instance.AddDelayTime(owner, timeStep, isOneTime, callback);

    public static void StopDelayTime(Component owner, int id)
    {
        if (DelayTimeManager.Active)
            DelayTimeManager.Instance.StopDelay(owner, id);
    }

    public static void StopAllDelayTimes(Component owner)
    {
        if (DelayTimeManager.Active)
            DelayTimeManager.Instance.StopAllDelays(owner);
    }
}
