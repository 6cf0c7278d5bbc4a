using System;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// Lets a popup appear and disappear: shows its object, keeps the player's fingers off while it moves, and tells
/// everybody in a fixed order.
/// </summary>
public sealed class PopupAnimation : Component, IPopupAnimation
{
    private Callback? _onOpenComplete;
    private Callback? _onCloseComplete;

    public bool IsOpen { get; private set; }

    /// <summary>It never shows or hides its object.</summary>
    public bool AlwaysActive { get; set; }

    /// <summary>Appears and disappears again though it has done so already.</summary>
    public bool IsLoopAnim { get; set; }

    /// <summary>Its hold on the player's input while it moves, then its place in front of those who hold it behind.</summary>
    private IDisposable? _input;

    private bool PostsEvents => GetComponent<IPopupBehaviour>()?.PostEvent ?? false;

    /// <summary>Shown again together with what it stands in, it appears again.</summary>
    protected override void OnEnabled()
    {
        if (IsOpen)
            Open();
    }

    protected override void OnDisabled() => TakeInput(null);

    public void OnOpen(Callback? onComplete)
    {
        _onOpenComplete = onComplete;
        if (!IsOpen || IsLoopAnim)
            Open();
        else
            onComplete?.Invoke();
    }

    private void Open()
    {
        // Not yet open: being shown must not open it a second time.
        IsOpen = false;
        if (!AlwaysActive)
            gameObject.SetActive(true);
        IsOpen = true;
        if (PostsEvents)
            PopupHelper.PostEventOnAnyPopupOpen(PopupType.Of(this));
        TakeInput(UserInput.Hold(this));
        GetComponent<IPlaySound>()?.OnPlayOpenPopupSound();
        GetComponent<IPopupAction>()?.OnEmitOpenPopup();
        var behaviour = GetComponent<IPopupBehaviour>();
        if (GetComponent<IPlayAnimation>() is not { } animation)
        {
            OnOpenEnded();
            return;
        }
        behaviour?.IsBlockByAnimation = true;
        animation.OnOpen(OnOpenEnded);
    }

    private void OnOpenEnded()
    {
        var behaviour = GetComponent<IPopupBehaviour>();
        behaviour?.IsBlockByAnimation = false;
        // A bar that only accompanies a popup has none.
        TakeInput(behaviour is null ? null : UserInput.ComeInFront(this));
        Log.Info($"Popup {Name}");
        GetComponent<IPopupAction>()?.OnEmitOpenComplete();
        _onOpenComplete?.Invoke();
    }

    public void OnClose(Callback? onComplete)
    {
        _onCloseComplete = onComplete;
        if (IsOpen || IsLoopAnim)
            Close();
        else
            onComplete?.Invoke();
    }

    private void Close()
    {
        TakeInput(UserInput.Hold(this));
        IsOpen = false;
        if (GetComponent<IPopupBehaviour>() is { } behaviour)
            behaviour.IsBlockByAnimation = false;
        GetComponent<IPlaySound>()?.OnPlayClosePopupSound();
        GetComponent<IPopupAction>()?.OnEmitCloselPopup();
        if (GetComponent<IPlayAnimation>() is { } animation)
            animation.OnClose(OnCloseEnded);
        else
            OnCloseEnded();
    }

    private void OnCloseEnded()
    {
        if (IsOpen)
            return;
        TakeInput(null);
        if (PostsEvents)
            PopupHelper.PostEventOnAnyPopupClose(PopupType.Of(this));
        if (!AlwaysActive)
            gameObject.SetActive(false);
        _onCloseComplete?.Invoke();
        GetComponent<IPopupAction>()?.OnEmitCloseComplete();
    }

    private void TakeInput(IDisposable? input)
    {
        _input?.Dispose();
        _input = input;
    }
}
