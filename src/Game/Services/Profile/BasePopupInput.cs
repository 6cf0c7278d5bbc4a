using Engine;
using Nimbril;
using Pellwright;

/// <summary>The player writes a line. The button is on while that is new and not empty.</summary>
public abstract class BasePopupInput : BasePopupHasButton
{
    private Callback<string>? _onConfirm;
    private string _currentValue = "";

    protected InputField Field { get; private set; } = null!;

    protected GameObject Button { get; private set; } = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(580, 400);
        panel.Ribbon();
        panel.CloseButton();
        var box = panel.RectChild("Input").Image("ui/input").Sized(480, 96).Anchored(Anchor.Top, 0, -104);
        var text = box.RectChild("Text").Stretched(28, 8, 28, 8).Text("", 36, PopupBuilding.Ink);
        Field = box.AddComponent<InputField>();
        Field.View = text.GetComponent<UiText>();
        Field.Changed += value => SetButtonOn(CanSend(value));
        Field.Edited += value =>
        {
            // With nothing to send, Enter must not leave the player typing into nowhere.
            if (Input.IsPressed(Key.Enter) && !CanSend(value))
                ShowInputField();
        };
        Field.TellWhenFull();
        Button = panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, OnClickButton)
            .Sized(380, 108).Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    protected virtual bool CanSend(string value) => value.Length > 0 && value != _currentValue;

    protected void Show(string currentValue, Callback<string>? onConfirm, TextID textTitle, TextID textButton,
        int maxCharacter, Callback? onClose)
    {
        (_currentValue, _onConfirm) = (currentValue, onConfirm);
        SetTitle(textTitle);
        SetButtonText(textButton);
        Field.CharacterLimit = maxCharacter;
        Field.Text = currentValue;
        SetButtonOn(false);
        OpenPopup(onClose);
    }

    /// <summary>What stands in the field while it is empty.</summary>
    protected void SetTextPlaceHolder(TextID text)
        => Field.Placeholder = Field.gameObject.RectChild("Placeholder").Stretched(28, 8, 28, 8)
            .Text(text, 32, PopupBuilding.Hint);

    /// <summary>Gives it the keyboard.</summary>
    protected void ShowInputField() => Field.Focus();

    protected void SetButtonText(TextID text) => Button.GetComponent<ISetButtonIconText>()!.SetTextButton(text);

    protected void SetButtonOn(bool isOn)
    {
        var button = Button.GetComponent<ISetButtonInteractable>()!;
        if (isOn)
            button.OnSetInteractive(ColorType.Green);
        else
            button.OnDisableInteractive(ColorType.Gray);
    }

    public override void OnOpenComplete()
    {
        ShowInputField();
        Field.SelectAll();
    }

    public override void OnClickButton() => Answer(() => _onConfirm?.Invoke(Field.Text.Trim()));
}
