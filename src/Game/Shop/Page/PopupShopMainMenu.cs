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
    {
        var window = page.Sheet(Title).RectChild("List").Stretched(30, 72, 30, 40);
        page.With<ShopIAP>(shop => shop.Build(window)).With<PopupShopMainMenu>().With<ShopLogEvent>();
    }
}

/// <summary>Holds the shop on the home screen: it is always entered at its top, with the short list.</summary>
public sealed class PopupShopMainMenu : Component, IInitPage, IShowPage, IHidePage
{
    /// <summary>By then the page has slid out of sight.</summary>
    private const float CollapseDelay = 0.3f;

    private int _delayID;

    private IShopIAP Shop => GetComponent<IShopIAP>()!;

    public void OnInit() => Shop.InitData();

    public void OnShowPage()
    {
        Service.StopDelayTime(this, _delayID);
        Shop.SetCollapseItems();
        Shop.ScrollRect.VerticalPosition = 1;
        Configs.ExpandShop = false;
    }

    public void OnHidePage() => _delayID = Service.AddDelayTime(this, CollapseDelay, Shop.SetCollapseItems, isOneTime: true);

    protected override void OnRemoved() => Service.StopAllDelayTimes(this);
}
