namespace Engine;

/// <summary>A number that is chosen anew each time. One number alone is also a range: <c>Life = 2</c>, <c>Life = (1, 3)</c>.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) range) => new(range.Min, range.Max);

    public float Pick(Dice dice) => Min == Max ? Min : dice.Range(Min, Max);
}
