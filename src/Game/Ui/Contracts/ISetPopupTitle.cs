using Engine;

namespace Pellwright;

public interface ISetPopupTitle
{
    GameObject? TextTitle { get; }

    GameObject? BoardTitle { get; }

    void SetTitle(TextID title, params object[] values);
}

/// <summary>Hears of the click of a button on its object or of the popup's main button.</summary>
public interface ITakeButtonClick
{
    void OnClickButton();
}
