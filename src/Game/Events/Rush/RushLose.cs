using Engine;
using Nimbril;
using Pellwright;

public interface IRushLose : IPopup
{
    /// <param name="onAccept">Called for another try.</param>
    /// <param name="onClose">Called when the player leaves instead.</param>
    void OnShow(int level, Sprite? target, Callback? onAccept, Callback? onClose);
}

/// <summary>A level of the rush is lost, and with it the way through the stage.</summary>
[Popup(typeof(IRushLose))]
public sealed class RushLose : BasePopupHasButton, IRushLose
{
    private Image _icon = null!;
    private Callback? _onAccept;

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelLose);

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 568);
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Sad);
        panel.RectChild("Message").Sized(490, 84).Anchored(Anchor.Top, 0, -76).Text(TextID.Message_Rush_Lose, 32, PopupBuilding.Ink);
        _icon = panel.AddMissedGoal(-180);
        panel.Button("RetryButton", ColorType.Green, TextID.Text_Button_Retry, OnClickButton, 48, "icons/icon-restart")
            .Sized(400, 116).Anchored(Anchor.Bottom, 0, 44).OnEnter();
    }

    public void OnShow(int level, Sprite? target, Callback? onAccept, Callback? onClose)
    {
        _onAccept = onAccept;
        SetTitle(TextID.Title_Level, level);
        _icon.Sprite = target;
        OpenPopup(onClose);
    }

    public override void OnClickButton() => Answer(_onAccept);

    public override void Exhibit() => OnShow(4, Resources.Load<Sprite>("objects/tree"), null, null);
}
