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
        List<List<Cell>> rows = [], columns = [];
        List<Cell> four = [];
        var pattern = MatchPatern.NoMatch;
        foreach (var cell in group)
        {
            var (row, column) = (GetLine(cell, Direction.Left), GetLine(cell, Direction.Up));
            if (row.Count > 4 || column.Count > 4)
            {
                var five = row.Count > 4 ? row : column;
                return new(MatchPatern.Match5, five, group.Where(five.Contains).ElementAt(2));
            }
            AddNew(rows, row);
            AddNew(columns, column);
            if (rows is [var across] && columns is [var down])
                return new(IsCorner(cell) ? MatchPatern.MatchL : MatchPatern.MatchT, [.. across.Union(down)], cell);
            if (row.Count == 4)
                (four, pattern) = (row, MatchPatern.Match4Horizontal);
            if (column.Count == 4)
                (four, pattern) = (column, MatchPatern.Match4Vertical);
        }

        if (pattern != MatchPatern.NoMatch)
            return new(pattern, four, BoardManager.GetUpperLeftMostCell(four));
        foreach (var corner in group)
        {
            if (Find(corner, 0, 1) is not null && Find(corner, 1, 0) is not null && Find(corner, 1, 1) is { } opposite)
                return new(MatchPatern.MatchSquare, [.. GetLines(corner).Union(GetLines(opposite))], corner);
        }
        List<Cell> three = [.. (rows.LastOrDefault() ?? []).Union(columns.LastOrDefault() ?? [])];
        return three.Count > 0 ? new(MatchPatern.Match3, three, null) : null;

        Cell? Find(Cell cell, int down, int right)
            => group.Find(other => other.Row == cell.Row + down && other.Column == cell.Column + right);
        IEnumerable<Cell> GetLines(Cell cell) => GetLine(cell, Direction.Left).Union(GetLine(cell, Direction.Up));

        // The cells in an unbroken line with this one. What lies behind a gap isn't part of it.
        List<Cell> GetLine(Cell cell, Direction start)
        {
            while (board.OffSetCell(cell, start) is { } before && group.Contains(before))
                cell = before;
            List<Cell> line = [];
            for (var next = cell; next is not null && group.Contains(next); next = board.OffSetCell(next, start.Inverse()))
                line.Add(next);
            return line;
        }

        static void AddNew(List<List<Cell>> lines, List<Cell> line)
        {
            if (line.Count > 2 && !lines.Exists(other => other[0] == line[0]))
                lines.Add(line);
        }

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
