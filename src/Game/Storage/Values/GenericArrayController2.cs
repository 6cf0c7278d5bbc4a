using System;
using System.Linq;

namespace Nimbril;

/// <summary>A list that grows as needed, stored as "[a,b,c]".</summary>
/// <param name="defaultValue">What stands where the list has no item, or one that can't be read.</param>
public abstract class GenericArrayController2<T>(string key, T defaultValue) : TextController(key) where T : struct, IEquatable<T>
{
    private T[]? _values;

    /// <summary>The array itself, not a copy: change it only through <see cref="SetValue"/>.</summary>
    public T[]? Values
    {
        get => _values;
        set
        {
            if (Equals(value))
                return;
            _values = value;
            OnValueChanged();
        }
    }

    public T GetValue(int index) => _values is not null && (uint)index < (uint)_values.Length ? _values[index] : defaultValue;

    public void SetValue(int index, T value)
    {
        if (index >= (_values?.Length ?? 0))
            Array.Resize(ref _values, index + 1);
        else if (_values![index].Equals(value))
            return;
        _values[index] = value;
        OnValueChanged();
    }

    /// <summary>All items become zero, not the default.</summary>
    public void Clear()
    {
        if (_values is null || _values.All(static value => value.Equals(default)))
            return;
        Array.Clear(_values);
        OnValueChanged();
    }

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValues(T[]? values) => _values = values;

    public bool Equals(T[]? other) => _values.AsSpan().SequenceEqual(other);

    public override void SetDefault() => _values = null;

    public override string Serialize() => GetJson(_values);

    protected abstract string GetJson(T[]? values);

    protected abstract bool TryParseValue(string text, out T value);

    protected override bool Read(string text)
    {
        var values = JsonHelper.ToArray(text, item => TryParseValue(item, out var value) ? value : defaultValue);
        if (Equals(values))
            return false;
        _values = values;
        return true;
    }
}
