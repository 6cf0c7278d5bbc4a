using Engine;
using Pellwright;

/// <summary>
/// A part of the level info that shows only once it has been filled. It stays through Play and while the popup makes room for
/// another, and goes with the close button.
/// </summary>
public abstract class LevelInfoPart : Component, IClosePopup, ICloseComplete
{
    private bool _canHideObject;

    /// <summary>Null until it has been made.</summary>
    protected GameObject? Content { get; set; }

    public void Clear() => Content.OrNull()?.SetActive(false);

    public void OnClosePopup(bool viaButton) => _canHideObject = viaButton;

    public void OnCloseComplete()
    {
        // The close callback may have opened it for another level already.
        if (_canHideObject && GetComponent<IPopupBehaviour>() is not { IsOpened: true })
            Clear();
    }
}
