namespace Nimbril;

/// <summary>Where events go.</summary>
public interface IEventAnalytics
{
    void LogEvent(string eventName, params AnalyticsParameter[] parameters);
}

/// <summary>Hands events to a service that has started.</summary>
public sealed class AnalyticsServiceHelper(IAnalyticsService service) : IEventAnalytics
{
    public void LogEvent(string eventName, params AnalyticsParameter[] parameters) => service.LogEvent(eventName, parameters);
}
