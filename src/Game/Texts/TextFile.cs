using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using Engine;

namespace Nimbril;

/// <summary>The texts of one language, read from its file. A faulty line is left out and noted.</summary>
internal sealed partial class TextFile
{
    public const string Folder = "texts";

    /// <param name="english">What a translation must agree with; null for English itself.</param>
    public TextFile(LanguageType language, TextFile? english)
    {
        foreach (var (index, line) in (Resources.Find<string>($"{Folder}/{language}") ?? "").Split('\n').Index())
        {
            if (!string.IsNullOrWhiteSpace(line) && Add(line, english) is { } fault)
                Faults.Add($"{Folder}/{language}.txt, line {index + 1}: {fault}");
        }
    }

    public Dictionary<string, string> Texts { get; } = [];

    public List<string> Faults { get; } = [];

    [GeneratedRegex(@"^\s*(\w+|"".+?"")\s*=(.*)$")]
    private static partial Regex Line { get; }

    /// <summary>Places for values, marks of stressed words, and the bar between the variants of a reminder.</summary>
    [GeneratedRegex(@"\{\d+|</?m[a-z]?>|\|")]
    private static partial Regex Placeholder { get; }

    /// <summary>The name under which a text of an <see cref="ITextSource"/> is translated.</summary>
    public static string Quote(string english) => $"\"{english.Trim()}\"";

    public static bool IsQuoted(string name) => name.StartsWith('"');

    /// <summary>Returns what is wrong with the line, or null.</summary>
    private string? Add(string line, TextFile? english)
    {
        if (Line.Match(line) is not { Success: true } match)
            return "this is not \"Name = text\".";
        var (name, text) = (match.Groups[1].Value, match.Groups[2].Value.Trim().Replace("\\n", "\n"));
        if (!IsFormat(text))
            return $"{name} has a broken placeholder.";
        if (english is not null && !IsQuoted(name))
        {
            if (!english.Texts.TryGetValue(name, out var original))
                return $"there is no English text {name}.";
            if (text.Length > 0 && !GetPlaceholders(text).SequenceEqual(GetPlaceholders(original)))
                return $"{name} has other placeholders than in English.";
        }
        return Texts.TryAdd(name, text) ? null : $"{name} is there twice.";
    }

    private static IEnumerable<string> GetPlaceholders(string text)
        => Placeholder.Matches(text).Select(static found => found.Value).Order(StringComparer.Ordinal);

    private static bool IsFormat(string text)
    {
        try
        {
            CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
