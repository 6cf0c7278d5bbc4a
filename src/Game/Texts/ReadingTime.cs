using System;
using System.Linq;
using System.Text.RegularExpressions;

namespace Nimbril;

/// <summary>How long a text stays that goes by itself.</summary>
public static partial class ReadingTime
{
    private const float Shortest = 1.9f;
    private const float TimeToNotice = 0.5f;
    private const float LettersPerSecond = 12;

    [GeneratedRegex("<[^<>]+>")]
    private static partial Regex Mark { get; }

    /// <summary>In seconds, for somebody who reads slowly. A sign of Chinese, Japanese or Korean takes as long as two letters.</summary>
    public static float Of(string text)
    {
        var letters = Mark.Replace(text, "").Sum(static letter => letter >= '\u2E80' ? 2 : 1);
        return Math.Max(Shortest, TimeToNotice + letters / LettersPerSecond);
    }
}
