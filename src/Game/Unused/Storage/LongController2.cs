using System;

namespace Nimbril;

public sealed class LongController2(string key, long defaultValue, Func<long, long, long>? syncFunc = null)
    : GenericController2<long>(key, defaultValue, syncFunc)
{
    public LongController2(string key, Func<long, long, long>? syncFunc = null) : this(key, 0, syncFunc)
    {
    }

    protected override long Read(IDictionary store) => store.GetLong(Key, DefaultValue);

    protected override void Write(IDictionary store, long value) => store.SetLong(Key, value);

    protected override bool IsInitialValue(long value) => value == 0;

    protected override bool Equals(long a, long b) => a == b;
}
