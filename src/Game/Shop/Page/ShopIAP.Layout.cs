using Engine;
using Pellwright;

namespace Nimbril;

/// <content>How the shop looks, and how it scrolls.</content>
public sealed partial class ShopIAP
{
    private const float ScrollDuration = 0.35f;

    private GameObject _parentGroups = null!;
    private GameObject _parentCoins = null!;
    private GameObject _buttonExpand = null!;
    private IItemsCreator _iitemsCreator = null!;
    private IScrollHandler _iscrollHandler = null!;
    private LayoutElement _size = null!;
    private (float Time, float From)? _scrolling;

    public ScrollRect ScrollRect { get; private set; } = null!;

    /// <summary>All standard packs fit side by side.</summary>
    private bool HasLongRows => _parentCoins.Rect!.Size.X > 2 * ShopBuilding.Width;

    /// <param name="window">Becomes the list.</param>
    /// <param name="wideWidth">Of the packs together, in a wide window.</param>
    public void Build(GameObject window, float wideWidth = ShopBuilding.Width)
    {
        ScrollRect = window.Scroll(content =>
        {
            Stack(content).Padding = new Insets(0, 62, 0, 16);
            _size = content.AddComponent<LayoutElement>();
            content.RectChild("NoAds").Sized(ShopBuilding.Width, 36).Text(TextID.Blank_Text, 24, PopupBuilding.Ink).With<NoAds>();
            _parentGroups = AddRows("Offers", 0, ShopBuilding.Width, ShopBuilding.BundleHeight).Hidden();
            _parentCoins = AddRows("Coins", 1, ShopBuilding.CoinWidth, ShopBuilding.CoinHeight);
            _parentCoins.Placed(_ => FillRow(), _ => FillRow());
            _iitemsCreator = _parentCoins.Items(ShopBuilding.CoinPack);
            _buttonExpand = content.Button("MoreButton", ColorType.Blue, TextID.text_More_Offers, ClickButtonExpand, 34).Sized(360, 78)
                .With<LayoutElement>(static element => (element.MinHeight, element.PreferredHeight) = (78, 78));

            GameObject AddRows(string name, float spare, float width, float height)
            {
                var rows = content.RectChild(name).Grid(width, height, ShopBuilding.Spacing).Placed(
                    rows => rows.Sized(ShopBuilding.Width + spare, 0), rows => rows.Sized(wideWidth + spare, 0));
                rows.GetComponent<GridLayout>()!.HasEvenRows = true;
                return rows;
            }
        }).GetComponent<ScrollRect>()!;
        _iscrollHandler = window.With<ScrollRectHandler>(handler => handler.ScrollRects = [window]).GetComponent<IScrollHandler>()!;
    }

    private void FillRow()
    {
        if (_isInit && _buttonExpand.ActiveSelf)
            CollapseItems(ShortList);
    }

    /// <summary>After the delay the list glides to its top.</summary>
    public void ScrollToTop(float delay) => _scrolling = (-delay, ScrollRect.VerticalPosition);

    protected override void OnFrame()
    {
        // In a wide sheet, a short list stands in the middle.
        var height = ScrollRect.gameObject.Rect!.Size.Y / ScrollRect.Content!.LocalScale.Y;
        _size.MinHeight = HasLongRows ? height : 0;
        // A new player sees all packs at once, without the button, and a table may have more than fit.
        if (!_buttonExpand.ActiveSelf && !_isExpanded && ScrollRect.Content.Size.Y > height)
            _iscrollHandler.SetEnable(true);
        if (_scrolling is not var (time, from))
            return;
        time += Clock.UnscaledDeltaTime;
        _scrolling = time < ScrollDuration ? (time, from) : null;
        if (time < 0)
            return;
        ScrollRect.VerticalPosition = float.Lerp(from, 1, Easers.SineInOut(float.Min(1, time / ScrollDuration)));
        if (_isExpanded)
            _iscrollHandler.SetEnable(true);
    }

    protected override void OnDisabled() => _scrolling = null;

    private static VerticalLayout Stack(GameObject parent)
    {
        var column = parent.Column(ShopBuilding.Spacing, Anchor.Center).GetComponent<VerticalLayout>()!;
        column.SetsHeight = true;
        return column;
    }

    private GameObject AddBundle(string name, string card, string picture)
    {
        _parentGroups.SetActive(true);
        return _parentGroups.RectChild(name, item => item.Bundle(card, picture));
    }

    private GameObject AddSuperOffer()
    {
        var item = AddBundle("SuperOffer", "card-purple", "bundle-large");
        var countdown = item.Band("TimeLeft", Anchor.TopLeft, 84, 10).Sized(250, 42).Countdown(26);
        countdown.FormatTextID = TextID.text_Left;
        return item.With<SuperOffer>(offer => (offer.Countdown, offer.OnFinish) = (countdown, OnSuperOfferEnded));
    }

    private GameObject AddOneTimeOffer()
    {
        var item = AddBundle("OneTimeOffer", "card-pink", "bundle-small");
        return item.With<ItemOneTimeOffer>(offer => offer.TextUnique = item.Tag("Unique", Anchor.TopLeft, 84, 10));
    }
}
