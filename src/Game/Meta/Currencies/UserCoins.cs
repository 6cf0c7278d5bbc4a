using Nimbril;

/// <summary>The player's coins; a tap leads to the shop.</summary>
public sealed class UserCoins : UserCounter
{
    public override ItemType ItemType => ItemType.Coin;

    protected override EventID ChangedEvent => EventID.CoinsChanged;

    protected override int StoredValue => GamePrefs.Coins;

    public override void ClickButton()
    {
        PathTypeIDWrap.MenuShop();
        ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
        PanelHelper.OpenMainPanel(MainPanelID.ShopIAP);
    }
}
