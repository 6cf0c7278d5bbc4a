using Engine;

namespace Nimbril;

/// <summary>More ways to write to the game's log.</summary>
public static class LogExtensions
{
    extension(Log)
    {
        public static void Debug(object? message) => Log.Debug($"{message}");

        public static void Warning(object? message) => Log.Warning($"{message}");

        public static void Error(object? message) => Log.Error($"{message}");

        public static void Debug(string format, params object?[] args) => Log.Debug(string.Format(format, args));

        public static void Warning(string format, params object?[] args) => Log.Warning(string.Format(format, args));

        public static void Error(string format, params object?[] args) => Log.Error(string.Format(format, args));

        public static void DebugFormat(string format, params object?[] args) => Log.Debug(string.Format(format, args));

        public static void Todo(object? message) => Log.Warning($"TODO: {message}");

        public static void Todo(string format, params object?[] args)
            => Log.Warning("TODO: " + (args.Length == 0 ? format : string.Format(format, args)));

        /// <summary>A value as it stands in a log: texts in quotes, records and lists as they are.</summary>
        public static object GetLog(object? value) => value switch
        {
            null => "(null)",
            string and ['{' or '[', ..] => value,
            string => $"\"{value}\"",
            _ => value,
        };

        public static string GetLog(string label, string paramName, object? paramValue)
            => $"{label}: {paramName}=<b>{Log.GetLog(paramValue)}</b>";

        public static string GetLog(
            string label, string paramName, object? paramValue, string paramName2, object? paramValue2)
            => $"{Log.GetLog(label, paramName, paramValue)}, {paramName2}=<b>{Log.GetLog(paramValue2)}</b>";
    }
}
