using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>
/// Lifts four pieces out of the dark, and lets the player swap the first of them with the one below it, from either side.
/// </summary>
public sealed class TutorialLevel1 : TutorialController
{
    private const float PopupAbove = 1.5f;

    private static readonly Cordinate[] _places = [new(2, 5), new(3, 3), new(3, 4), new(3, 5)];

    private readonly List<Item> _swipeItems = [];

    public override void OnAwake()
    {
        MainGameEventID.PlayLevel.AddEventListener(OnPlayLevel);
        MainGameEventID.SwipeItem.AddEventListener<Direction>(OnSwipeItem);
        MainGameEventID.ResetGame.AddEventListener<LevelData>(OnNewBoard);
        MainGameEventID.LevelLoaded.AddEventListener<LevelData>(OnNewBoard);
    }

    private void OnPlayLevel()
    {
        if (GetItem(_places[0]) is not { Cell: { } cell } piece || !MakesMatch(cell))
            return;
        _swipeItems.AddRange(_places.Select(GetItem).OfType<Item>());
        _swipeItems.ForEach(static item => item.SortingLayerID = SortingLayers.UIID);

        var area = CreateOverlayParams(piece);
        area = area with { Position = area.Position - new Vector3(0, area.Height / 2, 0), Height = 2 * area.Height, ForceFull = true };
        var popup = TutorialPopupParams.Create(TutorialTextID.MatchItems, new Vector3(0, cell.Position.Y + PopupAbove, 0));
        TutorialHelper.ShowOverlay(area, () => TutorialHelper.ShowPopup(popup, () =>
        {
            TutorialHelper.ShowHand(cell.Position, Direction.Down, swipe: true);
            Log.Info("Match-3 lesson waits");
        }));
    }

    /// <summary>With the piece below it. In another first level that may be a box, and the lesson would never end.</summary>
    private static bool MakesMatch(Cell cell) => Detector3.FindMoves(BoardManager.Instance.GetSimpleCellData())
        .Any(move => move.Direction == Direction.Down && cell.IsAt(move.Origin.Row, move.Origin.Column));

    /// <summary>Whatever stands there: another swap of the two may have made a match first.</summary>
    private void OnSwipeItem(Direction direction)
    {
        if (GetItem(_places[0]) is { Cell.IsSwapping: true } && GetItem(_places[^1]) is { Cell.IsSwapping: true })
            OnFinish();
    }

    private void OnNewBoard(LevelData level) => OnFinish();

    public override void OnDestroy()
    {
        MainGameEventID.PlayLevel.RemoveEventListener(OnPlayLevel);
        MainGameEventID.SwipeItem.RemoveEventListener<Direction>(OnSwipeItem);
        MainGameEventID.ResetGame.RemoveEventListener<LevelData>(OnNewBoard);
        MainGameEventID.LevelLoaded.RemoveEventListener<LevelData>(OnNewBoard);
        foreach (var item in _swipeItems.Where(static item => item.Exists()))
            item.SortingLayerID = SortingLayers.DefaultID;
        _swipeItems.Clear();
    }
}
