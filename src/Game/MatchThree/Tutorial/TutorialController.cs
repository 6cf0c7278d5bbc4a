namespace MatchThree;

public enum TutorialTextID
{
    MatchItems,
    CreateSpecialItem,
}

/// <summary>The lesson of a level. Nothing of it is stored: it runs whenever its level is opened.</summary>
public abstract class TutorialController
{
    public abstract void OnAwake();

    /// <summary>When the lesson is over, and again when the scene ends.</summary>
    public abstract void OnDestroy();

    protected void OnFinish()
    {
        TutorialHelper.Clear();
        OnDestroy();
    }

    protected static Item? GetItem(Cordinate place) => BoardManager.Instance.GetCellAt(place.RowIndex, place.ColumnIndex)?.Item;

    /// <summary>One cell large.</summary>
    protected static TutorialOverlayParams CreateOverlayParams(Item item)
        => TutorialOverlayParams.CreateRect(item.Cell!.Position, BoardManager.Instance.CellWidth, BoardManager.Instance.CellWidth);
}

public static class TutorialManager
{
    public static TutorialController? CreateTutorialController(int level) => level == 1 ? new TutorialLevel1() : null;

    /// <summary>Starts the lesson of the level, if it has one.</summary>
    public static TutorialController? CheckTutorial(int level)
    {
        var controller = CreateTutorialController(level);
        controller?.OnAwake();
        return controller;
    }
}
