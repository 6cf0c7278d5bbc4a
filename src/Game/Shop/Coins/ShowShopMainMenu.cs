using Engine;

namespace Nimbril;

/// <summary>Turns to the shop's page of the home screen. There is no way back to the popup, so the callbacks are not called.</summary>
public sealed class ShowShopMainMenu : Component, IShowShop
{
    public bool IsInGame => false;

    public void OnShowShop(Callback? callback) => PanelHelper.OpenMainPanel(MainPanelID.ShopIAP);

    public void OnHideShop(Callback? callback) { }
}
