using Engine;
using Nimbril;
using Pellwright;

public sealed partial class DialogueManager
{
    private const float NameX = 185;

    private DialogueSide _left = null!;
    private DialogueSide _right = null!;
    private GameObject _shadow = null!;
    private GameObject _content = null!;
    private GameObject _nameBoard = null!;
    private GameObject _emotion = null!;
    private GameObject _nextButton = null!;
    private GameObject _hint = null!;
    private GameObject _foot = null!;
    private GameObject _skipButton = null!;
    private GameObject _tutorialButton = null!;
    private GameObject _hand = null!;
    private Image _emotionImage = null!;
    private UiText _name = null!;
    private UiText _text = null!;

    protected override void Build(GameObject popup)
    {
        popup.With<Pellwright.KeyListener>().Shade();
        _shadow = popup.transform.GetChild(0).gameObject;
        popup.RectChild("Blocker").With<TouchArea>().With<WindowCover>();
        _content = popup.Moving(PopupClips.Drop).Stretched().RectChild("Frame").With<WideFrame>().RectChild("Content").Sized(680, 250);
        _left = new DialogueSide(_content.RectChild("Left").Sized(310, 310), isLeft: true);
        _right = new DialogueSide(_content.RectChild("Right").Sized(310, 310), isLeft: false);
        _content.RectChild("Sheet").Image("ui/panel").Stretched();
        _text = _content.RectChild("Text").Stretched(48, 52, 48, 46).Text("", 32, PopupBuilding.Ink).GetComponent<UiText>()!;
        _nameBoard = _content.RectChild("Name").Image("ui/button-blue").Sized(230, 68).Anchored(Anchor.Top, 0, 28).Hidden();
        _name = _nameBoard.RectChild("Label").Stretched(20, 4, 20, 14).Text("", 30, UIFactory.GetTextMeshMaterial(ColorType.Blue))
            .GetComponent<UiText>()!;
        _emotion = _content.RectChild("Emotion").Image("ui/thought").Sized(150, 140).Anchored(Anchor.Top, 0, 400).Hidden();
        _emotionImage = _emotion.RectChild("Icon").Image(Color.White).Sized(72, 72).Anchored(Anchor.Center, 0, 12).GetComponent<Image>()!;

        // Over everything, so that a tap anywhere goes on.
        _nextButton = popup.RectChild("ContinueButton").With<TouchArea>().With<WindowCover>()
            .With<CommonButton>(button => button.AddListener(ClickNextSentence)).OnEnter();
        _hint = _nextButton.RectChild("Frame").With<WideFrame>().RectChild("Hint").Sized(680, 48);
        // On a plate of its own: over a bright board anything may lie below it.
        var plate = _hint.RectChild("Plate").Image("ui/bar-track");
        var words = plate.RectChild("Text").Stretched(18, 4, 18, 6).Text(TextID.Text_Tap_to_continue, 26, Color.White);
        plate.Sized(words.GetComponent<UiText>()!.PreferredWidth + 60, 48);
        _foot = popup.RectChild("Foot").With<WideFrame>().RectChild("Content").Sized(720, 140);
        _skipButton = _foot.Button("SkipButton", ColorType.Blue, TextID.Text_Skip, ClickSkipDialogue, 32)
            .Sized(230, 78).Anchored(Anchor.BottomRight, -24, 40);
        popup.Placed(_ => Arrange(), _ => Arrange());
        popup.RectChild("Back").With<CommonButton>(button => button.AddListener(() => GetComponent<IPopupBehaviour>()!.CloseViaButton()))
            .OnEscape();

        _tutorialButton = popup.RectChild("TutorialButton").With<TouchArea>().With<CommonButton>(button => button.AddListener(ClickButton))
            .OnEnter().Hidden();
        _hand = _tutorialButton.RectChild("Hand").Sized(0, 0);
        _hand.RectChild("Picture").Image("ui/hand").Sized(100, 118).Anchored(Anchor.Center, 12, -56).GetComponent<Image>()!
            .RaycastTarget = false;
        _hand.With<Animator>(static animator => animator.Clips.Add(_pointing));
        _hand.OverrideUISortingOrder(SortingOrders.SortingOrderButtonTutorial + 1);
    }

    /// <summary>
    /// Over a bright board all make room for it: in a wide window they keep to its side, in an upright one they lie on the controls below,
    /// and the speaker is smaller.
    /// </summary>
    private void Arrange()
    {
        var isLow = !_shadow.ActiveSelf && !Screen.IsWide;
        var (side, x) = _shadow.ActiveSelf || isLow ? (Anchor.Bottom, 0) : (Anchor.BottomLeft, 20);
        _content.Anchored(side, x, isLow ? 44 : 190);
        _hint.Anchored(side, isLow ? -116 : x, isLow ? 14 : 132);
        _foot.Anchored(side, 0, isLow ? -32 : 0);
        var size = isLow ? 0.5f : 1;
        _left.SetSize(size);
        _right.SetSize(size);
    }

    private static readonly Clip _pointing = new("Pointing", loops: true) { { "Picture", ClipProperty.Scale, "0:1.1 0.5:0.88 1:1.1" } };

    public override void Exhibit()
    {
        ShowDialogue(TextManager.GetText(TextID.Dialogue_Level1_Intro), CharacterType.policer, (int)CharacterAnimation.Happy, true, null);
        OpenPopup();
    }
}
