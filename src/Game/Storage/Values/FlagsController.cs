using System;

namespace Nimbril;

/// <summary>31 yes/no facts, by the number of their bit. Merged, what was once true stays true.</summary>
public sealed class FlagsController(string key, int defaultValue, Func<int, int, int>? syncFunc = null)
    : GenericController2<int>(key, defaultValue, syncFunc ?? SyncFuncs2.Flags)
{
    public FlagsController(string key, Func<int, int, int>? syncFunc = null) : this(key, 0, syncFunc)
    {
    }

    public bool IsBitOn(int bit) => FlagHelper.IsOn(Value, bit);

    public void SetBitOn(int bit, bool isOn) => Value = FlagHelper.Set(Value, bit, isOn);

    public void Clear() => Value = 0;

    protected override int Read(IDictionary store) => store.GetInt(Key, DefaultValue);

    protected override void Write(IDictionary store, int value) => store.SetInt(Key, value);

    protected override bool IsInitialValue(int value) => value == 0;

    protected override bool Equals(int a, int b) => a == b;
}
