using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Puts the pieces of a line in their order from left to right, where scripts of both directions meet.</summary>
internal static class TextOrder
{
    private static readonly PerGame<List<byte>> levels = new(() => []);

    /// <summary>The direction of the first letter that has one tells where the paragraph begins.</summary>
    public static bool RunsToLeft(List<TextPiece> pieces, int first)
    {
        for (var i = first; i < pieces.Count && (i == first || !pieces[i].BeginsParagraph); i++)
        {
            if (pieces[i].Direction is ReadingDirection.LeftToRight or ReadingDirection.RightToLeft)
                return pieces[i].Direction == ReadingDirection.RightToLeft;
        }
        return false;
    }

    /// <param name="line">Numbers of pieces in the order of reading.</param>
    public static void Arrange(List<TextPiece> pieces, Span<int> line, bool runsToLeft)
    {
        var found = levels.Value;
        found.Clear();
        // Odd levels run to the left, even ones to the right, each within the level below.
        var rightward = (byte)(runsToLeft ? 2 : 0);
        for (var i = 0; i < line.Length; i++)
        {
            var (before, after) = (Neighbour(pieces, line, i, -1) ?? runsToLeft, Neighbour(pieces, line, i, 1) ?? runsToLeft);
            found.Add(pieces[line[i]].Direction switch
            {
                ReadingDirection.RightToLeft => 1,
                ReadingDirection.LeftToRight => rightward,
                ReadingDirection.Number => before ? (byte)2 : rightward,
                _ => (before == after ? before : runsToLeft) ? (byte)1 : rightward,
            });
        }
        for (var level = 2; level > 0; level--)
        {
            for (var i = 0; i < line.Length; i++)
            {
                var end = i;
                while (end < line.Length && found[end] >= level)
                    end++;
                if (end == i)
                    continue;
                line[i..end].Reverse();
                found.Reverse(i, end - i);
                i = end;
            }
        }
    }

    /// <summary>Whether the next letters with a direction of their own run to the left; none when there are none.</summary>
    private static bool? Neighbour(List<TextPiece> pieces, Span<int> line, int index, int step)
    {
        for (var i = index + step; i >= 0 && i < line.Length; i += step)
        {
            if (pieces[line[i]].Direction is var direction and (ReadingDirection.LeftToRight or ReadingDirection.RightToLeft))
                return direction == ReadingDirection.RightToLeft;
        }
        return null;
    }
}
