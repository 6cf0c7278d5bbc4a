/*
 * Stores what one cell of a level holds in its bottom, middle and top layers, each as a kind and a
 * direction, and whether the cell is a hole. A record is filled from a live cell or from text, and
 * Serialize and Deserialize must agree on the keys. LevelData keeps these records in a list and
 * finds them by row and column.
 */
using Nimbril;

namespace MatchThree;

/// <summary>What a level puts on a cell. A cell without a middle item gets a random piece.</summary>
public sealed class CellData : ISerialize, IDeserialize
{
    /// <summary>
    /// JsonHelper.SplitItems needs a constructor without parameters to make records from text, and
    /// ResetData copies from such a blank one.
    /// </summary>
    public CellData() { }

    /// <summary>Without rails and barriers, which have records of their own.</summary>
    public CellData(Cell cell)
    {
        (Row, Col, IsExcluded) = (cell.Row, cell.Column, cell.Excluded);
        // A barrier can cover several cells and is saved once as BarrierData; FindCellFault
        // accepts no barrier as a middle item.
        if (cell.Item is { } item and not (BarrierParent or BarrierChild))
            (MidItemType, MidItemOrientation) = (item.Type, item.Orientation);
        if (cell.TopItem is { } top)
            (TopItemType, TopItemOrientation) = (top.Type, top.Orientation);
    }

    public int Row { get; set; }
    public int Col { get; set; }
    public ItemType BotItemType { get; set; }
    public Direction BotItemOrientation { get; set; }
    public ItemType MidItemType { get; set; }
    public Direction MidItemOrientation { get; set; }
    public ItemType TopItemType { get; set; }
    public Direction TopItemOrientation { get; set; }

    /// <summary>A hole in the board.</summary>
    public bool IsExcluded { get; set; }

    /// <summary>
    /// Directions and IsExcluded don't count. A hole must pass this test, or FindCellFault rejects
    /// it.
    /// </summary>
    public bool DataIsEmpty() => BotItemType == ItemType.None && MidItemType == ItemType.None && TopItemType == ItemType.None;

    /// <summary>
    /// Row and Col go to 0 along with the items, while IsExcluded keeps its value, so a record used
    /// further needs its place set again.
    /// </summary>
    public void ResetData() => Copy(new CellData());

    /// <summary>All but <see cref="IsExcluded"/>.</summary>
    public void Copy(CellData other)
    {
        (Row, Col) = (other.Row, other.Col);
        (BotItemType, BotItemOrientation) = (other.BotItemType, other.BotItemOrientation);
        (MidItemType, MidItemOrientation) = (other.MidItemType, other.MidItemOrientation);
        (TopItemType, TopItemOrientation) = (other.TopItemType, other.TopItemOrientation);
    }

    public string Serialize() => Dictionary.Serialize(pairs =>
    {
        pairs.Add("row", Row);
        pairs.Add("col", Col);
        pairs.Add("bot", (int)BotItemType);
        pairs.Add("botO", (int)BotItemOrientation);
        pairs.Add("top", (int)TopItemType);
        pairs.Add("topO", (int)TopItemOrientation);
        pairs.Add("mid", (int)MidItemType);
        pairs.Add("midO", (int)MidItemOrientation);
        pairs.Add("exclude", IsExcluded);
    });

    public void Deserialize(string json) => Dictionary.Deserialize(json, pairs =>
    {
        (Row, Col, IsExcluded) = (pairs.GetInt("row"), pairs.GetInt("col"), pairs.GetBool("exclude"));
        (BotItemType, BotItemOrientation) = ((ItemType)pairs.GetInt("bot"), (Direction)pairs.GetInt("botO"));
        (TopItemType, TopItemOrientation) = ((ItemType)pairs.GetInt("top"), (Direction)pairs.GetInt("topO"));
        (MidItemType, MidItemOrientation) = ((ItemType)pairs.GetInt("mid"), (Direction)pairs.GetInt("midO"));
    });
}
