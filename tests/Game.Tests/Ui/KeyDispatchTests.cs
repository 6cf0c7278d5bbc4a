using System.Linq;
using Engine;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class KeyDispatchTests : PopupTest
{
    private readonly GameObject _canvas;
    private string _clicks = "";

    public KeyDispatchTests() => _canvas = GameObject.CreateRect("Canvas").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();

    private GameObject Add(string name)
    {
        var button = _canvas.RectChild(name).Image(Color.White).With<CommonButton>(static button => button.UseFastClick = true);
        button.GetComponent<CommonButton>()!.AddListener(() => _clicks += name);
        return button;
    }

    [Fact]
    public void The_back_key_comes_before_enter_and_no_key_passes_the_closed_gate()
    {
        var (back, enter) = (Add("b").With<BackPressListener>(), Add("e").With<EnterPressListener>());
        _canvas.With<KeyListener>(listener => listener.ObjectListeners = [back, enter]);
        Press(Key.Enter);
        Host.Input.Press(Key.Enter);
        Press(Key.Escape);
        Assert.Equal("eb", _clicks);

        KeyManager.EnableBackKey = false;
        Host.Input.Press(Key.Enter);
        Press(Key.Escape);
        KeyManager.EnableBackKey = true;
        using (UserInput.Hold())
            Press(Key.Enter);
        back.SetActive(false);
        Press(Key.Escape);
        Assert.Equal("eb", _clicks);
    }

    [Fact]
    public void A_button_can_have_the_back_key_until_it_is_clicked()
    {
        var button = Add("b");
        var loan = _canvas.AddComponent<AddBackPressListener>();
        loan.ButtonCanAddBackListener = button;
        loan.AddListener();
        _canvas.With<KeyListener>(listener => listener.ObjectListeners = [button]);
        Press(Key.Escape);
        Press(Key.Escape);
        Assert.Equal("b", _clicks);
    }

    [Fact]
    public void The_games_own_screens_hear_the_back_key_behind_the_closed_gate_too()
    {
        Nimbril.Manager.Instance.Init(isPassedLevel1: true);
        _canvas.With<KeyListener>(listener => listener.ObjectListeners = [Add("b").With<BackPressListener>()]);
        new GameObject("level")
            .With<Nimbril.KeyListener>(listener => listener.UpdateKeyCallback = () => _clicks += Nimbril.KeyManager.BackPressed ? "n" : "");
        Press(Key.Escape);
        Assert.Equal("bn", string.Concat(_clicks.Order()));
        UserInput.Hold();
        Press(Key.Escape);
        Assert.Equal("bnn", string.Concat(_clicks.Order()));
    }
}
