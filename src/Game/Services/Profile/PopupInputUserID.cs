using Nimbril;
using Pellwright;

public interface IInputUserID : IPopup
{
    void OnShow(string currentValue, Callback<string>? onConfirm, TextID textTitle, TextID textButton, int maxCharacter, Callback? onClose);
}

/// <summary>Asks for the number of a player.</summary>
[Popup(typeof(IInputUserID))]
public sealed class PopupInputUserID : BasePopupInput, IInputUserID
{
    public void OnShow(string currentValue, Callback<string>? onConfirm, TextID textTitle, TextID textButton,
        int maxCharacter, Callback? onClose)
        => Show(currentValue, onConfirm, textTitle, textButton, maxCharacter, onClose);

    public override void Exhibit() => OnShow("", null, TextID.Enter_your_name, TextID.Text_Button_Ok, 12, null);
}
