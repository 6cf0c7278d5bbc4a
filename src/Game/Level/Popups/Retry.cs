using Engine;
using Nimbril;
using Pellwright;

public interface IRetry : IPopup
{
    /// <param name="onRetry">Called for another try; true when the player has bought something for it.</param>
    /// <param name="onClose">Called when he gives up.</param>
    void OnShow(int level, bool isHard, Sprite? targetIcon, Callback<bool>? onRetry, Callback? onClose);
}

/// <summary>The level is lost. Once more?</summary>
[Popup(typeof(IRetry))]
public sealed class Retry : BasePopupHasButton, IRetry
{
    private GameObject _message = null!;
    private Image _icon = null!;
    private Callback<bool>? _onRetry;

    protected override AudioClip? OpenPopupSound => SoundFactory.GetSoundByID(SoundID.PanelRetry);

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 540);
        panel.Ribbon();
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Sad);
        _message = panel.RectChild("Message").Sized(480, 60).Anchored(Anchor.Top, 0, -84).Text("", 32, PopupBuilding.Ink);
        _icon = panel.AddMissedGoal(-166);
        panel.Button("RetryButton", ColorType.Green, TextID.Text_Button_Retry, OnClickButton, 48, "icons/icon-restart")
            .Sized(400, 116).Anchored(Anchor.Bottom, 0, 44).OnEnter().WithCost().WithLives();
    }

    public void OnShow(int level, bool isHard, Sprite? targetIcon, Callback<bool>? onRetry, Callback? onClose)
    {
        _onRetry = onRetry;
        SetTitle(TextID.Title_Level, level);
        SetHard(isHard);
        SetText(_message, LevelParts.RetryMessage);
        _icon.Sprite = targetIcon;
        PanelHelper.HideCostIcon(gameObject);
        OpenPopup(onClose);
    }

    public override void OnClickButton() => Answer(() => _onRetry?.Invoke(false));

    public override void Exhibit() => OnShow(7, isHard: false, Resources.Load<Sprite>("objects/tree"), null, null);
}
