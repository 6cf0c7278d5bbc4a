using System;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Nimbril;

/// <summary>Stands in for the analytics service: its events, and the errors of the log as crash reports, go to a file.</summary>
public sealed class LocalAnalytics : IAnalyticsService
{
    public void CheckDependencies(Action<bool> onChecked) => onChecked(true);

    public void SetCrashUserID(string userID) => Game.Current.Logged += line =>
    {
        if (line.Level == LogLevel.Error)
            ReportFile.Write("crashes", "Error", new("user", Disguise(userID)), new("text", line.Text));
    };

    public void EnableCollection(TimeSpan sessionTimeout) { }

    public void LogEvent(string eventName, params AnalyticsParameter[] parameters) => ReportFile.Write("analytics", eventName, parameters);

    /// <summary>The id itself would log in to the account, and reports are passed on.</summary>
    private static string Disguise(string userID) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(userID)))[..16];
}
