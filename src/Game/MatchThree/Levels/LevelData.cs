/*
 * Holds one level and converts it to and from the text of its file. Load finds the text, reads it
 * with Deserialize and has FindFault check it before handing the level out. Cells, barriers, rails
 * and goals are lists that become records joined by a separator, and reading refills the same
 * lists. Serialize and Deserialize share the names in Keys, so a value added to one must be added
 * to the other.
 */
using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>One level, as in the files of assets/MatchThree/Levels.</summary>
public sealed partial class LevelData : ISerialize, IDeserialize
{
    /// <summary>
    /// Comes from the text, not from the number given to Load; DataManager compares it with the
    /// file's name.
    /// </summary>
    public int Level { get; set; } = -1;
    public Difficulity Difficulity { get; set; }
    public int RowCount { get; set; }
    public int ColumnCount { get; set; }
    public List<CellData> CellDatas { get; } = [];
    public List<BarrierData> BarData { get; } = [];
    public PathData PathData { get; } = new();
    public TargetMove TargetMove { get; } = new();

    public static string GetPath(int level) => $"MatchThree/Levels/{level}";

    public static string? LoadLevel(int level) => Resources.Find<string>(GetPath(level));

    /// <summary>Level 1 stands in for a missing level. A broken one is logged by its name and gives null.</summary>
    public static LevelData? Load(int level)
    {
        // The fallback changes level itself, so an error logged below names level 1, the file that
        // was read.
        if (string.IsNullOrWhiteSpace(LoadLevel(level)))
            level = 1;
        var data = new LevelData();
        string? fault;
        try
        {
            data.Deserialize(LoadLevel(level) ?? "");
            fault = data.FindFault();
        }
        catch (ArgumentException repeated)
        {
            // Only this type of exception is turned into a fault of the level; others go on to the
            // caller.
            fault = repeated.Message;
        }
        if (fault is null)
            return data;
        Log.Error($"The level {GetPath(level)} is broken: {fault}.");
        return null;
    }

    /// <summary>
    /// The callback must not add or remove goals, as List.ForEach throws when its list changes.
    /// </summary>
    public void BrowseTargets(Action<ItemType, int> callback) => TargetMove.Targets.ForEach(goal => callback(goal.ItemType, goal.Number));

    /// <summary>
    /// Null is a normal answer: LevelSketch, for one, records no cell that is neither a hole nor
    /// holds an item. Of repeated records the first is returned, which FindCellFault relies on.
    /// </summary>
    public CellData? FindCellData(int row, int column) => CellDatas.Find(cell => cell.Row == row && cell.Col == column);

    public string Serialize() => Dictionary.Serialize(pairs =>
    {
        pairs.Add(Keys.Level, Level);
        pairs.Add(Keys.Row, RowCount);
        pairs.Add(Keys.Col, ColumnCount);
        pairs.Add(Keys.Moves, TargetMove.Move);
        pairs.Add(Keys.Difficulity, (int)Difficulity);
        pairs.AddWithDoubleQuote(Keys.CellData, JsonHelper.JoinItems(CellDatas));
        pairs.AddWithDoubleQuote(Keys.TargetMove, JsonHelper.JoinItems(TargetMove.Targets));
        pairs.AddWithDoubleQuote(Keys.RailData, JsonHelper.JoinItems(PathData.Rails));
        pairs.AddWithDoubleQuote(Keys.BarrierData, JsonHelper.JoinItems(BarData));
    });

    /// <summary>A line for each record, so that a change shows in a diff.</summary>
    public string ToFileText() => Serialize().Replace("|", "|\n").Replace("\",", "\",\n") + "\n";

    /// <summary>Lines may break anywhere.</summary>
    public void Deserialize(string json) => Dictionary.Deserialize(json.ReplaceLineEndings(""), pairs =>
    {
        (Level, RowCount, ColumnCount) = (pairs.GetInt(Keys.Level), pairs.GetInt(Keys.Row), pairs.GetInt(Keys.Col));
        (TargetMove.Move, Difficulity) = (pairs.GetInt(Keys.Moves), (Difficulity)pairs.GetInt(Keys.Difficulity));
        JsonHelper.SplitItems(CellDatas, pairs.GetString(Keys.CellData));
        JsonHelper.SplitItems(TargetMove.Targets, pairs.GetString(Keys.TargetMove));
        // The order of this list is the route, which FindRailFault follows from rail to rail.
        JsonHelper.SplitItems(PathData.Rails, pairs.GetString(Keys.RailData));
        JsonHelper.SplitItems(BarData, pairs.GetString(Keys.BarrierData));
    });

    private static class Keys
    {
        public const string Level = "level";
        /// <summary>
        /// Here it holds the number of rows, while the same key in a cell record holds that cell's
        /// own row.
        /// </summary>
        public const string Row = "row";
        public const string Col = "col";
        public const string Moves = "move";
        public const string Difficulity = "difficulity";
        public const string CellData = "celldatas";
        public const string TargetMove = "targetmove";
        public const string RailData = "raildata";
        public const string BarrierData = "barrierdatas";
    }
}
