using System;
using System.Collections.Generic;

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

        var outer = NextStrong(paragraph);
        var rightward = (byte)(outer == ReadingDirection.RightToLeft ? 2 : 0);
        var before = outer;
        for (var i = 0; i < paragraph.Length; i++)
        {
            var direction = TextScript.DirectionOf(paragraph[i]);
            if (direction == ReadingDirection.Neutral && IsInNumber(paragraph, i))
                direction = ReadingDirection.Number;
            if (direction == ReadingDirection.Neutral)
                direction = NextStrong(paragraph[i..]) == before ? before : outer;
            else if (direction != ReadingDirection.Number)
                before = direction;
            levels[i] = direction switch
            {
                ReadingDirection.RightToLeft => 1,
                ReadingDirection.Number when before == ReadingDirection.RightToLeft => 2,
                _ => rightward,
            };
        }
    }

    private static ReadingDirection NextStrong(ReadOnlySpan<char> letters)
    {
        foreach (var letter in letters)
        {
            if (TextScript.DirectionOf(letter) is var direction and (ReadingDirection.LeftToRight or ReadingDirection.RightToLeft))
                return direction;
        }
        return ReadingDirection.Neutral;
    }

    private static bool IsInNumber(ReadOnlySpan<char> letters, int index)
        => index > 0 && index + 1 < letters.Length && char.IsDigit(letters[index - 1]) && char.IsDigit(letters[index + 1]);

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
