using System;

namespace Nimbril;

public sealed class StringController2(string key, string defaultValue, Func<string, string, string>? syncFunc = null)
    : GenericController2<string>(key, defaultValue, syncFunc)
{
    public StringController2(string key, Func<string, string, string>? syncFunc = null) : this(key, "", syncFunc)
    {
    }

    protected override string Read(IDictionary store) => store.GetString(Key, DefaultValue) ?? DefaultValue;

    protected override void Write(IDictionary store, string value) => store.SetString(Key, value);

    protected override bool IsInitialValue(string value) => value.Length == 0;

    protected override bool Equals(string a, string b) => a == b;
}
