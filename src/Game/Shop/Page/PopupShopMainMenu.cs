using Engine;
using Pellwright;

namespace Nimbril;

[MenuPage(MainPanelID.ShopIAP, 10)]
internal sealed class ShopPage : MenuPage
{
    public override string Icon => "icons/icon-shop";

    public override TextID Title => TextID.Title_Shop;

    public override void BuildTab(GameObject tab) => tab.AddComponent<ShopBadge>().Build();

    public override void OnTabPressed() => ShopLogEvent.SetPlainVisit();

    public override void Build(GameObject page)
        => PanelHelper.GetInstance<IShopMainMenu>(page.transform)?.gameObject.Stretched().SetActive(true);
}

public interface IShopMainMenu : IPopup;

/// <summary>Holds the shop on the home screen: it is always entered at its top, with the short list.</summary>
[Popup(typeof(IShopMainMenu))]
public sealed class PopupShopMainMenu : BasePageMainMenu, IShopMainMenu, IInitPage, IHidePage, IScrollRect
{
    /// <summary>By then the page has slid out of sight.</summary>
    private const float CollapseDelay = 0.3f;

    /// <summary>Lets the short list fill a wide window.</summary>
    private const float WideScale = 1.4f;

    private int _delayID;

    private IShopIAP Shop => GetComponent<IShopIAP>()!;

    protected override void Build(GameObject popup)
    {
        const float Wide = 2 * ShopBuilding.Width + ShopBuilding.Spacing;
        var window = popup.Sheet(TextID.Title_Shop, wideWidth: WideScale * Wide + 66).RectChild("List").Stretched(14, 18, 14, 28);
        window.transform.SetAsFirstSibling();
        popup.With<ShopIAP>(shop => shop.Build(window, Wide)).With<ShopLogEvent>();
        Shop.ScrollRect.Content!.gameObject.Placed(static list => list.Scaled(1), static list => list.Scaled(WideScale));
    }

    public void SetScrollConflic(IPointerDrag parentScroll) => gameObject.AddComponent<ScrollConflictManager>().ParentScroll = parentScroll;

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        OpenPopup();
        OnInit();
    }

    public void OnInit() => Shop.InitData();

    public override void OnShowPage()
    {
        Service.StopDelayTime(this, _delayID);
        Shop.SetCollapseItems();
        Shop.ScrollRect.VerticalPosition = 1;
        Configs.ExpandShop = false;
        base.OnShowPage();
    }

    public void OnHidePage() => _delayID = Service.AddDelayTime(this, CollapseDelay, Shop.SetCollapseItems, isOneTime: true);

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Service.StopAllDelayTimes(this);
    }
}
