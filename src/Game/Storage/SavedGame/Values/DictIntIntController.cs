using System.Collections.Generic;

namespace Nimbril.SavedGame;

/// <summary>Numbers by number. A merge takes them whole from one side.</summary>
public sealed class DictIntIntController(string key) : PropertyController(key), IDictIntInt
{
    public Dictionary<int, int> Dict { get; } = [];

    /// <summary>Keys and values in turn, with "_" between them.</summary>
    public string Value => JsonHelper.Serialize(Dict);

    public int GetValue(int key) => Dict.GetValueOrDefault(key);

    public void SetValue(int key, int newValue)
    {
        Dirty |= !Dict.TryGetValue(key, out var old) || old != newValue;
        Dict[key] = newValue;
    }

    /// <summary>The whole map from its text; tells whether that was a change.</summary>
    public bool SetValue(string text)
    {
        var isChanged = JsonHelper.Deserialize(text, Dict);
        Dirty |= isChanged;
        return isChanged;
    }

    public void Remove(int key) => Dirty |= Dict.Remove(key);

    public void Clear() => SetValue("");

    public override void SetDefault() => Clear();

    public override bool IsDefault() => Dict.Count == 0;

    public override void ReadCloud() => SetValue(CloudText);

    public override void WriteCloud() => CloudHelper.SetString(Key, Value);

    public override bool CheckWriteCloud() => CheckWriteCloud(Value);

    public override bool SyncCloud() => !WriteCloudIfLatest() && SetValue(CloudText);

    public override string Serialize() => ToItem(Value);

    public override void Deserialize(KeyValueList keyValues) => SetValue(keyValues.GetString(Key));
}
