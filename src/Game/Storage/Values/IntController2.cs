using System;

namespace Nimbril;

public sealed class IntController2(string key, int defaultValue, Func<int, int, int>? syncFunc = null)
    : GenericController2<int>(key, defaultValue, syncFunc)
{
    public IntController2(string key, Func<int, int, int>? syncFunc = null) : this(key, 0, syncFunc)
    {
    }

    protected override int Read(IDictionary store) => store.GetInt(Key, DefaultValue);

    protected override void Write(IDictionary store, int value) => store.SetInt(Key, value);

    protected override bool IsInitialValue(int value) => value == 0;

    protected override bool Equals(int a, int b) => a == b;
}
