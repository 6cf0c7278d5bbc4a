using System;
using System.Collections.Generic;
using System.Linq;

namespace MatchThree;

/// <summary>
/// Reads a board that is drawn as text, for the workshop, tests and benchmarks. Rows are parted by "/" or line breaks,
/// cells by spaces:
/// <code>
/// .  a random piece     x  a hole       r g b y p  pieces      #  a wooden box     R G B Y P  coloured boxes
/// T  a bomb             H  a rocket     L  a light ball        F  a propeller      ~  behind a cell: under ice
/// ^ v &lt; &gt;  a barrier, with its length behind it             0 1 2 …  the rails, in their order
/// </code>
/// </summary>
public static class LevelSketch
{
    private const string Letters = ".rgbyp#RGBYP       THLF";
    private const string Arrows = "^v<>";

    public static char GetLetter(ItemType type) => Letters.ElementAtOrDefault((int)type) is > ' ' and var letter ? letter : '?';

    /// <param name="goals">As in "Red 20, WoodenBox 8".</param>
    public static LevelData Read(string board, string goals, int moves, Difficulity difficulity)
    {
        const StringSplitOptions Tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        var rows = board.Split(['/', '\n'], Tidy).Select(static row => row.Split(' ', Tidy)).ToArray();
        var level = new LevelData { RowCount = rows.Length, ColumnCount = rows[0].Length, Difficulity = difficulity };
        level.TargetMove.Move = moves;
        foreach (var words in goals.Split(',', Tidy).Select(static goal => goal.Split(' ')))
            level.TargetMove.Targets.Add(new Target { ItemType = Enum.Parse<ItemType>(words[0]), Number = int.Parse(words[1]) });

        var rails = new SortedList<int, RailData>();
        for (var row = 0; row < level.RowCount; row++)
        {
            for (var column = 0; column < level.ColumnCount; column++)
                ReadCell(level, rails, row, column, rows[row][column]);
        }
        level.PathData.Rails.AddRange(rails.Values);
        TurnRails(level.PathData.Rails);
        return level;
    }

    private static void ReadCell(LevelData level, SortedList<int, RailData> rails, int row, int column, string word)
    {
        var cell = new CellData { Row = row, Col = column, TopItemType = word.EndsWith('~') ? ItemType.Ice : ItemType.None };
        word = word.TrimEnd('~');
        var digits = word.TakeWhile(char.IsAsciiDigit).Count();
        if (digits > 0)
            rails.Add(int.Parse(word[..digits]), new RailData { Row = row, Col = column });
        word = digits < word.Length ? word[digits..] : ".";

        if (word == "x")
            cell.IsExcluded = true;
        else if (Arrows.IndexOf(word[0]) is >= 0 and var arrow)
            level.BarData.Add(new() { Row = row, Col = column, Orientation = (Direction)arrow, Len = int.Parse('0' + word[1..]) });
        else
            cell.MidItemType = (ItemType)Letters.IndexOf(word[0]);
        if (cell.IsExcluded || !cell.DataIsEmpty())
            level.CellDatas.Add(cell);
    }

    private static void TurnRails(List<RailData> rails)
    {
        Direction Heading(int from) => CellHelper.GetDirTo(rails[from + 1].Row - rails[from].Row, rails[from + 1].Col - rails[from].Col);

        for (var i = 0; i < rails.Count; i++)
        {
            var (into, onward) = (Heading(Math.Max(i - 1, 0)), Heading(Math.Min(i, rails.Count - 2)));
            rails[i].ItemType = into == onward ? ItemType.RailRoad : ItemType.RailRoadCurve;
            rails[i].Orientation = into == onward ? onward : RailRoadCurve.Joining(into.Inverse(), onward);
        }
    }
}
