using System;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IShowCurrentCoinInOffer
{
    /// <summary>Without the close button the way to the shop is locked too.</summary>
    void SetActiveButtonClose(bool isActive);

    void SetActiveButtonAdd(bool isActive);
}

public interface ICurrentCoinInOffer : IShowCurrentCoinInOffer, IPool
{
    void OnShow(Callback? onClickButtonHide, Callback? onShowShop);

    void OnHide();
}

/// <summary>The player's coins above an offer, with the way to the shop, and the way back where the offer shows none.</summary>
[PoolTemplate(typeof(ICurrentCoinInOffer), "Popups/CurrentCoinInOffer")]
public sealed class CurrentCoinInOffer : Component, ICurrentCoinInOffer, IBuildsItself, IExhibit
{
    private GameObject _buttonClose = null!;
    private GameObject _buttonAddCoin = null!;
    private Callback? _onClickButtonHide;
    private Callback? _onShowShop;
    private bool _canClose = true;

    public Type PoolType => typeof(ICurrentCoinInOffer);

    public void Build()
    {
        (_buttonAddCoin, _buttonClose) = CurrentCoinInGame.BuildBar(gameObject, ClickAddCoin, ClickButtonClose);
    }

    protected override void OnEnabled() => TopBarFade.Instance.OrNull()?.IsAside = true;

    protected override void OnDisabled() => TopBarFade.Instance.OrNull()?.IsAside = false;

    public void OnShow(Callback? onClickButtonHide, Callback? onShowShop)
    {
        (_onClickButtonHide, _onShowShop) = (onClickButtonHide, onShowShop);
        ShowCloseButton();
        _buttonAddCoin.SetActive(onShowShop is not null);
        transform.SetAsLastSibling();
        PanelHelper.StartOpenPopup(gameObject, null);
    }

    public void OnHide() => PanelHelper.StartClosePopup(gameObject, null);

    public void SetActiveButtonClose(bool isActive)
    {
        _canClose = isActive;
        ShowCloseButton();
        SetActiveButtonAdd(isActive);
    }

    public void SetActiveButtonAdd(bool isActive) => Pellwright.Helper.SetButtonInteract(_buttonAddCoin, isActive);

    public void ClickAddCoin() => _onShowShop?.Invoke();

    public void ClickButtonClose() => _onClickButtonHide?.Invoke();

    public void Exhibit() => OnShow(null, static () => { });

    private void ShowCloseButton() => _buttonClose.SetActive(_canClose && _onClickButtonHide is not null);
}

/// <summary>Gives an offer's popup the coins above it, for as long as it shows.</summary>
public sealed class ShowCurrentCoinInOffer : Component, IOpenPopup, IClosePopup, IShowCurrentCoinInOffer
{
    private ICurrentCoinInOffer? _icurrentCoin;
    private bool _hasAddButton = true;

    private ICurrentCoinInOffer? Bar => _icurrentCoin = _icurrentCoin.OrNull() ?? PanelHelper.GetInstance<ICurrentCoinInOffer>();

    public void OnOpenPopup()
    {
        if (PanelHelper.IsTestPopup)
            return;
        // Two close buttons would be one too many.
        var hasCloseButton = GetComponent<ISetActiveCloseButton>() is { ButtonActiveSelf: true };
        Bar?.OnShow(hasCloseButton ? null : GetComponent<IPopupBehaviour>()!.CloseViaButton, _hasAddButton ? ShowShop : null);
    }

    public void OnClosePopup(bool viaButton)
    {
        if (!PanelHelper.IsTestPopup)
            Bar?.OnHide();
    }

    public void SetActiveButtonClose(bool isActive) => Bar?.SetActiveButtonClose(isActive);

    /// <summary>Only above this popup, from its next opening on: the bar is that of all offers.</summary>
    public void SetActiveButtonAdd(bool isActive) => _hasAddButton = isActive;

    /// <summary>Closes the offer for good, or its close callback would never be called.</summary>
    private void ShowShop() => PanelHelper.StartClosePopup(gameObject, () =>
    {
        GetComponent<IPopupBehaviour>()!.ClosePopup(playAnimation: false);
        ShopLogEvent.SetPlainVisit();
        PanelHelper.OpenMainPanel(MainPanelID.ShopIAP);
    });
}
