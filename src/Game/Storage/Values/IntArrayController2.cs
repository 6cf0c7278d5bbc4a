using System;
using System.Linq;

namespace Nimbril;

/// <summary>A list of numbers that grows as needed.</summary>
/// <param name="defaultValue">What stands where the list has no number.</param>
public sealed class IntArrayController2(string key, int defaultValue = 0) : TextController(key)
{
    private int[]? _values;

    /// <summary>The array itself, not a copy: change it only through <see cref="SetValue"/>.</summary>
    public int[]? Values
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

    public int GetValue(int index) => _values is not null && (uint)index < (uint)_values.Length ? _values[index] : defaultValue;

    public void SetValue(int index, int value)
    {
        if (index >= (_values?.Length ?? 0))
            Array.Resize(ref _values, index + 1);
        else if (_values![index] == value)
            return;
        _values[index] = value;
        OnValueChanged();
    }

    /// <summary>All numbers become 0.</summary>
    public void Clear()
    {
        if (_values is null || _values.All(value => value == 0))
            return;
        Array.Clear(_values);
        OnValueChanged();
    }

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValues(int[]? values) => _values = values;

    public bool Equals(int[]? other) => _values.AsSpan().SequenceEqual(other);

    public override void SetDefault() => _values = null;

    public override string Serialize() => JsonHelper.Serialize(_values);

    protected override bool Read(string text)
    {
        var values = JsonHelper.ToArray(text, item => item.ToInt(defaultValue));
        if (Equals(values))
            return false;
        _values = values;
        return true;
    }
}
