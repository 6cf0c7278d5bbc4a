using Engine;

namespace Nimbril;

/// <summary>Lays the shop over the scene while its popup steps aside.</summary>
public sealed class ShowShopInGame : Component, IShowShop
{
    private GameObject? _popupShopObject;
    private Callback? _onClosed;

    public bool IsInGame => true;

    public void OnShowShop(Callback? callback)
    {
        if (PanelFourOffer.IsInsteadOfShop && Configs.HasWeekendOffer && PanelHelper.GetInstance<IWeekendOffer>() is { } offer)
        {
            offer.DisableButtonClose(canClose: true);
            _popupShopObject = offer.gameObject;
        }
        else
        {
            _popupShopObject = PanelHelper.GetInstanceOr<IShopInGame>(callback)?.gameObject;
        }
        if (_popupShopObject is null)
            return;
        _onClosed = callback;
        PanelHelper.StartOpenPopup(_popupShopObject, null);
    }

    /// <summary>In front of all but the coin bar, which has the way back.</summary>
    internal static void BringToFront(Transform shop)
    {
        shop.SetAsLastSibling();
        PanelHelper.GetInstance<ICurrentCoin>(autoSpawn: false)?.transform.SetAsLastSibling();
    }

    public void OnHideShop(Callback? callback)
    {
        var onClosed = _onClosed + callback;
        _onClosed = null;
        PanelHelper.StartClosePopup(_popupShopObject, onClosed);
        PanelHelper.LogShopEvent(_popupShopObject);
    }
}
