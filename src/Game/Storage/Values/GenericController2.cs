using System;

namespace Nimbril;

/// <summary>A single value with a rule by which it is merged.</summary>
public abstract class GenericController2<T> : KeyedController
{
    private readonly Func<T, T, T> _syncFunc;
    private readonly bool _keepsBoth;
    private T _value;
    private bool _isTakenBack;

    protected GenericController2(string key, T defaultValue, Func<T, T, T>? syncFunc) : base(key)
    {
        _syncFunc = syncFunc ?? SyncFuncs2.Latest;
        _value = defaultValue;
        DefaultValue = defaultValue;
        Local = _syncFunc == SyncFuncs2.Local;
        _keepsBoth = SyncFuncs2.KeepsBoth(_syncFunc);
    }

    protected T DefaultValue { get; }

    internal override bool IsMergedWhole => _keepsBoth && !_isTakenBack;

    /// <summary>Decides the next merge in the place of the rule.</summary>
    public Func<T, T, T>? NextSyncFunc { get; set; }

    public T Value
    {
        get => _value;
        set
        {
            if (Equals(_value, value))
                return;
            _isTakenBack = _keepsBoth && ((_isTakenBack && ChangedAt > 0) || !Equals(_syncFunc(_value, value), value));
            _value = value;
            OnValueChanged();
        }
    }

    /// <summary>A value that doesn't start at nothing is written each time, so that another default can't change it later.</summary>
    public override bool Dirty
    {
        get => base.Dirty || !IsInitialValue(DefaultValue);
        set => base.Dirty = value;
    }

    /// <summary>Not a change: nothing is marked.</summary>
    public void ForceSetValue(T value) => _value = value;

    /// <summary>Both sides get this value at the next merge, whatever the rule; until then the value stays.</summary>
    public void SetNextSyncValue(T value)
    {
        NextSyncFunc = (_, _) => value;
        OnValueChanged();
    }

    public override void SetDefault() => _value = DefaultValue;

    public override void ReadLocal(LocalDictionary dict)
    {
        _value = Read(dict);
        Dirty = false;
    }

    public override void WriteLocal(LocalDictionary dict) => Write(dict, _value);

    public override void ReadCloud(CloudController cloud) => Value = Read(cloud);

    public override void WriteCloud(CloudController cloud) => Write(cloud, _value);

    public override void SyncCloud(CloudController cloud)
    {
        var cloudValue = Read(cloud);
        if (NextSyncFunc is null && Equals(_value, cloudValue))
            return;
        var merged = (NextSyncFunc ?? _syncFunc)(_value, cloudValue);
        NextSyncFunc = null;
        Value = merged;
        if (!Equals(cloudValue, merged))
            Write(cloud, merged);
    }

    /// <summary>The default when the store has no such value.</summary>
    protected abstract T Read(IDictionary store);

    protected abstract void Write(IDictionary store, T value);

    protected abstract bool IsInitialValue(T value);

    protected abstract bool Equals(T a, T b);
}
