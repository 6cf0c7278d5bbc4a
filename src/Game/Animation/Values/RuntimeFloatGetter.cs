using System;

namespace Nimbril;

/// <summary>Negative, which means endless, until it is played; then what the function says at that moment.</summary>
public sealed class RuntimeFloatGetter(Func<float>? func) : FloatGetter
{
    public override void OnConstruct(ref float value) => value = -1;

    public override void OnReset(ref float value) => value = -1;

    public override void OnPlay(ref float value)
    {
        if (func is not null)
            value = func();
    }
}
