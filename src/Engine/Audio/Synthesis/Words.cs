using System;
using System.Collections.Generic;
using System.Globalization;

namespace Engine.Synthesis;

/// <summary>The small things that recipes and tunes are written of.</summary>
internal static class Words
{
    /// <summary>The words of every line that says something, with its number; "#" begins a remark.</summary>
    public static IEnumerable<(int Number, string[] Words)> OfLines(string text)
    {
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0)
                yield return (number, words);
        }
    }

    public static float Number(string word)
        => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : throw new FormatException($"\"{word}\" is no number");

    public static float Number(string[] words) => words is [var word] ? Number(word) : throw new FormatException("one number is missing");

    public static float[] Numbers(string[] words) => Array.ConvertAll(words, Number);
}
