using System;

namespace Nimbril;

public sealed class BoolController2(string key, bool defaultValue, Func<bool, bool, bool>? syncFunc = null)
    : GenericController2<bool>(key, defaultValue, syncFunc)
{
    public BoolController2(string key, Func<bool, bool, bool>? syncFunc = null) : this(key, false, syncFunc)
    {
    }

    protected override bool Read(IDictionary store) => store.GetBool(Key, DefaultValue);

    protected override void Write(IDictionary store, bool value) => store.SetBool(Key, value);

    protected override bool IsInitialValue(bool value) => !value;

    protected override bool Equals(bool a, bool b) => a == b;
}
