using Engine;

public sealed record MinMaxFloat(float Min, float Max)
{
    public float Clamp(float value) => value < Min ? Min : value > Max ? Max : value;

    public float GetRandom() => Chance.Range(Min, Max);
}
