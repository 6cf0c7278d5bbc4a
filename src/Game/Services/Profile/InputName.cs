using Nimbril;
using Pellwright;

public interface IInputName : IPopup
{
    /// <param name="onConfirm">Called with what was written.</param>
    /// <param name="price">In coins; 0 for nothing.</param>
    void OnShow(string currentValue, Callback<string>? onConfirm, TextID textTitle, int maxCharacter, Callback? onClose, int price);
}

/// <summary>Asks for a name.</summary>
[Popup(typeof(IInputName))]
public sealed class InputName : InputPopup, IInputName
{
    public void OnShow(string currentValue, Callback<string>? onConfirm, TextID textTitle, int maxCharacter, Callback? onClose, int price)
        => Show(currentValue, onConfirm, textTitle, TextID.Text_Button_Ok, maxCharacter, onClose, price);

    public override void Exhibit() => OnShow("Milly", null, TextID.Enter_your_name, 16, null, 50);
}
