using Engine;

namespace Pellwright;

public interface ISetActiveCloseButton
{
    /// <summary>The close button is shown.</summary>
    bool ButtonActiveSelf { get; set; }

    void OnSetActiveButtonClose(bool isActive, bool canClose);
}

/// <summary>
/// The close button of a popup, and the button over all that lies outside the popup, if there is one: that can take the
/// place of the close button, also for the back key.
/// </summary>
public sealed class SetActiveButtonClose : Component, ISetActiveCloseButton, IOpenComplete
{
    private BackPressListener? _backListener;

    public GameObject? ButtonClose { get; set; }

    public GameObject? OutSideButton { get; set; }

    /// <summary>Was allowed once; it stays so the next times.</summary>
    public bool CanClose { get; private set; }

    public bool ButtonActiveSelf
    {
        get => ButtonClose.Exists() && ButtonClose.ActiveSelf;
        set => ButtonClose.OrNull()?.SetActive(value);
    }

    public void OnSetActiveButtonClose(bool isActive, bool canClose)
    {
        ButtonActiveSelf = isActive;
        if (!OutSideButton.Exists() || !OutSideButton.ActiveSelf)
            return;
        if (canClose)
            CanClose = true;
        else if (OutSideButton.GetComponent<IInteractable>() is { } button)
            button.Interactable = isActive;
    }

    public void OnOpenComplete()
    {
        if (!CanClose || _backListener.Exists() || !OutSideButton.Exists())
            return;
        _backListener = Helper.GetOrAdd<BackPressListener>(OutSideButton);
        GetComponent<IAddKeyListener>()?.AddListener(_backListener);
        OutSideButton.GetComponent<ICommonButton>()?.AddListener(OnClickOutside);
    }

    private void OnClickOutside()
    {
        OutSideButton.OrNull()?.GetComponent<ICommonButton>()?.RemoveListener(OnClickOutside);
        if (!_backListener.Exists())
            return;
        GetComponent<IRemoveKeyListener>()?.RemoveListener(_backListener);
        _backListener.Destroy();
        _backListener = null;
    }
}
