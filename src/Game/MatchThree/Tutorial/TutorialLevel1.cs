using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Lifts four pieces out of the dark, and lets the player swipe the first of them down.</summary>
public sealed class TutorialLevel1 : TutorialController
{
    private const float PopupAbove = 1.5f;

    private static readonly (int Row, int Column)[] _places = [(2, 5), (3, 3), (3, 4), (3, 5)];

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
        var board = BoardManager.Instance;
        if (board.GetCellAt(_places[0].Row, _places[0].Column) is not { HasFreePiece: true } cell)
            return;
        _swipeItems.AddRange(_places.Select(place => board.GetCellAt(place.Row, place.Column)?.Item).OfType<Item>());
        _swipeItems.ForEach(static item => item.SortingLayerID = SortingLayers.UIID);

        var area = TutorialOverlayParams.CreateRect(cell.Position, board.CellWidth, board.CellWidth) with { ForceFull = true };
        var popup = new TutorialPopupParams(TextManager.GetText(TextID.MatchThree_Tutorial),
            new Vector3(0, cell.Position.Y + PopupAbove, 0));
        TutorialHelper.ShowOverlay(area, () => TutorialHelper.ShowPopup(popup, () =>
        {
            TutorialHelper.ShowPoint(new(TutorialPointType.Hand, cell.Position, Direction.Down, Swipe: true));
            Log.Info("Match-3 lesson waits");
        }));
    }

    private void OnSwipeItem(Direction direction)
    {
        if (direction == Direction.Down)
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
