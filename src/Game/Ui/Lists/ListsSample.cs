/*
 * Builds a popup of three tab pages and is itself the data source of the recycling list on the
 * first. Build must run before OnOpenPopup, which starts the list and the star rows that Build has
 * stored. The list then asks back here for the count and for the filling of its few cells.
 */
using Engine;
using Nimbril;
using Pellwright;
using ICell = Pellwright.ICell;

/// <summary>For the gallery, and to copy from: tabs over a list of 10,000 rows, a short list in rows, and a switch.</summary>
[Template("Samples/Lists")]
public sealed class ListsSample : BasePopupHasTabs, IPopup, IDataSource
{
    /// <summary>
    /// SetTabButton looks names up by index, so their order has to match that of the pages given to
    /// Tabs.
    /// </summary>
    private static readonly string[] _tabNames = ["Long", "Short", "Switch"];

    private RecyclableScrollRect _list = null!;
    private ItemsCreator _stars = null!;

    public int ItemCount => 10_000;

    /// <summary>
    /// The list asks for this only while it has no template of its own.
    /// </summary>
    public RectTransform? PoolItem => null;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 860);
        var (first, second, third) = (Page("Long"), Page("Short"), Page("Switch"));
        _list = first.RecyclingList<RecyclableScrollRect>(96, static row =>
        {
            var plate = row.RectChild("Plate").Image("ui/panel-inset").Stretched(top: 4, bottom: 4);
            plate.RectChild("Icon").Image("icons/icon-star-full").Sized(64, 64).Anchored(Anchor.Left, 20);
            plate.RectChild("Number").Stretched(left: 110).Text("", 36, PopupBuilding.Ink, Anchor.Left);
        });
        _stars = second.ItemRows(perRow: 3, 140, 16, static item => item.Image("icons/icon-star-full").Sized(140, 140));
        third.Switch("Switch", isOn: true, static _ => { });
        panel.RectChild("Tabs").Sized(520, 76).Anchored(Anchor.Top, 0, 64).Tabs(first, second, third);
        panel.CloseButton();
        popup.With<ScrollRectHandler>(handler => handler.ScrollRects = [first]);

        GameObject Page(string name) => panel.RectChild($"{name}Page").Stretched(40, 44, 40, 52);
    }

    public override void OnOpenPopup()
    {
        // Starts at the top; the cells are filled a frame later, not within this call.
        _list.Initialize(this);
        // Eight items at three per row make rows of 3, 3 and 2.
        _stars.InitItems(8, static (_, _) => { });
    }

    public override void SetTabButton(ITabButton itabButton, int index) => SetText(itabButton.TextButton, _tabNames[index]);

    public void InitCell(ICell cell, int index) => SetCell(cell, index);

    /// <summary>
    /// Indices count from zero: item 0 shows 1, item 9,999 shows 10,000.
    /// </summary>
    public void SetCell(ICell cell, int index) => SetText(cell.gameObject.GetComponentInChildren<UiText>()!.gameObject, index + 1);
}
