using Engine;

namespace Nimbril;

/// <summary>Tells the engine's own analytics of purchases, whatever the switches of the other services say.</summary>
public sealed class VantorAnalyticsCustomEvent : Singleton<VantorAnalyticsCustomEvent>
{
    private const float UpdateInterval = 1;

    private double _lastInterval;

    protected override void OnStarted() => _lastInterval = Clock.RealTime;

    protected override void OnFrame()
    {
        if (_lastInterval + UpdateInterval < Clock.RealTime)
            _lastInterval = Clock.RealTime;
    }

    public void LogEventIAP(TypeIAP typeIAP)
        => ReportFile.Write("engine", $"{typeIAP}", new("time", (long)_lastInterval), new("current_level", GamePrefs.CurrentLevel),
            new("max_level", GamePrefs.MaxLevel), new("scene", MainGame.Active ? "MainGame" : "MainMenu"), new("version", Device.Version));
}
