namespace Pellwright;

// Any component on a popup's object is called when something happens to the popup, if it implements one of these.

public interface IOpenPopup
{
    /// <summary>It begins to appear.</summary>
    void OnOpenPopup();
}

public interface IOpenComplete
{
    /// <summary>It is there and can be touched.</summary>
    void OnOpenComplete();
}

public interface IClosePopup
{
    /// <summary>It begins to disappear.</summary>
    /// <param name="viaButton">The player closed it.</param>
    void OnClosePopup(bool viaButton);
}

public interface ICloseComplete
{
    /// <summary>It is gone, and who opened it has been told.</summary>
    void OnCloseComplete();
}

/// <summary>Tells all of them.</summary>
public interface IPopupAction
{
    void OnEmitOpenPopup();

    void OnEmitCloselPopup();

    void OnEmitOpenComplete();

    void OnEmitCloseComplete();
}
