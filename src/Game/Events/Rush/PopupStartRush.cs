using Engine;
using Nimbril;
using Pellwright;

public interface IStartRush : IPopup
{
    void OnShow(Callback? onPlay, Callback? onClose);
}

/// <summary>A rush begins. Says what it is, and how long it lasts.</summary>
[Popup(typeof(IStartRush))]
public sealed class PopupStartRush : BasePopupHasButton, IStartRush
{
    private GameObject _message = null!;
    private TimeCountdown2 _countdown = null!;
    private Callback? _onPlay;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, 600);
        panel.Ribbon(TextID.Title_Reward_Rush);
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        _message = panel.RectChild("Message").Sized(490, 120).Anchored(Anchor.Top, 0, -78).Text("", 32, PopupBuilding.Ink);
        panel.RectChild("Picture").Image("icons/icon-chest").Sized(170, 170).Anchored(Anchor.Top, 0, -196);
        _countdown = panel.Countdown();
        _countdown.gameObject.Anchored(Anchor.Top, 0, -376);
        _countdown.HideOnFinish = true;
        panel.Button("PlayButton", ColorType.Green, TextID.Play, OnClickButton, 50).Sized(360, 116)
            .Anchored(Anchor.Bottom, 0, 42).OnEnter();
    }

    public void OnShow(Callback? onPlay, Callback? onClose)
    {
        _onPlay = onPlay;
        SetText(_message, TextID.Text_Reward_Rush_Info, RushConfig.MaxLevel, RushConfig.LevelsPerStage);
        var isOver = GamePrefs.ChallengeEnded(ChallengeType.Rush);
        _countdown.FinishTime = isOver ? null : GamePrefs.GetChallengeEndTime(ChallengeType.Rush);
        _countdown.gameObject.SetActive(!isOver);
        OpenPopup(onClose);
    }

    public override void OnClickButton() => Answer(_onPlay);

    public override void Exhibit() => OnShow(null, null);
}
