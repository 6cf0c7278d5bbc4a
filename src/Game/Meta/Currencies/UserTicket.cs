using System;
using Nimbril;

/// <summary>The player's tickets for the adventure.</summary>
public sealed class UserTicket : UserRefillCounter
{
    public override ItemType ItemType => ItemType.Ticket;

    protected override EventID ChangedEvent => EventID.TicketsChanged;

    protected override int StoredValue => GamePrefs.Tickets;

    protected override DateTime? NextTime => GamePrefs.FreeTicketNextTime;

    public override void ClickButton()
    {
        PathTypeIDWrap.MenuRefillTicket();
        PanelHelper.ShowRefillAdventureTicket<IBuyTicketMainMenu>(SceneID.MainMenu, null, null);
    }
}
