using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class ItemsCreatorTests : GameTest
{
    private readonly GameObject _parent;

    public ItemsCreatorTests() => _parent = GameObject.CreateRect("List");

    private string Rows => string.Join('|', _parent.GetComponentsInChildren<HorizontalLayout>()
        .Select(static row => string.Concat(row.GetComponentsInChildren<ItemScroll>().Select(static item => item.Name))));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Items_and_rows_are_made_once_and_shown_as_needed(bool rowsBringSlots)
    {
        var creator = _parent.ItemRows(2, 100, 0, static item => item.With<ItemScroll>());
        if (rowsBringSlots)
        {
            creator.BaseGroup = _parent.RectChild("Row", static row =>
            {
                row.Row().RectChild("Slot").With<ItemScroll>();
                row.RectChild("Slot").With<ItemScroll>();
            });
        }
        foreach (var (count, rows) in new[] { (3, "01|2"), (5, "01|23|4"), (2, "01"), (0, ""), (5, "01|23|4") })
        {
            creator.InitItems<ItemScroll>(count, static (item, index) => item.Name = $"{index}");
            Assert.Equal(rows, Rows);
        }
        Assert.Equal(rowsBringSlots ? 6 : 5, creator.Items.Count);
    }

    [Fact]
    public void A_single_item_is_filled_before_it_shows_and_ends_the_list()
    {
        var creator = _parent.Row().Items(static item => item.With<ItemScroll>());
        creator.InitItems(2, static (item, index) => item.Name = $"{index}");
        creator.InitItem<ItemScroll>(2, static item => item.Name = item.gameObject.ActiveSelf ? "late" : "2");
        Assert.Equal("012", Rows);
        creator.InitItem<ItemScroll>(0, static item => item.Name = "a");
        Assert.Equal("a", Rows);
    }
}
