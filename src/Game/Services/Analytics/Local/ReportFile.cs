using System;
using System.IO;
using System.Linq;
using System.Text;
using Engine;

namespace Nimbril;

/// <summary>
/// All that would be reported to outside services, as lines of JSON among the logs:
/// <c>{"time":"…","to":"server","event":"PlayLevel","values":{…}}</c>. When the file is full, its older half goes.
/// </summary>
public static class ReportFile
{
    public const int MaxBytes = 512 << 10;

    public static string Path => System.IO.Path.Combine(Game.Current.Host.Folders.Logs, "reports.jsonl");

    public static void Write(string service, string eventName, params AnalyticsParameter[] parameters)
        => Write(service, eventName, JsonHelper.Join(
            parameters.ToDictionary(static parameter => parameter.Name, static object? (parameter) => parameter.Value),
            static value => value is double number && double.IsFinite(number) ? number : JsonHelper.GetJson(value)));

    public static void Write(string service, string eventName, JsonText values)
    {
        var line = Encoding.UTF8.GetBytes(
            JsonHelper.Join("time", Clock.UtcNow.ToString("s") + "Z", "to", service, "event", eventName, "values", values) + "\n");
        if (line.Length > MaxBytes / 2)
        {
            Write(service, eventName[..Math.Min(eventName.Length, 100)], new AnalyticsParameter("tooLong", line.Length));
            return;
        }
        try
        {
            Directory.CreateDirectory(Game.Current.Host.Folders.Logs);
            using var file = new FileStream(Path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite);
            if (file.Length + line.Length > MaxBytes)
                DropOlderHalf(file);
            file.Seek(0, SeekOrigin.End);
            file.Write(line);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // A folder that can't be written costs the reports, not the game. An error in the log would come back here.
        }
    }

    private static void DropOlderHalf(FileStream file)
    {
        var newer = new byte[MaxBytes / 2];
        file.Seek(-newer.Length, SeekOrigin.End);
        file.ReadExactly(newer);
        file.SetLength(0);
        file.Write(newer.AsSpan(Array.IndexOf(newer, (byte)'\n') + 1));
    }
}
