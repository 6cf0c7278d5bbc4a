using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests;

public sealed class PointerEvent2DTests : GameTest
{
    private static readonly PerGame<List<string>> _heard = new(() => []);

    public PointerEvent2DTests()
    {
        Manager.Instance.Init(isPassedLevel1: true);
        new GameObject("Camera").With<Camera>();
        new GameObject("Pointer").With<PointerEvent2D>();
        Add("A", -1);
        Add("B", 1);
        Step();
    }

    private static GameObject Add(string name, float x, float z = 0)
        => new GameObject(name).At(x, 0, z).With<BoxCollider2D>(static box => box.Size = Vector2.One).With<Ear>();

    private string Touch(params float[] places)
    {
        _heard.Value.Clear();
        Host.Input.Down(Place(places[0]));
        Step();
        foreach (var x in places[1..])
        {
            Host.Input.Move(Place(x));
            Step();
        }
        Host.Input.Up(Place(places[^1]));
        Step();
        return string.Join(" ", _heard.Value);
    }

    private static Vector2 Place(float x) => Camera.Main!.WorldToScreen(new Vector3(x, 0, 0));

    [Theory]
    [InlineData("A down A enter A up", -1f)]
    [InlineData("A down A enter A exit B enter B up", -1f, 1f)]
    [InlineData("B enter B up", 0f, 1f)]
    [InlineData("A down A enter A exit", -1f, 0f)]
    public void Things_hear_what_the_finger_does_over_them(string expected, params float[] places)
        => Assert.Equal(expected, Touch(places));

    [Fact]
    public void A_button_clicks_only_for_a_finger_that_came_down_on_it()
    {
        var clicks = 0;
        Add("C", 3).With<Button2D>(button => button.AddListener(() => clicks++));
        Touch(3);
        Touch(2, 3);
        Touch(1, 3);
        Assert.Equal(1, clicks);
        Touch(3, 2, 3);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void Of_two_things_under_the_finger_the_nearer_one_is_meant()
    {
        Add("C", -1, 5);
        Add("D", -1, 1);
        Assert.Equal("C down C enter C up", Touch(-1));
    }

    [Fact]
    public void The_map_rests_until_the_last_popup_over_it_is_closed()
    {
        PopupHelper.PostEventOnAnyPopupOpen(typeof(IMainSaga));
        Assert.NotEmpty(Touch(-1));
        PopupHelper.PostEventOnAnyPopupOpen(typeof(IDiary));
        PopupHelper.PostEventOnAnyPopupOpen(typeof(IPopupNotice));
        Assert.Empty(Touch(-1));
        PopupHelper.PostEventOnAnyPopupClose(typeof(IPopupNotice));
        Assert.Empty(Touch(-1));
        PopupHelper.PostEventOnAnyPopupClose(typeof(IDiary));
        Assert.NotEmpty(Touch(-1));
    }

    [Fact]
    public void For_a_tutorial_taps_alone_get_through_whatever_lies_above()
    {
        GameObject.CreateRect("Canvas").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>()
            .RectChild("Wall").Stretched().With<TouchArea>();
        Step();
        Assert.Empty(Touch(-1));
        PointerEvent2D.SetInputType(Input2DType.ClickOnly);
        Assert.Equal("A down A enter B up", Touch(-1, 1));
        PointerEvent2D.RevertInputType();
        Assert.Empty(Touch(-1));
    }

    private sealed class Ear : Component, IPointerDownHandler, IPointerUpHandler, IPointerEnterHandler, IPointerExitHandler
    {
        public void OnPointerDown(Vector2 position) => _heard.Value.Add($"{Name} down");

        public void OnPointerUp(Vector2 position) => _heard.Value.Add($"{Name} up");

        public void OnPointerEnter(Vector2 position) => _heard.Value.Add($"{Name} enter");

        public void OnPointerExit(Vector2 position) => _heard.Value.Add($"{Name} exit");
    }
}
