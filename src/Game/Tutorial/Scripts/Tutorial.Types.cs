/*
 * Turns a level's tutorial text into a Tutorial that is ready to play. Create parses the text and
 * picks a lesson by its type; the lesson methods here go through CreateTutorial to Read, which
 * walks the actions in order and lets the lesson's callbacks build the first deploy steps.
 * Building shows nothing: the lessons only hang handlers on steps, and these run later, when the
 * level calls the hooks OnNewMove, OnShowCarFinished and OnStartMove. A handler gets the rest of
 * the turn as its argument and has to call it, or the level keeps waiting.
 */
using System;
using System.Linq;
using Engine;
using Nimbril.Actions;
using Nimbril.Tutorials;

namespace Nimbril;

/// <content>The lessons. Each takes the steps that a level's actions make, and hangs its texts on the first ones.</content>
public partial class Tutorial
{
    /// <summary>There the ambulance is always explained in full.</summary>
    private const int FirstAmbulanceLevel = 5;

    /// <summary>
    /// Null means that the level is played without a tutorial, so callers have to check for it.
    /// </summary>
    public static Tutorial? Create(LevelData levelData)
        => Configs.IsSimulation || levelData.Tutorial.Length == 0 ? null : Create(levelData.Tutorial, levelData.Level);

    public static Tutorial Create(string text, int level)
    {
        var script = TutorialParams.Deserialize(text);
        // TestVersion60 has the first word; where it is off or gives null, the type decides. The
        // arms are tried from the top, so the guarded HelpAmbulance has to stand before the plain
        // one: with OptimizeTutorialAmbulance on, level 5 gets the full lesson and level 6 the
        // short one. A type without an arm, such as None, plays its actions as unnamed steps.
        var tutorial = (Settings.TestVersion60 ? TestVersion60.CreateTutorial(script) : null) ?? script.TutorialType switch
        {
            TutorialType.CollectBox => CreateTutorialCollectBox(script, level),
            TutorialType.CollectBox2 => CreateTutorialCollectBox2(script),
            TutorialType.MergeRainbowBus => CreateTutorialMergeRainbowBus(script),
            TutorialType.MatchCarVertical => CreateTutorialMatchCarVertical(script),
            TutorialType.HelpAmbulance when RemoteConfig.OptimizeTutorialAmbulance && level != FirstAmbulanceLevel
                => CreateTutorialHelpAmbulanceOptimize(script),
            TutorialType.HelpAmbulance => CreateTutorialHelpAmbulance(script),
            TutorialType.IntroFlowerBed => CreateTutorialIntroFlowerBedOptimize(script),
            TutorialType.IntroGarage => CreateTutorialIntroGarage(script),
            TutorialType.UseRainbowBus => new TutorialBooster(SpecialCarType.Joker, script),
            TutorialType.UseTowTruck => new TutorialBooster(SpecialCarType.Clown, script),
            TutorialType.UsePoliceCar => new TutorialBooster(SpecialCarType.PoliceCar, script),
            TutorialType.ClearBoard => CreateTutorialClearBoard(script),
            TutorialType.CarColor => CreateTutorialCarColor(script),
            _ => new Tutorial().Read(script, isNamed: false, []),
        };
        tutorial.HideHUD = script.HideHUD;
        // This only warns: the tutorial is returned all the same, and the level starts with it.
        if (tutorial.OnlyPush && tutorial.GetCarTypes().Count == 0)
            Log.Warning($"The tutorial of level {level} holds no action: {text}");
        return tutorial;
    }

    /// <param name="deployCallbacks">Make the steps of the first deploy actions, one each.</param>
    /// <param name="hintCallback">Gets the step of the first hint action.</param>
    internal static Tutorial CreateTutorial(
        TutorialParams script, Action<Tutorial, DeployCar>[] deployCallbacks, Action<Step>? hintCallback = null)
        => new Tutorial().Read(script, isNamed: true, deployCallbacks, hintCallback);

    /// <summary>
    /// Makes the steps in the order of the text. With two callbacks and the actions deploy, push,
    /// deploy, deploy, the callbacks take the first two deploys and the third gets a plain step. A
    /// callback has to add its step itself, since nothing is added for it here. Callbacks left over
    /// when the deploys run out are not called.
    /// </summary>
    private protected Tutorial Read(
        TutorialParams script, bool isNamed, Action<Tutorial, DeployCar>[] deployCallbacks, Action<Step>? hintCallback = null)
    {
        var deploys = 0;
        foreach (var action in TutorialAction.CreateActions(script.ActionJsons))
        {
            switch (action)
            {
                case DeployCar deploy when deploys < deployCallbacks.Length:
                    deployCallbacks[deploys++](this, deploy);
                    break;
                case DeployCar deploy:
                    // C# calls DeployCar before it works out the right side, so Steps.Count is
                    // read after the step was made. A null name keeps OnStartMove from reporting
                    // the step.
                    DeployCar(deploy, skipDeployCar: false).TutorialType = isNamed ? $"{script.TutorialType}-{Steps.Count}" : null;
                    break;
                case HintCar hint:
                    var step = HintCar(hint);
                    hintCallback?.Invoke(step);
                    // Cleared after the first hint, so that later hints keep plain steps.
                    hintCallback = null;
                    break;
                default:
                    PushCar(action.CarType);
                    break;
            }
        }
        return this;
    }

    /// <summary>Tells the analytics that a part of the lesson begins.</summary>
    internal static Handler Named(string name, Handler handler) => next =>
    {
        // Reported when the handler runs in play, not when the lesson is built.
        AnalyticsParams.OnStartTutorial(name);
        handler(next);
    };

    /// <summary>A guided move with a text that stands until the car goes in.</summary>
    internal static Action<Tutorial, DeployCar> Explained(
        string name, string text, PopupPosition? position, Action<Step>? setUp = null, bool skipDeployCar = true) => (tutorial, deploy) =>
    {
        var step = tutorial.DeployCar(deploy, skipDeployCar);
        // The turn goes on as soon as the popup stands, and ClearStage takes the popup away when
        // the car is sent in. Since setUp comes after this line, it may replace the handler.
        step.StartTutorialHandler = Named(name, next => TutorialHelper.ShowPopup(new(text, position) { ShowDoneCallback = next }));
        setUp?.Invoke(step);
    };

    internal static Handler ShowGoal(string name, string text, PopupPosition? position, EntityType type)
        => Named(name, next => HighlightTargetAndObjects(text, position, type, next));

    private static Handler ShowBoxes(TutorialParams script)
        => ShowGoal("CollectBoxes", TutorialTexts.Get(TextID.TutorialD_CollectRemainingBoxes), script.PopupPosition2, EntityType.Box);

    private static Action<Tutorial, DeployCar> ExplainMatch(TutorialParams script, Action<Step>? setUp = null)
        => Explained("MatchCars", TutorialTexts.Get(TextID.TutorialD_Match3Cars), script.PopupPosition, setUp);

    /// <summary>
    /// The arrows come before the text, as OnShowCarFinished is called ahead of OnStartMove.
    /// </summary>
    private static Tutorial CreateTutorialClearBoard(TutorialParams script) => CreateTutorial(script,
    [
        Explained("ClearBoard", TutorialTexts.Get(TutorialTextID.ClearTheBoard), script.PopupPosition,
            static step => step.ShowCarFinishedHandler = Named("Arrows", HighlightDeployers)),
    ]);

    /// <summary>
    /// With no deploy callbacks, the deploy actions get plain steps. The text hangs on the first
    /// hint, so a script without one doesn't show it.
    /// </summary>
    private static Tutorial CreateTutorialCarColor(TutorialParams script) => CreateTutorial(script, [], static step
        => step.StartTutorialHandler = Named("CarColor",
            static next => ShowCarArrived(TutorialTexts.Get(TutorialTextID.CarColor), highlightMoves: true, next)));

    private static Tutorial CreateTutorialCollectBox(TutorialParams script, int level)
    {
        // Otherwise the handler stays null, which Run has to accept anyway for steps that have
        // none.
        var showsArrows = level == 1 && RemoteConfig.TutorialArrowEnabled;
        var tutorial = CreateTutorial(script,
            [ExplainMatch(script, step => step.ShowCarFinishedHandler = showsArrows ? HighlightDeployers : null)], static step =>
            {
                step.NewMoveHandler = static next => HighlightMoves(next);
                step.StartTutorialHandler = Named("YellowCar", static next => ShowYellowCarArrived(highlightMoves: false, next));
            });
        tutorial.LastStep2(ShowBoxes(script));
        return tutorial;
    }

    private static Tutorial CreateTutorialCollectBox2(TutorialParams script) => CreateTutorial(script,
    [
        ExplainMatch(script),
        (tutorial, deploy) =>
        {
            // This turn is reported twice: ShowGoal sends "CollectBoxes" when it starts, and
            // OnStartMove sends "CollectBoxes-2" once the goal has been shown. A script with a
            // single deploy action doesn't get here.
            var step = tutorial.DeployCar(deploy, skipDeployCar: true);
            (step.StartTutorialHandler, step.TutorialType) = (ShowBoxes(script), "CollectBoxes-2");
        },
    ]);

    /// <summary>
    /// The second deploy becomes a Joker whatever car the text names; its cell, direction and
    /// highlights stay as written. The copy is handed straight to the delegate that Explained
    /// returns.
    /// </summary>
    private static Tutorial CreateTutorialMergeRainbowBus(TutorialParams script) => CreateTutorial(script,
    [
        Explained("MergeRainbow", TextMerge4Cars, script.PopupPosition),
        (tutorial, deploy) => Explained("UnlockRainbow", TutorialTexts.Get(TextID.Tutorial_UnlockRainbowBus, TextID.Joker_Name),
            script.PopupPosition2)(tutorial, deploy with { CarType = CarType.Joker }),
    ]);

    private static Tutorial CreateTutorialMatchCarVertical(TutorialParams script) => CreateTutorial(script,
        [Explained("MatchCarsVertical", TutorialTexts.Get(TextID.Tutorial_Match3CarsVertical), script.PopupPosition)]);

    private static Tutorial CreateTutorialHelpAmbulance(TutorialParams script)
    {
        var showOthers = ShowGoal("HelpAmbulances", TextHelpRemainingAmbulances, script.PopupPosition2, EntityType.Ambulance);
        var tutorial = CreateTutorial(script,
            [Explained("HelpAmbulance", TutorialTexts.Get(TextID.Tutorial_HelpAmbulance), script.PopupPosition)],
            step => step.NewMoveHandler = showOthers);
        // The goal must have a place even where no hint carries it. It goes through LastStep2 only
        // if each step has a Move; a single step without one is enough to leave it out.
        if (tutorial.Steps.All(static step => step.Move is not null))
            tutorial.LastStep2(showOthers);
        return tutorial;
    }

    /// <summary>Keeps the cars, and only points at the ambulances.</summary>
    private static Tutorial CreateTutorialHelpAmbulanceOptimize(TutorialParams script)
    {
        var tutorial = CreateTutorial(script, []);
        // CreateTutorial is run for its cars, and the guided steps it made are thrown away.
        tutorial.Steps.Clear();
        // SkipTutorial makes Playing false, so OnStartMove goes straight on and presses stay with
        // the player. OnShowCarFinished doesn't look at that flag, which is why the goal is still
        // shown from there.
        tutorial.AddStep(new Step { SkipTutorial = true }).ShowCarFinishedHandler = ShowGoal(
            "HelpAmbulances", TutorialTexts.Get(TutorialTextID.HelpAmbulances), new PopupPosition(7, Pivot.Top), EntityType.Ambulance);
        return tutorial;
    }

    private static Tutorial CreateTutorialIntroFlowerBedOptimize(TutorialParams script) => CreateTutorial(script,
    [
        Explained("Curbstone", TutorialTexts.Get(TutorialTextID.GuideCurstone), script.PopupPosition ?? new PopupPosition(5, Pivot.Top),
            static step => step.StartMoveHandler = static next =>
            {
                // StartMoveHandler runs before the overlay is drawn, so the flower bed has changed
                // its layer by then. ClearStage puts it back to the default layer.
                SetFlowerBedLayer(SortingLayers.UIID);
                next();
            }, skipDeployCar: false),
    ]);

    private static Tutorial CreateTutorialIntroGarage(TutorialParams script)
    {
        // The controllers are looked up inside the handlers, when the lesson plays, and not while
        // the level's text is being read.
        var showGarage = Named("Garage", next => ShowGarage(
            GarageController.Instance!, TutorialTexts.Get(TextID.Tutorial_UnlockGarage), script.PopupPosition, next));
        var showCar = Named("GarageRainbow", next => ShowGarage(MainGame.Instance.MoveController,
            TutorialTexts.Get(TextID.Maingame_Tutorial_Garage, TextID.Joker_Name), script.PopupPosition2, next));
        var tutorial = CreateTutorial(script,
            [(owner, deploy) => owner.DeployCar(deploy, skipDeployCar: false).ShowCarFinishedHandler = showGarage]);
        // Where the current car came from is only known in play, so it is asked when the handler
        // runs. If it is not from the garage, Run gets null and the turn simply goes on.
        tutorial.LastStep(next => Run(MainGame.Instance.CurrentCarSource == MoveCarSourceType.Garage ? showCar : null, next));
        return tutorial;
    }

    /// <summary>
    /// The garage stands in front of the overlay, whose hole is on the control. One that has not opened yet is not explained.
    /// </summary>
    private static void ShowGarage(Component control, string text, PopupPosition? position, Callback next)
    {
        var garage = GarageController.Instance!;
        if (!garage.gameObject.ActiveSelf)
        {
            next();
            return;
        }
        garage.SetSortingOrderAboveOverlay();
        // Shared by the callbacks below: it is set when the popup stands and read when it hides.
        // It stays null when the control is the MoveController, as only the garage's own icon
        // pulses.
        ActionBehaviour? pulse = null;
        // Unlike in Explained, the turn waits until the player is done reading: next runs only
        // after the popup and then the overlay are gone.
        TutorialHelper.ShowOverlay(control.gameObject.Rect!, () => TutorialHelper.ShowPopup(new(text, position)
        {
            RaycastTarget = true,
            ShowDoneCallback = () => pulse = control == garage ? Pulse(garage.Icon) : null,
            HideCallback = () =>
            {
                garage.ResetSortingOrder();
                StopPulse(pulse);
            },
            HideDoneCallback = () => TutorialHelper.HideOverlay(next),
        }));
    }
}
