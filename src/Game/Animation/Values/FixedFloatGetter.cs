/*
 * Writes the same stored number on construct, reset and play; Set replaces it, which shows from
 * the next write on.
 */
namespace Nimbril;

public sealed class FixedFloatGetter(float value) : FloatGetter
{
    private float _value = value;

    public override void OnConstruct(ref float value) => value = _value;

    public override void OnReset(ref float value) => value = _value;

    public override void OnPlay(ref float value) => value = _value;

    public override bool Set(float value)
    {
        _value = value;
        return true;
    }
}
