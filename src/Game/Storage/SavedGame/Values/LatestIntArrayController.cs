using System;

namespace Nimbril.SavedGame;

/// <summary>Numbers whose first content comes from a function when somebody needs it. A merge takes them whole from one side.</summary>
/// <param name="defaultValue">What stands beyond the end.</param>
public sealed class LatestIntArrayController(string key, Func<int[]?>? valuesFunc, int defaultValue = 0) : PropertyController(key)
{
    private int[]? _values;

    /// <summary>Assigning takes a copy.</summary>
    public int[]? Values
    {
        get => _values ??= valuesFunc?.Invoke();
        set => Change(ref _values, value?.AsSpan().ToArray(), _values.AsSpan().SequenceEqual(value));
    }

    /// <summary>The numbers with "|" between them.</summary>
    public string Value => JsonHelper.JoinItems(Values, JsonHelper.ItemSeparator);

    public int GetValue(int index) => Values is { } values && (uint)index < values.Length ? values[index] : defaultValue;

    /// <summary>Nothing happens beyond the end.</summary>
    public void SetValue(int index, int value)
    {
        if (Values is { } values && (uint)index < values.Length)
            Change(ref values[index], value, values[index] == value);
    }

    /// <summary>All numbers become 0.</summary>
    public void Clear() => Values = new int[Values?.Length ?? 0];

    /// <summary>Tells whether that was a change. An empty text brings the first content back.</summary>
    public bool SetValues(string text)
    {
        int[]? values = text.Length == 0 ? null : [.. JsonHelper.GetInts(text, JsonHelper.ItemSeparator)];
        return Change(ref _values, values, values is null ? _values is null : _values.AsSpan().SequenceEqual(values));
    }

    public override void SetDefault() => SetValues("");

    public override bool IsDefault() => _values is null || (valuesFunc is not null && _values.AsSpan().SequenceEqual(valuesFunc()));

    public override void ReadCloud() => SetValues(CloudText);

    public override void WriteCloud() => CloudHelper.SetString(Key, Value);

    public override bool CheckWriteCloud() => CheckWriteCloud(Value);

    public override bool SyncCloud() => (_values is null || !WriteCloudIfLatest()) && SetValues(CloudText);

    public override string Serialize() => ToItem(Value);

    public override void Deserialize(KeyValueList keyValues) => SetValues(keyValues.GetString(Key));
}
