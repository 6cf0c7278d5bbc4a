using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Texts that point at a part of the level until they are tapped away. Each clears up before it calls back.</content>
public partial class Tutorial
{
    private const float HighlightMovesTime = 0.4f;

    private static readonly Curve _beckoning = "0:0 0.5:0.25 1:0";

    private static string TextTapArrow => TutorialTexts.Get(TextID.Tutorial_TapArrow);

    private static string TextYellowCarArrived => TutorialTexts.Get(TextID.Tutorial_YellowCarArrived);

    private static string TextHelpRemainingAmbulances => TutorialTexts.Get(TextID.Tutorial_HelpRemainingAmbulances);

    private static string TextMerge4Cars => TutorialTexts.Get(TextID.Tutorial_Merge4Cars_Format, TextID.Joker_Name);

    /// <summary>The deployers stand bright around the dimmed board, and beckon.</summary>
    public static void HighlightDeployers(Callback callback)
    {
        var board = Board.Instance;
        var screenShadow = CreateScreenShadow(SortingLayers.UIID, SortingOrders.TutorialOverlay);
        var boardShadow = CreateBoardShadow(board);
        var group = board.gameObject.AddComponent<SortingGroup>();
        (group.SortingLayerId, group.SortingOrder) = (SortingLayers.UIID, SortingOrders.TutorialOverlay + 1);
        ActionBehaviour? beckoning = null;
        TutorialHelper.ShowPopup(new(TextTapArrow, new PopupPosition(-2, Pivot.Bottom))
        {
            RaycastTarget = true,
            ShowDoneCallback = () => beckoning = board.PlayAction(Repeat.Create(
                CallFuncFloat.Create(FloatController.CreateAnimationCurve(_beckoning, 0.5f), MoveDeployers))),
            HideCallback = () =>
            {
                screenShadow.Destroy();
                boardShadow.Destroy();
                group.Destroy();
                beckoning?.Stop();
                MoveDeployers(0);
            },
            HideDoneCallback = callback,
        });
    }

    /// <summary>Away from the board.</summary>
    private static void MoveDeployers(float offset)
    {
        foreach (var deployer in Board.Instance.Deployers)
        {
            deployer.transform.Position = deployer.Cell!.Position + offset * deployer.Direction switch
            {
                Direction.Left => Vector3.UnitX,
                Direction.Right => -Vector3.UnitX,
                Direction.Down => Vector3.UnitY,
                _ => -Vector3.UnitY,
            };
        }
    }

    public static GameObject CreateScreenShadow(int sortingLayerID, int sortingOrder)
        => CreateShadow(MainGame.Instance.EffectParent, "ScreenShadow", MainGameConfig.Instance!.TutorialOverlayEndAlpha,
            new Vector2(1000), sortingLayerID, sortingOrder);

    private static GameObject CreateBoardShadow(Board board)
    {
        var (top, left) = (board.HasTopDeployers ? 1 : 0, board.HasLeftDeployers ? 1 : 0);
        var (bottom, right) = (board.RowCount - (board.HasBottomDeployers ? 2 : 1), board.ColumnCount - (board.HasRightDeployers ? 2 : 1));
        var shadow = CreateShadow(board.transform, "BoardShadow", 0.25f,
            board.UnscaledCellSize * new Vector2(right - left + 1, bottom - top + 1), SortingLayers.DefaultID,
            SortingOrders.MaxObjectAbove);
        shadow.transform.Position = board.transform.Position
            + board.CellSize / 2 * new Vector3(left + right + 1 - board.ColumnCount, board.RowCount - 1 - top - bottom, 0);
        // Not over the holes of the board.
        shadow.SetMaskEnabled(true);
        return shadow;
    }

    private static GameObject CreateShadow(Transform parent, string name, float alpha, Vector2 size, int layer, int order)
    {
        var shadow = parent.gameObject.Child(name).AddComponent<SpriteRenderer>();
        shadow.Sprite = Helper.CreateMaskSprite();
        (shadow.Color, shadow.SortingLayerId, shadow.SortingOrder) = (HoleOverlay.Dark.WithAlpha(alpha), layer, order);
        shadow.transform.LocalScale = new Vector3(size / shadow.Sprite.Size, 1);
        return shadow.gameObject;
    }

    /// <summary>Points at the goal, and at all things of this kind on the board.</summary>
    public static void HighlightTargetAndObjects(string text, PopupPosition? popupPosition, EntityType entityType, Callback callback)
    {
        var entities = Board.Instance.GetEntities(entityType);
        var order = SortingOrders.TutorialOverlay;
        var adapters = entities.ConvertAll(static entity => entity.CreateSortingAdapterForTutorialHighlight());
        adapters.ForEach(adapter => adapter.Set(SortingLayers.UIID, ++order));
        GameObject? arrow = null;
        List<ActionBehaviour> pulses = [];
        TutorialHelper.ShowOverlay(TargetController.Instance!.gameObject.Rect!, () => TutorialHelper.ShowPopup(new(text, popupPosition)
        {
            RaycastTarget = true,
            ShowDoneCallback = () =>
            {
                // Behind the text, which may stand right below the goal.
                arrow = CreateTargetArrow().With<SortingGroup>(group
                    => (group.SortingLayerId, group.SortingOrder) = (SortingLayers.UIID, order + 1));
                pulses = entities.ConvertAll(static entity => Pulse(entity.gameObject));
            },
            HideCallback = () =>
            {
                arrow?.Destroy();
                pulses.ForEach(StopPulse);
                adapters.ForEach(static adapter => adapter.Reset());
            },
            HideDoneCallback = () => TutorialHelper.HideOverlay(callback),
        }).SetSortingOrder(order + 2));
    }

    /// <summary>The hole stays on the waiting car until the next step hides it.</summary>
    public static void HighlightMoves(Callback callback, float callbackDelay = HighlightMovesTime)
        => TutorialHelper.ShowOverlay(MainGame.Instance.MoveController.gameObject.Rect!,
            () => MainGame.Instance.DelayCall(callbackDelay, callback), HighlightMovesTime);

    /// <summary>Points at the waiting car.</summary>
    public static void ShowCarArrived(string text, bool highlightMoves, Callback callback, bool wrappingEnabled = true)
    {
        if (highlightMoves)
        {
            HighlightMoves(() => ShowCarArrived(text, highlightMoves: false, callback, wrappingEnabled));
            return;
        }
        GameObject? arrow = null;
        ActionBehaviour? pulse = null;
        TutorialHelper.ShowPopup(new(text, new PopupPosition(0.5f, Pivot.Top))
        {
            WrappingEnabled = wrappingEnabled,
            RaycastTarget = true,
            ShowDoneCallback = () => (arrow, pulse) = (CreateMoveArrow(), Pulse(MainGame.Instance.MoveController.Car.gameObject)),
            HideCallback = () =>
            {
                arrow?.Destroy();
                StopPulse(pulse);
            },
            HideDoneCallback = () => TutorialHelper.HideOverlay(callback),
        });
    }

    public static void ShowYellowCarArrived(bool highlightMoves, Callback callback)
        => ShowCarArrived(TextYellowCarArrived, highlightMoves, callback, wrappingEnabled: false);

    public static ActionX CreateHighlightAction(GameObject thing) => Scale.CreatePingPong(thing, 1, 1.1f, 0.35f);

    private static ActionBehaviour Pulse(GameObject thing) => thing.PlayAction(CreateHighlightAction(thing));

    private static void StopPulse(ActionBehaviour? pulse)
    {
        pulse?.gameObject.Scaled(1);
        pulse?.Stop();
    }

    private static GameObject CreateTargetArrow()
        => CreateArrow(TargetController.Instance!.transform, distance: 170, Vector3.UnitY, angle: 0);

    private static GameObject CreateMoveArrow()
        => CreateArrow(MainGame.Instance.MoveController.Car.transform, distance: 190, Vector3.UnitX, angle: -90);

    /// <summary>Comes and goes at that distance, in pixels of the control's parent. They may move and grow, with the window.</summary>
    private static GameObject CreateArrow(Transform control, float distance, Vector3 way, float angle)
    {
        var arrow = TutorialFactory.Instance!.ArrowPrefab.Copy(MainGame.Instance.EffectParent).Turned(angle);
        arrow.PlayAction(CallFuncFloat.CreatePingPong(distance, distance - 50, 120, offset =>
        {
            arrow.Scaled(CanvasScaler.PixelSize * Sprite.DefaultPixelsPerUnit);
            arrow.transform.Position = control.Position with { Z = 0 } - offset * control.Parent!.Scale.X * way;
        }));
        return arrow;
    }
}
