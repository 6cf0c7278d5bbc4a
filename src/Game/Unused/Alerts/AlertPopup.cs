/*
 * Lays out a popup of shade, panel, ribbon title, text and close button, and leaves room for
 * subclasses to hang answer buttons on it. Build creates the objects and sets the fields that
 * Construct then fills, so it has to come first. Show copies a template onto the top canvas and
 * constructs the copy. Buttons made here report through the inherited DoCallback, which hides the
 * popup, passes on the first answer and destroys it.
 */
using System.Numerics;
using Engine;

namespace Nimbril.Alerts;

/// <summary>A text under a title, with a close button.</summary>
[Template(AlertTemplate)]
public class AlertPopup : PopupBehaviour, IBuildsItself, IExhibit
{
    public const string AlertTemplate = "Alerts/Alert";

    /// <summary>What is left of the room for the title when there is none.</summary>
    private const float TopWithoutTitle = 60;

    private GameObject _title = null!;
    private GameObject _text = null!;
    private ButtonBehaviour _closeButton = null!;

    public override ButtonBehaviour CloseButton => _closeButton;

    /// <summary>Null, and no callback, without a template or a canvas.</summary>
    public static AlertPopup? Show(
        GameObject? template, string? title, string text, bool closeEnabled, bool cancelEnabled, Callback<ButtonType>? callback)
    {
        if (template is null || Context.TopCanvas is not { } canvas)
            return null;
        var popup = template.Copy(canvas.transform).GetComponent<AlertPopup>();
        // A copy that carries no AlertPopup is not constructed, and the caller gets null.
        popup?.Construct(title, text, closeEnabled, cancelEnabled, callback);
        return popup;
    }

    public void Build()
    {
        Shadow = gameObject.Stretched().RectChild("Shadow").Image("ui/popup-shade").With<WindowCover>().GetComponent<Image>();
        var body = gameObject.RectChild(nameof(Popup)).Image("ui/panel").Sized(580, 420);
        _title = body.RectChild("Title").Sized(472, 100).Anchored(Anchor.Top, 0, 34).RibbonLabel();
        _text = body.RectChild("Text").Text("", 32, PopupBuilding.Ink).Stretched(50, 84, 50, 60);
        _closeButton = AddButton(body, ButtonType.Close, ColorType.Red);
        _closeButton.gameObject.Sized(76, 78).Anchored(Anchor.TopRight, 20, 20)
            .RectChild("Face").OnPlate().RectChild("Icon").Image("icons/icon-close").Sized(56, 56);
        // Comes last because AddAnswer moves an edge of _text, and an override may already reach
        // for CloseButton or the Title child.
        BuildAnswers(body);
    }

    /// <summary>Without a title there is no close button either.</summary>
    public void Construct(string? title, string text, bool closeEnabled, bool cancelEnabled, Callback<ButtonType>? callback)
    {
        var hasTitle = !string.IsNullOrEmpty(title);
        // The parent is switched rather than the label, so what surrounds the label goes with it.
        _title.transform.Parent!.gameObject.SetActive(hasTitle);
        if (!hasTitle)
            _text.Rect!.OffsetMax = _text.Rect.OffsetMax with { Y = -TopWithoutTitle };
        // Only the button depends on the title. CloseEnabled keeps the caller's value, so the back
        // key can still close a popup that shows no close button.
        _closeButton.gameObject.SetActive(hasTitle && closeEnabled);
        PanelHelper.SetText(_title, title);
        PanelHelper.SetText(_text, text);
        (Callback, CloseEnabled, CancelEnabled) = (callback, closeEnabled, cancelEnabled);
    }

    public void Exhibit() => Construct("Road works", "The bridge is closed today.", closeEnabled: true, cancelEnabled: true, null);

    protected virtual void BuildAnswers(GameObject body) { }

    /// <summary>A labelled button at the foot of the body.</summary>
    protected ButtonBehaviour AddAnswer(GameObject body, ButtonType answer, ColorType color, TextID label, float x)
    {
        // Lifts the lower edge of the text clear of the buttons: one stands 44 up and is 98 high,
        // so it ends at 142, which leaves 18. A second answer sets the same edge again.
        _text.Rect!.OffsetMin = new Vector2(_text.Rect.OffsetMin.X, 160);
        var button = AddButton(body, answer, color);
        button.gameObject.Sized(250, 98).Anchored(Anchor.Bottom, x, 44).RectChild("Label").OnPlate().Text(label, 38, color);
        return button;
    }

    /// <summary>
    /// Meant for buttons from AddAnswer, which get their text there; the close button has only an
    /// icon.
    /// </summary>
    protected static UiText GetLabel(ButtonBehaviour button) => button.GetComponentInChildren<UiText>(includeInactive: true)!;

    /// <summary>For the shortcuts that have no template: nothing can show, so it answers "closed" at once.</summary>
    protected static T? AnswerClose<T>(Callback<ButtonType>? callback) where T : AlertPopup
    {
        // The callback has already run when the caller receives null, so calls chained to the
        // result need a null check.
        callback?.Invoke(ButtonType.Close);
        return null;
    }

    private ZoomButton AddButton(GameObject body, ButtonType answer, ColorType color)
    {
        var button = body.RectChild($"{answer}Button").Image(UIFactory.GetRectButton(color)).AddComponent<ZoomButton>();
        button.AddListener(() => DoCallback(answer));
        return button;
    }
}
