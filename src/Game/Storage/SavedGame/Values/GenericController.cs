using System;
using System.Collections.Generic;

namespace Nimbril.SavedGame;

/// <summary>A single value with a rule that merges (local, cloud).</summary>
public abstract class GenericController<T> : PropertyController
{
    private T _value;

    protected GenericController(string key, T defaultValue, Func<T, T, T>? syncFunc) : base(key)
        => (_value, DefaultValue, SyncFunc) = (defaultValue, defaultValue, syncFunc);

    public T Value { get => _value; set => Change(ref _value, value, Equals(_value, value)); }

    public Func<T, T, T>? SyncFunc { get; set; }

    /// <summary>Takes the place of <see cref="SyncFunc"/> in the next merge.</summary>
    public Func<T, T, T>? NextSyncFunc { get; set; }

    /// <summary>The default when the cloud has none.</summary>
    public abstract T CloudValue { get; }

    protected T DefaultValue { get; private set; }

    /// <summary>Not a change: nothing is marked.</summary>
    public void Construct(T defaultValue) => _value = DefaultValue = defaultValue;

    /// <summary>The next merge gives this value to both sides. Until then nothing changes.</summary>
    public void SetNextSyncValue(T value)
    {
        NextSyncFunc = (_, _) => value;
        Dirty = true;
    }

    public virtual bool Equals(T value1, T value2) => EqualityComparer<T>.Default.Equals(value1, value2);

    public override void SetDefault() => Value = DefaultValue;

    public override bool IsDefault() => Equals(_value, DefaultValue);

    public override void ReadCloud() => Value = CloudValue;

    public override bool CheckWriteCloud()
    {
        if (Equals(CloudValue, _value))
            return false;
        WriteCloud();
        return true;
    }

    public override bool SyncCloud()
    {
        var cloud = CloudValue;
        var rule = NextSyncFunc ?? (Equals(_value, cloud) ? null : SyncFunc);
        NextSyncFunc = null;
        return rule is not null && TakeMerged(rule(_value, cloud));
    }

    /// <summary>Gives the value to both sides, and tells whether this one has changed.</summary>
    protected bool TakeMerged(T merged)
    {
        var isChanged = Change(ref _value, merged, Equals(_value, merged));
        CheckWriteCloud();
        return isChanged;
    }

    public override string Serialize() => ToItem(JsonHelper.PlainText(_value));
}
