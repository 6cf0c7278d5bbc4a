using Engine;

namespace Pellwright;

public interface ISetPopupTitle
{
    GameObject? TextTitle { get; }

    GameObject? BoardTitle { get; }

    /// <summary>Fetches the board if it isn't there yet.</summary>
    void GetTitleObject();

    void SetTitle(TextID title, params object[] values);
}

/// <summary>Called when a button on its object, or the popup's main button, is clicked.</summary>
public interface ITakeButtonClick
{
    void OnClickButton();
}
