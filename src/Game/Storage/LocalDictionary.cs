using System;
using System.Collections.Generic;
using System.Text;
using Engine;

namespace Nimbril;

/// <summary>The content of one of the player's files: a line for each value, "key:value".</summary>
public sealed class LocalDictionary : IDictionary
{
    private readonly Dictionary<string, string> _keyValues = [];

    public bool Local => true;

    public int DirtyPoints { get; private set; }

    public void ResetDirty() => DirtyPoints = 0;

    public bool HasKey(string key) => _keyValues.ContainsKey(key);

    public string? GetString(string key, string? defaultValue = "") => _keyValues.GetValueOrDefault(key) ?? defaultValue;

    public void SetString(string key, string? value)
    {
        // A line break in a name would plant other values.
        value = value?.Replace('\n', ' ') ?? "";
        if (_keyValues.GetValueOrDefault(key) == value)
            return;
        if (key.Length == 0 || key.AsSpan().IndexOfAny(':', '\n') >= 0)
        {
            Log.Error("A value was not stored: its key would break the file.");
            return;
        }
        _keyValues[key] = value;
        DirtyPoints += Keys2.GetDirtyPoint(key);
    }

    public bool RemoveKey(string key)
    {
        if (!_keyValues.Remove(key))
            return false;
        DirtyPoints += Keys2.GetDirtyPoint(key);
        return true;
    }

    public void Clear()
    {
        _keyValues.Clear();
        DirtyPoints = 0;
    }

    public string Serialize()
    {
        var text = new StringBuilder();
        foreach (var (key, value) in _keyValues)
        {
            if (text.Length > 0)
                text.Append('\n');
            text.Append(key).Append(':').Append(value);
        }
        return text.ToString();
    }

    /// <summary>Replaces the content. Lines without a key are skipped; the last line of a key counts.</summary>
    public void Deserialize(string? text)
    {
        Clear();
        var lines = text.AsSpan();
        foreach (var range in lines.Split('\n'))
        {
            var line = lines[range];
            var end = line.IndexOf(':');
            if (end > 0)
                _keyValues[line[..end].ToString()] = line[(end + 1)..].ToString();
        }
    }
}
