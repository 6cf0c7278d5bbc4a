using Nimbril;
using Pellwright;

public interface IPopupRefillItem : IPopup
{
    void OnShow(Callback<ItemData>? onSuccess, Callback? onWatchAds, Callback? onCancel);
}

/// <summary>The base for a refill that takes no coins; those that do derive from <see cref="BasePopupRefill"/>.</summary>
public abstract class PopupRefillItem : BasePopupHasTitle, IPopupRefillItem
{
    public abstract void OnShow(Callback<ItemData>? onSuccess, Callback? onWatchAds, Callback? onCancel);
}
