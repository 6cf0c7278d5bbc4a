/*
 * Checks small setter components that push a value onto UI or sprite objects: button
 * interactability, outline colour, sorting order, sibling position and scroll position. Each test
 * builds its own little object tree, calls the setter or activates the object, and reads the
 * result from the component that was changed. Where a setter acts on activation, the tree is built
 * hidden, filled in and only then shown, so the order of those steps matters.
 */
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class SetterTests : PopupTest
{
    [Fact]
    public void A_group_switches_its_buttons_but_one_that_explains_itself_stays_pressable()
    {
        // Both buttons carry a SetButtonInteractable and differ only in AlwaysInteractive, so the
        // flag alone accounts for the different results after disabling.
        var (plain, explaining) = (Button(alwaysInteractive: false), Button(alwaysInteractive: true));
        var group = GameObject.CreateRect("Group").AddComponent<SetNestedButtonInteractable>();
        group.Buttons = [plain.gameObject, explaining.gameObject];
        group.OnDisableInteractive(ColorType.Gray);
        Assert.Equal((false, true), (plain.Interactable, explaining.Interactable));
        group.OnSetInteractive(ColorType.Green);
        Assert.True(plain.Interactable);

        static CommonButton Button(bool alwaysInteractive) => GameObject.CreateRect("Button")
            .With<SetButtonInteractable>(setter => setter.AlwaysInteractive = alwaysInteractive).AddComponent<CommonButton>();
    }

    [Fact]
    public void An_outline_changes_its_colour_without_touching_texts_that_share_the_look()
    {
        // Both texts start from this one material. Recolouring it in place would change the second
        // text too, so the setter has to give the first text a material of its own.
        var look = UIFactory.GetTextMeshMaterial(ColorType.Blue);
        var (first, second) = (GameObject.CreateRect("First").Text("a", 20, look), GameObject.CreateRect("Second").Text("b", 20, look));
        var (red, before) = (Color.Parse("#ff0000"), look.Outline);
        first.With<SetTextOutLineColors>(setter => setter.TextLevelColors = [Color.White, red]);
        // The argument is an index into TextLevelColors: 1 picks red, the second entry.
        first.GetComponent<SetTextOutLineColors>()!.SetColor(1);
        Assert.Equal(red, first.GetComponent<UiText>()!.TextMaterial!.Outline);
        Assert.Equal(before, second.GetComponent<UiText>()!.TextMaterial!.Outline);
    }

    [Fact]
    public void A_mask_covers_as_many_orders_as_its_children_take()
    {
        var mask = new GameObject("Mask").AddComponent<SpriteMask>();
        var range = mask.gameObject.AddComponent<SetSpriteMaskRange>();
        range.MaskChildCount = 3;
        range.SetSorting(SortingLayer.Names[SortingLayer.Ui], 10);
        // The back order is the one passed in, 10, and the front order adds the three children: 10
        // + 3 = 13.
        Assert.Equal((10, 13, SortingLayer.Ui), (mask.BackSortingOrder, mask.FrontSortingOrder, mask.FrontSortingLayerId));
    }

    /// <summary>
    /// The third of four children starts at index 2, with Index preset to 1. AsFirst wins when both
    /// flags are set (0), AsLast alone gives 3, and with neither flag the preset Index is used.
    /// </summary>
    [Theory]
    [InlineData(true, true, 0)]
    [InlineData(false, true, 3)]
    [InlineData(false, false, 1)]
    public void An_object_takes_its_place_among_its_siblings_and_remembers_it(bool asFirst, bool asLast, int place)
    {
        // The parent stays hidden until the flags are set, because the component moves its object
        // when it becomes active.
        var parent = new GameObject("Parent").Hidden();
        var children = "abcd".Select(name => parent.Child($"{name}")).ToArray();
        var sibling = children[2].AddComponent<SiblingIndex>();
        (sibling.AsFirst, sibling.AsLast, sibling.Index) = (asFirst, asLast, 1);
        parent.SetActive(true);
        // Index is written back too: in the first row it changes from 1 to 0.
        Assert.Equal((place, place), (children[2].transform.SiblingIndex, sibling.Index));
    }

    [Fact]
    public void A_layer_that_is_set_by_name_reads_back_by_name()
    {
        var picture = new GameObject("Picture").AddComponent<SpriteRenderer>();
        var sorting = new GameObject("Holder").AddComponent<SetSortingLayer>();
        sorting.SortingObject = picture.gameObject;
        sorting.SetSorting("UI", 7);
        Assert.Equal((SortingLayer.Ui, 7, "UI"), (picture.SortingLayerId, picture.SortingOrder, sorting.LayerName));
    }

    /// <summary>
    /// The content is 300 long in a window of 100, so 200 sticks out. A vertical list at its start
    /// shows its top, which puts its bottom edge at -200; a horizontal list at its end has its left
    /// edge there.
    /// </summary>
    [Theory]
    [InlineData(true, true, 0, -200)]
    [InlineData(true, false, 0, 0)]
    [InlineData(false, true, 0, 0)]
    [InlineData(false, false, -200, 0)]
    public void A_list_is_sent_to_its_start_or_its_end(bool isVertical, bool toStart, float left, float bottom)
    {
        var window = GameObject.CreateRect("Window");
        var content = window.RectChild("Content").Rect!;
        (window.Rect!.SizeDelta, content.SizeDelta) = (new(100, 100), isVertical ? new(100, 300) : new(300, 100));
        var scroll = window.AddComponent<ScrollRect>();
        (scroll.Content, scroll.Vertical, scroll.Horizontal) = (content, isVertical, !isVertical);
        var popup = new GameObject("Popup").Hidden().With<ScrollRectHandler>(handler => handler.ScrollRects = [window]);
        popup.SetActive(true);
        popup.GetComponent<IScrollHandler>()!.ResetScrolls(toStart);
        // Turns the content's centre-based position into the offset of its lower left corner from
        // the window's lower left corner.
        Assert.Equal(new(left, bottom), content.AnchoredPosition - content.Size / 2 + window.Rect.Size / 2);
    }
}
