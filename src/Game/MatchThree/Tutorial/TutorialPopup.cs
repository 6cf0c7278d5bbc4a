using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>A sheet with a sentence. Showing it while it hides, or the reverse, drops the callback of what was cut short.</summary>
[Template(TutorialConfig.Folder + "Popup")]
public sealed class TutorialPopup : Component, IBuildsItself, IExhibit
{
    private const float ShowDuration = 0.5f;
    private const float HideDuration = 0.33f;

    private static readonly Clip[] _clips =
    [
        new("Show") { { "Panel", ClipProperty.Scale, "0:0 0.22:1.08 0.36:1" } },
        new("Hide") { { "Panel", ClipProperty.Scale, "0:1 0.1:1.06 0.3:0" } },
    ];

    private static readonly Clip _blink = new("Blink", loops: true) { { "", ClipProperty.Alpha, "linear 0:0 1:1 2:1 3:0" } };

    private const float WideMargin = 20;

    private Vector3 _place;
    private GameObject _panel = null!;
    private GameObject _tapToSkipObject = null!;
    private UiText _text = null!;
    private Animator _animator = null!;
    private Callback? _doneCallback;
    private TutorialPopupParams? _skip;

    public enum PopupState
    {
        Hide,
        Show,
        Hiding,
        Showing,
    }

    public PopupState State { get; private set; }

    public void Build()
    {
        _panel = gameObject.Sized(0, 0).RectChild("Panel").Image("ui/panel").Placed(
            static panel => panel.Sized(620, TutorialConfig.PopupHeight * Sprite.DefaultPixelsPerUnit),
            static panel => panel.Sized(ControlGroup.Width, 300));
        _panel.GetComponent<Image>()!.RaycastTarget = false;
        _text = _panel.RectChild("Text").Stretched(40, 26, 40, 32).Text("", 32, PopupBuilding.Ink).GetComponent<UiText>()!;
        _tapToSkipObject = _panel.RectChild("TapToSkip").Sized(500, 40).Anchored(Anchor.Bottom, 0, -48)
            .Text(TextID.Text_Tap_to_continue, 26, ColorType.Non).With<Animator>(static animator => animator.Clips.Add(_blink));
        _animator = gameObject.AddComponent<Animator>();
        _animator.Clips.AddRange(_clips);
        gameObject.SetActive(false);
    }

    public void Exhibit() => Show(new TutorialPopupParams(TutorialTextID.MatchItems.GetText()).CreateSkip(null), null);

    public void Show(TutorialPopupParams popup, Callback? doneCallback)
    {
        var size = _panel.Rect!.Size;
        (_text.Text, _place) = (popup.Text, popup.PositionFunc?.Invoke(size.X, size.Y) ?? popup.Position);
        Place();
        if (!Begin(PopupState.Showing, PopupState.Show, doneCallback))
            return;
        _tapToSkipObject.SetActive(false);
        gameObject.SetActive(true);
        _animator.Play("Show");
        SoundManager.PlaySoundShowPopup();
        SoundManager.PlaySound(SoundFactory.ShowPopup);
        this.Invoke(() => OnShown(popup), ShowDuration);
    }

    protected override void OnLateFrame() => Place();

    /// <summary>A wide window has room for it beside the board.</summary>
    private void Place()
    {
        if (Screen.IsWide)
            gameObject.Anchored(Anchor.Right, -ControlGroup.Width / 2 - WideMargin);
        else
            transform.Position = _place;
    }

    private void OnShown(TutorialPopupParams popup)
    {
        State = PopupState.Show;
        if (popup.SkipEnabled)
            ShowWithTapToSkip(popup);
        else
            CallDone();
    }

    private void ShowWithTapToSkip(TutorialPopupParams popup)
    {
        this.Invoke(() =>
        {
            _tapToSkipObject.SetActive(true);
            _skip = popup;
            CallDone();
        }, TutorialConfig.TapToSkipDelay);
        popup.SkipShowPopupCallback?.Invoke();
    }

    public void Hide(Callback? callback)
    {
        if (!Begin(PopupState.Hiding, PopupState.Hide, callback))
            return;
        _animator.Play("Hide");
        this.Invoke(() =>
        {
            SoundManager.PlaySoundHidePopup();
            State = PopupState.Hide;
            gameObject.SetActive(false);
            CallDone();
        }, HideDuration);
    }

    /// <summary>False when it is on that way already, or at its end.</summary>
    private bool Begin(PopupState way, PopupState end, Callback? callback)
    {
        if (State == way)
        {
            _doneCallback += callback;
            return false;
        }
        if (State == end)
        {
            callback?.Invoke();
            return false;
        }
        StopRoutines();
        (State, _doneCallback, _skip) = (way, callback, null);
        return true;
    }

    private void CallDone()
    {
        var callback = _doneCallback;
        _doneCallback = null;
        callback?.Invoke();
    }

    protected override void OnFrame()
    {
        if (_skip is not { } skip || Input.Touch is not { Phase: TouchPhase.Began })
            return;
        _skip = null;
        TutorialHelper.HidePoint();
        TutorialHelper.HideOverlay(null);
        skip.SkipHidePopupCallback?.Invoke();
        Hide(skip.SkipHideDoneCallback);
    }
}
