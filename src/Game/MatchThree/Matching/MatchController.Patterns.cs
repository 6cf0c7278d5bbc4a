using System;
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

    /// <param name="swapped">Only their groups count, and the first that is in a pattern gets its power-up. Without: all cells.</param>
    public List<MatchCalculateResult> CheckForMatch(params Cell[] swapped)
    {
        board.ResetCellMark();
        var matches = new List<MatchCalculateResult>();
        var group = new List<Cell>();
        foreach (var cell in board.Cells)
        {
            group.Clear();
            board.FloodFill(cell, cell.Type, group);
            if (group.Count < 3 || (swapped.Length > 0 && !swapped.Any(group.Contains)) || CheckForPattern(group) is not { } match)
                continue;
            match.Result.ForEach(static cell => cell.MatchableItem!.MarkForRemove(true));
            var followsFinger = match.PowerUp is ItemType.Rocket or ItemType.Propeller;
            matches.Add(followsFinger ? match with { Origin = swapped.FirstOrDefault(match.Result.Contains) ?? match.Origin } : match);
        }
        return matches;
    }

    /// <summary>Five beats a crossing found after it, and both beat four, which beats a square, which beats three.</summary>
    private MatchCalculateResult? CheckForPattern(List<Cell> group)
    {
        List<int> rows = [], columns = [];
        var (fourRow, fourColumn, pattern) = (-1, -1, MatchPatern.NoMatch);
        foreach (var cell in group)
        {
            var (inRow, inColumn) = (group.Count(other => other.Row == cell.Row), group.Count(other => other.Column == cell.Column));
            if (inRow > 4 || inColumn > 4)
            {
                var line = inRow > 4 ? OnLines(cell.Row, -1) : OnLines(-1, cell.Column);
                return new(MatchPatern.Match5, line, line[2]);
            }
            if (inRow > 2 && !rows.Contains(cell.Row))
                rows.Add(cell.Row);
            if (inColumn > 2 && !columns.Contains(cell.Column))
                columns.Add(cell.Column);
            if (rows is [var row] && columns is [var column])
                return new(IsCorner(cell) ? MatchPatern.MatchL : MatchPatern.MatchT, OnLines(row, column), cell);
            if (inRow == 4)
                (fourRow, pattern) = (cell.Row, MatchPatern.Match4Horizontal);
            if (inColumn == 4)
                (fourColumn, pattern) = (cell.Column, MatchPatern.Match4Vertical);
        }

        if (pattern != MatchPatern.NoMatch)
        {
            var four = OnLines(fourRow, fourColumn);
            return new(pattern, four, BoardManager.GetUpperLeftMostCell(four));
        }
        if (group.Find(cell => Has(cell, 0, 1) && Has(cell, 1, 0) && Has(cell, 1, 1)) is { } corner)
        {
            var square = group.FindAll(cell => cell.Row - corner.Row is 0 or 1 || cell.Column - corner.Column is 0 or 1);
            return new(MatchPatern.MatchSquare, square, corner);
        }
        var three = OnLines(rows.LastOrDefault(-1), columns.LastOrDefault(-1));
        return three.Count > 0 ? new(MatchPatern.Match3, three, null) : null;

        List<Cell> OnLines(int row, int column) => group.FindAll(cell => cell.Row == row || cell.Column == column);
        bool Has(Cell cell, int down, int right) => group.Contains(board.GetCellAt(cell.Row + down, cell.Column + right)!);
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
