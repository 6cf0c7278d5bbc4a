/*
 * Splits a marked text into plain letters and spans that say from which letter on which look
 * holds. Read goes through the text once; a '<' with a '>' behind it goes to ReadMark, which
 * changes the running look or leaves a closing mark to Close. Marks that are refused stay in the
 * letters. Each Read refills the same lists, so a caller has to be done with one result before the
 * next.
 */
using System;
using System.Collections.Generic;
using System.Globalization;

namespace Engine;

/// <summary>
/// Reads the marks in a text: <c>&lt;b&gt; &lt;i&gt; &lt;u&gt; &lt;size=50&gt; &lt;size=80%&gt; &lt;color=#ff0000&gt;
/// &lt;color=red&gt; &lt;material=NAME&gt;</c>, each up to its <c>&lt;/...&gt;</c>, and <c>&lt;sprite index=2&gt;</c>.
/// What is none of these is text.
/// </summary>
internal sealed class TextMarks
{
    /// <summary>Stands in the letters where a picture is.</summary>
    public const char SpriteLetter = '\uFFFC';

    /// <summary>
    /// Innermost last, each with the look from before it, from which Close takes one property back.
    /// </summary>
    private readonly List<(string Name, TextLook Before)> _open = [];

    /// <summary>The text without its marks.</summary>
    public List<char> Letters { get; } = [];

    /// <summary>
    /// Ordered by start, the first at 0. Marks side by side give empty spans with the same start.
    /// </summary>
    public List<TextSpan> Spans { get; } = [];

    public void Read(string text, float fontSize, bool hasMarks)
    {
        Letters.Clear();
        Spans.Clear();
        _open.Clear();
        var look = new TextLook(1);
        Spans.Add(new TextSpan(0, look));
        for (var i = 0; i < text.Length; i++)
        {
            var end = hasMarks && text[i] == '<' ? text.IndexOf('>', i) : -1;
            // Of a refused mark only the '<' becomes a letter here. The search goes on right
            // behind it, so a real mark further on is found even if the first '>' was its own.
            if (end < 0 || !ReadMark(text.AsSpan(i + 1, end - i - 1), fontSize, ref look))
            {
                if (text[i] != '\r')
                    Letters.Add(text[i]);
                continue;
            }
            i = end;
            Spans.Add(new TextSpan(Letters.Count, look));
            if (look.Sprite is null)
                continue;
            Letters.Add(SpriteLetter);
            // The picture holds for one letter only; the span that follows has the look without
            // it.
            look.Sprite = null;
            Spans.Add(new TextSpan(Letters.Count, look));
        }
    }

    private bool ReadMark(ReadOnlySpan<char> mark, float fontSize, ref TextLook look)
    {
        if (mark.StartsWith("/"))
            return Close(mark[1..], ref look);
        var equals = mark.IndexOf('=');
        var name = equals < 0 ? mark : mark[..equals];
        var value = equals < 0 ? default : mark[(equals + 1)..].Trim('"');
        var before = look;
        switch (name)
        {
            case "b": look.IsBold = true; break;
            case "i": look.IsItalic = true; break;
            case "u": look.IsUnderlined = true; break;
            case "size" when ReadSize(value, fontSize) is { } scale: look.Scale = scale; break;
            case "color" when ReadColor(value) is { } color: look.Color = color; break;
            case "material": look.Material = Resources.Load<TextMaterial>(value.ToString()); break;
            // Returns before the mark is added to the open ones, since a picture has no end.
            case "sprite index" or "sprite": look.Sprite = Resources.Load<Sprite>($"text/{value}"); return look.Sprite is not null;
            default: return false;
        }
        _open.Add((name.ToString(), before));
        return true;
    }

    private bool Close(ReadOnlySpan<char> name, ref TextLook look)
    {
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            var (opened, before) = _open[i];
            if (!name.SequenceEqual(opened))
                continue;
            _open.RemoveAt(i);
            // Only the closed mark's own property goes back, so marks may overlap: after b, i and
            // /b the text is still italic.
            switch (opened)
            {
                case "b": look.IsBold = before.IsBold; break;
                case "i": look.IsItalic = before.IsItalic; break;
                case "u": look.IsUnderlined = before.IsUnderlined; break;
                case "size": look.Scale = before.Scale; break;
                case "color": look.Color = before.Color; break;
                case "material": look.Material = before.Material; break;
            }
            return true;
        }
        return false;
    }

    private static float? ReadSize(ReadOnlySpan<char> value, float fontSize)
    {
        var isPercent = value.EndsWith("%");
        // In a text of size 25, 50 gives 2 and 80% gives 0.8. Both refer to the text's own size,
        // so nested sizes don't multiply.
        return float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0
            ? size / (isPercent ? 100 : Math.Max(1, fontSize))
            : null;
    }

    private static Color? ReadColor(ReadOnlySpan<char> value) => value switch
    {
        "white" => Color.White,
        "black" => Color.Black,
        "red" => Color.Parse("#ff0000"),
        "green" => Color.Parse("#008000"),
        "blue" => Color.Parse("#0000ff"),
        "yellow" => Color.Parse("#ffff00"),
        "orange" => Color.Parse("#ff8000"),
        "purple" => Color.Parse("#a000f0"),
        _ when value.Length is 7 or 9 && value[0] == '#'
            && uint.TryParse(value[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out _)
            => Color.Parse(value.ToString()),
        _ => null,
    };
}
