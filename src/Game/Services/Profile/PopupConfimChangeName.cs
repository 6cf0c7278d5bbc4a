using System;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>Tells the player that he can choose a name, and leads to his profile. Nothing opens it at present.</summary>
[PoolTemplate(typeof(PopupConfimChangeName), "Popups/ChangeNameNotice")]
public sealed class PopupConfimChangeName : BasePopupHasButton, IPopup
{
    public override Type PopupType => typeof(PopupConfimChangeName);

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 420);
        panel.Ribbon(TextID.New_feature);
        panel.Warden(CharacterAnimation.Happy);
        panel.RectChild("Content").Sized(500, 140).Anchored(Anchor.Top, 0, -96)
            .Text(TextID.message_change_user_name, 32, PopupBuilding.Ink);
        var buttons = panel.RectChild("Buttons").Sized(540, 104).Anchored(Anchor.Bottom, 0, 44).Row(14);
        buttons.Button("CancelButton", ColorType.Blue, TextID.Text_Button_Cancel, () => ClosePopup(), 36).Sized(250, 104)
            .OnEscape();
        buttons.Button("OkButton", ColorType.Green, TextID.Text_Button_Update, OnClickButton, 36).Sized(250, 104).OnEnter();
    }

    public override void OnClickButton()
        => PlayCloseAnimationCallback(() => PanelHelper.OpenUserProfile(() => ClosePopup(playAnimation: false)));
}
