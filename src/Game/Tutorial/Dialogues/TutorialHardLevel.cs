using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The words about a hard level as a card: a figure slides in beside a board, and out again. It destroys itself.</summary>
[Template("Tutorial/HardLevel")]
public sealed class TutorialHardLevel : Component, IBuildsItself, IExhibit
{
    private const float Outside = -1400, Inside = -200;
    private const float StayTime = 1;

    private AnimationCharater _character = null!;
    private ITranslateMotion _characterTranslate = null!;
    private GameObject _board = null!;
    private UiText _text = null!;

    /// <summary>Below the words. The card itself neither fills nor shows it.</summary>
    public GameObject ObjectReward { get; private set; } = null!;

    public ItemReward ItemReward { get; private set; } = null!;

    public static (TextID Text, CharacterAnimation Mood) GetMessage(bool isStart, bool isWin)
        => isStart ? (TextID.Text_Tut_Hard_Level_Start, CharacterAnimation.Happy)
            : isWin ? (TextID.Text_Tut_Hard_Level_Win, CharacterAnimation.Win)
            : (TextID.Text_Tut_Hard_Level_Lose, CharacterAnimation.Sad);

    void IBuildsItself.Build()
    {
        _character = gameObject.RectChild("Character").Sized(300, 300)
            .With<SetCharacter>(static figure => figure.Build(CharacterAnimation.Normal)).AddComponent<AnimationCharater>();
        var slide = _character.gameObject.AddComponent<TranslateMotionObject>();
        (slide.Start, slide.End, _characterTranslate) = (new(Outside, 0), new(Inside, 0), slide);
        slide.ResetPosition();
        _board = gameObject.RectChild("Board").Image("ui/panel").Sized(400, 220).Anchored(Anchor.Center, 140, 0).Scaled(0);
        _text = _board.RectChild("Text").Stretched(34, 30, 34, 40).Text("", 30, PopupBuilding.Ink).GetComponent<UiText>()!;
        ObjectReward = _board.RectChild("Reward").Image("ui/panel-inset").Sized(240, 104).Anchored(Anchor.Bottom, 0, -90).Hidden();
        ItemReward = ObjectReward.RectChild("Item").RewardItem(84);
    }

    public void Construct(bool isStart, bool isWin, Callback? callback)
    {
        SoundManager.PlaySound(SoundFactory.ShowPopup);
        var (text, mood) = GetMessage(isStart, isWin);
        _character.SetAnimation(mood);
        _text.Text = TextManager.GetText(text);
        ObjectReward.SetActive(false);
        this.PlayAction(Sequence.Create(0.1f, () => _characterTranslate.MoveIn(() => Speak(callback))));
    }

    public void Exhibit() => Construct(isStart: true, isWin: false, callback: null);

    private void Speak(Callback? callback)
    {
        _board.PlayAction(Sequence.Create(Scale.Create(_board, 0, 1.2f, 0.2f), Scale.Create(_board, 1.2f, 1, 0.1f)));
        this.PlayAction(Sequence.Create(StayTime, () => _characterTranslate.MoveOut(callback + gameObject.Destroy)));
    }
}
