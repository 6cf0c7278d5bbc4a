using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// Starts the analytics service, and the remote configuration behind it. Until the service runs, events without parameters wait
/// for it; those with parameters are lost.
/// </summary>
public static partial class AnalyticsServiceManager
{
    private static readonly TimeSpan _sessionTimeout = TimeSpan.FromMinutes(30);

    private static readonly PerGame<IAnalyticsService> _service = new(static () => new LocalAnalytics());
    private static readonly PerGame<IEventAnalytics?> _sink = new();
    private static readonly PerGame<Queue<string>> _pendingEvents = new(static () => new Queue<string>());

    public static IAnalyticsService Service
    {
        get => _service.Value;
        set => _service.Value = value;
    }

    /// <summary>Calls back as <see cref="RemoteConfig.Init"/> does, whether the service starts or not.</summary>
    public static void Init(Callback<bool>? callback, float timeout = -1)
    {
        var game = Game.Current;
        var continueOnMainThread = LocalPrefs.GetBool(RemoteConfig.ContinueOnMainThreadKey);
        if (continueOnMainThread)
            Check();
        else
            Manager.Instance.CallOnUpdate(Check);

        void Check()
        {
            try
            {
                Service.CheckDependencies(isAvailable => game.Post(() => GoOn(isAvailable)));
            }
            catch (Exception fault)
            {
                Log.Warning($"The analytics service did not start: {fault.Message}");
                GoOn(isAvailable: false);
            }
        }

        void GoOn(bool isAvailable)
        {
            try
            {
                if (isAvailable && _sink.Value is null)
                    InitializeService();
            }
            finally
            {
                RemoteConfig.Init(continueOnMainThread, callback, timeout);
            }
        }
    }

    private static void InitializeService()
    {
        Service.SetCrashUserID(Device.Id);
        var sink = _sink.Value = new AnalyticsServiceHelper(Service);
        while (_pendingEvents.Value.TryDequeue(out var eventName))
            sink.LogEvent(eventName);
        Service.EnableCollection(_sessionTimeout);
    }

    public static void LogEvent(string eventName, params AnalyticsParameter[] parameters)
    {
        if (_sink.Value is { } sink)
            sink.LogEvent(eventName, parameters);
        else if (parameters.Length == 0)
            _pendingEvents.Value.Enqueue(eventName);
    }

    public static void LogEvent(string eventName, string name, string value) => LogEvent(eventName, new AnalyticsParameter(name, value));

    public static void LogEvent(string eventName, string name, int value) => LogEvent(eventName, new AnalyticsParameter(name, value));

    public static void LogEvent(string eventName, string name, float value) => LogEvent(eventName, new AnalyticsParameter(name, value));
}
