using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    /// <summary>The mark that shows a picture inside a text.</summary>
    private const string SpriteIndexFormat = "<sprite index={0}>";

    /// <summary>Turns the first number in square brackets into the mark of a picture: "Tap [2]".</summary>
    public static bool GetTextWithSpriteIndex(this string? s, out string? s2) => s.GetTextWithSpriteIndex(out s2, out _);

    /// <param name="lengths">The lengths at which to cut the text one after the other, so that the mark is never torn.</param>
    public static bool GetTextWithSpriteIndex(this string? s, out string? s2, out List<int>? lengths)
    {
        (s2, lengths) = (null, null);
        var open = s?.IndexOf('[') ?? -1;
        var close = open < 0 ? -1 : s!.IndexOf(']', open);
        if (close < 0)
            return false;
        var mark = string.Format(SpriteIndexFormat, s![(open + 1)..close]);
        s2 = s[..open] + mark + s[(close + 1)..];
        var behind = open + mark.Length;
        lengths = [.. Enumerable.Range(1, open), .. Enumerable.Range(behind, s2.Length - behind + 1)];
        return true;
    }

    public static void CopyToClipboard(this string s) => Device.Clipboard = s;

    /// <summary>1 is 100%; two decimals unless they are zeros.</summary>
    public static string ToPercentageString(this float ratio)
    {
        var percentage = ratio * 100;
        var hundredths = MathF.Round(percentage * 100);
        return hundredths % 100 > 0 ? $"{hundredths * 0.01f:0.00}%" : $"{(int)MathF.Round(percentage)}%";
    }

    /// <summary>Thousands apart: "1 234 567".</summary>
    public static string ToScoresString(this int scores) => scores switch
    {
        < 1000 => $"{scores}",
        < 1_000_000 => $"{scores / 1000} {scores % 1000:000}",
        _ => $"{scores / 1_000_000} {scores / 1000 % 1000:000} {scores % 1000:000}",
    };
}
