using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// The base of the game's buttons: with a sound, and deaf for a moment after each click, so that nothing is bought twice.
/// </summary>
public abstract class BaseButton : Selectable, IPointerClick, IButton, IInteractable, ISetActive, IBlockButton
{
    private AudioClip? _clickSound;
    private IClickButton? _iclickButton;
    private IPlayButtonSound? _buttonSound;
    private bool _isBlocking;
    private bool _blockingOthers;

    /// <summary>True for what is tapped in quick succession.</summary>
    public bool UseFastClick { get; set; }

    /// <summary>Seconds for which it is deaf.</summary>
    public float BlockTime { get; set; } = 0.25f;

    public Callback<bool>? OnInteractableChanged { get; set; }

    public virtual AudioClip? ClickSound
    {
        get => _clickSound ?? PanelHelper.ClickButton;
        set => _clickSound = value;
    }

    public override bool Interactable
    {
        get => base.Interactable;
        set
        {
            base.Interactable = value;
            OnInteractableChanged?.Invoke(value);
        }
    }

    public virtual bool activeSelf => gameObject.ActiveSelf;

    public bool Clickable => IsInteractable && !_isBlocking && (!UserInput.BlockOtherButtons || _blockingOthers);

    protected virtual bool _isPlaySound => true;

    public virtual void SetActive(bool isActive) => gameObject.SetActive(isActive);

    protected sealed override void OnCreated()
    {
        _iclickButton = GetComponent<IClickButton>();
        OnButtonAwake();
    }

    protected sealed override void OnEnabled() => OnButtonEnable();

    protected sealed override void OnStarted() => OnButtonStart();

    protected sealed override void OnDisabled()
    {
        base.OnDisabled();
        OnButtonDisable();
    }

    protected sealed override void OnRemoved()
    {
        Service.StopAllDelayTimes(this);
        UnblockOthers();
        OnButtonDestroy();
    }

    protected virtual void OnButtonAwake() { }

    protected virtual void OnButtonEnable() { }

    protected virtual void OnButtonStart() { }

    protected virtual void OnButtonDisable() { }

    protected virtual void OnButtonDestroy() { }

    /// <summary>What the button does.</summary>
    protected abstract void ClickButton();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Clickable)
            ForceClick();
    }

    public bool OnClickButton()
    {
        if (!Clickable)
            return false;
        Click();
        return true;
    }

    /// <summary>A click as by a finger, whether it would react or not.</summary>
    public void ForceClick()
    {
        PlaySound();
        Click();
        if (UseFastClick || !this.Exists())
            return;
        _isBlocking = true;
        Service.AddDelayTime(this, BlockTime, OnEndBlockButton, isOneTime: true);
    }

    public void Click()
    {
        UnblockOthers();
        _iclickButton?.OnClickButton();
        ClickButton();
    }

    public void PlaySound()
    {
        if (!_isPlaySound)
            return;
        _buttonSound ??= GetComponent<IPlayButtonSound>();
        if (_buttonSound is not null)
            _buttonSound.OnPlaySound();
        else
            PanelHelper.PlaySound(ClickSound);
    }

    private void OnEndBlockButton() => _isBlocking = false;

    public void OnBlockOthers()
    {
        _blockingOthers = true;
        ButtonMode.Set(isBlocking: true);
    }

    public void OnUnblockOthers() => UnblockOthers();

    public void UnblockOthers()
    {
        _blockingOthers = false;
        ButtonMode.Set(isBlocking: false);
    }
}
