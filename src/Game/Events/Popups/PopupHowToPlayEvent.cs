using Engine;
using Nimbril;
using Pellwright;

public interface IPopupHowToPlay : IPopup
{
    /// <summary>All events share this popup, so each gives it its own three steps before it opens it.</summary>
    IPopupHowToPlay SetSteps(params (Sprite? Picture, TextID Text)[] steps);

    void OnShow(Callback? onPlay, Callback? onClose);
}

/// <summary>Explains an event in three pictures.</summary>
[Popup(typeof(IPopupHowToPlay))]
public sealed class PopupHowToPlayEvent : BasePopupHasButton, IPopupHowToPlay
{
    private readonly (Image Picture, GameObject Text)[] _steps = new (Image, GameObject)[3];
    private Callback? _onPlay;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 790);
        panel.Ribbon(TextID.Title_How_To_Play);
        panel.CloseButton();
        for (var i = 0; i < _steps.Length; i++)
        {
            var picture = panel.StepRow(i, TextID.Blank_Text, out var text).Image(Color.White).GetComponent<Image>()!;
            picture.PreservesAspect = true;
            _steps[i] = (picture, text);
        }
        panel.Button("ContinueButton", ColorType.Green, TextID.Text_Tap_to_continue, Continue, 42).Sized(450, 112)
            .Anchored(Anchor.Bottom, 0, 46).OnEnter();
    }

    public IPopupHowToPlay SetSteps(params (Sprite? Picture, TextID Text)[] steps)
    {
        for (var i = 0; i < _steps.Length; i++)
        {
            _steps[i].Picture.Sprite = steps[i].Picture;
            SetText(_steps[i].Text, steps[i].Text);
        }
        return this;
    }

    public void OnShow(Callback? onPlay, Callback? onClose)
    {
        _onPlay = onPlay;
        OpenPopup(onClose);
    }

    public override void OnClickButton()
    {
        var onPlay = _onPlay;
        _onPlay = null;
        onPlay?.Invoke();
    }

    private void Continue()
    {
        OnClickButton();
        ClosePopup();
    }

    public override void Exhibit()
        => SetSteps((Resources.Load<Sprite>("icons/icon-flag"), TextID.Text_Event_Step_Win),
            (Resources.Load<Sprite>("icons/icon-trophy"), TextID.Text_Event_Step_Collect),
            (Resources.Load<Sprite>("icons/icon-gift"), TextID.Text_Event_Step_Rewards)).OnShow(null, null);
}
