/*
 * Drives alert, confirm and message popups, a tutorial card and the loading overlay through keys,
 * touches and simulated time. Show creates a popup from a template and records its answer in
 * Heard, which the tests compare with the expected text to see what was answered and how often.
 * Popups accept input only after their opening animation, so the waits before a key or touch are
 * part of what is tested. A canvas has to exist first, except where its absence is the case under
 * test.
 */
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Nimbril.Alerts;
using Xunit;

namespace Game.Tests;

/// <summary>The popups outside the pool, and the overlay for loading.</summary>
public sealed class AlertTests : PopupTest
{
    private static GameObject AddCanvas() => GameObject.CreateRect("Canvas").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>();

    private static AlertPopup? Show(string template, string title = "Title", bool canClose = true, bool canCancel = true)
        => AlertPopup.Show(Resources.Load<GameObject>(template), title, "Text", canClose, canCancel, answer => Heard.Add($"{answer}"));

    /// <summary>
    /// Looks through inactive objects as well, so a part can be found while it is hidden.
    /// </summary>
    private static GameObject Part(Component popup, string name)
        => popup.GetComponentsInChildren<Transform>(includeInactive: true).First(part => part.Name == name).gameObject;

    /// <summary>The manager's frame asks the dispatcher of these keys; here there is none.</summary>
    private void Type(Key key)
    {
        Press(key);
        KeyManager.Update();
    }

    [Fact]
    public void The_hard_level_card_calls_back_when_its_figure_has_left_and_then_goes()
    {
        var card = Resources.Load<GameObject>("Tutorial/HardLevel")!.Copy(AddCanvas().transform).GetComponent<TutorialHardLevel>()!;
        card.Construct(isStart: true, isWin: false, () => Heard.Add("done"));
        Wait(1.5);
        // The callback comes between 1.5 and 1.9 seconds, and by then the card has been destroyed
        // as well.
        Assert.Empty(Heard);
        Wait(0.4);
        Assert.Equal(("done", false), (string.Concat(Heard), card.Exists()));
    }

    [Fact]
    public void An_alert_with_its_own_animation_brings_its_button_after_its_body_and_still_answers()
    {
        AddCanvas();
        var popup = Show(AnimatedAlertSample.Path)!;
        Wait(0.15);
        // At 0.15 seconds the body is nearly full size while the button has not begun to grow,
        // which shows the order of the two.
        Assert.Equal((true, 0), (Part(popup, "Popup").transform.LocalScale.X > 0.9f, Part(popup, "OkButton").transform.LocalScale.X));
        Settle();
        Type(Key.Escape);
        Settle();
        Assert.Equal(("Close", false), (string.Concat(Heard), popup.Exists()));
    }

    /// <summary>
    /// Escape gives Close only if closing is allowed, and the plain alert has no answer for Enter.
    /// An empty answer also means that the popup stays open.
    /// </summary>
    [Theory]
    [InlineData(ConfirmPopup.ConfirmTemplate, Key.Y, true, "Yes")]
    [InlineData(ConfirmPopup.ConfirmTemplate, Key.N, true, "No")]
    [InlineData(ConfirmPopup.ConfirmTemplate, Key.Escape, true, "Close")]
    [InlineData(ConfirmPopup.ConfirmTemplate, Key.Escape, false, "")]
    [InlineData(MessagePopup.MessageTemplate, Key.Enter, true, "Ok")]
    [InlineData(AlertPopup.AlertTemplate, Key.Enter, true, "")]
    public void A_key_answers_once_the_popup_has_come_and_only_once(string template, Key key, bool canClose, string answer)
    {
        AddCanvas();
        var popup = Show(template, canClose: canClose);
        Wait(0.2);
        Type(key);
        Wait(0.6);
        // The first key came 0.2 seconds into the opening and must be dropped, not kept for later.
        Assert.Empty(Heard);
        Type(key);
        // The second press comes while the popup is already leaving and must not add another
        // answer.
        Type(key);
        Settle();
        Assert.Equal((answer, answer == ""), (string.Concat(Heard), popup.Exists()));
    }

    /// <summary>
    /// The press begins on the shadow at height 40 in each row. Releasing at 640 ends off the
    /// shadow and cancels nothing, and neither does a full tap when cancelling is not allowed.
    /// </summary>
    [Theory]
    [InlineData(true, 40, "Close")]
    [InlineData(true, 640, "")]
    [InlineData(false, 40, "")]
    public void A_tap_cancels_only_if_it_begins_and_ends_on_the_shadow(bool canCancel, float endY, string answer)
    {
        AddCanvas();
        Show(AlertPopup.AlertTemplate, canCancel: canCancel);
        Wait(0.7);
        Host.Input.Down(new Vector2(360, 40));
        Step();
        Host.Input.Up(new Vector2(360, endY));
        Settle();
        Assert.Equal(answer, string.Concat(Heard));
    }

    [Fact]
    public void Without_a_title_there_is_no_close_button_and_a_pressed_button_grows()
    {
        AddCanvas();
        var popup = Show(MessagePopup.MessageTemplate, title: "")!;
        Wait(0.7);
        Assert.False(popup.CloseButton.gameObject.ActiveSelf);
        var button = Part(popup, "OkButton").transform;
        var place = Camera.Main!.WorldToScreen(button.Position);
        Host.Input.Down(place);
        // The finger stays down for this wait, so the button can reach its pressed scale of 1.1;
        // the release then still counts as a click.
        Wait(0.3);
        Assert.Equal(1.1f, button.LocalScale.X, 0.001f);
        Host.Input.Up(place);
        Settle();
        Assert.Equal(["Ok"], Heard);
    }

    /// <summary>
    /// With a CanvasScaler the body stays directly under the alert. Without one it is put under an
    /// extra "Scaler" object that does the shrinking.
    /// </summary>
    [Theory]
    [InlineData(true, "Alert")]
    [InlineData(false, "Scaler")]
    public void A_wide_window_shrinks_the_body_unless_the_canvas_has_done_so(bool hasScaler, string parent)
    {
        Host.Size = (900, 1280);
        var canvas = AddCanvas();
        if (!hasScaler)
            canvas.GetComponent<CanvasScaler>()!.Destroy();
        var popup = Show(AlertPopup.AlertTemplate)!;
        popup.SetMaxTop(1);
        Wait(0.7);
        Assert.Equal(parent, popup.Popup!.Parent!.Name);
        // The same height is expected in both cases, 1 - 2.1 = -1.1, so it must not matter which
        // of the two does the scaling.
        Assert.Equal(1 - 2.1f, popup.Popup.Position.Y, 0.01f);
    }

    [Fact]
    public void Curves_of_its_own_take_the_place_of_the_pop()
    {
        AddCanvas();
        var popup = Show(AlertPopup.AlertTemplate)!;
        var body = popup.Popup!.gameObject;
        // Added after Show but before the next frame, which is early enough for the popup to use
        // it. The curve takes the horizontal scale from 2 at time 0 to 3 at one second.
        popup.gameObject.AddComponent<PopupAnimation>().Parts.Add(new(body, [new(PropertyType.LocalScaleX, "0:2 1:3")], []));
        Wait(0.8);
        // The curve is still running at 0.8 seconds, so the popup waits for it before it accepts
        // input.
        Assert.False(popup.Interactable);
        Wait(0.4);
        Assert.Equal((3, true), (body.transform.LocalScale.X, popup.Interactable));
        popup.DoCallback(ButtonType.Quit);
        Assert.Equal(["Quit"], Heard);
    }

    [Fact]
    public void A_shortcut_without_a_template_answers_that_it_was_closed()
    {
        // No popup comes back, yet the callback runs, so a caller waiting for an answer is not
        // left hanging.
        Assert.Null(ConfirmPopup.Show("Title", "Text", answer => Heard.Add($"{answer}")));
        Assert.Equal(["Close"], Heard);
    }

    [Fact]
    public void The_loading_overlay_needs_a_canvas_and_comes_once()
    {
        AssetLoading.Show();
        // Without a canvas the call does nothing and the overlay does not count as active.
        Assert.False(AssetLoading.Active);
        var canvas = AddCanvas();
        AssetLoading.Show();
        AssetLoading.Show();
        // The spinner has to turn even while game time stands still.
        Clock.TimeScale = 0;
        Host.Run(Game, 0.25);
        // A quarter of a second gives a quarter turn, with 7 degrees of tolerance. Single also
        // fails if the second Show had added another spinner.
        Assert.Equal(-90, canvas.GetComponentsInChildren<Spinner>().Single().transform.LocalAngle, 7f);
        AssetLoading.Hide();
        Assert.False(AssetLoading.Active);
    }

    [Fact]
    public void Winter_decorations_grow_outwards_with_a_hard_levels_border()
    {
        var canvas = AddCanvas();
        var popup = Show(AlertPopup.AlertTemplate)!;
        (popup.Top, popup.Bottom) = (canvas.RectChild("Top"), canvas.RectChild("Bottom"));
        RectTransform[] decorations =
        [
            popup.Top.RectChild("PopupTop").Rect!,
            popup.Bottom.RectChild("PopupBottomLeft").Rect!,
            popup.Bottom.RectChild("PopupBottomRight").Rect!,
        ];
        // With no size of their own, the decorations have offsets of zero, so the values checked
        // below come from the border alone.
        foreach (var decoration in decorations)
            decoration.SizeDelta = Vector2.Zero;
        var border = canvas.RectChild("Border").Rect!;
        (border.OffsetMin, border.OffsetMax) = (new(-1, -2), new(3, 4));
        popup.OnDecorXmas(border);
        // Each decoration takes only the border's outer sides: the top one left, right and top,
        // the bottom ones their own side and the bottom. The inner edges stay at 0.
        Assert.Equal([new(-1, 0, 3, 4), new(-1, -2, 0, 0), new(0, -2, 3, 0)],
            decorations.Select(static rect => new Vector4(rect.OffsetMin, rect.OffsetMax.X, rect.OffsetMax.Y)));
    }
}
