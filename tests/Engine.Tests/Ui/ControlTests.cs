using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Ui;

public sealed class ControlTests : UiTest
{
    [Fact]
    public void A_toggle_changes_with_each_tap()
    {
        var states = new List<bool>();
        var field = Screen.RectChild("toggle").Image(Color.White);
        var mark = field.RectChild("mark").Image(Color.Black);
        var toggle = field.AddComponent<Toggle>();
        toggle.Mark = mark;
        toggle.Changed += states.Add;
        Tap(0);
        Assert.False(mark.ActiveSelf);
        Tap(0);
        toggle.IsOn = true;
        Assert.True(mark.ActiveSelf);
        Assert.Equal([false, true], states);
    }

    [Fact]
    public void A_slider_follows_the_touch_and_a_bar_does_not()
    {
        var track = Screen.RectChild("slider").Sized(200, 40).Image(Color.White);
        var fill = track.RectChild("fill").Stretched();
        var slider = track.AddComponent<Slider>();
        (slider.Max, slider.Fill) = (20, fill.Rect);
        Down(-50);
        Assert.Equal(5, slider.Value, 3);
        Assert.Equal("260 620 50 40", Place(fill));
        Move(0);
        Move(500);
        Assert.Equal(20, slider.Value);
        Up(500);
        slider.Interactable = false;
        Tap(0);
        Assert.Equal(20, slider.Value);
        slider.Value = 10;
        Assert.Equal("260 620 100 40", Place(fill));
    }

    [Fact]
    public void A_field_takes_what_is_typed_while_it_has_the_keyboard()
    {
        var edited = "";
        var field = Screen.RectChild("field").Sized(300, 60).Image(Color.White);
        var hint = field.RectChild("hint").Text("Name", 28, Color.Black);
        var input = field.AddComponent<InputField>();
        (input.View, input.Placeholder, input.CharacterLimit) = (field.RectChild("text").Stretched().AddComponent<UiText>(), hint, 8);
        input.Edited += text => edited = text;
        Type("lost");
        Assert.Equal("", input.Text);

        Tap(0);
        Type("An<b>\nna");
        Assert.Equal("An<b>na", input.View!.Text);
        Assert.False(hint.ActiveSelf);
        Press(Key.Home, Key.Right, Key.Right, Key.Delete, Key.Delete, Key.Delete);
        Type("n");
        Press(Key.Backspace);
        Assert.Equal("Anna", input.Text);
        Type("12345😀");
        Assert.Equal("An1234na", input.Text);
        Press(Key.Home, Key.Delete);
        Type("😀");
        Assert.Equal("n1234na", input.Text);

        Assert.Equal("", edited);
        Tap(300);
        Assert.Equal("n1234na", edited);
        Assert.False(input.IsFocused);
        input.Text = "";
        Assert.True(hint.ActiveSelf);
        Type("lost");
        Assert.Equal("", input.Text);
    }

    [Theory]
    [InlineData(Anchor.Center, "332 ")]
    [InlineData(Anchor.Left, "209 ")]
    public void The_caret_of_an_empty_field_stands_before_its_hint(Anchor alignment, string place)
    {
        var field = Screen.RectChild("field").Sized(300, 60).Image(Color.White);
        var text = field.RectChild("text").Stretched().Text("", 20, Color.Black, alignment);
        var hint = field.RectChild("hint").Stretched().Text("Name", 20, Color.Black, alignment);
        field.With<InputField>(input => (input.View, input.Placeholder) = (text.GetComponent<UiText>(), hint));
        Tap(0);
        Assert.StartsWith(place, Places(text));
    }

    private void Type(string text)
    {
        Host.Input.Type(text);
        Step();
    }

    private void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Host.Input.Press(key);
            Step();
        }
    }
}
