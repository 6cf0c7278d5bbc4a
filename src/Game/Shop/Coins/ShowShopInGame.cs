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
        _popupShopObject = PanelHelper.GetInstanceOr<IShopInGame>(callback)?.gameObject;
        if (_popupShopObject is null)
            return;
        _onClosed = callback;
        PanelHelper.StartOpenPopup(_popupShopObject, null);
    }

    public void OnHideShop(Callback? callback)
    {
        var onClosed = _onClosed + callback;
        _onClosed = null;
        PanelHelper.StartClosePopup(_popupShopObject, onClosed);
        PanelHelper.LogShopEvent(_popupShopObject);
    }
}
