using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// The tutorial of one level: a step for each turn. The level calls the hooks in the order in which they stand here, and waits
/// for each to call back.
/// </summary>
public partial class Tutorial
{
    private const float HintDelay = 0.2f;

    public Step? CurrentStep { get; private set; }

    public bool HideHUD { get; private set; }

    /// <summary>The player is being guided.</summary>
    public bool Playing => CurrentStep is { SkipTutorial: false };

    public bool Finished => CurrentStep is null;

    /// <summary>The deployer that the player has to use now.</summary>
    public Cell? StepCell => Playing && CurrentStep!.Move is { } move ? Board.Instance.GetCell(move.Row, move.Column) : null;

    public void OnNewMove(Callback callback)
    {
        CurrentStep = Steps.TryDequeue(out var step) ? step : null;
        Run(CurrentStep?.NewMoveHandler, callback);
    }

    public void OnShowCarFinished(Callback callback) => Run(CurrentStep?.ShowCarFinishedHandler, callback);

    public virtual void OnStartMove(Callback callback)
    {
        if (CurrentStep is not { SkipTutorial: false, Move: { } move } step || !CheckStepCell(step))
        {
            callback();
            return;
        }
        var (level, cell) = (MainGame.Instance, StepCell!);
        level.MoveController.SetSortingOrderAboveOverlay(isAboveCanvas: false);
        Run(step.StartMoveHandler, () =>
        {
            var direction = cell.GetDeployDirection();
            var endCell = Board.Instance.GetEndCell(cell, direction, SpecialCarType.None);
            level.HighlightCells(move.HighlightCells);
            if (move.HideOverlay)
                TutorialHelper.HideOverlay(Explain, force: true);
            else
                TutorialHelper.ShowOverlay(cell, GetOverlayEndCell(endCell, direction, level.CurrentCarType), direction, Explain);

            void Explain() => Run(step.StartTutorialHandler, () =>
            {
                if (!string.IsNullOrEmpty(step.TutorialType))
                    AnalyticsParams.OnStartTutorial(step.TutorialType);
                level.DelayCall(HintDelay, () =>
                {
                    level.TutorialHint(cell, endCell, move.EndDirection, move.FlipHand, step.SkipDeployCar, isDeploy: !move.HideOverlay);
                    callback();
                });
            });
        });
    }

    /// <param name="position">In the world.</param>
    public virtual void OnTouchPressed(Vector3 position) { }

    /// <summary>True when the tutorial takes the press.</summary>
    public virtual bool OnCellPressed(int row, int column) => StepCell is not null;

    /// <summary>True when the tutorial takes the release; only one on the step's deployer does anything.</summary>
    public virtual bool OnCellReleased(int row, int column)
    {
        if (StepCell is not { } cell)
            return false;
        if (cell.IsAt(row, column))
            MainGame.Instance.Deploy(row, column, cell.GetDeployDirection(), isTutorialBooster: false);
        return true;
    }

    public void OnStartDeployCar(Callback callback)
    {
        if (!Playing)
        {
            callback();
            return;
        }
        ClearStage(() =>
        {
            if (Steps.Count == 0)
                CurrentStep = null;
            MainGame.Instance.SetMoveCar(MainGame.Instance.MoveController.MoveCar);
            callback();
        });
    }

    /// <summary>The player doesn't want to be taught, or not now: all that is left of it is dropped.</summary>
    public virtual void Leave(Callback callback)
    {
        Steps.Clear();
        CurrentStep = null;
        ClearStage(callback);
    }

    private static void ClearStage(Callback callback)
    {
        MainGame.Instance.StopHint();
        TutorialHelper.HidePopup(() => TutorialHelper.HideOverlay(() =>
        {
            MainGame.Instance.MoveController.ResetSortingOrder();
            SetFlowerBedLayer(SortingLayers.DefaultID);
            callback();
        }));
    }

    /// <summary>Where no car can go in, the player is let go: the step would wait for ever.</summary>
    protected bool CheckStepCell(Step step)
    {
        if (StepCell is { } cell && cell.GetDeployDirection() != Direction.None)
            return true;
        Log.Warning($"The tutorial action \"{step.Move?.Serialize()}\" of level {MainGame.Instance.Level} has no free deployer.");
        LetGo(step);
        return false;
    }

    /// <summary>The player moves freely in this turn; if it is the last one, the tutorial is over.</summary>
    protected void LetGo(Step step)
    {
        step.SkipTutorial = true;
        if (Steps.Count == 0)
            CurrentStep = null;
    }

    private static void SetFlowerBedLayer(int layer) => Board.Instance.FlowerBed?.gameObject.SetSortingLayerID(layer);

    /// <summary>The hole also shows the cars ahead of the stop, if they are the ones that make the match.</summary>
    internal static Cell GetOverlayEndCell(Cell endCell, Direction direction, CarType carType)
    {
        var color = carType.IsColorCar() ? carType.GetEntityColor() : EntityColor.None;
        if (FindRun(direction) is not { } ahead)
            return endCell;
        var isAcross = direction is Direction.Left or Direction.Right;
        var matchesSideways = FindRun(isAcross ? Direction.Up : Direction.Left) is not null
            || FindRun(isAcross ? Direction.Down : Direction.Right) is not null;
        return matchesSideways ? endCell : ahead;

        // The far end of as many cars in a line as make a match with the one that comes.
        Cell? FindRun(Direction way)
        {
            var cell = endCell;
            for (var count = 1; count < Configs.MinMatching; count++)
            {
                cell = Board.Instance.GetNeighbourCell(cell, way);
                if (cell?.GetCar() is not { } car || !car.CanMatch() || (color != EntityColor.None && car.Color != color))
                    return null;
                color = car.Color;
            }
            return cell;
        }
    }
}
