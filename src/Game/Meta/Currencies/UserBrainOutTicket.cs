using Nimbril;

/// <summary>The player's puzzle tickets. The popup on which it stands makes room while more are bought.</summary>
public sealed class UserBrainOutTicket : UserCounter
{
    public override ItemType ItemType => ItemType.BrainOutTicket;

    protected override EventID ChangedEvent => EventID.BrainOutTicketsChanged;

    protected override int StoredValue => GamePrefs.BrainOutTickets;

    private BasePopup? Popup => GetComponentInParent<BasePopup>(includeInactive: true);

    public override void ClickButton() => PanelHelper.StartClosePopup(Popup?.gameObject,
        () => PanelHelper.ShowPopupBuyBrainOutTicketMainMenu(BuyItemData.BrainOutTicket, BuyBrainOutTicketSuccess, ShowLevelInfo,
            () => Popup?.ClosePopup(playAnimation: false)));

    private void BuyBrainOutTicketSuccess(ItemData itemData)
    {
        AnalyticsManager.LogRefillBrainOutTicketMainMenu(itemData);
        ShowLevelInfo();
    }

    private void ShowLevelInfo() => PanelHelper.StartOpenPopup(Popup?.gameObject, null);
}
