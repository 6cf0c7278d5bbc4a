/*
 * Splits a line of text wherever font or reading direction changes. Cut has FindLevels give each
 * char a level from 0 to 2, joins neighbours of equal font and level into runs, then reverses
 * stretches of runs by level. Only the order of the list changes: Start still points into the
 * text, and the characters within a run are not turned. The list is reused, so the next Cut
 * overwrites the result of the one before.
 */
using System;
using System.Collections.Generic;
using System.Text;

namespace Engine.Desktop;

/// <summary>A stretch of a line in one font and one direction.</summary>
/// <param name="Level">Odd where it is read from the right.</param>
internal readonly record struct TextRun(int Start, int Length, int Font, int Level);

/// <summary>Cuts a line into runs and puts them in the order in which they stand from left to right.</summary>
internal sealed class TextRuns
{
    private readonly List<TextRun> runs = [];
    private byte[] levels = new byte[64];

    private enum Reading
    {
        Neutral,
        FromLeft,
        FromRight,
        Number,
    }

    /// <param name="fontOf">The font for a character, given the one before.</param>
    public List<TextRun> Cut(ReadOnlySpan<char> text, bool bold, Func<Rune, bool, int, int> fontOf)
    {
        runs.Clear();
        FindLevels(text);
        var font = -1;
        for (int at = 0, length; at < text.Length; at += length)
        {
            // A lone surrogate still gives a length of 1, so the loop moves on; a pair takes the
            // level of its first half.
            Rune.DecodeFromUtf16(text[at..], out var rune, out length);
            font = fontOf(rune, bold, font);
            if (runs.Count > 0 && runs[^1] is var last && last.Font == font && last.Level == levels[at])
                runs[^1] = last with { Length = last.Length + length };
            else
                runs.Add(new TextRun(at, length, font, levels[at]));
        }
        // Level 2 goes first, so that its runs are turned twice and keep their own order: A B C D
        // with levels 1 2 2 1 become A C B D, then D B C A.
        for (var level = 2; level > 0; level--)
            TurnAround(level);
        return runs;
    }

    private void TurnAround(int level)
    {
        for (var from = 0; from < runs.Count; from++)
        {
            var to = from;
            while (to < runs.Count && runs[to].Level >= level)
                to++;
            if (to <= from)
                continue;
            runs.Reverse(from, to - from);
            from = to;
        }
    }

    /// <summary>
    /// 0 reads from the left; 1 from the right; 2 from the left within that. The first letter gives the line's direction.
    /// </summary>
    private void FindLevels(ReadOnlySpan<char> text)
    {
        if (levels.Length < text.Length)
            levels = new byte[text.Length * 2];
        // Clears what an earlier line left; without right-to-left letters these zeros are the
        // result.
        levels.AsSpan(0, text.Length).Clear();
        var isMixed = false;
        foreach (var letter in text)
            isMixed |= ReadingOf(letter) == Reading.FromRight;
        if (!isMixed)
            return;

        byte line = NextLetter(text, 0) == Reading.FromRight ? (byte)1 : (byte)0;
        var before = line == 1 ? Reading.FromRight : Reading.FromLeft;
        for (var i = 0; i < text.Length; i++)
        {
            var reading = ReadingOf(text[i]);
            // A single neutral between two digits, as in "3.14", joins the number, which could
            // otherwise be cut and reordered in pieces.
            var isInNumber = i > 0 && i + 1 < text.Length && char.IsDigit(text[i - 1]) && char.IsDigit(text[i + 1]);
            if (reading == Reading.Neutral && isInNumber)
                reading = Reading.Number;
            // With R for a right-to-left letter, "R 12 a" gets 1 1 2 2 1 2: both spaces lie
            // between letters of different directions and take the line's level.
            levels[i] = reading switch
            {
                Reading.FromRight => 1,
                Reading.FromLeft => (byte)(line * 2),
                Reading.Number => before == Reading.FromRight ? (byte)2 : (byte)(line * 2),
                _ => NextLetter(text, i) is var next && next == before && next == Reading.FromRight ? (byte)1
                    : next == before ? (byte)(line * 2) : line,
            };
            if (reading is Reading.FromLeft or Reading.FromRight)
                before = reading;
        }
    }

    private static Reading NextLetter(ReadOnlySpan<char> text, int from)
    {
        foreach (var letter in text[from..])
        {
            if (ReadingOf(letter) is var reading and (Reading.FromLeft or Reading.FromRight))
                return reading;
        }
        return Reading.Neutral;
    }

    /// <summary>
    /// Digits are tested first, since the right-to-left ranges contain digits too, and those read
    /// from the left.
    /// </summary>
    private static Reading ReadingOf(char letter) => letter switch
    {
        _ when char.IsDigit(letter) => Reading.Number,
        >= '\u0590' and < '\u0900' or >= '\uFB1D' and < '\uFE00' or >= '\uFE70' and < '\uFEFF' => Reading.FromRight,
        _ when char.IsLetter(letter) || char.IsSurrogate(letter) => Reading.FromLeft,
        _ => Reading.Neutral,
    };
}
