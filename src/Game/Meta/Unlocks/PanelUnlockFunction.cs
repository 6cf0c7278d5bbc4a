using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupUnlock : IPopup
{
    void OnShowUnlock(UnlockFunctionData unlockData, Callback? onClose = null);
}

/// <summary>
/// Something new is open to the player. What comes with it is his at once; the counters show it when it has flown to them.
/// </summary>
[Popup(typeof(IPopupUnlock))]
public sealed class PanelUnlockFunction : BasePopupHasButton, IPopupUnlock
{
    private GameObject _textUnlockTitle = null!;
    private GameObject _textFunctionName = null!;
    private GameObject _textDescription = null!;
    private GameObject _textReward = null!;
    private GameObject _buttonOk = null!;
    private Image _imageIcon = null!;

    private UnlockFunctionType _unlockFunctionType;
    private Vector3 _iconPosition;
    private ItemData? _itemData;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 680);
        panel.Ribbon(TextID.Text_Congratulation);
        panel.Warden(CharacterAnimation.Win);
        _textUnlockTitle = panel.RectChild("UnlockTitle").Sized(480, 44).Anchored(Anchor.Top, 0, -74).Text("", 30, PopupBuilding.Ink);
        var frame = panel.RectChild("Feature").Image("ui/panel-inset").Sized(210, 200).Anchored(Anchor.Top, 0, -126);
        _imageIcon = frame.RectChild("Icon").Image(Color.White).Sized(160, 160).GetComponent<Image>()!;
        _imageIcon.PreservesAspect = true;
        _textReward = frame.RectChild("Reward").Sized(100, 56).Anchored(Anchor.BottomRight, 14, -8)
            .Text("", 46, UIFactory.GetTextMeshMaterial(ColorType.Non));
        _textFunctionName = panel.RectChild("FunctionName").Sized(480, 54).Anchored(Anchor.Top, 0, -340).Text("", 42, PopupBuilding.Ink);
        _textDescription = panel.RectChild("Description").Sized(520, 126).Anchored(Anchor.Top, 0, -396).Text("", 28, PopupBuilding.Ink);
        _buttonOk = panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Awsome, OnClickButton, 46).Sized(340, 108)
            .Anchored(Anchor.Bottom, 0, 40)
            .OnEnter().OnEscape();
    }

    public void OnShowUnlock(UnlockFunctionData unlockData, Callback? onClose = null)
    {
        _unlockFunctionType = unlockData.unlockFunctionType;
        SetText(_textUnlockTitle, unlockData.textTitleID);
        _textDescription.SetActive(unlockData.textDescriptionID != TextID.Blank_Text);
        if (_unlockFunctionType == UnlockFunctionType.AddMoves)
        {
            SetText(_textFunctionName, unlockData.textFunctionNameID, Configs.MovesPerItemAddmoves);
            SetText(_textDescription, unlockData.textDescriptionID, Configs.MovesPerItemAddmoves);
        }
        else
        {
            SetText(_textFunctionName, unlockData.textFunctionNameID);
            SetText(_textDescription, unlockData.textDescriptionID);
        }
        _itemData = unlockData.Grant();
        _textReward.SetActive(_itemData is not null);
        if (_itemData is { } item)
            SetText(_textReward, PanelHelper.FormatNumberReward(item.number));
        _imageIcon.Sprite = UIFactory.GetUnlockIcon(_unlockFunctionType);
        MainMenu.HoldAnnouncement();
        OpenPopup(onClose);
    }

    public override void OnOpenComplete()
    {
        _iconPosition = _imageIcon.transform.Position;
        _imageIcon.transform.Celebrate(EffectFactory.Instance?.EffectStarUIAround);
    }

    public override void OnCloseComplete()
    {
        if (_itemData is { } item)
        {
            _itemData = null;
            MainMenu.HoldAnnouncement();
            CollectItemRewards.Fly(item, _iconPosition, MainMenu.RecheckUnlock);
        }
        Messenger.Broadcast(EventID.UnlockFunction, _unlockFunctionType, _iconPosition);
        MainMenu.RecheckUnlock();
    }

    public override void OnClickButton() => ClosePopup();

    /// <summary>For a layout with the gift in a chest: the button comes when the chest has opened.</summary>
    public void ClickOpenChest()
    {
        SoundManager.PlaySound(SoundFactory.OpenChest);
        Messenger.AddListener<AnimationState>(EventID.EndAnimationDB, OnEndChestAnimation);
    }

    private void OnEndChestAnimation(AnimationState state)
    {
        if (state != AnimationState.touch)
            return;
        Messenger.RemoveListener<AnimationState>(EventID.EndAnimationDB, OnEndChestAnimation);
        _buttonOk.SetActive(true);
    }

    public override void Exhibit()
        => OnShowUnlock(LevelUnlockFunctionScriptableObject.Instance!.GetUnlockFunctionData(UnlockFunctionType.Joker));
}
