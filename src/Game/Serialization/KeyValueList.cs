/*
 * Holds a record's pairs as text and converts at the edges: typed adders and setters format a
 * value before storing it, and typed getters parse it again at each read. Adders append without
 * looking for the key, while setters replace the first match or append. Serialize writes the pairs
 * in list order, and Deserialize builds a new list through JsonHelper. Look-ups scan from the
 * front.
 */
using System;
using System.Collections.Generic;
using System.Text;
using Engine;

namespace Nimbril;

/// <summary>
/// A key:value record in memory: text pairs in their order, with typed access. A key may stand in it more than once;
/// look-ups then find the first.
/// </summary>
public class KeyValueList
{
    private static readonly PerGame<KeyValueList> _shared = new(() => new KeyValueList());

    private readonly List<KeyValue> _keyValues = [];

    /// <summary>
    /// One list for all records that are being written, emptied here. Write nested records before you take it: they
    /// use it too.
    /// </summary>
    public static KeyValueList Shared
    {
        get
        {
            // Each access empties the list, so keep the reference in a local and serialize it
            // before anything else takes the property; a second access discards the pairs added so
            // far.
            var shared = _shared.Value;
            shared.Clear();
            return shared;
        }
    }

    public int Count => _keyValues.Count;

    public void Clear() => _keyValues.Clear();

    public bool HasKey(string key) => IndexOf(key) >= 0;

    /// <summary>
    /// A repeated key is kept and written, but look-ups don't reach the later pair. A null value is
    /// kept too and is written as nothing after the colon: "[a:]".
    /// </summary>
    public void Add(string key, string? value) => _keyValues.Add(new KeyValue(key, value));

    public void Add(string key, int value) => Add(key, JsonHelper.Serialize(value));

    public void Add(string key, float value) => Add(key, JsonHelper.Serialize(value));

    public void Add(string key, bool value) => Add(key, JsonHelper.Serialize(value));

    /// <summary>
    /// Leaving out zeros shortens the record, and GetInt's default of 0 stands in for them; a
    /// reader that passes another default can't tell a left-out 0 from a missing value.
    /// </summary>
    public void CheckAdd(string key, int value)
    {
        if (value != 0)
            Add(key, value);
    }

    /// <summary>
    /// NaN is left out as well, because its comparison is false.
    /// </summary>
    public void CheckAdd(string key, float value)
    {
        // The smallest of all floats are leavings of sums that should be 0.
        if (MathF.Abs(value) >= 8 * float.Epsilon)
            Add(key, value);
    }

    public void CheckAdd(string key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            Add(key, value);
    }

    public void CheckAdd(string key, DateTime? value)
    {
        if (value is { } date)
            Add(key, date.ToSaveString());
    }

    public void CheckAdd(string key, bool value)
    {
        if (value)
            Add(key, value);
    }

    /// <summary>Keeps the spaces at the text's ends.</summary>
    public void CheckAddQuoted(string key, string? value)
    {
        // GetValueJson passes a text in quotes unchanged if it has none inside, so the spaces get
        // past the reader, which skips bare leading ones. Until the record is written and read
        // again, GetValue returns the quotes too.
        if (!string.IsNullOrEmpty(value))
            Add(key, $"\"{value}\"");
    }

    public void Remove(string key)
    {
        // Takes out the first match only; a later pair with the same key then becomes the one that
        // look-ups find.
        var index = IndexOf(key);
        if (index >= 0)
            _keyValues.RemoveAt(index);
    }

    /// <summary>By their keys, which are numbers.</summary>
    public void KeepGreatest(int count)
    {
        // Sorts ascending by number, then drops the surplus from the front: keys 3, 10, 7 with a
        // count of 2 leave 7, 10. The list stays in the sorted order, and the count must not be
        // negative.
        _keyValues.Sort(static (a, b) => a.Key.ToInt().CompareTo(b.Key.ToInt()));
        _keyValues.RemoveRange(0, Math.Max(0, Count - count));
    }

    public void SetValue(string key, string? value)
    {
        // Replacing in place keeps the pair's position in the written text. A null value doesn't
        // remove the key.
        var index = IndexOf(key);
        if (index < 0)
            Add(key, value);
        else
            _keyValues[index] = new KeyValue(key, value);
    }

    public string? GetValue(string key)
    {
        // Null means a missing key or a stored null; HasKey tells them apart.
        var index = IndexOf(key);
        return index < 0 ? null : _keyValues[index].Value;
    }

    /// <summary>
    /// Any number above 0 is true, 0 and below are false, and text that is no number gives the
    /// default.
    /// </summary>
    public bool GetBool(string key, bool defaultValue = false) => JsonHelper.Deserialize(GetValue(key), defaultValue);

    public void SetBool(string key, bool value) => SetValue(key, JsonHelper.Serialize(value));

    public int GetInt(string key, int defaultValue = 0) => GetValue(key).ToInt(defaultValue);

    public void SetInt(string key, int value) => SetValue(key, JsonHelper.Serialize(value));

    public long GetLong(string key, long defaultValue = 0) => GetValue(key).ToLong(defaultValue);

    public void SetLong(string key, long value) => SetValue(key, JsonHelper.Serialize(value));

    public float GetFloat(string key, float defaultValue = 0) => GetValue(key).ToFloat(defaultValue);

    public void SetFloat(string key, float value) => SetValue(key, JsonHelper.Serialize(value));

    /// <summary>An empty value counts as missing.</summary>
    public string GetString(string key, string defaultValue = "")
        => GetValue(key) is { Length: > 0 } value ? value : defaultValue;

    public void SetString(string key, string? value) => SetValue(key, value);

    public DateTime? GetDateTime(string key) => GetValue(key).ToStoredDateTime();

    public void SetDateTime(string key, DateTime? value)
    {
        if (value is { } date)
            SetValue(key, date.ToSaveString());
        else
            Remove(key);
    }

    /// <summary>Pairs that the callback adds are not visited; it must not remove any.</summary>
    public void BrowseKeyValues(Action<string, string?> callback)
    {
        // Fixing the count first and going by index lets the callback add pairs, where a foreach
        // over the list would throw.
        var count = _keyValues.Count;
        for (var i = 0; i < count; i++)
            callback(_keyValues[i].Key, _keyValues[i].Value);
    }

    public void Traverse(Action<string, string?> callback) => BrowseKeyValues(callback);

    /// <summary>The record's text; empty for an empty list.</summary>
    public string Serialize()
    {
        // Without this return an empty list would give a lone closing bracket.
        if (_keyValues.Count == 0)
            return "";
        var text = new StringBuilder();
        foreach (var (key, value) in _keyValues)
        {
            // The builder is empty only before the first pair, which therefore gets the bracket.
            // Keys go in as they are; only values are quoted where needed, so a=3 and b=x,y give
            // [a:3,b:"x,y"].
            text.Append(text.Length == 0 ? JsonHelper.Open : JsonHelper.Separator)
                .Append(key).Append(':').Append(JsonHelper.GetValueJson(value));
        }
        return text.Append(JsonHelper.Close).ToString();
    }

    public override string ToString() => Serialize();

    /// <summary>
    /// An ArgumentException during reading ends it early, and the pairs read up to there are
    /// returned.
    /// </summary>
    public static KeyValueList Deserialize(string? json, bool isSimpleJson = false)
        => JsonHelper.GetKeyValues(json, isSimpleJson);

    private int IndexOf(string key)
    {
        for (var i = 0; i < _keyValues.Count; i++)
        {
            if (_keyValues[i].Key == key)
                return i;
        }
        return -1;
    }

    private readonly record struct KeyValue(string Key, string? Value)
    {
        public override string ToString() => $"\"{Key}\":{Value}";
    }
}
