using System;
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface IPopupDecoSimulation : IPopup;

/// <summary>
/// The frame around the decoration map: counters above, and below either the stages or the object that is selected. It often
/// steps aside for a message or a build, while the map stays.
/// </summary>
[Popup(typeof(IPopupDecoSimulation))]
public sealed class PopupDecoSimulation : BasePopupSaga, IGetSagaInfo, IPopupDecoSimulation
{
    private const string Bars = "Bars";

    /// <summary>The bars leave downwards, against the body in which they stand.</summary>
    private static readonly Clip[] _clips =
    [
        new(PopupClips.Show)
        {
            { PopupClips.Body, ClipProperty.Alpha, "0:0 0.1:1" },
            { PopupClips.Body, ClipProperty.Y, "0:170 0.14:-10 0.24:0" },
            { Bars, ClipProperty.Y, "0:-340 0.14:20 0.24:0" },
        },
        new(PopupClips.Hide)
        {
            { PopupClips.Body, ClipProperty.Alpha, "0:1 0.08:1 0.16:0" },
            { PopupClips.Body, ClipProperty.Y, "0:0 0.16:170" },
            { Bars, ClipProperty.Y, "0:0 0.16:-340" },
        },
    ];

    private UserEventItem _points = null!;
    private Image _pointsIcon = null!;
    private CanvasGroup _body = null!;

    public DateTime? EndTime => GamePrefs.DecoSimulationEndTime;

    Type IGetSagaInfo.PopupType => typeof(IPopupDecoSimulation);

    /// <summary>A frame that has stepped aside takes no touches: its coins would lead to the shop in the middle of a lesson.</summary>
    private bool IsFrameShown { get => _body.BlocksRaycasts; set => _body.BlocksRaycasts = value; }

    internal IUpdateItemValue Points => _points;

    /// <summary>Flies from an object that has grown to the bar of the stages.</summary>
    internal GameObject StagePoint { get; private set; } = null!;

    /// <summary>No other popup is left in front of it.</summary>
    internal bool IsAlone => IsIdle && !TransitionManager.IsSwitching;

    protected override void Build(GameObject popup)
    {
        var body = BuildHeader(popup, TextID.Blank_Text);
        _body = body.GetComponent<CanvasGroup>()!;
        var clips = popup.GetComponent<Animator>()!.Clips;
        clips.Clear();
        clips.AddRange(_clips);
        Top.IconButton("InfoButton", ColorType.Blue, "icons/icon-question", ClickShowInfo).Sized(76, 78).Anchored(Anchor.Top, -306, -16);
        Top.CoinCounter().Anchored(Anchor.Top, -232, CounterY);
        _points = Top.Counter<UserEventItem>("Points", hasPlus: false).Anchored(Anchor.Top, 246, CounterY).GetComponent<UserEventItem>()!;
        _pointsIcon = _points.GetComponentInChildren<CollectItemRewards>(includeInactive: true)!.GetComponent<Image>()!;
        popup.With<PositionCacher>(cacher => cacher.TransformPosition = _pointsIcon.transform);

        var bars = body.RectChild(Bars).Sized(690, 10).Anchored(Anchor.Bottom, 0, 14);
        var mainBar = bars.RectChild("MainBar").Image("ui/panel-blue").Sized(690, 150).Anchored(Anchor.Bottom).Pivoted(Anchor.Bottom);
        mainBar.RectChild("Bag").Image("icons/icon-bag").Sized(84, 84).Anchored(Anchor.Left, 22, 4).Collects(
            ItemType.Joker, ItemType.Clown, ItemType.PoliceCar, ItemType.ChangeCar, ItemType.Jackpot,
            ItemType.Live, ItemType.UnlimitedLive);
        popup.With<SetGiftBoxPositions>(bar => bar.Build(mainBar.RectChild("Stages").Sized(500, 36).Anchored(Anchor.Center, 24, 6)))
            .With<SetGiftBoxRewards>();

        var upgradeBar = bars.RectChild("UpgradeBar").Hidden().Sized(690, 190).Anchored(Anchor.Bottom).Pivoted(Anchor.Bottom);
        var switcher = popup.AddComponent<UpgradeDecoSimulation>();
        switcher.Build(mainBar.Rect!, upgradeBar.Rect!);
        popup.AddComponent<SetUpgradeDecoSimulationData>().Build(upgradeBar, switcher.ClickButtonUpgrade, switcher.ClickButtonClose);
        StagePoint = popup.RectChild("StagePoint").Hidden().Sized(90, 90).BundleImage<LoadTextureDecoSimulation>("sparkle");
    }

    public IChallenge? GetChallenge() => PanelHelper.GetSimulationSaga();

    List<ItemData>? IGetSagaInfo.GetRewardInZone(int indexZone) => null;

    public override void OnOpenPopup()
    {
        // Rewards then fly at once, without calling back the icons of the home screen.
        MainGame.LevelType = LevelType.None;
        SoundManager.ChangeMusic(DecoSimulationAssetBundle.BackgroundMusic);
        SetTitle(DecoSimulationConfigsAssetBundle.TextEventTitle);
        _pointsIcon.Sprite = DecoSimulationAssetBundle.CollectIcon ?? _pointsIcon.Sprite;
        IsFrameShown = true;
        // The way to the shop can cut its flight short.
        StagePoint.Hidden().StopAllActions();
        base.OnOpenPopup();
    }

    public override void OnClosePopup(bool viaButton)
    {
        MainGame.LevelType = LevelType.Saga;
        SoundManager.ChangeMusic(SoundFactory.MainMenuBGM);
    }

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        PanelHome.LoadDecoSimulationAssetBundle(_ => OpenPopup());
    }

    public void ClickShowInfo() => HideFrame(() => ShowHowToPlay(() => ShowFrame(null)));

    internal void ShowFrame(Callback? then) => MoveFrame(isShown: true, then);

    internal void HideFrame(Callback? then) => MoveFrame(isShown: false, then);

    private void MoveFrame(bool isShown, Callback? then)
    {
        var wasShown = IsFrameShown;
        (IsFrameShown, BlockClosePopup) = (isShown, !isShown);
        if (isShown == wasShown)
            then?.Invoke();
        else if (isShown)
            GetComponent<IPlayAnimation>()!.OnOpen(UserInput.HoldUntil(this, then));
        else
            GetComponent<IPlayAnimation>()!.OnClose(UserInput.HoldUntil(this, then));
    }

    internal static void ShowHowToPlay(Callback onClose)
        => PoolHelper.GetInstance<IPopupHowToPlay>(DecoSimulationAssetBundle.PopupHowToPlay, PoolManager.instance._ParentPopup)!.SetSteps(
            (DecoSimulationAssetBundle.CollectIcon, TextID.Text_Deco_Step_Points),
            (DecoSimulationAssetBundle.SagaIcon, TextID.Text_Deco_Step_Build),
            (Resources.Load<Sprite>("icons/icon-gift"), TextID.Text_Deco_Step_Gifts)).OnShow(null, onClose);
}
