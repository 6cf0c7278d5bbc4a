using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril.Alerts;

/// <summary>
/// A popup outside the pool: it is made from a template, shows itself when it starts, and destroys itself after its one
/// answer. Most screens want <see cref="BasePopup"/> instead.
/// </summary>
public class PopupBehaviour : Component, IKeyListener
{
    public const float BackgroundDuration = 0.2f;
    public const float BackgroundHideDuration = 0.1f;
    public const float PopupStartScale = 0.2f;
    public const float PopupEndScale = 1;
    public const float PopupDuration = 0.5f;
    public const float PopupHideEndScale = 0.2f;
    public const float PopupHideDuration = 0.2f;
    public const float ButtonEndScale = 1.25f;
    public const float ButtonDuration = 0.2f;
    public const string PopupTop = nameof(PopupTop);
    public const string PopupBottomLeft = nameof(PopupBottomLeft);
    public const string PopupBottomRight = nameof(PopupBottomRight);

    private float _backgroundEndAlpha;
    private bool _isEnding;

    /// <summary>Behind the body; a tap on it may cancel.</summary>
    public Image? Shadow { get; set; }

    /// <summary>The body: unless it is set, the child named "Popup", else the first.</summary>
    public Transform? Popup
    {
        get => field ??= gameObject.GetChild(nameof(Popup), includeInactive: true)?.transform
            ?? (transform.ChildCount > 0 ? transform.GetChild(0) : null);
        set;
    }

    /// <summary>Holds the decoration <see cref="PopupTop"/>.</summary>
    public GameObject? Top { get; set; }

    /// <summary>Holds the two lower decorations.</summary>
    public GameObject? Bottom { get; set; }

    /// <summary>Gates every button and key of the popup.</summary>
    public bool Interactable
    {
        get => Group.Interactable;
        set => Group.Interactable = value;
    }

    /// <summary>The back key closes it.</summary>
    public bool CloseEnabled { get; set; } = true;

    /// <summary>A tap on the shadow closes it.</summary>
    public bool CancelEnabled { get; set; }

    /// <summary>Called once, with the button that ended it.</summary>
    public Callback<ButtonType>? Callback { private get; set; }

    public bool IgnoreScaleFactor { get; set; }

    /// <summary>How high in the world the body may reach; null for no limit.</summary>
    public float? MaxTop { get; private set; }

    public float PopupHeight => Popup?.gameObject.Rect?.Size.Y ?? 0;

    public bool IsShowing { get; private set; }

    public bool IsTransitioning { get; private set; }

    public virtual ButtonBehaviour? CloseButton => null;

    private CanvasGroup Group => field ??= gameObject.GetOrAddComponent<CanvasGroup>();

    /// <summary>Swells and settles, to draw the eye.</summary>
    public static ActionX CreateButtonAction(GameObject button)
        => Sequence.Create(Scale.Create(button, 1, ButtonEndScale, ButtonDuration),
            Scale.Create(button, ButtonEndScale, 1, ButtonDuration));

    public PopupBehaviour SetCloseDisabled()
    {
        CloseEnabled = false;
        CloseButton?.gameObject.SetActive(false);
        return this;
    }

    public PopupBehaviour SetCancelDisabled()
    {
        CancelEnabled = false;
        return this;
    }

    public PopupBehaviour SetHideShadow()
    {
        Shadow?.enabled = false;
        return this;
    }

    /// <summary>It then shows a frame later, when its layout has told its height.</summary>
    public void SetMaxTop(float top) => MaxTop = top;

    /// <summary>Widens the decorations by what a hard level's border adds.</summary>
    public void OnDecorXmas(RectTransform hardBorder)
    {
        var (min, max) = (hardBorder.OffsetMin, hardBorder.OffsetMax);
        Widen(Top, PopupTop, min with { Y = 0 }, max);
        Widen(Bottom, PopupBottomLeft, min, default);
        Widen(Bottom, PopupBottomRight, min with { X = 0 }, max with { Y = 0 });
    }

    public virtual void OnUpdateKey()
    {
        if (!Interactable)
            return;
        if (CloseEnabled && KeyManager.BackPressed)
            OnBackPressed();
        else
            OnUpdateKeyCallback();
    }

    public virtual void Show(Callback? callback)
    {
        Messenger.Broadcast(EventID.ShowPopup, this);
        (IsShowing, IsTransitioning) = (true, true);
        gameObject.SetActive(true);
        if (GetComponent<PopupAnimation>() is { } animation)
        {
            animation.Show(() => OnShowFinished(callback));
            return;
        }
        Shadow?.PlayAction(Fade.CreateLerp(Shadow, 0, _backgroundEndAlpha, BackgroundDuration));
        if (Popup is null)
            OnShowFinished(callback);
        else
            ShowPopup(() => OnShowFinished(callback));
    }

    public virtual void Hide(Callback? callback)
    {
        (IsShowing, IsTransitioning, Interactable) = (false, true, false);
        if (GetComponent<PopupAnimation>() is { } animation)
        {
            animation.Hide(() => OnHideFinished(callback));
            return;
        }
        Shadow.StopAllActions();
        Shadow?.PlayAction(Fade.CreateLerp(Shadow, Shadow.Color.A, 0, BackgroundHideDuration));
        if (Popup is null)
            OnHideFinished(callback);
        else
            HidePopup(() => OnHideFinished(callback));
    }

    /// <summary>Ends the popup with that answer; only the first answer counts.</summary>
    public virtual void DoCallback(ButtonType buttonType, bool playSound = true)
    {
        if (_isEnding)
            return;
        _isEnding = true;
        if (!gameObject.ActiveInHierarchy)
        {
            End();
            return;
        }
        if (playSound)
            SoundManager.PlaySound(SoundFactory.ClickButton);
        Hide(End);

        void End()
        {
            Callback?.Invoke(buttonType);
            gameObject.Destroy();
        }
    }

    protected override void OnStarted()
    {
        KeyManager.AddListener(this);
        // The pooled popups below listen to another dispatcher, and must not hear the same key.
        gameObject.GetOrAddComponent<Pellwright.KeyListener>();
        _backgroundEndAlpha = Shadow?.Color.A ?? 0;
        Shadow?.gameObject.Button(OnShadowTapped);
        OnDecor();
        AddScaler();
        Interactable = false;
        if (MaxTop is null)
            Show(null);
        else
            StartRoutine(ShowAtFrameEnd());
    }

    protected override void OnRemoved() => KeyManager.RemoveListener(this);

    protected virtual void OnDecor() { }

    protected virtual void OnScale(Transform scaler) { }

    protected virtual void OnDelayShowCallback()
    {
        var half = PopupHeight / Sprite.DefaultPixelsPerUnit / 2;
        if (MaxTop is { } top && Popup is { } body && top < half + transform.Position.Y)
            body.Position = body.Position with { Y = top - half };
    }

    protected virtual void ShowPopup(Callback callback)
    {
        SoundManager.PlaySound(SoundFactory.ShowPopup);
        Popup!.PlayAction(Sequence.Create(Scale.Create(Popup!, PopupStartScale, PopupEndScale, PopupDuration, Easers.BackOut), callback));
    }

    protected virtual void OnShowFinished(Callback? callback)
    {
        (IsTransitioning, Interactable) = (false, true);
        callback?.Invoke();
    }

    protected virtual void HidePopup(Callback callback)
    {
        Popup.StopAllActions();
        Popup!.ScaleTo(PopupHideEndScale, PopupHideDuration, callback);
    }

    protected virtual void OnHideFinished(Callback? callback)
    {
        Messenger.Broadcast(EventID.HidePopupFinished, this);
        IsTransitioning = false;
        gameObject.SetActive(false);
        callback?.Invoke();
    }

    protected virtual void OnBackPressed() => DoCallback(ButtonType.Close);

    /// <summary>Once a frame while it takes keys.</summary>
    protected virtual void OnUpdateKeyCallback() { }

    private void OnShadowTapped()
    {
        if (CancelEnabled)
            DoCallback(ButtonType.Close);
    }

    /// <summary>A canvas with a scaler has shrunk to fit the window already.</summary>
    private void AddScaler()
    {
        var factor = DetectResolution.UIScaleFactor;
        if (IgnoreScaleFactor || factor >= 1 || Popup is not { } body || GetComponentInParent<CanvasScaler>() is not null)
            return;
        var scaler = gameObject.RectChild("Scaler").Scaled(factor).transform;
        body.SetParent(scaler, worldPositionStays: false);
        OnScale(scaler);
    }

    private IEnumerator<Pause> ShowAtFrameEnd()
    {
        transform.LocalScale = Vector3.Zero;
        yield return Pause.FrameEnd;
        transform.LocalScale = Vector3.One;
        OnDelayShowCallback();
        Show(null);
    }

    private static void Widen(GameObject? holder, string name, Vector2 min, Vector2 max)
    {
        if (holder?.GetChild(name, includeInactive: true)?.Rect is not { } rect)
            return;
        rect.OffsetMin += min;
        rect.OffsetMax += max;
    }
}
