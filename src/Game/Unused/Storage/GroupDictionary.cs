using System;

namespace Nimbril;

/// <summary>The values of one group in a copy that keeps each group as one text.</summary>
public sealed class GroupDictionary(GroupInfo groupInfo, string json) : IDictionary
{
    private readonly KeyValueList _keyValues = KeyValueList.Deserialize(json);

    public string GroupKey => groupInfo.GroupKey;

    public string Filename => groupInfo.Filename;

    public bool Local => false;

    public int DirtyPoints { get; private set; }

    public int KeyCount => _keyValues.Count;

    public bool HasKey(string key) => _keyValues.HasKey(key);

    public string? GetString(string key, string? defaultValue = "") => _keyValues.GetValue(key) ?? defaultValue;

    /// <summary>Counts as a change also when the text is the same.</summary>
    public void SetString(string key, string? value)
    {
        _keyValues.SetValue(key, value ?? "");
        DirtyPoints += Keys2.GetDirtyPoint(key);
    }

    public bool RemoveKey(string key)
    {
        if (!HasKey(key))
            return false;
        _keyValues.Remove(key);
        DirtyPoints += Keys2.GetDirtyPoint(key);
        return true;
    }

    public void Clear()
    {
        _keyValues.Clear();
        DirtyPoints = 0;
    }

    public void BrowseKeys(Action<string> callback) => _keyValues.Traverse((key, _) => callback(key));

    public string Serialize() => _keyValues.Serialize();
}
