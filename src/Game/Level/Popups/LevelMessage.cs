using Engine;
using Nimbril;
using Pellwright;

public interface ILevelMessage : IPopup
{
    void OnShow(string message, Sprite? character, Callback? onClose);
}

/// <summary>The warden says something, until he is tapped away.</summary>
[Popup(typeof(ILevelMessage))]
public sealed class LevelMessage : BasePopup, ILevelMessage
{
    private GameObject _text = null!;
    private SetCharacter _character = null!;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 260);
        _character = panel.Warden(CharacterAnimation.Happy).GetComponentInChildren<SetCharacter>(includeInactive: true)!;
        _text = panel.RectChild("Text").Stretched(44, 30, 44, 70).Text("", 34, PopupBuilding.Ink);
        panel.RectChild("Hint").Sized(400, 30).Anchored(Anchor.Bottom, 0, 30).Text(TextID.Text_Tap_to_continue, 22, PopupBuilding.Ink);
        // Over everything, so that a tap anywhere goes on.
        popup.RectChild("ContinueButton").With<TouchArea>().With<WindowCover>().With<CommonButton>(button => button.AddListener(CloseByTap))
            .OnEscape().OnEnter();
    }

    public void OnShow(string message, Sprite? character, Callback? onClose)
    {
        SetText(_text, message);
        _character.Picture = character;
        OpenPopup(onClose);
    }

    private void CloseByTap() => GetComponent<IPopupBehaviour>()?.CloseViaButton();

    public override void Exhibit()
        => OnShow(TextManager.GetText(TextID.Out_Of_Space_Paid_Back, 144), UIFactory.GetCharacter(TargetType.None), null);
}
