/*
 * Checks a level that has been read and describes the first fault in words. FindFault tests size,
 * moves and difficulty, then goals, cells, rails and barriers in turn, and stops at the first
 * message. The last three checks add to one shared set of taken places, so their order matters.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace MatchThree;

/// <content>What a level must keep to, so that it can be built and won.</content>
public sealed partial class LevelData
{
    private const int LargestSide = 12;

    /// <summary>The first thing that is wrong, or null.</summary>
    public string? FindFault()
    {
        if (RowCount is < 1 or > LargestSide || ColumnCount is < 1 or > LargestSide)
            return $"a board of {RowCount} x {ColumnCount} cells";
        if (TargetMove.Move < 1)
            return "no moves";
        if (LogicConfig.GetDifficultyConfig(Difficulity) is null)
            return $"the unknown difficulty {(int)Difficulity}";
        // Gathers the places of middle items, the first rail and the barriers. Later rails aren't
        // added, so pieces and barriers may stand on them.
        var taken = new HashSet<(int, int)>();
        return FindGoalFault() ?? FindCellFault(taken) ?? FindRailFault(taken) ?? FindBarrierFault(taken);
    }

    private bool IsInside(int row, int column) => row >= 0 && row < RowCount && column >= 0 && column < ColumnCount;

    /// <summary>
    /// A cell without a record is no hole and counts as playable.
    /// </summary>
    private bool IsPlayable(int row, int column) => IsInside(row, column) && FindCellData(row, column) is not { IsExcluded: true };

    private string? FindGoalFault()
    {
        var goals = TargetMove.Targets;
        if (goals.Find(static goal => goal.Number < 1 || Config.GetTargetSprite(goal.ItemType) is null) is { } wrong)
            return $"the goal {wrong.Serialize()}";
        if (goals.DistinctBy(static goal => goal.ItemType).Count() < goals.Count)
            return "two goals of one kind";
        return goals.Count == 0 ? "no goal" : null;
    }

    private string? FindCellFault(HashSet<(int, int)> taken)
    {
        foreach (var cell in CellDatas)
        {
            var mid = cell.MidItemType;
            // FindCellData returns the first record of a place, so comparing it with this one by
            // reference catches a second record for the same cell. Barriers, trains, rails, ice
            // and PlaceHolder fail as middle items.
            var isSound = IsInside(cell.Row, cell.Col) && FindCellData(cell.Row, cell.Col) == cell
                && (mid is >= ItemType.None and <= ItemType.BoxPurple || mid.IsPowerUp())
                && cell.TopItemType is ItemType.None or ItemType.Ice
                && (cell.BotItemType == ItemType.None || cell.BotItemType.IsBotItem())
                && (!cell.IsExcluded || cell.DataIsEmpty());
            if (!isSound)
                return $"the cell {cell.Serialize()}";
            if (mid != ItemType.None)
                taken.Add((cell.Row, cell.Col));
        }
        return null;
    }

    private string? FindRailFault(HashSet<(int, int)> taken)
    {
        RailData? last = null;
        foreach (var rail in PathData.Rails)
        {
            // The first rail needs a place without a middle item. Each later one must lie one
            // straight step from the rail before it: (2, 3) may follow (2, 2), but (3, 3) may not.
            var isJoined = last is null
                ? taken.Add((rail.Row, rail.Col))
                : Math.Abs(rail.Row - last.Row) + Math.Abs(rail.Col - last.Col) == 1;
            var isOnly = PathData.Rails.Count(other => other.Row == rail.Row && other.Col == rail.Col) == 1;
            if (!isJoined || !isOnly || !IsPlayable(rail.Row, rail.Col) || !rail.ItemType.IsBotItem() || !rail.Orientation.IsDefined())
                return $"the rail {rail.Serialize()}";
            last = rail;
        }
        return null;
    }

    private string? FindBarrierFault(HashSet<(int, int)> taken)
    {
        foreach (var barrier in BarData)
        {
            var (row, column) = (barrier.Row, barrier.Col);
            if (!IsPlayable(row, column) || !barrier.Orientation.IsDefined())
                return $"the barrier {barrier.Serialize()}";
            var (down, right) = barrier.Orientation.ToStep();
            // Len counts the cells beyond the first, so a barrier at (4, 1) facing Right with Len
            // 2 takes (4, 1), (4, 2) and (4, 3). A hole or the edge ends the walk early without a
            // fault.
            for (var i = 0; (barrier.Len < 1 || i <= barrier.Len) && IsPlayable(row, column); i++, row += down, column += right)
            {
                if (!taken.Add((row, column)))
                    return $"the barrier {barrier.Serialize()} over something else";
            }
        }
        return null;
    }
}
