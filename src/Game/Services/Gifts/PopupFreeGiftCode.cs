using Engine;
using Nimbril;
using Pellwright;

/// <summary>Shows the player a code of his own, or invites him to the game's page, where there are some.</summary>
[Popup(typeof(IFreeGiftCode))]
public sealed class PopupFreeGiftCode : BasePopupHasButton, IFreeGiftCode
{
    private GameObject _picture = null!;
    private GameObject _boardGiftCode = null!;
    private GameObject _textGiftCode = null!;
    private GameObject _textDescription = null!;
    private GameObject _buttonClaim = null!;
    private Callback? _onAccept;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 680);
        panel.Ribbon(TextID.Text_Title_FreeCode);
        panel.CloseButton();
        _picture = panel.RectChild("Gift").Image("icons/icon-gift");
        _boardGiftCode = panel.RectChild("Board").Image("ui/panel-inset").Sized(460, 96).Anchored(Anchor.Top, 0, -290);
        _textGiftCode = _boardGiftCode.RectChild("Code").Stretched(24, 10, 24, 8).Text("", 44, PopupBuilding.Ink);
        _textDescription = panel.RectChild("Description").Sized(490, 110).Anchored(Anchor.Top, 0, -400)
            .Text(TextID.Blank_Text, 30, PopupBuilding.Ink);
        _buttonClaim = panel.Button("OkButton", ColorType.Green, TextID.Blank_Text, OnClickButton)
            .Sized(380, 108).Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    public void OnShow(bool isHasGiftCode, Callback? onAccept, Callback? onClose)
    {
        _onAccept = onAccept;
        var size = isHasGiftCode ? 190 : 280;
        _picture.Sized(size, size).Anchored(Anchor.Top, 0, -92);
        _boardGiftCode.SetActive(isHasGiftCode);
        SetText(_textGiftCode, GamePrefs.FreeGiftCode);
        SetText(_textDescription, isHasGiftCode ? TextID.Text_Desc_FreeCode : TextID.Text_Like_FanPage);
        var face = _buttonClaim.GetComponent<ISetButtonIconText>()!;
        face.SetTextButton(isHasGiftCode ? TextID.Text_Get_Now : TextID.Text_Follow);
        face.SetIconButton(isHasGiftCode ? null : Resources.Load<Sprite>("icons/icon-people"));
        _buttonClaim.GetComponent<ISetButtonInteractable>()!.OnSetInteractive(isHasGiftCode ? ColorType.Green : ColorType.Blue);
        OpenPopup(onClose, canClose: !isHasGiftCode);
    }

    public override void OnClickButton() => Answer(_onAccept);

    public override void Exhibit()
    {
        OnShow(isHasGiftCode: true, null, null);
        SetText(_textGiftCode, "HONKHONK");
    }
}
