/*
 * Runs a sample popup with three tabs, a recycled list and a switch through real taps and frames.
 * The constructor loads the popup under a canvas and starts opening it, so a test begins while the
 * opening animation is still running and calls Settle before it taps.
 */
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class TabsTests : PopupTest
{
    private readonly ListsSample _popup;

    public TabsTests()
    {
        var canvas = GameObject.CreateRect("Canvas").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();
        _popup = Resources.Load<GameObject>("Samples/Lists")!.Copy(canvas.transform).GetComponent<ListsSample>()!;
        _popup.OpenPopup();
    }

    /// <summary>
    /// Inactive objects are left out of the search, so this names the pages that are showing now.
    /// </summary>
    private string Pages => string.Join(' ', _popup.GetComponentsInChildren<Transform>().Select(static part => part.Name)
        .Where(static name => name.EndsWith("Page", System.StringComparison.Ordinal)));

    /// <summary>
    /// The switch sits behind the third tab, so that tab has to be opened before the switch can be
    /// tapped.
    /// </summary>
    private Toggle OpenSwitch()
    {
        Settle();
        Tap(Part(_popup, "Tab2"));
        return Part(_popup, "Switch").GetComponent<Toggle>()!;
    }

    [Fact]
    public void One_page_shows_at_a_time_and_a_reset_leads_back_to_the_first()
    {
        Settle();
        var (group, changes) = (_popup.GetComponentInChildren<TabGroup>()!, 0);
        group.OnTabChanged += () => changes++;
        // Tapping the tab that is already open raises no change, hence the count of 0.
        Tap(Part(_popup, "Tab0"));
        Assert.Equal(("LongPage", 0), (Pages, changes));
        Tap(Part(_popup, "Tab1"));
        Assert.Equal(("ShortPage", 1), (Pages, changes));
        Assert.Equal([true, false, true], group.GetComponentsInChildren<CommonButton>().Select(static tab => tab.Interactable));
        group.ResetTabs();
        // The count goes from 1 to 3, so one reset raises OnTabChanged twice.
        Assert.Equal(("LongPage", 3), (Pages, changes));
    }

    [Fact]
    public void A_list_is_filled_but_still_while_its_popup_opens()
    {
        var list = _popup.GetComponentInChildren<RecyclableScrollRect>()!;
        // At 0.15 seconds the popup is still opening: the rows exist already, but the list is
        // disabled until the animation ends.
        Wait(0.15);
        Assert.False(list.enabled);
        Assert.NotEqual(0, list.PoolCount);
        Settle();
        Assert.True(list.enabled);
    }

    [Fact]
    public void A_tap_slides_the_knob_unless_the_switch_stays_on()
    {
        var toggle = OpenSwitch();
        toggle.GetComponent<ToggleBehaviour>()!.BlockWhenOn = true;
        Tap(toggle.gameObject);
        Settle();
        Assert.True(Part(_popup, "Off").ActiveSelf && Part(_popup, "Knob").Rect!.AnchoredPosition.X < 0);
        // Starting from off, two effective taps would end at off again. Ending at on shows that
        // the second one was ignored.
        Tap(toggle.gameObject);
        Tap(toggle.gameObject);
        Assert.True(toggle.IsOn);
    }

    /// <summary>
    /// A plus blocks and a minus releases. The last row guards the remembered state: a second block
    /// must not store the already blocked false over the original true.
    /// </summary>
    [Theory]
    [InlineData(true, "+", false)]
    [InlineData(true, "+-", true)]
    [InlineData(false, "+-", false)]
    [InlineData(true, "-", true)]
    [InlineData(true, "++-", true)]
    public void After_a_block_a_switch_is_as_it_was(bool before, string blocks, bool after)
    {
        var toggle = OpenSwitch();
        toggle.Interactable = before;
        foreach (var sign in blocks)
            Messenger.Broadcast(EventID.BlockOtherButtons, sign == '+');
        Assert.Equal(after, toggle.Interactable);
    }
}
