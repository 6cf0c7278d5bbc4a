using System;

namespace Nimbril;

/// <summary>A list of numbers of fixed length, whose first content comes from the game's settings when somebody asks for it.</summary>
/// <param name="defaultValue">What stands beyond the end.</param>
public sealed class LatestIntArrayController2(string key, Func<int[]?>? valuesFunc, int defaultValue = 0) : TextController(key)
{
    private int[]? _values;

    public int[]? Values
    {
        get => _values ??= valuesFunc?.Invoke();
        set
        {
            if (_values.AsSpan().SequenceEqual(value))
                return;
            _values = value?.AsSpan().ToArray();
            OnValueChanged();
        }
    }

    public int GetValue(int index) => Values is { } values && index < values.Length ? values[index] : defaultValue;

    /// <summary>Nothing happens beyond the end.</summary>
    public void SetValue(int index, int value)
    {
        if (Values is not { } values || index >= values.Length || values[index] == value)
            return;
        values[index] = value;
        OnValueChanged();
    }

    public override void SetDefault() => _values = valuesFunc?.Invoke();

    public override string Serialize() => JsonHelper.JoinItems(Values, JsonHelper.ItemSeparator);

    protected override bool Read(string text)
    {
        int[]? values = text.Length == 0 ? null : [.. JsonHelper.GetInts(text, JsonHelper.ItemSeparator)];
        // Without a text the game's settings come back, and often they are what was there.
        var isChange = _values is null ? values is not null : !_values.AsSpan().SequenceEqual(values ?? valuesFunc?.Invoke());
        _values = values;
        return isChange;
    }

    public override void SyncCloud(CloudController cloud)
    {
        if (_values is null)
            ReadCloud(cloud);
        else
            base.SyncCloud(cloud);
    }
}
