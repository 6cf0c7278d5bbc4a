using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril.SavedGame;

/// <summary>An array of fixed length, of which only the items up to the last one that was set are written. Merged item by item.</summary>
public abstract class GenericArrayController<T> : PropertyController
{
    private readonly Func<T, T, T> _syncFunc;
    private readonly T[] _values;
    private int _count;

    protected GenericArrayController(string key, int length, T defaultValue, Func<T, T, T> syncFunc) : base(key)
        => (DefaultValue, _syncFunc, _values) = (defaultValue, syncFunc, [.. Enumerable.Repeat(defaultValue, length)]);

    /// <summary>Also those that are not in use; they are the default.</summary>
    public IReadOnlyList<T> Values => _values;

    /// <summary>The items in use, in brackets; empty when there are none.</summary>
    public string JsonValue => JsonHelper.Serialize(_values, _count);

    protected T DefaultValue { get; }

    public abstract bool Equals(T value1, T value2);

    protected abstract T GetElementValue(string text);

    public T GetValue(int index) => index < _count ? _values[index] : DefaultValue;

    public void SetValue(int index, T value)
    {
        if (Change(ref _values[index], value, index < _count && Equals(_values[index], value)))
            _count = Math.Max(_count, index + 1);
    }

    /// <summary>A shorter list leaves as many items in use as before; an empty text leaves none.</summary>
    public void SetValues(string text)
    {
        if (text.Length == 0)
        {
            SetDefault();
            return;
        }
        var items = ReadItems(text);
        for (var i = 0; i < Math.Max(items.Count, _count); i++)
            SetValue(i, i < items.Count ? items[i] : DefaultValue);
    }

    public override void SetDefault()
    {
        if (Change(ref _count, 0, _count == 0))
            Array.Fill(_values, DefaultValue);
    }

    public override bool IsDefault() => _count == 0;

    public override void ReadCloud() => SetValues(CloudText);

    public override void WriteCloud()
    {
        if (_count > 0)
            CloudHelper.SetString(Key, JsonValue);
        else if (CloudHelper.HasKey(Key))
            CloudHelper.RemoveKey(Key);
    }

    public override bool CheckWriteCloud() => CheckWriteCloud(JsonValue);

    public override bool SyncCloud()
    {
        var cloud = ReadItems(CloudText);
        var before = JsonValue;
        for (var i = 0; i < cloud.Count; i++)
            SetValue(i, i < _count && !Equals(_values[i], cloud[i]) ? _syncFunc(_values[i], cloud[i]) : cloud[i]);
        if (cloud.Count == 0 || _count > cloud.Count || cloud.Where((item, i) => !Equals(item, _values[i])).Any())
            WriteCloud();
        return JsonValue != before;
    }

    public override string Serialize() => _count == 0 ? "" : ToItem(JsonValue);

    public override void Deserialize(KeyValueList keyValues) => SetValues(keyValues.GetString(Key));

    private List<T> ReadItems(string text) => [.. JsonHelper.ToList(text, GetElementValue).Take(_values.Length)];
}
