using System;
using Engine;

namespace Nimbril;

/// <summary>Where events go.</summary>
public interface IEventAnalytics
{
    void LogEvent(string eventName, params AnalyticsParameter[] parameters);
}

/// <summary>Hands events to a service that has started. One that it refuses is lost, and nothing else: not what was paid for.</summary>
public sealed class AnalyticsServiceHelper(IAnalyticsService service) : IEventAnalytics
{
    public void LogEvent(string eventName, params AnalyticsParameter[] parameters)
    {
        try
        {
            service.LogEvent(eventName, parameters);
        }
        catch (Exception fault)
        {
            Log.Warning($"The analytics service refuses {eventName}: {fault.Message}");
        }
    }
}
