/*
 * Runs a popup from its entrance to its removal. After the slide, Play starts the demonstration
 * and takes the length of one pass as a countdown, which OnFrame runs down before a tap may act.
 * Tap then calls OnClick, which by default slides the sheet out, destroys the popup and passes on
 * OnFinished. Subclasses supply the demonstration in OnPlay, and may replace OnStart or OnClick.
 */
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A sheet that slides up and shows a rule again and again. A tap counts when the player has seen it once.</summary>
public abstract class BaseTutorialPopup : Component, IBuildsItself, IExhibit, IPointerDown, IKeyListener
{
    protected const float SlideTime = 0.2f;

    /// <summary>Heights of the sheet's middle above the lower edge of the screen: out of sight, and in its place.</summary>
    protected const float BottomPositionY = -700, Shown = 190;

    private bool _isInputEnabled;
    private bool _isClicked;
    private float _inputDelayTime;

    protected GameObject Sheet { get; private set; } = null!;

    protected TutorialMatching Demonstration { get; private set; } = null!;

    protected Callback? OnFinished { get; set; }

    protected abstract int SortingOrder { get; }

    void IBuildsItself.Build()
    {
        gameObject.Stretched().RectChild("Background").With<TouchArea>().With<WindowCover>();
        Sheet = gameObject.RectChild("Sheet").Image("ui/panel").Sized(690, 300).Anchored(Anchor.Bottom, 0, BottomPositionY);
        Demonstration = Sheet.RectChild("Street").AddComponent<TutorialMatching>();
        Demonstration.Build();
    }

    /// <summary>It plays by itself.</summary>
    public void Exhibit() { }

    protected override void OnStarted()
    {
        KeyManager.AddListener(this);
        gameObject.OverrideUISortingOrder(SortingOrder, addGraphicRaycaster: true);
        OnStart();
    }

    protected override void OnRemoved() => KeyManager.RemoveListener(this);

    protected virtual void OnStart()
    {
        if (MainGame.Active)
            MainGame.Instance.HideBottom(SlideIn);
        else
            SlideIn();

        void SlideIn()
        {
            SoundManager.PlaySound(SoundFactory.ShowPopup);
            this.PlayAction(Sequence.Create(Slide(Sheet, BottomPositionY, Shown), Play));
        }
    }

    /// <summary>Starts the demonstration, and returns how long one pass takes.</summary>
    protected abstract float OnPlay();

    /// <summary>
    /// The pass must last longer than zero, since OnFrame turns input on only when a positive
    /// countdown runs out.
    /// </summary>
    protected void Play() => _inputDelayTime = OnPlay();

    protected virtual void OnClick() => Hide(OnFinished);

    public void Hide(Callback? callback) => this.PlayAction(Sequence.Create(Slide(Sheet, Shown, BottomPositionY), () =>
    {
        gameObject.Destroy();
        if (MainGame.Active)
            MainGame.Instance.ShowBottom(callback);
        else
            callback?.Invoke();
    }));

    protected static ActionX Slide(GameObject part, float from, float to)
        => CallFuncFloat.Create(LerpFloatController.Create(from, to, SlideTime), part.Rect!.SetAnchoredPositionY);

    protected override void OnFrame()
    {
        if (_inputDelayTime <= 0 || (_inputDelayTime -= Clock.DeltaTime) > 0)
            return;
        // Reached once per countdown, as later frames leave at the check above. Input then stays
        // on until a tap uses it.
        _isInputEnabled = true;
        if (_isClicked)
            Tap();
    }

    public void OnPointerDown(PointerEvent pointer) => Tap();

    public void OnUpdateKey()
    {
        if (KeyManager.BackPressed)
            Tap();
    }

    private void Tap()
    {
        // A tap during the pass is kept: at 1 s of a 3 s pass, it acts at 3 s. Taps during the
        // entrance find no countdown and are forgotten.
        _isClicked = _inputDelayTime > 0;
        if (!_isInputEnabled)
            return;
        // Stays off until another pass has run, so further taps while the sheet slides out do
        // nothing.
        _isInputEnabled = false;
        SoundManager.PlaySound(SoundFactory.ClickButton);
        OnClick();
    }
}
