/*
 * Shows a title, a message and one button whose text and icon the caller chooses. Build creates
 * the parts once, and OnShowPopup fills them anew for each showing before it opens the popup. A
 * press of the button goes through OnClickButton to Answer with the kept callback, while OnClose
 * is handed to OpenPopup.
 */
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupConfirm : IPopup
{
    /// <param name="onConfirm">Called after a press of its button.</param>
    /// <param name="OnClose">Called when it was closed instead.</param>
    void OnShowPopup(string title, string message, string buttonName, Callback? onConfirm, Callback? OnClose);

    void OnShowPopup(string title, string message, string buttonName, Sprite? spriteIconButton, Callback? onConfirm, Callback? OnClose);

    /// <summary>Its button is grey and does nothing, until it is shown the next time.</summary>
    void DisableButton();
}

/// <summary>Says something that has one answer.</summary>
[Popup(typeof(IPopupConfirm))]
public sealed class PopupConfirm : BasePopupHasButton, IPopupConfirm
{
    private GameObject _message = null!;
    private GameObject _button = null!;
    /// <summary>
    /// Replaced at each showing, also by null, so that no callback of an earlier caller remains.
    /// </summary>
    private Callback? _onConfirm;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(580, 420);
        panel.Ribbon();
        panel.CloseButton();
        // Starts empty; the text comes with each showing.
        _message = panel.RectChild("Message").Stretched(50, 84, 50, 168).Text("", 32, PopupBuilding.Ink);
        _button = panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, OnClickButton)
            .Sized(340, 108).Anchored(Anchor.Bottom, 0, 44);
        _button.OnEnter();
    }

    /// <summary>
    /// The short form: the same without an icon on the button.
    /// </summary>
    public void OnShowPopup(string title, string message, string buttonName, Callback? onConfirm, Callback? OnClose)
        => OnShowPopup(title, message, buttonName, null, onConfirm, OnClose);

    public void OnShowPopup(string title, string message, string buttonName, Sprite? spriteIconButton,
        Callback? onConfirm, Callback? OnClose)
    {
        _onConfirm = onConfirm;
        SetTitle(title);
        SetText(_message, message);
        // Undoes DisableButton, which may have left the button grey at an earlier showing.
        _button.GetComponent<ISetButtonInteractable>()!.OnSetInteractive(ColorType.Green);
        var face = _button.GetComponent<ISetButtonIconText>()!;
        face.SetTextButton(buttonName);
        face.SetIconButton(spriteIconButton);
        // Last, so that the popup opens with its new texts and a working button.
        OpenPopup(OnClose);
    }

    public override void Exhibit()
        => OnShowPopup("You are offline", "Check your connection and try again.", "To the shop", UIFactory.IconShop, null, null);

    /// <summary>
    /// The popup stays open; only the button changes. Needs the button from Build.
    /// </summary>
    public void DisableButton() => _button.GetComponent<ISetButtonInteractable>()!.OnDisableInteractive(ColorType.Gray);

    public override void OnClickButton() => Answer(_onConfirm);
}
