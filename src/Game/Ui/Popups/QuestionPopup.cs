using Engine;
using Nimbril;
using Pellwright;

/// <summary>A question with two answers.</summary>
public interface IQuestion : IPopup
{
    /// <param name="OnClickButtonNegative">Called after a press of the first button.</param>
    /// <param name="OnClickButtonPositive">Called after a press of the second.</param>
    /// <param name="OnClose">Called when it was closed without an answer.</param>
    void OnShowPopup(string title, string message, Callback? OnClickButtonNegative, Callback? OnClickButtonPositive,
        string buttonNegative, string buttonPositive, Callback? OnClose);
}

/// <summary>What all questions have in common: their looks differ.</summary>
public abstract class QuestionPopup : BasePopupHasTitle, IQuestion
{
    private GameObject _message = null!;
    private GameObject _positive = null!;
    private Callback? _onNegative;
    private Callback? _onPositive;

    protected GameObject NegativeButton { get; private set; } = null!;

    /// <summary>The message between the ribbon and the two buttons.</summary>
    protected void BuildQuestion(GameObject panel, ColorType negativeColor)
    {
        panel.Ribbon();
        panel.CloseButton().PressedBy<HiddenBackPressListener>();
        _message = panel.RectChild("Message").Stretched(50, 84, 50, 160).Text("", 32, PopupBuilding.Ink);
        NegativeButton = panel.Button("NegativeButton", negativeColor, TextID.Blank_Text, () => Answer(_onNegative), 36)
            .Sized(250, 98).Anchored(Anchor.Bottom, -133, 44);
        _positive = panel.Button("PositiveButton", ColorType.Green, TextID.Blank_Text, () => Answer(_onPositive), 36)
            .Sized(250, 98).Anchored(Anchor.Bottom, 133, 44).OnEnter();
    }

    public void OnShowPopup(string title, string message, Callback? OnClickButtonNegative, Callback? OnClickButtonPositive,
        string buttonNegative, string buttonPositive, Callback? OnClose)
    {
        (_onNegative, _onPositive) = (OnClickButtonNegative, OnClickButtonPositive);
        GetComponent<ISetCostIcon>()?.OnSetIcon(null, 0, "");
        SetTitle(title);
        SetText(_message, message);
        NegativeButton.GetComponent<ISetButtonIconText>()!.SetTextButton(buttonNegative);
        _positive.GetComponent<ISetButtonIconText>()!.SetTextButton(buttonPositive);
        OpenPopup(OnClose);
    }
}
