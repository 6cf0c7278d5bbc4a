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
        Assert.Equal("An<b> na", input.View!.Text);
        Assert.False(hint.ActiveSelf);
        Press(Key.Home, Key.Right, Key.Right, Key.Delete, Key.Delete, Key.Delete, Key.Delete);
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

    [Fact]
    public void What_is_typed_replaces_a_selected_text_and_a_full_field_says_so()
    {
        var (field, overflows) = (Screen.RectChild("field").Sized(300, 60).Image(Color.White), 0);
        var input = field.AddComponent<InputField>();
        (input.View, input.CharacterLimit, input.Text) = (field.RectChild("text").Stretched().AddComponent<UiText>(), 5, "Anna");
        input.Overflowed += () => overflows++;
        Tap(0);
        Press(Key.SelectAll);
        Type("Bo");
        Type("b");
        Assert.Equal("Bob", input.Text);
        Press(Key.SelectAll, Key.End);
        Type("by!");
        Assert.Equal(("Bobby", 1), (input.Text, overflows));
        Press(Key.SelectAll, Key.Backspace);
        Assert.Equal("", input.Text);
        Type("Zoe");
        Host.Input.Press(Key.Backspace);
        Type("ë");
        Assert.Equal("Zoë", input.Text);
    }

    [Fact]
    public void What_an_input_method_composes_is_seen_and_neither_lost_nor_doubled_at_a_tap()
    {
        var field = Screen.RectChild("field").Sized(300, 60).Image(Color.White);
        var input = field.AddComponent<InputField>();
        (input.View, input.Text) = (field.RectChild("text").Stretched().AddComponent<UiText>(), "Anna");
        Tap(0);
        Press(Key.SelectAll);
        Host.Input.Compose("김");
        Step();
        Assert.Equal(("김", ""), (input.View!.Text, input.Text));
        // These are for the input method.
        Press(Key.Backspace, Key.SelectAll, Key.Enter);
        // Some systems type it themselves as the mouse goes down, others a little later or never.
        Host.Input.Commit("김");
        Host.Input.Compose("");
        Tap(0);
        Press(Key.End);
        Host.Input.Compose("나");
        Tap(0);
        Host.Input.Commit("나");
        Press(Key.End);
        Host.Input.Compose("나");
        Tap(0);
        Press(Key.End);
        Host.Input.Commit("나");
        Host.Input.Compose("가");
        Step();
        Host.Input.Compose("");
        Host.Input.RecoverComposition();
        // The key that ends a syllable begins the next, and some systems tell of that first.
        Host.Input.Compose("준");
        Host.Input.Commit("하");
        Step();
        Tap(300);
        Assert.Equal(("김나나나가하준", "김나나나가하준"), (input.View.Text, input.Text));
    }

    [Fact]
    public void Enter_begins_a_new_line_where_there_may_be_several_and_a_tap_or_an_arrow_finds_each()
    {
        var field = Screen.RectChild("field").Sized(300, 200).Image(Color.White);
        var text = field.RectChild("text").Stretched().Text("", 20, Color.Black, Anchor.TopLeft);
        var input = field.AddComponent<InputField>();
        (input.View, input.LineLimit) = (text.GetComponent<UiText>(), 3);
        Tap(0);
        Type("Hello");
        Press(Key.Enter);
        Type("you\r\nthere");
        Press(Key.Enter);
        Assert.Equal("Hello\nyou\nthere", input.Text);
        // A little above the middle of the second line, behind its end.
        Tap(0, 68);
        Type("!");
        Press(Key.Up);
        Type("-");
        Press(Key.Down, Key.Down);
        Type("-");
        Assert.Equal("Hell-o\nyou!\nther-e", input.Text);
        Type("\r\nand\tback");
        Assert.Equal("Hell-o\nyou!\nther- and backe", input.Text);
    }

    [Theory]
    [InlineData("😀")]
    [InlineData("🇫🇷")]
    [InlineData("e\u0301")]
    [InlineData("👩‍🚀")]
    public void No_sign_is_torn_apart(string sign)
    {
        var field = Screen.RectChild("field").Sized(300, 200).Image(Color.White);
        var text = field.RectChild("text").Stretched().Text("", 20, Color.Black, Anchor.TopLeft);
        var input = field.AddComponent<InputField>();
        (input.View, input.LineLimit, input.Text) = (text.GetComponent<UiText>(), 2, sign + "\n" + sign);
        for (var x = -150; x < 0; x += 5)
        {
            Tap(x, 95);
            Type("-");
            Press(Key.Down);
            Type("-");
            Assert.Equal(2, input.Text.Split(sign).Length - 1);
            input.Text = input.Text.Replace("-", "");
        }
        Press(Key.Home, Key.Right, Key.Backspace, Key.End, Key.Left, Key.Delete);
        Assert.Equal("\n", input.Text);
        input.CharacterLimit = sign.Length + 1;
        input.Text = "ab" + sign;
        Assert.Equal("ab", input.Text);
    }

    [Theory]
    [InlineData(Anchor.Center, "", "332 ")]
    [InlineData(Anchor.Left, "", "209 ")]
    [InlineData(Anchor.Left, "שלום עולם", "209 ")]
    public void The_caret_stands_before_the_hint_and_then_behind_what_is_typed(Anchor alignment, string typed, string place)
    {
        var field = Screen.RectChild("field").Sized(300, 60).Image(Color.White);
        var text = field.RectChild("text").Stretched().Text("", 20, Color.Black, alignment);
        var hint = field.RectChild("hint").Stretched().Text("Name", 20, Color.Black, alignment);
        field.With<InputField>(input => (input.View, input.Placeholder) = (text.GetComponent<UiText>(), hint));
        Tap(0);
        Type(typed);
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
