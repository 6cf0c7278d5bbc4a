using Nimbril;

/// <summary>The player's tickets for the parking event; more can be bought while that runs.</summary>
public sealed class UserParkingTicket : UserCounter
{
    public override ItemType ItemType => ItemType.ParkingJamTicket;

    protected override EventID ChangedEvent => EventID.MiniGamesTicketChange;

    protected override int StoredValue => GamePrefs.ParkingJamTickets;

    public override void ClickButton()
    {
        if (!GamePrefs.DuringParkingJam)
            return;
        PathTypeIDWrap.FullPathIDType = PathTypeIDWrap._menuBuyParkingJamTicketPath;
        PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.ParkingJamTicket, BuyTicketSuccess, ReopenPopup,
            static () => ShopLogEvent.SetData(ShopLocationType.RollAndWin, ShopFromType.ParkingJamTicket));
    }

    private void BuyTicketSuccess(ItemData itemData)
    {
        AnalyticsManager.LogBuyItemMenu(itemData);
        AnalyticsManager.LogBuyParkingJamTicket(GamePrefs.ParkingJamCurrentLevel, BuyTicketFromType.Saga);
        ReopenPopup();
    }

    private void ReopenPopup() => GetComponentInParent<BasePopup>(includeInactive: true)?.PlayOpenAnimation();
}
