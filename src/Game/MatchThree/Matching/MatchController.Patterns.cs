using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace MatchThree;

/// <content>Finds the patterns on the board and carries them out.</content>
public sealed partial class MatchController
{
    /// <summary>Removes what matches by itself. False when nothing does.</summary>
    public bool ForceCheck()
    {
        var matches = CheckForMatch();
        RemoveMarkedItem(matches);
        return matches.Count > 0;
    }

    /// <summary>
    /// A rocket or propeller comes at a piece of the last swap, if its group has one, also when the group forms only by a fall.
    /// </summary>
    /// <param name="ofSwap">Only groups with such a piece count.</param>
    public List<MatchCalculateResult> CheckForMatch(bool ofSwap = false)
    {
        board.ResetCellMark();
        var swapped = _swapped.Select(static item => item.Cell).OfType<Cell>().ToList();
        var matches = new List<MatchCalculateResult>();
        var group = new List<Cell>();
        foreach (var cell in board.Cells)
        {
            group.Clear();
            board.FloodFill(cell, cell.Type, group);
            var lead = swapped.Find(group.Contains);
            if (group.Count < 3 || (ofSwap && lead is null) || CheckForPattern(group) is not { } match)
                continue;
            // A line with gaps can beat the one that the player has just made. Both go, or his would seem to be missed.
            if (ofSwap && !match.Result.Contains(lead!))
                match = match with { Result = [.. match.Result.Union(group.Where(other => IsJoined(lead!, other)))] };
            if (lead is not null && match.PowerUp is ItemType.Rocket or ItemType.Propeller)
                match = match with { Origin = lead, Result = [.. match.Result.Union([lead])] };
            match.Result.ForEach(static cell => cell.MatchableItem!.MarkForRemove(true));
            matches.Add(match);
        }
        return matches;

        bool IsJoined(Cell from, Cell to) => Cell.GetCellBetwen(from, to)?.TrueForAll(group.Contains!) == true;
    }

    /// <summary>
    /// Five beats a crossing found after it, and both beat four, which beats a square, which beats three. A line is all that
    /// the group has in a row or column, gaps or not.
    /// </summary>
    private MatchCalculateResult? CheckForPattern(List<Cell> group)
    {
        List<int> rows = [], columns = [];
        var (fourRow, fourColumn, pattern) = (-1, -1, MatchPatern.NoMatch);
        foreach (var cell in group)
        {
            var (inRow, inColumn) = (GetLines(cell.Row, -1), GetLines(-1, cell.Column));
            if (inRow.Count > 4 || inColumn.Count > 4)
            {
                var five = inRow.Count > 4 ? inRow : inColumn;
                return new(MatchPatern.Match5, five, five[2]);
            }
            if (inRow.Count > 2 && !rows.Contains(cell.Row))
                rows.Add(cell.Row);
            if (inColumn.Count > 2 && !columns.Contains(cell.Column))
                columns.Add(cell.Column);
            if (rows is [var row] && columns is [var column])
                return new(IsCorner(cell) ? MatchPatern.MatchL : MatchPatern.MatchT, GetLines(row, column), cell);
            if (inRow.Count == 4)
                (fourRow, pattern) = (cell.Row, MatchPatern.Match4Horizontal);
            if (inColumn.Count == 4)
                (fourColumn, pattern) = (cell.Column, MatchPatern.Match4Vertical);
        }

        if (pattern != MatchPatern.NoMatch)
        {
            var four = GetLines(fourRow, fourColumn);
            return new(pattern, four, BoardManager.GetUpperLeftMostCell(four));
        }
        if (group.Find(cell => Has(cell, 0, 1) && Has(cell, 1, 0) && Has(cell, 1, 1)) is { } corner)
        {
            var square = group.FindAll(cell => cell.Row - corner.Row is 0 or 1 || cell.Column - corner.Column is 0 or 1);
            return new(MatchPatern.MatchSquare, square, corner);
        }
        var three = GetLines(rows.LastOrDefault(-1), columns.LastOrDefault(-1));
        return three.Count > 0 ? new(MatchPatern.Match3, three, null) : null;

        List<Cell> GetLines(int row, int column)
            => [.. group.Where(cell => cell.Row == row).Union(group.Where(cell => cell.Column == column))];
        bool Has(Cell cell, int down, int right) => group.Exists(other => other.IsAt(cell.Row + down, cell.Column + right));
        bool IsCorner(Cell cell) => (board.CheckLeftCell(cell, 2) || board.CheckRightCell(cell, 2))
            && (board.CheckUpperCell(cell, 2) || board.CheckLowerCell(cell, 2));
    }

    private void RemoveMarkedItem(List<MatchCalculateResult> matches)
    {
        if (matches.Count > 0)
            SoundManager.PlaySound(SoundFactory.GetMatch3(_chain++));
        foreach (var match in matches)
        {
            var pieces = match.Result.Select(static cell => cell.MatchableItem).OfType<MatchableItem>()
                .Where(static piece => piece.IsMarkedForRemove).ToList();
            if (match.Origin is not { } origin)
            {
                pieces.ForEach(static piece => piece.OnMatch());
                continue;
            }
            pieces.ForEach(piece => piece.OnMatchNoFX(origin));
            var powerUp = board.GenerateItem(origin, match.PowerUp);
            // A rocket flies across the line that made it.
            powerUp.ToRocket()?.InitDirection(match.PatternType == MatchPatern.Match4Horizontal ? Direction.Up : Direction.Right);
            EffectManager.CreateEffectChild(powerUp.transform, EffectType.ItemCombine);
        }
    }
}
