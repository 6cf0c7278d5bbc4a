using System;

namespace Nimbril;

/// <summary>Plans the reminders that bring the player back: those of the coming weeks once a day, the others when he leaves.</summary>
public sealed partial class NotificationConsole : Singleton<NotificationConsole>
{
    public const string ChannelId = "game_channel0";
    public const string ReminderChannelId = "reminder_channel1";
    public const string NewsChannelId = "news_channel2";

    private bool _isInitialized;
    private bool _updatePendingNotifications;

    public INotificationService Service { get; set; } = new LocalNotifications();

    /// <summary>The system wants the player's permission, and he has not been asked yet.</summary>
    public bool MustAsk => Service.NeedsPermission && !LocalPrefs.HasKey(Configs.KEY_SAVE_REQUEST_NOTIF);

    public void InitNotification()
    {
        _isInitialized = Service.Initialize(
        [
            new(ChannelId, "Default Game Channel", "Generic notifications"),
            new(NewsChannelId, "News Channel", "News feed notifications"),
            new(ReminderChannelId, "Reminder Channel", "Reminder notifications"),
        ]);
        if (!_isInitialized)
            return;
        Service.DismissAll();
        SetupNotif();
        Commit();
    }

    public void RequestAuthorizationForIOS(Callback callback)
    {
        if (!MustAsk)
        {
            callback();
            return;
        }
        Service.RequestPermission(() =>
        {
            LocalPrefs.SetBool(Configs.KEY_SAVE_REQUEST_NOTIF, true);
            callback();
        });
    }

    public void SendNotification(
        int id, string title, string body, DateTime deliveryTime, int? badgeNumber = null, bool reschedule = false,
        string? channelId = null)
    {
        if (!_isInitialized || !GamePrefs.Initialized)
            return;
        Service.Schedule(new Notification(id, title, body, deliveryTime, string.IsNullOrEmpty(channelId) ? ChannelId : channelId,
            Configs.NOTIFICATION_COLOR, badgeNumber, reschedule));
        _updatePendingNotifications = true;
    }

    public void SendNotification(NotificationType id, TextID title, TextID body, DateTime deliveryTime)
        => SendNotification((int)id, TextManager.GetText(title), TextManager.GetText(body), deliveryTime);

    public void CancelPendingNotificationItem(int id)
    {
        Service.Cancel(id);
        _updatePendingNotifications = _isInitialized;
    }

    protected override void OnFrame() => Commit();

    protected override void OnAppPaused(bool paused)
    {
        if (paused)
            OnLeave();
        else
            OnReturn();
    }

    protected override void OnAppQuit() => OnLeave();

    private void Commit()
    {
        if (_updatePendingNotifications)
            Service.Commit();
        _updatePendingNotifications = false;
    }
}
