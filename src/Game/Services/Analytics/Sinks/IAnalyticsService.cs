using System;

namespace Nimbril;

/// <summary>The outside service for analytics and crash reports.</summary>
public interface IAnalyticsService
{
    /// <summary>Tells once, on any thread, whether the service can run on this device.</summary>
    void CheckDependencies(Action<bool> onChecked);

    /// <summary>Errors don't end the game: a service hears of them through <see cref="Engine.Game.Logged"/>.</summary>
    void SetCrashUserID(string userID);

    void EnableCollection(TimeSpan sessionTimeout);

    void LogEvent(string eventName, params AnalyticsParameter[] parameters);
}

/// <summary>A name with a text, a whole number or a fraction.</summary>
public readonly record struct AnalyticsParameter
{
    public AnalyticsParameter(string name, string value) => (Name, Value) = (name, value);

    public AnalyticsParameter(string name, long value) => (Name, Value) = (name, value);

    public AnalyticsParameter(string name, double value) => (Name, Value) = (name, value);

    public string Name { get; }

    public object Value { get; }
}
