using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>A group of reminders that the player can switch off in the system's settings.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description);

/// <param name="DeliveryTime">By the device's clock.</param>
/// <param name="Reschedule">It is planned anew if the system drops it while the game runs.</param>
public sealed record Notification(
    int Id, string Title, string Body, DateTime DeliveryTime, string ChannelId, string Color, int? BadgeNumber, bool Reschedule);

/// <summary>The system's service that shows reminders while the game is closed. It calls back on the game's thread.</summary>
public interface INotificationService
{
    /// <summary>Whether the player must be asked first.</summary>
    bool NeedsPermission { get; }

    /// <summary>False where there are no reminders.</summary>
    bool Initialize(IReadOnlyList<NotificationChannel> channels);

    /// <summary>Calls back whatever the player says.</summary>
    void RequestPermission(Callback onAnswered);

    /// <summary>Replaces one with the same id.</summary>
    void Schedule(Notification notification);

    void Cancel(int id);

    void CancelAll();

    /// <summary>Takes away those that have been delivered.</summary>
    void DismissAll();

    /// <summary>Called after a batch of changes; from then on they must outlive the game.</summary>
    void Commit();
}
