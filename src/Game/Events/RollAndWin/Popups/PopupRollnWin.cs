using System;
using System.Collections.Generic;
using Engine;
using Pellwright;

namespace Nimbril;

/// <summary>The frame around the dice board: the stages above it; points, die and dice below.</summary>
[Popup(typeof(IPopupRollnWin))]
public sealed class PopupRollnWin : BasePopupSaga, IGetSagaInfo, IPopupRollnWin
{
    private const string StateName = "Rolling";

    private RollButton _buttonRoll = null!;
    private GameObject _rollDiceAnimationObject = null!;

    public DateTime? EndTime => GamePrefs.RollAndWinEndTime;

    Type IGetSagaInfo.PopupType => typeof(IPopupRollnWin);

    protected override void Build(GameObject popup)
    {
        var body = BuildHeader(popup, TextID.Blank_Text);
        Top.IconButton("InfoButton", ColorType.Blue, "icons/icon-question", ButtonHowToPlay)
            .Sized(76, 78).Anchored(Anchor.Top, -306, -16);
        Top.CoinCounter().Anchored(Anchor.Top, -232, CounterY);
        Top.Counter<UserDice>("Dice", hasPlus: false).Anchored(Anchor.Top, 246, CounterY)
            .GetComponent<UserDice>()!.Build(() => _buttonRoll.ClickButtonRoll());
        popup.AddComponent<SetCurrentStageRollnWin>().Build(Top.RectChild("Stages").Sized(690, 150).Anchored(Anchor.Top, 0, -178));

        body.RectChild("Points").Hidden().Anchored(Anchor.Bottom, -232, 84).AddComponent<ExchangeDice>().Build();
        body.RectChild("Bag").Image("icons/icon-chest-open").Sized(120, 120).Anchored(Anchor.Bottom, 240, 50)
            .Collects(ItemType.Joker, ItemType.Clown, ItemType.PoliceCar, ItemType.ChangeCar, ItemType.Jackpot, ItemType.Live,
                ItemType.UnlimitedLive);
        _buttonRoll = RollButton.Create(body, "Roll");
        _rollDiceAnimationObject = _buttonRoll.AddDie("RollingDie").gameObject.Hidden().With<Animator>();
    }

    public IChallenge? GetChallenge()
    {
        var board = PanelHelper.GetRollnWinSaga();
        (board as RollnWinSaga)?.Popup = this;
        return board;
    }

    List<ItemData>? IGetSagaInfo.GetRewardInZone(int indexZone) => null;

    public override void OnOpenPopup()
    {
        // Rewards then fly at once, without calling back the icons of the home screen.
        MainGame.LevelType = LevelType.None;
        SoundManager.ChangeMusic(RollAndWinAssetBundle.BackgroundMusic);
        SetTitle(RollAndWinConfig.TitleId);
        _buttonRoll.SetRollable(null);
        base.OnOpenPopup();
    }

    public override void OnClosePopup(bool viaButton)
    {
        MainGame.LevelType = LevelType.Saga;
        SoundManager.ChangeMusic(SoundFactory.MainMenuBGM);
    }

    public override void Exhibit() => RollAndWinEvent.LoadBundles(_ => OpenPopup());

    public void SetRollable(Callback onRoll) => _buttonRoll.SetRollable(onRoll);

    public void OnRoll(int dicePoint, Callback callback)
    {
        var (die, animator) = (_buttonRoll.IconDice, _rollDiceAnimationObject.GetComponent<Animator>()!);
        if (animator.Clips.Count == 0)
            animator.Clips.Add(CreateRolling());
        die.gameObject.SetActive(false);
        die.Sprite = GetFace(dicePoint);
        _rollDiceAnimationObject.GetComponent<Image>()!.Sprite = die.Sprite;
        _rollDiceAnimationObject.SetActive(true);
        SoundManager.PlaySound(SoundFactory.RollDice);
        animator.Play(StateName, () => OnAnimationCompleted(callback));
    }

    private void OnAnimationCompleted(Callback onRolling)
    {
        _rollDiceAnimationObject.SetActive(false);
        _buttonRoll.IconDice.gameObject.SetActive(true);
        onRolling();
    }

    private static void ButtonHowToPlay() => ShowHowToPlay(null);

    internal static void ShowHowToPlay(Callback? onClose) => PanelHelper.GetInstanceOr<IPopupHowToPlay>(onClose)?.SetSteps(
        (RollAndWinAssetBundle.CollectIcon, TextID.Text_Roll_Step_Points),
        (RollAndWinAssetBundle.DiceIcon, TextID.Text_Roll_Step_Dice),
        (RollAndWinAssetBundle.StageIcon(RollAndWinConfig.MaxStage), TextID.Text_Roll_Step_Laps)).OnShow(null, onClose);

    private static Sprite? GetFace(int dicePoint) => RollAndWinAssetBundle.DicePoints.ForceGet(dicePoint - 1);

    /// <summary>It tumbles through other faces, and shows its own at the last bounce.</summary>
    private static Clip CreateRolling() => new(StateName)
    {
        { "", (0, GetFace(3)), (0.12f, GetFace(6)), (0.24f, GetFace(2)), (0.36f, GetFace(5)), (0.5f, GetFace(4)), (0.62f, null) },
        { "", ClipProperty.Y, "0:0 0.15:150 linear 0.3:0 smooth 0.4:60 linear 0.5:0 0.56:18 0.62:0" },
        { "", ClipProperty.Angle, "linear 0:0 smooth 0.5:-620 0.7:-720" },
        { "", ClipProperty.Scale, "0:1 0.15:1.3 0.5:1 0.7:1.3 0.9:1" },
    };
}
