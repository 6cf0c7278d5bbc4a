using System;
using System.Collections.Generic;
using System.Globalization;

namespace Engine;

/// <summary>
/// Where scripts of both directions meet. Letters of level 0 run to the right, those of level 1 to the left, and those
/// of level 2 to the right again within these.
/// </summary>
internal static class TextOrder
{
    /// <summary>Finds the level of each letter of a paragraph; its first letter with a direction gives its own.</summary>
    public static void FindLevels(ReadOnlySpan<char> paragraph, Span<byte> levels)
    {
        levels.Clear();
        var isMixed = false;
        foreach (var letter in paragraph)
            isMixed |= TextScript.DirectionOf(letter) == ReadingDirection.RightToLeft;
        if (!isMixed)
            return;

        var directions = FindDirections(paragraph, out var outer);
        var rightward = (byte)(outer == ReadingDirection.RightToLeft ? 2 : 0);
        var before = outer;
        for (var i = 0; i < paragraph.Length; i++)
        {
            var direction = directions[i];
            if (direction != ReadingDirection.Neutral)
                before = SideOf(direction);
            else
                direction = SideOf(NextOf(directions.AsSpan(i), outer)) == before ? before : outer;
            levels[i] = direction switch
            {
                ReadingDirection.RightToLeft => 1,
                ReadingDirection.Number => 2,
                _ => rightward,
            };
        }
    }

    /// <summary>A number takes its signs along; after letters that run to the right it counts as one of them.</summary>
    private static ReadingDirection[] FindDirections(ReadOnlySpan<char> paragraph, out ReadingDirection outer)
    {
        var directions = new ReadingDirection[paragraph.Length];
        for (var i = 0; i < paragraph.Length; i++)
            directions[i] = IsSignOfNumber(paragraph, i) ? ReadingDirection.Number : TextScript.DirectionOf(paragraph[i]);
        outer = Array.Find(directions, static direction => direction is ReadingDirection.LeftToRight or ReadingDirection.RightToLeft);
        var letters = outer;
        foreach (ref var direction in directions.AsSpan())
        {
            if (direction is ReadingDirection.LeftToRight or ReadingDirection.RightToLeft)
                letters = direction;
            else if (direction == ReadingDirection.Number && letters == ReadingDirection.LeftToRight)
                direction = letters;
        }
        return directions;
    }

    /// <summary>As in 1,240 and +5 and 50% and $3.</summary>
    private static bool IsSignOfNumber(ReadOnlySpan<char> letters, int index)
    {
        var sign = letters[index];
        var followsDigit = index > 0 && char.IsDigit(letters[index - 1]);
        var leadsDigit = index + 1 < letters.Length && char.IsDigit(letters[index + 1]);
        return sign is '+' or '#' or '%' || char.GetUnicodeCategory(sign) == UnicodeCategory.CurrencySymbol
            ? followsDigit || leadsDigit
            : sign is '.' or ',' or ':' or '/' or '-' && followsDigit && leadsDigit;
    }

    /// <summary>For the spaces around it, a number belongs to the letters among which it stands.</summary>
    private static ReadingDirection SideOf(ReadingDirection direction)
        => direction == ReadingDirection.Number ? ReadingDirection.RightToLeft : direction;

    private static ReadingDirection NextOf(ReadOnlySpan<ReadingDirection> directions, ReadingDirection atEnd)
    {
        foreach (var direction in directions)
        {
            if (direction != ReadingDirection.Neutral)
                return direction;
        }
        return atEnd;
    }

    /// <param name="line">Numbers of pieces in the order of reading; afterwards as they stand from left to right.</param>
    public static void Arrange(List<TextPiece> pieces, Span<int> line)
    {
        for (var level = 2; level > 0; level--)
        {
            for (var i = 0; i < line.Length; i++)
            {
                var end = i;
                while (end < line.Length && pieces[line[end]].Level >= level)
                    end++;
                if (end == i)
                    continue;
                line[i..end].Reverse();
                i = end;
            }
        }
    }
}
