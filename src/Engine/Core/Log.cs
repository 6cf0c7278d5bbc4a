using System.Collections.Generic;

namespace Engine;

public enum LogLevel
{
    Debug,
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>The running game's log. Hosts write it to the console and a file; tests read it.</summary>
public static class Log
{
    public static void Debug(string text) => Write(LogLevel.Debug, text);

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>The last lines, the oldest first.</summary>
    public static IReadOnlyCollection<LogLine> Recent => Game.Current.LogLines;

    private static void Write(LogLevel level, string text) => Game.Current.WriteLog(new LogLine(level, text));
}
