using System;
using Engine;

namespace Nimbril;

/// <summary>Stands in for the analytics service: its events, and the errors of the log as crash reports, go to a file.</summary>
public sealed class LocalAnalytics : IAnalyticsService
{
    public void CheckDependencies(Action<bool> onChecked) => onChecked(true);

    public void SetCrashUserID(string userID) => Game.Current.Logged += line =>
    {
        if (line.Level == LogLevel.Error)
            ReportFile.Write("crashes", "Error", new("user", userID), new("text", line.Text));
    };

    public void EnableCollection(TimeSpan sessionTimeout) { }

    public void LogEvent(string eventName, params AnalyticsParameter[] parameters) => ReportFile.Write("analytics", eventName, parameters);
}
