/*
 * Adds a single Ok button to the alert, centred at its foot, and lets Enter stand in for it. The
 * static Show methods build nothing and answer Close at once.
 */
using Engine;

namespace Nimbril.Alerts;

/// <summary>Says something; its button or Enter takes note.</summary>
[Template(MessageTemplate)]
public sealed class MessagePopup : AlertPopup
{
    public const string MessageTemplate = "Alerts/Message";

    private ButtonBehaviour _okButton = null!;

    /// <inheritdoc cref="AlertPopup.AnswerClose"/>
    public static MessagePopup? Show(string text, Callback<ButtonType>? callback) => AnswerClose<MessagePopup>(callback);

    /// <inheritdoc cref="AlertPopup.AnswerClose"/>
    public static MessagePopup? Show(string title, string text, Callback<ButtonType>? callback) => Show(text, callback);

    /// <summary>
    /// Needs the button that BuildAnswers makes, so Build must have run.
    /// </summary>
    public MessagePopup SetButtonText(string text)
    {
        PanelHelper.SetText(GetLabel(_okButton).gameObject, text);
        return this;
    }

    protected override void BuildAnswers(GameObject body)
        => _okButton = AddAnswer(body, ButtonType.Ok, ColorType.Green, TextID.Text_Button_Ok, 0);

    protected override void OnUpdateKeyCallback()
    {
        // The back key is looked at first, in OnUpdateKey, and gives Close instead.
        if (KeyManager.EnterPressed)
            DoCallback(ButtonType.Ok);
    }
}
