using System.Collections.Generic;

namespace Nimbril;

public sealed class DictIntIntController2(string key) : TextController(key), IDictIntInt
{
    public Dictionary<int, int> Dict { get; } = [];

    public int GetValue(int key) => Dict.GetValueOrDefault(key);

    public void SetValue(int key, int newValue)
    {
        if (Dict.TryGetValue(key, out var value) && value == newValue)
            return;
        Dict[key] = newValue;
        OnValueChanged();
    }

    public void Remove(int key)
    {
        if (Dict.Remove(key))
            OnValueChanged();
    }

    public void Clear() => SetValues("", isForce: false);

    public override void SetDefault() => Dict.Clear();

    public override string Serialize() => JsonHelper.Serialize(Dict);

    protected override bool Read(string text) => JsonHelper.Deserialize(text, Dict);
}
