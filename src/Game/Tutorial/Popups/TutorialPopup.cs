using System;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>What a tutorial says, where, and what follows.</summary>
public sealed record TutorialPopupParams(string Text, Vector3 Position, Alignment Alignment)
{
    /// <param name="text">What it says.</param>
    /// <param name="place">Null for the middle of the board.</param>
    public TutorialPopupParams(string text, PopupPosition? place) : this(text, default, default)
    {
        TutorialHelper.GetPositionAlignment(place, out var position, out var alignment);
        (Position, Alignment) = (position, alignment);
    }

    public float Delay { get; init; } = MainGameConfig.Instance!.TutorialPopupShowDelayTime;

    public bool WrappingEnabled { get; init; } = true;

    /// <summary>In a wide window it stands at the right edge instead, so that nothing of the board is covered.</summary>
    public bool IsBeside { get; init; }

    /// <summary>The player taps it away. Else touches pass through, and its caller hides it.</summary>
    public bool RaycastTarget { get; init; }

    public Callback? ShowDoneCallback { get; init; }

    /// <summary>At Escape, while it can't be tapped away. In a level the lesson ends.</summary>
    public Callback? LeaveCallback { get; init; } = MainGame.Active ? MainGame.Instance.LeaveLesson : null;

    /// <summary>At the player's tap.</summary>
    public Callback? HideCallback { get; init; }

    /// <summary>After that, when it is gone.</summary>
    public Callback? HideDoneCallback { get; init; }
}

/// <summary>The bubble in which a tutorial says its sentence.</summary>
public sealed class TutorialPopup : Component, IPointerDown, Pellwright.IKeyListener
{
    public const float ShowDuration = 0.2f;
    public const float HideDuration = 0.1f;

    private const float Width = 640, Height = 184;
    private const float Overlap = 45;
    private const float Margin = 20;
    private const float MinScale = 0.5f;
    private const float TapToContinueStartAlpha = 0.1f;
    private const float TapToContinueFadeDuration = 1;

    private static readonly PerGame<TutorialPopup?> _shown = new();

    private Graphic _background = null!;
    private GameObject _popup = null!;
    private UiText _text = null!;
    private GameObject _tapPlate = null!;
    private UiText _tapToContinue = null!;
    private TutorialPopupParams _params = null!;
    private ActionBehaviour? _action;
    private Vector2 _viewSize;
    private bool _isWriting;
    private bool _isHiding;
    private Callback? _onHidden;

    public static bool Showing => _shown.Value.Exists();

    /// <summary>A text shows that the player can tap away.</summary>
    public static bool WaitsForTap => _shown.Value.OrNull() is { Interactable: true };

    public bool Interactable { get; set; }

    public bool RaycastTarget
    {
        get => _background.RaycastTarget;
        set => _background.RaycastTarget = value;
    }

    private void Build()
    {
        gameObject.Stretched();
        _background = gameObject.RectChild("Background").With<TouchArea>().With<WindowCover>().GetComponent<Graphic>()!;
        _popup = gameObject.RectChild("Bubble").Image("ui/panel").Sized(Width, Height);
        _popup.RectChild("Warden").Image("people/warden-happy").Sized(136, 136).Anchored(Anchor.Left, 22, 6);
        _text = _popup.RectChild("Text").Stretched(166, 26, 34, 36).Text("", 30, PopupBuilding.Ink).GetComponent<UiText>()!;
        // On a plate of its own: anything may lie below the bubble.
        _tapPlate = _popup.RectChild("TapToContinue").Image("ui/bar-track").Anchored(Anchor.Bottom, 0, -20).Hidden();
        _tapToContinue = _tapPlate.RectChild("Text").Stretched(18, 4, 18, 6).Text(TextID.Text_Tap_to_continue, 26, Color.White)
            .GetComponent<UiText>()!;
        _tapPlate.Sized(_tapToContinue.PreferredWidth + 60, 48);
        foreach (var part in _popup.GetComponentsInChildren<Graphic>(includeInactive: true))
            part.RaycastTarget = false;
    }

    public void Show(TutorialPopupParams request)
    {
        _params = request;
        SoundManager.PlaySound(SoundFactory.ShowPopup);
        (RaycastTarget, Interactable, _shown.Value) = (true, false, this);
        gameObject.OverrideUISortingOrder(SortingOrders.UIAboveTutorialOverlay + 1, addGraphicRaycaster: true);
        Place();
        _popup.Scaled(0);
        _text.Wraps = request.WrappingEnabled;
        _text.Text = InInk(request.Text.GetTextWithSpriteIndex(out var withSprite) ? withSprite! : request.Text);
        if (Settings.TutorialWriteTextEnabled)
            _text.VisibleLetters = 0;
        _action = this.PlayAction(Sequence.Create(Delay.Create(request.Delay), Scale.Create(_popup, MinScale, 1, ShowDuration),
            CallFunc.Create(Settings.TutorialWriteTextEnabled ? Write : Settle)));
        Pellwright.KeyManager.AddListener(this);
    }

    /// <summary>Stressed words get a plain colour: a rim would smudge letters this small.</summary>
    private static string InInk(string text) => text.Replace("</material>", "</color>")
        .Replace($"<material=\"{TextHelper.CommonGreen}\">", "<color=#107c58>")
        .Replace($"<material=\"{TextHelper.CommonPurple}\">", "<color=#9249ce>")
        .Replace($"<material=\"{TextHelper.CommonRed}\">", "<color=#ce2c3a>")
        .Replace($"<material=\"{TextHelper.CommonYellow}\">", "<color=#9d5f00>");

    /// <summary>Once it has something to say, and again whenever the window changes.</summary>
    protected override void OnFrame()
    {
        if (_viewSize != default)
            Place();
    }

    private void Place()
    {
        var view = Context.MainCamera?.GetSize() ?? Vector2.One;
        if (view == _viewSize)
            return;
        _viewSize = view;
        if (_params.IsBeside && Screen.IsWide && Context.MainCamera is { } camera)
        {
            var fromEdge = (Width / 2 + Margin) * CanvasScaler.PixelSize;
            _popup.transform.Position = new Vector3(camera.GetRight() - fromEdge, camera.transform.Position.Y, 0);
            return;
        }
        _popup.transform.Position = _params.Position with { Y = GetMiddle(_params.Position.Y, _params.Alignment) };
    }

    /// <summary>Never beyond the edge of the view, wherever a small board with large cells has its rows.</summary>
    private static float GetMiddle(float y, Alignment alignment)
    {
        var (half, overlap) = (Height / 2 * CanvasScaler.PixelSize, Overlap * CanvasScaler.PixelSize);
        y += alignment switch
        {
            Alignment.TopCenter => overlap - half,
            Alignment.BottomCenter => half - overlap,
            _ => 0,
        };
        return Context.MainCamera is { } camera ? Math.Min(Math.Max(y, camera.GetBottom() + half + overlap), camera.GetTop() - half) : y;
    }

    private void Write()
    {
        Interactable = _isWriting = true;
        var length = _text.LetterCount;
        var letters = LerpFloatController.Create(0, length, MainGameConfig.Instance!.TutorialPopupWriteTextSpeed.GetTime(length));
        _action = this.PlayAction(Sequence.Create(CallFuncFloat.Create(letters, count => _text.VisibleLetters = (int)count), Settle));
    }

    private void Settle()
    {
        (Interactable, _isWriting, _text.VisibleLetters) = (false, false, int.MaxValue);
        _action = this.PlayAction(Sequence.Create(MainGameConfig.Instance!.TutorialPopupShowDoneDelayTime, Finish));
    }

    private void Finish()
    {
        RaycastTarget = Interactable = _params.RaycastTarget;
        _tapPlate.SetActive(Interactable);
        _tapToContinue.PlayAction(CallFuncFloat.CreatePingPong(TapToContinueStartAlpha, 1,
            (1 - TapToContinueStartAlpha) / TapToContinueFadeDuration, alpha => _tapToContinue.Color = Color.White.WithAlpha(alpha)));
        Log.Info(Interactable ? "Tutorial text waits" : "Tutorial text stands");
        _params.ShowDoneCallback?.Invoke();
    }

    public void SetSortingOrder(int sortingOrder) => GetComponent<Canvas>()?.SortingOrder = sortingOrder;

    /// <summary>The player's tap.</summary>
    public void Skip()
    {
        if (!Interactable)
            return;
        SoundManager.PlaySound(SoundFactory.ClickCloseButton);
        if (_isWriting)
        {
            _action?.Stop();
            Settle();
            return;
        }
        _params.HideCallback?.Invoke();
        Hide(_params.HideDoneCallback);
    }

    public void Hide(Callback? doneCallback)
    {
        _onHidden += doneCallback;
        if (_isHiding)
            return;
        (_isHiding, Interactable) = (true, false);
        _action.OrNull()?.Stop();
        _tapPlate.SetActive(false);
        var scale = _popup.transform.LocalScale.X;
        this.PlayAction(Sequence.Create(Scale.Create(_popup, scale, Math.Min(scale, MinScale), HideDuration), () =>
        {
            if (_shown.Value == this)
                _shown.Value = null;
            Pellwright.KeyManager.RemoveListener(this);
            gameObject.Destroy();
            _onHidden?.Invoke();
        }));
    }

    public void OnPointerDown(PointerEvent pointer) => Skip();

    public void OnKeyPress(Key keyCode)
    {
        if (keyCode != Key.Escape)
            return;
        if (!Interactable && _params.LeaveCallback is { } leave)
            leave();
        else
            Skip();
    }

    protected override void OnRemoved() => Pellwright.KeyManager.RemoveListener(this);

    [Template("Tutorial/Popup")]
    internal sealed class Layout : Template
    {
        public override bool IsInterface => true;

        public override void Build(GameObject root) => root.AddComponent<TutorialPopup>().Build();
    }
}
