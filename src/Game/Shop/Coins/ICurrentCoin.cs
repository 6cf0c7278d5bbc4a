using Nimbril;
using Pellwright;

/// <summary>
/// What shows the player's coins above a popup that takes some. While the shop lies over the popup, its shop button gives
/// way to one that closes the shop.
/// </summary>
public interface ICoinDisplay
{
    void OnShow(Callback? onComplete);

    /// <param name="showShop">For its shop button; without it there is none.</param>
    /// <param name="hideShop">For the button that closes the shop.</param>
    /// <param name="onComplete">Called when it shows.</param>
    void OnShow(Callback? showShop, Callback? hideShop, Callback? onComplete);

    /// <summary>The shop opens.</summary>
    void OnShowShop(Callback? onComplete);

    void OnShopHidden(Callback? onComplete);

    void OnHide(Callback? onComplete);

    /// <summary>Without buttons, for coins that fly to it.</summary>
    /// <param name="callback">Called when they may fly.</param>
    /// <param name="onComplete">Called after that when it showed already.</param>
    void OnShowToCollectCoin(Callback? callback, Callback? onComplete);
}

/// <summary>On a popup: drives the bar for it.</summary>
public interface ICurrentCoinHandler : ICoinDisplay
{
    /// <summary>Presses the bar's button that closes the shop.</summary>
    void OnClickButtonHideShop();
}

/// <summary>The bar itself; there is one a scene.</summary>
public interface ICurrentCoin : ICoinDisplay, IPool
{
    void ClickButtonHideShop();

    /// <summary>For a shop that has one of its own; call it when that opens.</summary>
    void HideCloseButton();
}

/// <summary>Opens and closes the shop for a popup whose player lacks coins.</summary>
public interface IShowShop
{
    bool IsInGame { get; }

    /// <param name="callback">Called when the shop is closed again.</param>
    void OnShowShop(Callback? callback);

    void OnHideShop(Callback? callback);
}
