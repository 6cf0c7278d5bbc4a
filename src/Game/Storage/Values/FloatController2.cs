using System;

namespace Nimbril;

public sealed class FloatController2(string key, float defaultValue, Func<float, float, float>? syncFunc = null)
    : GenericController2<float>(key, defaultValue, syncFunc)
{
    public FloatController2(string key, Func<float, float, float>? syncFunc = null) : this(key, 0, syncFunc)
    {
    }

    protected override float Read(IDictionary store) => store.GetFloat(Key, DefaultValue);

    protected override void Write(IDictionary store, float value) => store.SetFloat(Key, value);

    protected override bool IsInitialValue(float value) => Equals(value, 0);

    protected override bool Equals(float a, float b) => a.IsAbout(b);
}
