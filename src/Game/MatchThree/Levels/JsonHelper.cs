/*
 * Packs a list of records into one text and unpacks it again, and does the same for a pair of
 * texts. Nothing is escaped, so a record must not contain the item separator, nor the first text
 * of a pair its own separator.
 */
using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace MatchThree;

/// <summary>Lists of records within a record.</summary>
public static class JsonHelper
{
    public const char ItemSeparator = '|';
    public const char ParamSeparator = '_';

    public static string Join(string first, string second, char separator = ParamSeparator)
        => second.Length == 0 ? first : first + separator + second;

    /// <summary>At the first separator; without one the second text is empty.</summary>
    public static (string First, string Second) Split(string text, char separator = ParamSeparator)
        => text.Split(separator, 2) is [var first, var second] ? (first, second) : (text, "");

    public static string JoinItems<T>(List<T> items) where T : ISerialize
        => string.Join(ItemSeparator, items.Select(static item => item.Serialize()));

    public static void SplitItems<T>(List<T> items, string text) where T : IDeserialize, new()
    {
        items.Clear();
        // Splitting an empty text would give one empty piece and so one blank record, but an empty
        // list has to come back empty.
        foreach (var piece in text.Length == 0 ? [] : text.Split(ItemSeparator))
        {
            var item = new T();
            item.Deserialize(piece);
            items.Add(item);
        }
    }
}
