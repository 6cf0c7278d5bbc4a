/*
 * Puts a yes-or-no question on the alert's panel and lets the caller restyle the two buttons.
 * BuildAnswers creates them, so the chained setters work only after Build. Clicks and keys both
 * end in DoCallback, while the static Show methods make no popup and just answer Close.
 */
using Engine;

namespace Nimbril.Alerts;

/// <summary>Asks yes or no; the keys Y, Enter and N answer too.</summary>
[Template(ConfirmTemplate)]
public sealed class ConfirmPopup : AlertPopup
{
    public const string ConfirmTemplate = "Alerts/Confirm";

    private ButtonBehaviour _yesButton = null!;
    private ButtonBehaviour _noButton = null!;

    /// <summary>
    /// AddButton puts the plate's image on the button's own object, so no search through the
    /// children is needed.
    /// </summary>
    private Image YesPlate => _yesButton.GetComponent<Image>()!;

    private Image NoPlate => _noButton.GetComponent<Image>()!;

    /// <inheritdoc cref="AlertPopup.AnswerClose"/>
    public static ConfirmPopup? Show(string text, Callback<ButtonType>? callback) => AnswerClose<ConfirmPopup>(callback);

    /// <inheritdoc cref="AlertPopup.AnswerClose"/>
    public static ConfirmPopup? Show(string title, string text, Callback<ButtonType>? callback) => Show(text, callback);

    public ConfirmPopup SetButtonsText(string yesText, string noText)
    {
        PanelHelper.SetText(GetLabel(_yesButton).gameObject, yesText);
        PanelHelper.SetText(GetLabel(_noButton).gameObject, noText);
        return this;
    }

    public ConfirmPopup SwapButtons()
    {
        // Only the places change: _yesButton still answers Yes, wherever it stands, and a second
        // call undoes the first.
        var (yes, no) = (_yesButton.transform, _noButton.transform);
        (yes.LocalPosition, no.LocalPosition) = (no.LocalPosition, yes.LocalPosition);
        return this;
    }

    /// <summary>The outlines of the letters go with their plates.</summary>
    public ConfirmPopup SwapButtonsColor()
    {
        var (yes, no) = (GetLabel(_yesButton), GetLabel(_noButton));
        (YesPlate.Sprite, NoPlate.Sprite) = (NoPlate.Sprite, YesPlate.Sprite);
        (yes.TextMaterial, no.TextMaterial) = (no.TextMaterial, yes.TextMaterial);
        return this;
    }

    /// <summary>
    /// Copies one way, so both buttons then look like No and a later SwapButtonsColor changes
    /// nothing to be seen.
    /// </summary>
    public ConfirmPopup SetYesBackgroundSameNoBackground()
    {
        (YesPlate.Sprite, GetLabel(_yesButton).TextMaterial) = (NoPlate.Sprite, GetLabel(_noButton).TextMaterial);
        return this;
    }

    protected override void BuildAnswers(GameObject body)
    {
        // The centres are 266 apart and each button is 250 wide, which leaves a gap of 16.
        _noButton = AddAnswer(body, ButtonType.No, ColorType.Blue, TextID.Text_Button_No, -133);
        _yesButton = AddAnswer(body, ButtonType.Yes, ColorType.Green, TextID.Text_Button_Yes, 133);
    }

    protected override void OnUpdateKeyCallback()
    {
        // Reached only while the popup is interactable and the back key has not closed it. Yes
        // wins when both keys are pressed in one frame.
        if (Input.IsPressed(Key.Y) || KeyManager.EnterPressed)
            DoCallback(ButtonType.Yes);
        else if (Input.IsPressed(Key.N))
            DoCallback(ButtonType.No);
    }
}
