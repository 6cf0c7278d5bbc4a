using Engine;
using Nimbril;
using Pellwright;

/// <summary>A popup with a title on a ribbon.</summary>
public abstract class BasePopupHasTitle : BasePopup
{
    private ISetPopupTitle? _ipopupTitle;

    protected GameObject? _textTitle => Title?.TextTitle;

    private ISetPopupTitle? Title => GetComponent(ref _ipopupTitle, gameObject);

    protected void SetTitle(TextID textID, params object[] values) => SetText(_textTitle, textID, values);

    protected void SetTitle(string? text) => SetText(_textTitle, text);

    /// <summary>Hard levels have a ribbon of their own.</summary>
    protected internal void SetHard(bool isHard)
    {
        Pellwright.Helper.SetSprite(Title?.BoardTitle, UIFactory.GetBoardPopupTitle(isHard));
        Pellwright.Helper.SetTextMaterial(_textTitle, UIFactory.GetTextMeshMaterial(isHard ? ColorType.Purple : ColorType.Red));
    }
}

/// <summary>It has one main button besides.</summary>
public abstract class BasePopupHasButton : BasePopupHasTitle, ITakeButtonClick
{
    /// <summary>The main button was pressed.</summary>
    public abstract void OnClickButton();
}
