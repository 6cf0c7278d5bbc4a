using Engine;

namespace Pellwright;

/// <summary>Knows which of the popup's objects are its title: its own, or a ribbon from the pool.</summary>
public sealed class SetPopupTitle : Component, ISetPopupTitle
{
    private GameObject? _textTitle;
    private GameObject? _boardTitle;

    /// <summary>Where the ribbon from the pool goes, if the popup has none of its own.</summary>
    public Transform? ParentBoardTitle { get; set; }

    public GameObject? TextTitle
    {
        get
        {
            GetTitleObject();
            return _textTitle;
        }
        set => _textTitle = value;
    }

    public GameObject? BoardTitle
    {
        get
        {
            GetTitleObject();
            return _boardTitle;
        }
        set => _boardTitle = value;
    }

    public void GetTitleObject()
    {
        if (_textTitle is null && ParentBoardTitle is not null && PoolHelper.GetInstance<IPopupTitle>(ParentBoardTitle) is { } title)
            (_textTitle, _boardTitle) = (title.TextTitle, title.BoardTitle);
    }

    public void SetTitle(TextID title, params object[] values) => PanelHelper.SetText(TextTitle, title, values);

    protected override void OnStarted() => GetTitleObject();
}
