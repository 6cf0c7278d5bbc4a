using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>Keeps the state of a popup: whether it is open, its callbacks, and whether it may close.</summary>
public sealed class PopupBehaviour : Component, IPopupBehaviour
{
    private bool _start;

    public bool IsOpened { get; private set; }

    /// <summary>Opens as soon as its object starts.</summary>
    public bool OpenOnStart { get; set; }

    public bool PostEvent { get; set; } = true;

    public bool CanClose { get; set; }

    public bool IsBlockByAnimation { get; set; }

    public bool IsCloseByButton { get; private set; }

    public Callback? OnOpen { get; set; }

    public Callback? OnClose { get; set; }

    protected override void OnStarted()
    {
        _start = true;
        if (OpenOnStart)
            StartOpen();
    }

    /// <summary>In front of all popups that were opened before.</summary>
    public void OpenPopup(Callback? onClose, bool canClose)
    {
        IsOpened = true;
        transform.SetAsLastSibling();
        CanClose = canClose;
        if (PostEvent)
            PopupHelper.PostEventOpenPopupListner(PopupType.Of(this));
        OnClose = onClose;
        IsCloseByButton = false;
        if (_start)
        {
            StartOpen();
            return;
        }
        OpenOnStart = true;
        gameObject.SetActive(true);
    }

    private void StartOpen()
    {
        if (GetComponent<IPopupAnimation>() is { } animation)
        {
            animation.OnOpen(() => OnOpen?.Invoke());
        }
        else if (GetComponent<IPopupAction>() is { } action)
        {
            action.OnEmitOpenPopup();
            action.OnEmitOpenComplete();
        }
    }

    /// <summary>Without the animation it stays visible: for callers that have hidden it already.</summary>
    public void ClosePopup(bool playAnimation)
    {
        if (!IsOpened)
            return;
        IsOpened = false;
        if (!_start)
        {
            // Closed again before it could appear.
            OpenOnStart = false;
            gameObject.SetActive(false);
        }
        if (playAnimation && GetComponent<IPopupAnimation>() is { IsOpen: true } animation)
        {
            animation.OnClose(OnCloseEnded);
            return;
        }
        OnCloseEnded();
        if (GetComponent<IPopupAction>() is not { } action)
            return;
        action.OnEmitCloselPopup();
        action.OnEmitCloseComplete();
    }

    private void OnCloseEnded()
    {
        var onClose = OnClose;
        CanClose = true;
        onClose?.Invoke();
        if (PostEvent)
            PopupHelper.PostEventClosePopupListner(PopupType.Of(this));
    }

    public void CloseWith(Callback? answer)
    {
        IsOpened = false;
        if (PostEvent)
            PopupHelper.PostEventClosePopupListner(PopupType.Of(this));
        PoolHelper.StartClosePopup(gameObject, answer);
    }

    public void CloseViaButton() => ButtonClosePopup();

    /// <summary>For the click of a close button. Nothing happens while it may not be closed, or is moving.</summary>
    public void ButtonClosePopup()
    {
        if (!CanClose || !UserInput.Enabled)
            return;
        // Brought back after its answer it is open again.
        IsOpened = IsCloseByButton = true;
        CanClose = false;
        ClosePopup(playAnimation: true);
    }
}
