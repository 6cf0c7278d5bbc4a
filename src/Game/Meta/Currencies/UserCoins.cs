using Nimbril;

/// <summary>The player's coins; a tap leads to the shop.</summary>
public sealed class UserCoins : UserCounter
{
    public override ItemType ItemType => ItemType.Coin;

    protected override EventID ChangedEvent => EventID.CoinsChanged;

    protected override int StoredValue => GamePrefs.Coins;

    public override void ClickButton()
    {
        ShopLogEvent.SetPlainVisit();
        PanelHelper.OpenMainPanel(MainPanelID.ShopIAP);
    }
}
