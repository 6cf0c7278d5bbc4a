/*
 * Holds one barrier of a level as plain numbers, taken from a barrier on the board or read from
 * the level's text.
 */
using Nimbril;

namespace MatchThree;

public sealed class BarrierData : ISerialize, IDeserialize
{
    /// <summary>
    /// A record that was never given a place stays at -1, which FindFault rejects as off the board.
    /// </summary>
    public int Row { get; set; } = -1;
    public int Col { get; set; } = -1;

    /// <summary>Where the boom points.</summary>
    public Direction Orientation { get; set; }

    /// <summary>Cells of the boom; below 1 it reaches the next hole or the edge.</summary>
    public int Len { get; set; }

    /// <summary>
    /// The barrier must stand on a cell, or reading its row throws. Len is taken from MaxLevel.
    /// </summary>
    public void Copy(BarrierParent barrier)
        => (Row, Col, Orientation, Len) = (barrier.Cell!.Row, barrier.Cell.Column, barrier.Orientation, barrier.MaxLevel);

    public string Serialize() => Dictionary.Serialize(pairs =>
    {
        pairs.Add("row", Row);
        pairs.Add("col", Col);
        pairs.Add("orientation", (int)Orientation);
        pairs.Add("len", Len);
    });

    public void Deserialize(string json) => Dictionary.Deserialize(json, pairs =>
    {
        (Row, Col) = (pairs.GetInt("row"), pairs.GetInt("col"));
        (Orientation, Len) = ((Direction)pairs.GetInt("orientation"), pairs.GetInt("len"));
    });
}
