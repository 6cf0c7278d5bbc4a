using System;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Pellwright;

/// <inheritdoc cref="ICurrentCoin"/>
[PoolTemplate(typeof(ICurrentCoin), "Popups/CurrentCoin")]
public sealed class CurrentCoinInGame : Component, ICurrentCoin, IBuildsItself, IExhibit
{
    private const float durationScaleButton = 0.15f;

    private GameObject _closeObject = null!;
    private GameObject _buttonShop = null!;
    private Callback? _onClickButtonShowShop;
    private Callback? _onClickButtonHideShop;

    public Type PoolType => typeof(ICurrentCoin);

    private IPopupAnimation Animation => GetComponent<IPopupAnimation>()!;

    public void Build()
    {
        (_buttonShop, _closeObject) = BuildBar(gameObject, ClickButtonShowShop, ClickButtonHideShop);
        _closeObject.SetActive(false);
    }

    internal static (GameObject Shop, GameObject Close) BuildBar(GameObject bar, Action onShop, Action onClose)
    {
        // Beside the popup in a wide window, where that reaches higher.
        var pill = bar.With<WideFrame>().Hidden().With<PopupAnimation>().Moving(PopupClips.Slide).Stretched()
            .RectChild("Pill").Image("ui/pill").Sized(270, 64)
            .Placed(static pill => pill.Anchored(Anchor.Top, 0, -26), static pill => pill.Anchored(Anchor.TopRight, -160, -26));
        var number = pill.RectChild("Number").Stretched(66, 0, 66, 0).Text("0", 32, UIFactory.GetTextMeshMaterial(ColorType.Non));
        pill.RectChild("Icon").Image("icons/icon-coin").Sized(76, 76).Anchored(Anchor.Left, -16, 0).Collects(ItemType.Coin);
        pill.With<UserCoins>(coins => coins.TextNumber = number);
        return (SmallButton(pill, "ShopButton", ColorType.Green, "icons/icon-plus", onShop).Anchored(Anchor.Right, 10, 0),
            SmallButton(pill, "CloseShopButton", ColorType.Red, "icons/icon-close", onClose).Anchored(Anchor.Right, 80, 0));
    }

    private static GameObject SmallButton(GameObject pill, string name, ColorType color, string icon, Action onClick)
    {
        var button = pill.IconButton(name, color, icon, onClick).Sized(60, 60);
        button.GetComponent<ISetButtonIconText>()!.IconButton!.Sized(40, 40);
        return button;
    }

    protected override void OnEnabled() => MakeRoom(isShown: true);

    protected override void OnDisabled() => MakeRoom(isShown: false);

    /// <summary>In an upright window the bar stands where the goal does, and the top bar of the home screen.</summary>
    private static void MakeRoom(bool isShown)
    {
        TargetController.Instance.OrNull()?.IsAside = isShown;
        TopBarFade.Instance.OrNull()?.IsAside = isShown;
    }

    public void OnShow(Callback? showShop, Callback? hideShop, Callback? onComplete)
    {
        (_onClickButtonShowShop, _onClickButtonHideShop) = (showShop, hideShop);
        _buttonShop.SetActive(showShop is not null);
        transform.SetAsLastSibling();
        if (Animation.IsOpen)
        {
            SetActiveButtonShowShop(onComplete);
            return;
        }
        SetShopButton(isUsable: true);
        _closeObject.SetActive(false);
        Animation.OnOpen(onComplete);
    }

    public void OnShow(Callback? onComplete) => Animation.OnOpen(onComplete);

    public void OnShowShop(Callback? onComplete) => Animation.OnOpen(() => SetActiveButtonCloseShop(onComplete));

    public void OnShopHidden(Callback? onComplete) => SetActiveButtonShowShop(onComplete);

    public void OnShowToCollectCoin(Callback? callback, Callback? onComplete)
    {
        SetShopButton(isUsable: false);
        if (Animation.IsOpen)
        {
            HideButtonClose(callback + onComplete);
            return;
        }
        _closeObject.SetActive(false);
        _buttonShop.SetActive(false);
        transform.SetAsLastSibling();
        Animation.OnOpen(callback);
    }

    public void OnHide(Callback? onComplete) => Animation.OnClose(onComplete);

    public void ClickButtonShowShop() => SetActiveButtonCloseShop(_onClickButtonShowShop);

    public void ClickButtonHideShop() => SetActiveButtonShowShop(_onClickButtonHideShop);

    public void HideCloseButton() => _closeObject.SetActive(false);

    private void SetActiveButtonCloseShop(Callback? callback)
    {
        SetShopButton(isUsable: false);
        _closeObject.transform.LocalScale = new Vector3(0, 0, 1);
        _closeObject.SetActive(true);
        _closeObject.ScaleTo(1, durationScaleButton);
        callback?.Invoke();
    }

    private void SetActiveButtonShowShop(Callback? callback) => HideButtonClose(() =>
    {
        SetShopButton(isUsable: true);
        callback?.Invoke();
    });

    private void HideButtonClose(Callback? callback)
    {
        if (!_closeObject.ActiveInHierarchy)
        {
            _closeObject.SetActive(false);
            callback?.Invoke();
            return;
        }
        _closeObject.ScaleTo(0, durationScaleButton, UserInput.HoldUntil(this, () =>
        {
            _closeObject.SetActive(false);
            callback?.Invoke();
        }));
    }

    private void SetShopButton(bool isUsable) => Pellwright.Helper.SetButtonInteract(_buttonShop, isUsable);

    public void Exhibit() => OnShow(static () => { }, null, null);
}
