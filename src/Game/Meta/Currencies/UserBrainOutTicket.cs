using Engine;
using Nimbril;

/// <summary>The player's puzzle tickets. The popup on which it stands makes room while more are bought.</summary>
public sealed class UserBrainOutTicket : UserCounter
{
    public override ItemType ItemType => ItemType.BrainOutTicket;

    protected override EventID ChangedEvent => EventID.BrainOutTicketsChanged;

    protected override int StoredValue => GamePrefs.BrainOutTickets;

    private GameObject? Popup => GetComponentInParent<BasePopup>(includeInactive: true)?.gameObject;

    public override void ClickButton() => PanelHelper.StartClosePopup(Popup,
        () => PanelHelper.ShowPopupBuyBrainOutTicketMainMenu(BuyItemData.BrainOutTicket, BuyBrainOutTicketSuccess, ShowLevelInfo, null));

    private void BuyBrainOutTicketSuccess(ItemData itemData)
    {
        AnalyticsManager.LogRefillBrainOutTicketMainMenu(itemData);
        ShowLevelInfo();
    }

    private void ShowLevelInfo() => PanelHelper.StartOpenPopup(Popup, null);
}
