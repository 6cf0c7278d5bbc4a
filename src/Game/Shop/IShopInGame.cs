using Nimbril;
using Pellwright;

/// <summary>The shop as a popup, for a player who is in a level.</summary>
public interface IShopInGame : IPopup;

/// <content>The way to the shop from a level.</content>
public static partial class PanelHelper
{
    public static void OpenShopIngame(Callback? onCloseShop) => OpenPopup<IShopInGame>(onCloseShop);
}
