using Engine;

public sealed record MinMaxInt(int Min, int Max)
{
    public void Get(out int min, out int max) => (min, max) = (Min, Max);

    /// <summary>The lower bound counts first when the two are the wrong way round.</summary>
    public int Clamp(int value) => value < Min ? Min : value > Max ? Max : value;

    /// <summary>Both bounds included.</summary>
    public int GetRandom() => Chance.Range(Min, Max + 1);

    public override string ToString() => $"min={Min}, max={Max}";
}
