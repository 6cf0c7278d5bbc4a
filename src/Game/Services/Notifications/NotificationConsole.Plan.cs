using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <content>Which reminder comes when.</content>
public sealed partial class NotificationConsole
{
    // Hours of the day.
    private const int HoursDaily = 12;
    private const int HoursComeback = 10;
    private const int HoursFullLive = 20;
    private const int HoursChallenge = 6;

    // Hours after the player has left.
    private const int ComeBackAfter = 6;
    private const int MaxLevelAfter = 2;
    private const int FirstDayAfter = 8;

    // Days from today. The daily reminders come less often the longer he stays away.
    private static readonly int[] _dayChallenges = [3, 5, 7, 9];
    private static readonly int[] _dayDailies = [1, 2, 3, 4, 7, 10, 13, 16, 19, 24, 29, 34, 39, 44, 49, 54, 59, 64];

    /// <summary>The first-day reminder is planned, and the player has not come back since.</summary>
    private bool _isNewUser;

    private static DateTime GetDateTime(int day, int hour) => TimeHelper.CurrentDateTime.Date.AddDays(day).AddHours(hour);

    private static DateTime InHours(int hours) => TimeHelper.CurrentDateTime.AddHours(hours);

    private void SetupNotif()
    {
        var (today, planned) = (TimeHelper.CurrentDateTime.Date, LocalPrefs.InDayFirstOpen);
        if (!GamePrefs.Initialized || planned == today)
            return;
        LocalPrefs.InDayFirstOpen = today;
        if (planned is not null)
            Service.CancelAll();
        SetupNotificationFullLive();
        SetupComebackReward();
        SetupNotificationRushReady();
        SetDaily();
    }

    public void SetupNotificationFullLive()
    {
        if (!GamePrefs.LifeUnlocked)
            return;
        SendNotification(NotificationType.FullLive, TextID.Title_Notif_Fulllife, TextID.Message_Notif_Fulllife,
            GetDateTime(1, HoursFullLive));
    }

    public void SetupComebackReward() => PlanDays(NotificationType.ComebackReward, Configs.dayComeback, HoursComeback, SetupComebackReward);

    public void SetupComebackReward(int id, DateTime date)
        => SendNotification((NotificationType)id, TextID.title_notification_comebackreward, TextID.message_notification_comebackreward,
            date);

    public void SetupNotificationRushReady()
    {
        if (GamePrefs.RushEndTime is not null)
            PlanDays(NotificationType.RushReady, _dayChallenges, HoursChallenge, SetRushReady);
    }

    public void SetRushReady(int id, DateTime date)
        => SendNotification((NotificationType)id, TextID.Title_Notif_Rushready, TextID.Message_Notif_Rushready, date);

    public void SetDaily()
    {
        UserData.DailyNotificationShowTime = GetDateTime(_dayDailies[0], HoursDaily);
        PlanDays(NotificationType.Daily, _dayDailies, HoursDaily, SetupDailyNotification);
    }

    /// <summary>Its title is drawn from a list, and its message stands at the same place of another.</summary>
    public void SetupDailyNotification(int id, DateTime date)
    {
        var titles = TextManager.GetText(TextID.Title_Notif_Daily).Split('|');
        var messages = TextManager.GetText(TextID.Message_Notif_Daily).Split('|');
        var pair = Chance.Effects.Range(0, Math.Min(titles.Length, messages.Length));
        SendNotification(id, titles[pair], messages[pair], date);
    }

    private static void PlanDays(NotificationType firstId, IReadOnlyList<int> days, int hour, Action<int, DateTime> schedule)
    {
        for (var i = 0; i < days.Count; i++)
            schedule((int)firstId + i, GetDateTime(days[i], hour));
    }

    private void OnLeave()
    {
        if (!_isInitialized)
            return;
        SetupNotification5Minutes();
        SetupNotificationMaxLevel5Minutes();
        SetupNotificationFirstDay();
        Commit();
    }

    public void SetupNotification5Minutes()
        => SendWhileLevelsRemain(NotificationType.FiveMinutesQuitted, TextID.title_notification_quitgame,
            TextManager.GetText(TextID.message_notification_quitgame), ComeBackAfter);

    public void SetupNotificationMaxLevel5Minutes()
        => SendWhileLevelsRemain(NotificationType.MaxLevelQuitted, TextID.title_notification_maxlevel,
            TextManager.GetText(TextID.message_notification_maxlevel, GamePrefs.MaxLevel), MaxLevelAfter);

    public void SetupNotificationFirstDay()
    {
        if (!LocalPrefs.NewUser)
            return;
        (_isNewUser, LocalPrefs.NewUser) = (true, false);
        SendNotification(NotificationType.FirstDay, TextID.title_notification_firstday, TextID.message_notification_firstday,
            InHours(FirstDayAfter));
    }

    private void SendWhileLevelsRemain(NotificationType id, TextID title, string body, int hours)
    {
        if (GamePrefs.MaxLevel < Configs.MAX_LEVEL)
            SendNotification((int)id, TextManager.GetText(title), body, InHours(hours));
        else
            CancelPendingNotificationItem((int)id);
    }

    private void OnReturn()
    {
        if (_isNewUser)
            LocalPrefs.NewUser = true;
        _isNewUser = false;
    }
}
