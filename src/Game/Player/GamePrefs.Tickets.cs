/*
 * Counts two kinds of ticket: free ones that refill with time, and extra ones that take up room
 * under the same cap. Reading FreeTickets or Tickets first credits what is due through
 * UpdateFreeTickets, while TotalTickets and the underscore properties read without that.
 * RemoveTicket notes which kind it took, and RefundTicket relies on those notes to give the same
 * kind back.
 */
using System;
using Engine;

namespace Nimbril;

/// <content>Tickets for the adventure. They work like lives.</content>
public static partial class GamePrefs
{
    private static readonly PerGame<bool> _isRemovedTicket = new();
    private static readonly PerGame<bool> _isRemovedExtraTicket = new();

    public static int _FreeTickets { get => UserData.FreeTickets; set => UserData.FreeTickets = value; }
    public static int _ExtraTickets { get => UserData.ExtraTickets; set => UserData.ExtraTickets = value; }

    public static DateTime? FreeTicketNextTime { get => UserData.FreeTicketNextTime; set => UserData.FreeTicketNextTime = value; }
    public static bool FreeTicketVideoEnabled => false;

    /// <summary>
    /// Holding an extra ticket is enough, whatever the player's level. While this is false no free
    /// tickets are credited.
    /// </summary>
    public static bool TicketUnlocked
        => IsFunctionUnlocked(UnlockFunctionType.Adventure) || LevelUnlockFunctionScriptableObject.AdventureUnlocked || _ExtraTickets > 0;

    /// <summary>
    /// The setter stores first and refills afterwards, so that the timer starts when the count
    /// drops below the cap and is cleared when it reaches it.
    /// </summary>
    public static int FreeTickets
    {
        get
        {
            UpdateFreeTickets();
            return _FreeTickets;
        }
        set
        {
            _FreeTickets = value;
            UpdateFreeTickets();
        }
    }

    /// <summary>
    /// The stored number may be negative, but reads as 0. A change also moves the cap of the free
    /// tickets, hence the refill after it.
    /// </summary>
    public static int ExtraTickets
    {
        get => Math.Max(0, _ExtraTickets);
        set
        {
            _ExtraTickets = value;
            UpdateFreeTickets();
        }
    }

    /// <summary>As of the last refill.</summary>
    public static int TotalTickets => _FreeTickets + ExtraTickets;

    public static int Tickets
    {
        get
        {
            UpdateFreeTickets();
            return TotalTickets;
        }
    }

    public static bool HasTicket => Tickets > 0;

    public static bool FullTicket => Tickets >= Configs.MaxTickets;

    public static void UpdateFreeTickets()
    {
        if (!TicketUnlocked)
            return;
        // Properties can't be passed by reference, so count and time go through locals and are
        // written back together.
        var (tickets, next) = (_FreeTickets, FreeTicketNextTime);
        // With a maximum of 5 and 2 extra tickets, free ones refill only up to 3. If the extra
        // ones reach the maximum, the cap is 0 or less and the timer is cleared.
        Refill.Update(ref tickets, ref next, Configs.MaxTickets - ExtraTickets, Configs.FreeTicketSeconds);
        (_FreeTickets, FreeTicketNextTime) = (tickets, next);
    }

    public static void AddExtraTickets(int tickets, bool broadcastEvent = AddBroadcastEvent)
    {
        ExtraTickets += tickets;
        Broadcast(EventID.TicketsChanged, TotalTickets, broadcastEvent);
    }

    public static void RemoveTicket()
    {
        // Extra tickets go first. The kind is noted before anything is taken, since the count may
        // be 0 afterwards.
        _isRemovedExtraTicket.Value = ExtraTickets > 0;
        // Reading FreeTickets refills, so the raw count used for the subtraction below is up to
        // date.
        _isRemovedTicket.Value = _isRemovedExtraTicket.Value || FreeTickets > 0;
        if (!_isRemovedTicket.Value)
            return;
        if (_isRemovedExtraTicket.Value)
            ExtraTickets--;
        else
            FreeTickets = _FreeTickets - 1;
        Messenger.Broadcast(EventID.TicketsChanged, TotalTickets);
    }

    /// <summary>Gives back the ticket that <see cref="RemoveTicket"/> took, once.</summary>
    public static void RefundTicket()
    {
        if (!_isRemovedTicket.Value)
            return;
        // Cleared before giving back, so a second call does nothing.
        _isRemovedTicket.Value = false;
        // Taken before the refill that reading Tickets sets off, so a ticket credited by time is
        // announced too.
        var before = TotalTickets;
        // An extra ticket comes back even above the maximum; a free one is dropped if the tickets
        // have filled up meanwhile.
        if (_isRemovedExtraTicket.Value)
            ExtraTickets++;
        else if (Tickets < Configs.MaxTickets)
            FreeTickets = _FreeTickets + 1;
        if (_isRemovedExtraTicket.Value || TotalTickets != before)
            Messenger.Broadcast(EventID.TicketsChanged, TotalTickets);
    }
}
