using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The shop over a level. It is gone during a purchase, and comes back only when nothing was bought.</summary>
[Popup(typeof(IShopInGame))]
public sealed class PopupShopInGame : BasePopup, IShopInGame, IEmitStartBuyItem
{
    private const float DelayTime = 0.2f;
    private const float FirstPosition = 0.5f;

    private ShopIAP _shop = null!;

    /// <summary>A purchase is under way. If it fails, the player finds the list as he left it.</summary>
    private bool _isBuying;

    protected override AudioClip? OpenPopupSound => SoundFactory.ShowPopupCommon;

    private ICurrentCoinHandler CoinBar => GetComponent<ICurrentCoinHandler>()!;

    /// <summary>It doesn't stand in for another popup, so there is no coin bar to go back by.</summary>
    private bool IsOnItsOwn => GetComponent<IPopupBehaviour>()!.IsOpened;

    protected override void Build(GameObject popup)
    {
        var panel = popup.With<ShowCurrentCoinHandler>().Panel(660, 1000).Anchored(Anchor.Center, 0, -40);
        _shop = popup.AddComponent<ShopIAP>();
        _shop.Build(panel.RectChild("List").Stretched(14, 18, 14, 28));
        panel.Ribbon(TextID.Title_Shop, margin: 95);
        panel.IconButton("CloseButton", ColorType.Red, "icons/icon-close", Leave).Sized(76, 78).Anchored(Anchor.TopRight, 14, 20)
            .OnEscape();
        popup.With<ShopLogEvent>();
    }

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        OpenPopup();
    }

    public override void OnOpenPopup()
    {
        _shop.InitData();
        Configs.ExpandShop = false;
        Layout.Rebuild(_shop.ScrollRect.Content!);
        _shop.ScrollRect.VerticalPosition = FirstPosition;
        _shop.ScrollToTop(DelayTime);
        ShowShopInGame.BringToFront(transform);
        // Two close buttons would be one too many.
        PanelHelper.GetInstance<ICurrentCoin>(autoSpawn: false)?.HideCloseButton();
    }

    public override void OnCloseComplete()
    {
        if (!_isBuying)
            _shop.SetCollapseItems();
    }

    public void OnBuyItem(Callback proceed)
    {
        _isBuying = true;
        CoinBar.OnHide(() => PlayCloseAnimationCallback(proceed));
    }

    public void OnResult(TypeIAP typeIAP, bool isSuccess)
    {
        _isBuying = false;
        if (isSuccess)
        {
            _shop.SetCollapseItems();
            PanelHelper.LogShopEvent(gameObject);
        }
        if (isSuccess && IsOnItsOwn)
            ClosePopup(playAnimation: false);
        else if (isSuccess)
            CoinBar.OnClickButtonHideShop();
        else if (IsOnItsOwn)
            PlayOpenAnimation();
        else
            CoinBar.OnShowShop(PlayOpenAnimation);
    }

    private void Leave()
    {
        if (IsOnItsOwn)
            GetComponent<IPopupBehaviour>()!.CloseViaButton();
        else
            CoinBar.OnClickButtonHideShop();
    }
}
