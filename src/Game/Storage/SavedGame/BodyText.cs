using System;
using Engine;

namespace Nimbril.SavedGame;

/// <summary>
/// A free text as a value in the body of the older saved game. Where the plain form, which all versions have written,
/// would not read back, the text is percent-encoded behind a character that nobody can type.
/// </summary>
internal static class BodyText
{
    private const char Encoded = '\e';

    public static string Write(string text)
    {
        var plain = text is not ['[' or '{', ..] && text.Contains(JsonHelper.Separator) ? $"\"{text}\"" : text;
        return !text.StartsWith(Encoded) && ReadsBack(plain, text) ? plain : Encoded + Uri.EscapeDataString(text);
    }

    public static string Read(string value) => value.StartsWith(Encoded) ? Uri.UnescapeDataString(value[1..]) : value;

    /// <summary>As far as they can be read: older versions have let a player's name break the rest.</summary>
    public static KeyValueList ReadPairs(string body)
    {
        var pairs = new KeyValueList();
        try
        {
            JsonHelper.BrowseKeyValues(body, pairs.Add);
        }
        catch (ArgumentException fault)
        {
            Log.Warning($"A saved game ends early: {fault.Message}");
        }
        return pairs;
    }

    private static bool ReadsBack(string plain, string text)
    {
        // The pair behind it is there for a text that would reach beyond its end.
        var reader = new KeyValueReader($"[a:{plain},b:0]");
        return reader.Read() && reader.Value.SequenceEqual(text);
    }
}
