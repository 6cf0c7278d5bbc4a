using System;

namespace Nimbril;

/// <summary>63 yes/no facts, by the number of their bit. Merged, what was once true stays true.</summary>
public sealed class LongFlagsController(string key, long defaultValue, Func<long, long, long>? syncFunc = null)
    : GenericController2<long>(key, defaultValue, syncFunc ?? SyncFuncs2.Flags)
{
    public LongFlagsController(string key, Func<long, long, long>? syncFunc = null) : this(key, 0, syncFunc)
    {
    }

    public bool IsBitOn(int bit) => FlagHelper.IsOn(Value, bit);

    public void SetBitOn(int bit, bool isOn) => Value = FlagHelper.Set(Value, bit, isOn);

    public void Clear() => Value = 0;

    protected override long Read(IDictionary store) => store.GetLong(Key, DefaultValue);

    protected override void Write(IDictionary store, long value) => store.SetLong(Key, value);

    protected override bool IsInitialValue(long value) => value == 0;

    protected override bool Equals(long a, long b) => a == b;
}
