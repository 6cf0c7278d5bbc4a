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
        var look = UIFactory.GetTextMeshMaterial(ColorType.Blue);
        var (first, second) = (GameObject.CreateRect("First").Text("a", 20, look), GameObject.CreateRect("Second").Text("b", 20, look));
        var (red, before) = (Color.Parse("#ff0000"), look.Outline);
        first.With<SetTextOutLineColors>(setter => setter.TextLevelColors = [Color.White, red]);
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
        Assert.Equal((10, 13, SortingLayer.Ui), (mask.BackSortingOrder, mask.FrontSortingOrder, mask.FrontSortingLayerId));
    }
}
