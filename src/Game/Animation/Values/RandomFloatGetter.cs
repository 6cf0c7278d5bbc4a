using Engine;

namespace Nimbril;

/// <summary>Keeps its draw until the next reset, so a replay takes as long as the run before.</summary>
public sealed class RandomFloatGetter(float minValue, float maxValue) : FloatGetter
{
    private float? _value;

    public float Value => _value ??= Chance.Effects.Range(minValue, maxValue);

    public override void OnConstruct(ref float value) => value = Value;

    public override void OnReset(ref float value)
    {
        _value = null;
        value = Value;
    }

    public override void OnPlay(ref float value) => value = Value;
}
