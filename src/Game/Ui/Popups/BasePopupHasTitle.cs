using Engine;
using Pellwright;

/// <summary>A popup with a title on a ribbon.</summary>
public abstract class BasePopupHasTitle : BasePopup
{
    private ISetPopupTitle? _ipopupTitle;

    protected GameObject? _textTitle => GetComponent(ref _ipopupTitle, gameObject)?.TextTitle;

    protected void SetTitle(TextID textID, params object[] values) => SetText(_textTitle, textID, values);

    protected void SetTitle(string? text) => SetText(_textTitle, text);
}

/// <summary>It has one main button besides.</summary>
public abstract class BasePopupHasButton : BasePopupHasTitle, ITakeButtonClick
{
    /// <summary>The main button was pressed.</summary>
    public abstract void OnClickButton();
}
