using System;
using Engine;
using Nimbril;
using Pellwright;

public interface IBuyTicketMainMenu : IReffillItem;

/// <summary>Refills the tickets for the adventure; also after a lost one, where only the coin bar shows the coins.</summary>
[Popup(typeof(IBuyTicketMainMenu))]
public sealed class PopuplBuyTicketMainMenu : BasePopupRefill, IBuyTicketMainMenu
{
    public override int CurrentItem => GamePrefs.Tickets;

    public override bool HasFree => GamePrefs.FreeTicketVideoEnabled;

    public override ItemType RefillItemType => ItemType.Ticket;

    public override DateTime? FreeItemNextTime => GamePrefs.FreeTicketNextTime;

    public override int OldPrice => Configs.RefillTicketOldCoin;

    public override ColorType TextNumberColor => ColorType.Purple;

    public override TextID TextTitle => TextID.Title_Buy_Tickets;

    public override TextID TextDescription => TextID.Text_Next_ticket;

    protected override int MaxItem => Configs.MaxTickets;

    protected override int RefillPrice => Configs.RefillTicketCoin;

    protected override void Build(GameObject popup) => base.Build(popup.With<ShowCurrentCoinHandler>());

    public override void OnSetNextTimeFreeVideo() => GamePrefs.NextVideoAdventureTicket();
}
