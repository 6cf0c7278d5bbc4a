using System;
using Engine;
using Nimbril;
using Pellwright;

public interface IPopupDuringEvent : IPopup
{
    /// <param name="eventBackground">Shown within 500 x 280.</param>
    /// <param name="titleBackground">Null keeps the usual ribbon.</param>
    IPopupDuringEvent OnSetData(
        string title, string message, string button, Sprite? eventBackground, Sprite? titleBackground, DateTime? endTime);

    void OnOpen(Callback? onplay, Callback? onClose);
}

/// <summary>Reminds the player of an event that is running.</summary>
[Popup(typeof(IPopupDuringEvent))]
public sealed class PopupDuringEvent : BasePopupHasButton, IPopupDuringEvent
{
    private GameObject _description = null!;
    private GameObject _buttonText = null!;
    private Image _eventBackground = null!;
    private Image _titleBackground = null!;
    private TimeCountdown2 _countdown = null!;
    private Callback? _onplay;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(600, 720);
        _titleBackground = panel.Ribbon().GetComponent<Image>()!;
        panel.CloseButton();
        panel.Warden(CharacterAnimation.Happy);
        _eventBackground = panel.RectChild("Picture").Image(Color.White).Sized(500, 280).Anchored(Anchor.Top, 0, -84)
            .GetComponent<Image>()!;
        _eventBackground.PreservesAspect = true;
        _countdown = panel.Countdown();
        _countdown.gameObject.Anchored(Anchor.Top, 0, -376);
        _description = panel.RectChild("Message").Sized(500, 104).Anchored(Anchor.Top, 0, -444).Text("", 32, PopupBuilding.Ink);
        _buttonText = panel.Button("PlayButton", ColorType.Green, TextID.Blank_Text, OnClickButton, 50).Sized(380, 116)
            .Anchored(Anchor.Bottom, 0, 42).OnEnter().GetComponent<ISetButtonIconText>()!.TextButton!;
    }

    public IPopupDuringEvent OnSetData(
        string title, string message, string button, Sprite? eventBackground, Sprite? titleBackground, DateTime? endTime)
    {
        SetTitle(title);
        SetText(_description, message);
        SetText(_buttonText, button);
        _eventBackground.Sprite = eventBackground;
        _titleBackground.Sprite = titleBackground ?? Resources.Load<Sprite>("ui/ribbon");
        _countdown.gameObject.SetActive(endTime is not null);
        _countdown.FinishTime = endTime;
        return this;
    }

    public void OnOpen(Callback? onplay, Callback? onClose)
    {
        _onplay = onplay;
        OpenPopup(onClose);
    }

    public override void OnClickButton() => Answer(_onplay);

    public override void Exhibit()
        => OnSetData(TextManager.GetText(TextID.ParkingJam_Name), TextManager.GetText(TextID.Message_start_mini_event),
            TextManager.GetText(TextID.Play), Resources.Load<Sprite>("shop/bundle-large"), null, TimeHelper.Now.AddHours(30))
            .OnOpen(null, null);
}
