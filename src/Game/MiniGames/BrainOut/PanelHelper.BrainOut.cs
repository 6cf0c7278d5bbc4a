using Nimbril;

/// <content>The ways into a puzzle.</content>
public static partial class PanelHelper
{
    /// <summary>From the home screen: the next puzzle's popup, whose Play leaves for the board.</summary>
    public static void ShowNextBrainOut(Callback? onClose) => ShowBrainOut(static _ =>
    {
        MainGame.LevelType = LevelType.BrainOut;
        LoadMainGame();
    }, onClose);

    /// <summary>Sells puzzle tickets, in a level or on the home screen. Only one of the callbacks is called.</summary>
    /// <param name="onLeave">Called when the player leaves for the shop's page.</param>
    public static void ShowNoMoreTicket(Callback onSuccess, Callback? onCancel, Callback? onLeave = null)
    {
        if (MainGame.Active)
        {
            ShowPopupBuyItemByCoin(BuyItemData.BrainOutTicket, item =>
            {
                AnalyticsManager.LogRefillBrainOutTicketInGame(item);
                onSuccess();
            }, onCancel, onShowShop: null, hasVideo: true);
            return;
        }
        PathTypeIDWrap.MenuRefillBrainOutTicket();
        ShowPopupBuyBrainOutTicketMainMenu(BuyItemData.BrainOutTicket, item =>
        {
            AnalyticsManager.LogRefillBrainOutTicketMainMenu(item);
            onSuccess();
        }, onCancel, onLeave);
    }
}
