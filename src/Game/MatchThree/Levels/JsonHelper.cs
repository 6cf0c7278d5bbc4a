using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace MatchThree;

/// <summary>Lists of records within a record.</summary>
public static class JsonHelper
{
    public const char ItemSeparator = '|';

    public static string JoinItems<T>(List<T> items) where T : ISerialize
        => string.Join(ItemSeparator, items.Select(static item => item.Serialize()));

    public static void SplitItems<T>(List<T> items, string text) where T : IDeserialize, new()
    {
        items.Clear();
        foreach (var piece in text.Length == 0 ? [] : text.Split(ItemSeparator))
        {
            var item = new T();
            item.Deserialize(piece);
            items.Add(item);
        }
    }

    /// <summary>Without the quotes a reader would take the end of the first record for the end of the list.</summary>
    public static void AddWithDoubleQuote(this Dictionary pairs, string key, string text) => pairs.Add(key, $"\"{text}\"");
}
