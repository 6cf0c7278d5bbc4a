using System;
using System.Collections.Generic;
using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace Nimbril;

/// <summary>Stands in for the system's reminders: it keeps the plan in a file, and shows none.</summary>
public sealed partial class LocalNotifications : INotificationService
{
    private IReadOnlyList<NotificationChannel> _channels = [];
    private List<Notification> _planned = [];

    public static string Path => System.IO.Path.Combine(Game.Current.Host.Folders.Settings, "reminders.json");

    public IReadOnlyList<Notification> Planned => _planned;

    public bool NeedsPermission => false;

    public bool Initialize(IReadOnlyList<NotificationChannel> channels)
    {
        _channels = channels;
        try
        {
            _planned = File.Exists(Path) ? JsonSerializer.Deserialize(File.ReadAllBytes(Path), Json.Default.Plan)?.Reminders ?? [] : [];
            _planned.RemoveAll(static notification => notification is null);
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The planned reminders can't be read: {fault.Message}");
        }
        return true;
    }

    public void RequestPermission(Callback onAnswered) => onAnswered();

    public void Schedule(Notification notification)
    {
        Cancel(notification.Id);
        _planned.Add(notification);
    }

    public void Cancel(int id) => _planned.RemoveAll(notification => notification.Id == id);

    public void CancelAll() => _planned.Clear();

    public void DismissAll() => _planned.RemoveAll(static notification => notification.DeliveryTime <= Clock.Now);

    public void Commit() => SafeFile.Write(Path, JsonSerializer.SerializeToUtf8Bytes(new Plan(_channels, _planned), Json.Default.Plan));

    private sealed record Plan(IReadOnlyList<NotificationChannel> Channels, List<Notification>? Reminders);

    [JsonSerializable(typeof(Plan))]
    [JsonSourceGenerationOptions(WriteIndented = true)]
    private sealed partial class Json : JsonSerializerContext;
}
