using Engine;

namespace Nimbril;

/// <summary>Times the steps of a level's tutorial, and reports when each begins and ends.</summary>
public static class AnalyticsParams
{
    private static readonly PerGame<bool> _logTutorialEnabled = new();
    private static readonly PerGame<int> _level = new();
    private static readonly PerGame<float> _playLevelTime = new();
    private static readonly PerGame<string?> _startTutorialType = new();
    private static readonly PerGame<float> _tutorialStartTime = new();

    public static float CurrentTime => Clock.Time;

    public static void Init() => _logTutorialEnabled.Value = RemoteConfig.LogTutorialEnabled;

    /// <summary>A step that is still open is forgotten.</summary>
    public static void OnPlayLevel(LevelType _, int level)
        => (_level.Value, _playLevelTime.Value, _startTutorialType.Value) = (level, CurrentTime, null);

    /// <summary>Ends the step before it.</summary>
    public static void OnStartTutorial(string tutorialType)
    {
        if (!_logTutorialEnabled.Value)
            return;
        OnFinishTutorial();
        (_startTutorialType.Value, _tutorialStartTime.Value) = (tutorialType, CurrentTime);
        AnalyticsManager.LogTutorial(_level.Value, tutorialType, CurrentTime - _playLevelTime.Value, finish: false);
    }

    public static void OnFinishTutorial(string tutorialType)
    {
        if (!_logTutorialEnabled.Value)
            return;
        AnalyticsManager.LogTutorial(_level.Value, tutorialType, CurrentTime - _tutorialStartTime.Value, finish: true);
        _startTutorialType.Value = null;
    }

    /// <summary>Ends the open step, if there is one.</summary>
    public static void OnFinishTutorial()
    {
        if (_startTutorialType.Value is { Length: > 0 } open)
            OnFinishTutorial(open);
    }
}
