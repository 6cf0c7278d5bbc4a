using System;

namespace Nimbril;

/// <summary>Writes a number that is fixed, drawn, or computed only when it is needed.</summary>
public class FloatGetter
{
    public static FloatGetter Create(float value) => new FixedFloatGetter(value);

    public static FloatGetter Create(float minValue, float maxValue) => new RandomFloatGetter(minValue, maxValue);

    public static FloatGetter Create(Func<float>? func) => new RuntimeFloatGetter(func);

    public virtual void OnConstruct(ref float value) { }

    public virtual void OnReset(ref float value) { }

    public virtual void OnPlay(ref float value) { }

    /// <summary>False when this kind takes no fixed number.</summary>
    public virtual bool Set(float value) => false;
}
