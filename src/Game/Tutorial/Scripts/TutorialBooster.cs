/*
 * Plays the lesson of one booster as a special step inside an ordinary Tutorial. The constructor
 * has Read turn the first deploy action into that step, and later actions are played by the base
 * class. In the step, ShowButton points at the booster button, OnTouchPressed waits for a touch on
 * it, ShowLane then explains the lane, and OnCellReleased sends the car in. AwaitedButton and
 * _isTouchArrowEnabled say which of the two inputs is due; each is set only once its popup stands
 * and cleared when the input comes.
 */
using System.Numerics;
using Engine;
using Nimbril.Tutorials;

namespace Nimbril;

/// <summary>Teaches a booster in its first deploy action: the player touches the button, then the lane. That one is free.</summary>
public sealed class TutorialBooster : Tutorial
{
    /// <summary>
    /// Measured in the world from the button's center, with the edge included. For a center at z 0,
    /// a touch 1 across and 0.6 up is about 1.17 away and counts; 1 across and 0.7 up is about 1.22
    /// and doesn't.
    /// </summary>
    private const float TouchRadius = 1.2f;
    private const float HandAngle = 120;

    private readonly SpecialCarType _specialCarType;
    private readonly TutorialParams _tutorialParams;
    /// <summary>
    /// Stays null when the text has no deploy action. IsBoosterStep is false then, because Playing
    /// needs a CurrentStep.
    /// </summary>
    private Step? _boosterStep;
    /// <summary>
    /// Set by ShowButton. OnTouchPressed and OnCellReleased reach it only after AwaitedButton or
    /// _isTouchArrowEnabled was set, which happens later than that.
    /// </summary>
    private BoosterButton _button = null!;
    private bool _isTouchArrowEnabled;

    public TutorialBooster(SpecialCarType specialCarType, TutorialParams tutorialParams)
    {
        (_specialCarType, _tutorialParams) = (specialCarType, tutorialParams);
        // The fields have to be set before this call, as Read runs DeploySpecialCar at once and
        // that needs the car type.
        Read(tutorialParams, isNamed: false, [(_, deploy) => DeploySpecialCar(deploy)]);
    }

    /// <summary>The button that the player has to touch now.</summary>
    public BoosterButton? AwaitedButton { get; private set; }

    /// <summary>
    /// Turns false as soon as LetGo marks the step as skipped, so the overrides then leave
    /// everything to the base class.
    /// </summary>
    private bool IsBoosterStep => Playing && CurrentStep == _boosterStep;

    /// <summary>
    /// With UseBoosterWithMove on, two of the boosters ignore the position from the level's text;
    /// the Joker keeps it.
    /// </summary>
    private PopupPosition? LanePopupPosition => _specialCarType switch
    {
        SpecialCarType.Clown when RemoteConfig.UseBoosterWithMove => new(6.5f, Pivot.Top),
        SpecialCarType.PoliceCar when RemoteConfig.UseBoosterWithMove => new(6, Pivot.Top),
        _ => _tutorialParams.PopupPosition2,
    };

    public static TextID GetSpecialCarNameID(SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => TextID.Joker_Name,
        SpecialCarType.Clown => TextID.Clown_Name,
        SpecialCarType.PoliceCar => TextID.Policecar_Name,
        _ => TextID.Blank_Text,
    };

    /// <summary>What the booster does; the text has a place for its name.</summary>
    public static TextID GetSpecialCarDescFormatID(SpecialCarType type) => type switch
    {
        SpecialCarType.Joker => TextID.Tutorial_UnlockRainbowBus,
        SpecialCarType.Clown => TextID.Tutorial_UnlockTowTruck,
        SpecialCarType.PoliceCar => TextID.Tutorial_UnlockPoliceCar,
        _ => TextID.Blank_Text,
    };

    public override void OnStartMove(Callback callback)
    {
        // The button is already being shown by now, and the lane follows the touch. The base class
        // would draw the lane's overlay too early.
        if (IsBoosterStep)
            callback();
        else
            base.OnStartMove(callback);
    }

    public override void OnTouchPressed(Vector3 position)
    {
        if (AwaitedButton is null || Vector3.Distance(position with { Z = 0 }, _button.Center) > TouchRadius)
            return;
        // Cleared before the popup starts to hide, so a second touch meanwhile can't start
        // ShowLane again.
        AwaitedButton = null;
        TutorialHelper.HideHand();
        TutorialHelper.HidePopup(ShowLane);
    }

    public override bool OnCellReleased(int row, int column)
    {
        if (!IsBoosterStep)
            return base.OnCellReleased(row, column);
        // Releases before the lane's popup stands, or on another cell, are taken without effect.
        // The flag is cleared first, so the car is sent in only once.
        if (_isTouchArrowEnabled && StepCell is { } cell && cell.IsAt(row, column))
        {
            _isTouchArrowEnabled = false;
            _button.SetShowContainer(true);
            _button.ResetSortingOrder();
            MainGame.Instance.Deploy(row, column, cell.GetDeployDirection(), isTutorialBooster: true);
        }
        return true;
    }

    public override void Leave(Callback callback)
    {
        // This has to come before base.Leave, which sets CurrentStep to null and so makes
        // IsBoosterStep false.
        if (IsBoosterStep)
        {
            AwaitedButton = null;
            TutorialHelper.HideHand();
            _button.SetShowContainer(true);
            _button.ResetSortingOrder();
            MainGame.Instance.CancelBooster();
        }
        base.Leave(callback);
    }

    private void DeploySpecialCar(DeployCar deploy)
    {
        // The booster's own car replaces the one that the text names.
        _boosterStep = DeployCar(deploy with { CarType = _specialCarType.ToCarType() }, skipDeployCar: false);
        _boosterStep.ShowCarFinishedHandler = ShowButton;
    }

    private void ShowButton(Callback next)
    {
        // A booster that has not opened yet has no button to touch.
        if (MainGame.Instance.GetBoosterButton(_specialCarType) is not { } button || !CheckStepCell(_boosterStep!))
        {
            // CheckStepCell has already let the step go if it failed; doing it again changes
            // nothing. The call is needed for the case without a button.
            LetGo(_boosterStep!);
            next();
            return;
        }
        AnalyticsParams.OnStartTutorial(_specialCarType.GetName());
        _button = button;
        button.SetShowContainer(false);
        MainGame.Instance.MoveController.SetSortingOrderAboveOverlay(isAboveCanvas: false);
        var text = TutorialTexts.Get(TextID.Tutorial_TapBooster_Format, GetSpecialCarNameID(_specialCarType));
        TutorialHelper.ShowOverlay(button.gameObject.Rect!, () => TutorialHelper.ShowPopup(new(text, _tutorialParams.PopupPosition)
        {
            ShowDoneCallback = () =>
            {
                TutorialHelper.ShowHand(() => button.Center).Turned(HandAngle);
                MainGame.Instance.SetTutorialBooster(button);
                AwaitedButton = button;
                next();
            },
        }));
    }

    private void ShowLane()
    {
        // The player may have left the lesson meanwhile.
        if (StepCell is not { } cell)
            return;
        var (level, board, move) = (MainGame.Instance, Board.Instance, _boosterStep!.Move!);
        level.TutorialUseBooster(_button);
        var direction = cell.GetDeployDirection();
        // The police car's lane is drawn to the last cell, the others' only to the cell where the
        // car would stop.
        var endCell = _specialCarType == SpecialCarType.PoliceCar
            ? board.GetLastCell(cell, direction)
            : board.GetEndCell(cell, direction, SpecialCarType.None);
        TutorialHelper.ShowOverlay(cell, endCell, direction, () =>
        {
            level.HighlightCells(move.HighlightCells);
            var text = TutorialTexts.Get(GetSpecialCarDescFormatID(_specialCarType), GetSpecialCarNameID(_specialCarType));
            TutorialHelper.ShowPopup(new(text, LanePopupPosition)
            {
                ShowDoneCallback = () =>
                {
                    _isTouchArrowEnabled = true;
                    level.TutorialBoosterHint(_button, cell, endCell, move.FlipHand);
                },
            });
        });
    }
}
