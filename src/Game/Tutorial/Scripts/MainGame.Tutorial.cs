using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Where a level's turns wait for its tutorial.</content>
public sealed partial class MainGame
{
    private const float TutorialMusicVolume = 0.2f;

    private readonly List<SortingAdapter> _highlights = [];
    private GameObject? _settingsButton;
    private BoosterButton? _tutorialBooster;
    private bool _isBottomHidden;

    /// <summary>Null when the level has none, or it is over.</summary>
    public Tutorial? Tutorial { get; private set; }

    public MoveCarSourceType CurrentCarSource => _moveCar.SourceType;

    /// <summary>The level has a tutorial text, whose colours must stay as they are written.</summary>
    public bool IsScripted { get; private set; }

    /// <summary>The player may do nothing but what the hand shows.</summary>
    private bool IsGuided => Tutorial is { Playing: true };

    private void CreateTutorial(LevelData levelData)
    {
        if (Settings.TestVersion60 && IsSagaLevel)
            TestVersion60.Init(Level);
        if (!GameController.HasTutorial || Tutorial.Create(levelData) is not { } tutorial)
            return;
        IsScripted = true;
        _nextMoveCars.InsertRange(0, tutorial.GetCarTypes().ConvertAll(static car => new MoveCarData(car, MoveCarSourceType.Tutorial)));
        if (tutorial.OnlyPush)
            return;
        Tutorial = tutorial;
        _settingsButton = _boosters.transform.Parent!.GetComponentInChildren<ButtonSettingIngame>()?.gameObject.Hidden();
        if (tutorial.HideHUD)
            SetControlsAlpha(0);
        if (RemoteConfig.DecreaseBGMWhenPlayTutorial)
            SoundManager.IncreaseMusicVolume(TutorialMusicVolume);
    }

    /// <summary>A tutorial queues its cars as they are written, but the board may have come in other colours.</summary>
    private void SwapNextMoveCars()
    {
        foreach (var car in _nextMoveCars)
        {
            var color = car.CarType.GetEntityColor();
            if (Board.Instance.SwapColor(ref color))
                car.CarType = color.ToCarType();
        }
    }

    /// <summary>Calls a hook of the tutorial, and goes on when that has called back; at once without a tutorial.</summary>
    private void AskTutorial(Callback<Tutorial, Callback> hook, Callback next)
    {
        if (Tutorial is not { } tutorial)
        {
            next();
            return;
        }
        hook(tutorial, () =>
        {
            if (tutorial.Finished)
                FinishTutorial();
            next();
        });
    }

    /// <summary>While a lesson waits for the player's move: from now on he plays alone. Nothing is sent in or spent for him.</summary>
    internal void LeaveLesson()
    {
        if (!IsGuided || !Interactable)
            return;
        SetInteractable(false);
        _tutorialBooster = null;
        Tutorial!.Leave(() =>
        {
            UnhighlightAll();
            FinishTutorial();
            SetInteractable(true);
        });
    }

    private void FinishTutorial()
    {
        if (Tutorial is not { } tutorial)
            return;
        Tutorial = null;
        Log.Info("Tutorial finished");
        AnalyticsParams.OnFinishTutorial();
        SoundManager.IncreaseMusicVolume(1);
        Board.Instance.OnTutorialFinished();
        MoveController.RemoveSortingOrder();
        _settingsButton?.SetActive(true);
        if (tutorial.HideHUD)
            SetControlsAlpha(1);
    }

    private void SetControlsAlpha(float alpha)
    {
        foreach (var group in _groups)
            group.gameObject.GetOrAddComponent<CanvasGroup>().Alpha = alpha;
    }

    /// <summary>The first joker that a match makes is explained, unless a tutorial has the word.</summary>
    private void ExplainFirstJoker(Callback next)
    {
        var isFirst = _moveCar is { CarType: CarType.Joker, SourceType: MoveCarSourceType.Merged }
            && !GamePrefs.PlayedTutorialMergeRainbowBus && GameController.Teaches;
        if (isFirst)
            GamePrefs.PlayedTutorialMergeRainbowBus = true;
        if (isFirst && Tutorial is null)
            Tutorial.ShowCarArrived(TutorialTexts.Get(TextID.Tutorial_Merged_Joker, TextID.Joker_Name), highlightMoves: true, next);
        else
            next();
    }

    /// <summary>What stands on these cells comes in front of the overlay, until the next car goes in.</summary>
    public void HighlightCells(IEnumerable<Point> points)
    {
        HashSet<Entity> entities = [];
        foreach (var point in points)
            Board.Instance.GetCell(point)?.BrowseEntities(entity => { entities.Add(entity); });
        foreach (var entity in entities.Where(static entity => entity.HighlightEnabled))
        {
            var adapter = entity.CreateSortingAdapterForTutorialHighlight();
            adapter.Set(SortingLayers.UIID, SortingOrders.UIAboveTutorialOverlay + entity.TutorialHighlightDeltaSortingOrder);
            _highlights.Add(adapter);
        }
    }

    public void UnhighlightAll()
    {
        _highlights.ForEach(static adapter => adapter.Reset());
        _highlights.Clear();
    }

    /// <summary>Null until the booster opens.</summary>
    public BoosterButton? GetBoosterButton(SpecialCarType type)
    {
        foreach (var button in _boosters.GetComponentsInChildren<BoosterButton>())
        {
            if (type != SpecialCarType.None && button.SpecialCarType == type)
                return button;
        }
        return null;
    }

    /// <summary>The one that the lesson asks for, until the next car goes in.</summary>
    public void SetTutorialBooster(BoosterButton boosterButton) => _tutorialBooster = boosterButton;

    /// <summary>A booster that takes no move keeps its button in the light.</summary>
    public void TutorialUseBooster(BoosterButton boosterButton)
    {
        SelectBooster(boosterButton.Type);
        if (!_isUseBoosterWithMove)
            boosterButton.SetSortingOrderAboveOverlay();
    }

    /// <summary>Slides the lower controls off the screen.</summary>
    public void HideBottom(Callback? callback) => SlideBottom(isHidden: true, callback);

    public void ShowBottom(Callback? callback) => SlideBottom(isHidden: false, callback);

    private void SlideBottom(bool isHidden, Callback? callback)
    {
        var duration = isHidden == _isBottomHidden ? 0 : MainGameConfig.Instance!.ShowHideUIDuration;
        if (duration > 0)
            _boosters.Slide(0, isHidden ? 1 : -1, duration, Easers.SineOut);
        _isBottomHidden = isHidden;
        DelayCall(duration, callback);
    }
}
