using Engine;
using Nimbril;
using Pellwright;

public interface ITestAd : IPopup
{
    /// <param name="onEnd">Called once, when the card is gone; true when it has a reward and was watched to its end.</param>
    void OnShow(bool hasReward, Callback? onClick, Callback<bool>? onEnd);
}

/// <summary>Fills the screen where an ad would, and says so. A car drives along its bar.</summary>
[Popup(typeof(ITestAd))]
public sealed class TestAd : BasePopup, ITestAd
{
    public const float Seconds = 3;

    private const float BarWidth = 460;
    private const float CarSize = 104;

    private FillBar _bar = null!;
    private GameObject _car = null!;
    private GameObject _hint = null!;
    private GameObject _button = null!;
    private bool _hasReward;
    private bool _isRunning;
    private Callback? _onClick;
    private Callback<bool>? _onEnd;

    private bool IsWatched => _bar.Amount >= 1;

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(620, 900);
        popup.GetChild(PopupClips.Shade, includeInactive: true)!.GetComponent<Image>()!.Sprite = Resources.Load<Sprite>("ads/backdrop");
        panel.Rays();
        panel.Ribbon(TextID.Title_Test_Ad);
        panel.CloseButton();
        panel.RectChild("Picture").Image("ads/billboard").Sized(420, 350).Anchored(Anchor.Top, 0, -76).Pressable(() => _onClick?.Invoke());
        panel.RectChild("Message").Sized(520, 96).Anchored(Anchor.Top, 0, -432).Text(TextID.Message_Test_Ad, 30, PopupBuilding.Ink);
        var track = panel.RectChild("Bar").Image("ui/bar-track").Sized(BarWidth, 36).Anchored(Anchor.Top, 0, -616);
        _bar = track.RectChild("Fill").Image("ui/bar-fill").AddComponent<FillBar>();
        _car = track.RectChild("Car").Image("vehicles/car-right:red").Sized(CarSize, CarSize);
        _hint = panel.RectChild("Hint").Sized(520, 56).Anchored(Anchor.Top, 0, -668).Text("", 28, PopupBuilding.Ink);
        _button = panel.Button("OkButton", ColorType.Green, TextID.Text_Button_Ok, () => ClosePopup())
            .Sized(400, 112).Anchored(Anchor.Bottom, 0, 48).OnEnter();
    }

    public void OnShow(bool hasReward, Callback? onClick, Callback<bool>? onEnd)
    {
        (_hasReward, _onClick, _onEnd) = (hasReward, onClick, onEnd);
        ShowProgress(0);
        ShowState();
        OpenPopup(End);
    }

    public override void Exhibit() => OnShow(hasReward: true, null, null);

    public override void OnOpenComplete() => _isRunning = true;

    public override void OnClosePopup(bool viaButton) => _isRunning = false;

    protected override void OnFrame()
    {
        if (!_isRunning || IsWatched)
            return;
        ShowProgress(_bar.Amount + Clock.UnscaledDeltaTime / Seconds);
        if (!IsWatched || !_hasReward)
            return;
        SoundManager.PlaySound(SoundFactory.ShowReward);
        ShowState();
    }

    /// <summary>Its scene may end before it does.</summary>
    protected override void OnRemoved()
    {
        base.OnRemoved();
        End();
    }

    private void ShowProgress(float amount)
    {
        _bar.Amount = amount;
        _car.Anchored(Anchor.Left, _bar.Amount * (BarWidth - CarSize / 2) - CarSize / 4, 48);
    }

    private void ShowState()
    {
        SetText(_hint, !_hasReward ? TextID.Text_Test_Ad_Skip : IsWatched ? TextID.Text_Test_Ad_Done : TextID.Text_Test_Ad_Wait);
        SetText(_button.GetComponent<ISetButtonIconText>()!.TextButton,
            _hasReward ? TextID.Text_Test_Ad_Collect : TextID.Text_Button_Play_On);
        var look = _button.GetComponent<ISetButtonInteractable>()!;
        if (_hasReward && !IsWatched)
            look.OnDisableInteractive(ColorType.Gray);
        else
            look.OnSetInteractive(ColorType.Green);
    }

    private void End()
    {
        var onEnd = _onEnd;
        _onEnd = null;
        onEnd?.Invoke(_hasReward && IsWatched);
    }
}
