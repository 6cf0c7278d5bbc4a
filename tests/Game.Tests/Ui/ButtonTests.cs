using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class ButtonTests : PopupTest
{
    private readonly GameObject _canvas;
    private string _clicks = "";

    public ButtonTests() => _canvas = GameObject.CreateRect("Canvas").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();

    private CommonButton Add(string name, float x)
    {
        var button = _canvas.RectChild(name).Image(Color.White).Sized(100, 100).Anchored(Anchor.Center, x).AddComponent<CommonButton>();
        button.AddListener(() => _clicks += name);
        return button;
    }

    [Theory]
    [InlineData(false, "AA")]
    [InlineData(true, "AAA")]
    public void A_button_is_deaf_for_a_moment_after_a_click(bool useFastClick, string expected)
    {
        var button = Add("A", 0);
        button.UseFastClick = useFastClick;
        Tap(button.gameObject);
        Tap(button.gameObject);
        Wait(0.3);
        Tap(button.gameObject);
        Assert.Equal(expected, _clicks);
    }

    [Fact]
    public void One_button_can_hold_the_attention_until_it_is_clicked()
    {
        var (a, b) = (Add("A", -100), Add("B", 100));
        a.OnBlockOthers();
        Tap(b.gameObject);
        Tap(a.gameObject);
        Tap(b.gameObject);
        Assert.Equal("AB", _clicks);
    }

    [Fact]
    public void The_end_of_the_blocking_is_told_only_after_a_blocking()
    {
        var told = "";
        Nimbril.Messenger.AddListener<bool>(Nimbril.EventID.BlockOtherButtons, isBlocking => told += isBlocking ? "+" : "-");
        var button = Add("A", 0);
        button.Click();
        button.OnBlockOthers();
        button.Click();
        button.Click();
        Assert.Equal("+-", told);
    }

    [Fact]
    public void A_button_that_has_popped_up_is_still_there_after_a_slow_press()
    {
        var button = Add("A", 0).gameObject.Scaled(0).With<ScaleButton>();
        Step();
        button.Scaled(1);
        Host.Input.Down(Camera.Main!.WorldToScreen(button.transform.Position));
        Wait(0.3);
        Host.Input.Up(Camera.Main!.WorldToScreen(button.transform.Position));
        Wait(0.3);
        Assert.Equal(("A", 1), (_clicks, button.transform.LocalScale.X));
    }

    [Fact]
    public void A_button_that_is_hidden_under_the_finger_comes_back_as_large_as_it_was()
    {
        var button = Add("A", 0).gameObject.With<ScaleButton>();
        Step();
        Host.Input.Down(Camera.Main!.WorldToScreen(button.transform.Position));
        Wait(0.3);
        Assert.Equal(1.1f, button.transform.LocalScale.X, 3);
        _canvas.SetActive(false);
        Step();
        Host.Input.Up(Host.Input.Pointer);
        Step();
        _canvas.SetActive(true);
        Wait(0.3);
        Assert.Equal(1, button.transform.LocalScale.X);
    }
}
