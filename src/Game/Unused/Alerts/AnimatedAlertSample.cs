using Engine;

namespace Nimbril.Alerts;

/// <summary>For the gallery: an alert whose parts come in one after another.</summary>
[Template(Path)]
public sealed class AnimatedAlertSample : AlertPopup
{
    public const string Path = "Samples/AnimatedAlert";

    protected override void BuildAnswers(GameObject body)
    {
        var ok = AddAnswer(body, ButtonType.Ok, ColorType.Green, TextID.Text_Button_Ok, 0);
        gameObject.AddComponent<PopupAnimation>().Construct(Shadow?.gameObject, body, middle: body.GetChild("Text"),
            title: body.GetChild("Title"), close: CloseButton.gameObject, buttons: ok.gameObject);
    }
}
