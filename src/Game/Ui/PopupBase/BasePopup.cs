using System;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// The framework's half of a popup; those of the game derive from <see cref="global::BasePopup"/>. It builds its own object, is
/// shown and hidden by the components that come with it, and overrides what it wants to hear of that.
/// </summary>
public abstract class BasePopup
    : GetComponentHelper, IBuildsItself, IExhibit, IPlaySound, IOpenPopup, IClosePopup, IOpenComplete, ICloseComplete, IPopupType
{
    private IPopupAnimation? _popupAnimation;
    private IPopupBehaviour? _popupBehaviour;
    private ISetActiveCloseButton? _isetActiveCloseButton;
    private bool _hasNoCloseButton;

    /// <summary>As its attribute says, unless it is placed by a scene.</summary>
    public virtual Type PopupType => GetType().GetCustomAttribute<PopupAttribute>()?.PoolType ?? typeof(INonPopup);

    public virtual Type PoolType => PopupType;

    public virtual bool ActiveSelf => GetComponent<ISetActive>()?.activeSelf ?? gameObject.ActiveSelf;

    public virtual bool IsOpen => Animation.IsOpen;

    public virtual bool CanPlaySound => true;

    [SuppressMessage("Design", "CA1044", Justification = "One of the game's words.")]
    public virtual bool BlockClosePopup { set => Behaviour.CanClose = !value; }

    protected virtual bool _isButtonCloseActiveSelf => CloseButton?.ButtonActiveSelf ?? false;

    protected virtual AudioClip? OpenPopupSound => null;

    protected virtual AudioClip? ClosePopupSound => null;

    private IPopupAnimation Animation => GetComponent(ref _popupAnimation, gameObject)!;

    private IPopupBehaviour Behaviour => GetComponent(ref _popupBehaviour, gameObject)!;

    private ISetActiveCloseButton? CloseButton => GetComponent(ref _isetActiveCloseButton, gameObject);

    void IBuildsItself.Build()
    {
        gameObject.Stretched().With<PopupBehaviour>().With<PopupAnimation>().With<PopupAction>().Hidden();
        Build(gameObject);
    }

    /// <summary>Makes everything that is to be seen. Keep what changes later in fields.</summary>
    protected abstract void Build(GameObject popup);

    /// <summary>
    /// Opens it with samples of what its callers tell it. <see cref="OnOpenPopup"/> comes after this, so give samples to what that reads,
    /// too, and not to the parts that it fills.
    /// </summary>
    public virtual void Exhibit() => OpenPopup();

    public virtual void OpenPopup(Callback? onClose = null, bool canClose = true)
    {
        if (CloseButton is { } button)
            button.ButtonActiveSelf = canClose && !_hasNoCloseButton;
        Behaviour.OpenPopup(onClose, canClose);
    }

    public virtual void ClosePopup(bool playAnimation = true) => Behaviour.ClosePopup(playAnimation);

    /// <summary>For a button that answers: closes the popup, then calls back. The close callback is not called.</summary>
    protected void Answer(Callback? answer) => Behaviour.CloseWith(answer);

    public virtual void SetActive(bool isActive)
    {
        if (GetComponent<ISetActive>() is { } part)
            part.SetActive(isActive);
        else
            gameObject.SetActive(isActive);
    }

    public virtual void OnOpenPopup() { }

    public virtual void OnOpenComplete() { }

    /// <inheritdoc/>
    public virtual void OnClosePopup(bool viaButton) { }

    public virtual void OnCloseComplete() { }

    public void PlayOpenAnimation() => PlayOpenAnimationCallback(null);

    public void PlayCloseAnimation() => PlayCloseAnimationCallback(null);

    /// <summary>Lets it appear again after <see cref="PlayCloseAnimationCallback"/>; it was open all the time.</summary>
    public virtual void PlayOpenAnimationCallback(Callback? onComplete)
    {
        if (this.Exists())
            PoolHelper.StartOpenPopup(gameObject, onComplete);
        else
            onComplete?.Invoke();
    }

    /// <summary>Lets it disappear but stay open: to make room for another, or before it is closed without animation.</summary>
    public virtual void PlayCloseAnimationCallback(Callback? onComplete)
    {
        if (this.Exists())
            PoolHelper.StartClosePopup(gameObject, onComplete);
        else
            onComplete?.Invoke();
    }

    /// <summary>
    /// Hides the close button; with false the player can't close the popup at all. Called on an open popup it holds until that
    /// closes; on a closed one the button stays hidden in all later openings.
    /// </summary>
    public virtual void DisableButtonClose(bool canClose) => SetActiveButtonClose(isActive: false, canClose);

    public virtual void SetActiveButtonClose(bool isActive, bool canClose)
    {
        if (isActive || !Behaviour.IsOpened)
            _hasNoCloseButton = !isActive;
        BlockClosePopup = !canClose;
        CloseButton?.OnSetActiveButtonClose(isActive, canClose);
    }

    public void OnPlayOpenPopupSound()
    {
        if (CanPlaySound)
            PlayOpenPopupSound();
    }

    public void OnPlayClosePopupSound()
    {
        if (CanPlaySound)
            PlayClosePopupSound();
    }

    protected virtual void PlayOpenPopupSound() { }

    protected virtual void PlayClosePopupSound() { }

    protected virtual void PlaySound(AudioClip? clip) { }
}
