using System.Linq;

namespace Nimbril;

// The rows of the luck tables. In their texts a field that is missing or no number reads as 0.

/// <summary>The luck from this many losses of a level on.</summary>
public sealed record LoseLuckyRatio(int Lose, int LuckyRatio)
{
    public string Serialize() => $"{Lose}_{LuckyRatio}";

    public static LoseLuckyRatio Deserialize(string text)
    {
        JsonHelper.Split(text, '_', out int lose, out int luckyRatio);
        return new LoseLuckyRatio(lose, luckyRatio);
    }

    public override string ToString() => $"[lose:{Lose}, luckyRatio:{LuckyRatio}]";
}

/// <summary>The rows for losses that hold from a level on.</summary>
public sealed record RangeLoseLuckyRatio(int FromLevel, LoseLuckyRatio[] LoseLuckyRatios)
{
    public string Serialize() => $"{FromLevel}@{string.Join('|', LoseLuckyRatios.Select(static row => row.Serialize()))}";

    public static RangeLoseLuckyRatio Deserialize(string text)
    {
        JsonHelper.Split(text, '@', out string fromLevel, out string rows);
        return new RangeLoseLuckyRatio(fromLevel.ToInt(), [.. JsonHelper.SplitItems(rows, LoseLuckyRatio.Deserialize, '|')]);
    }

    public bool Equals(RangeLoseLuckyRatio? other) => FromLevel == other?.FromLevel && LoseLuckyRatios.SequenceEqual(other.LoseLuckyRatios);

    public override int GetHashCode() => FromLevel;

    public override string ToString() => $"[fromLevel:{FromLevel}, luckyRatios:{string.Join(", ", LoseLuckyRatios.AsEnumerable())}]";
}

/// <summary>The luck from this many boosters used and extra moves taken on.</summary>
public sealed record ConversionLuckyRatio(int Conversion, int LuckyRatio)
{
    public string Serialize() => $"{Conversion}_{LuckyRatio}";

    public static ConversionLuckyRatio Deserialize(string text)
    {
        JsonHelper.Split(text, '_', out int conversion, out int luckyRatio);
        return new ConversionLuckyRatio(conversion, luckyRatio);
    }

    public override string ToString() => $"[conversion:{Conversion}, luckyRatio:{LuckyRatio}]";
}

/// <summary>From so much luck on: how often the garage gives joker, clown and police car, and the chance of an easier variant.</summary>
public sealed record LuckyRatioAction(int LuckyRatio, int RainbowBusRatio, int TowTruckRatio, int PoliceCarRatio, int VariantPercentage)
{
    public string Serialize() => $"{LuckyRatio}_{RainbowBusRatio}_{TowTruckRatio}_{PoliceCarRatio}_{VariantPercentage}";

    public static LuckyRatioAction Deserialize(string text)
    {
        JsonHelper.Split(text, '_', out int luckyRatio, out int joker, out int clown, out int policeCar, out int variant);
        return new LuckyRatioAction(luckyRatio, joker, clown, policeCar, variant);
    }

    public override string ToString()
        => $"[luckyRatio:{LuckyRatio}, boosterRatio:{RainbowBusRatio}-{TowTruckRatio}-{PoliceCarRatio}, variant:{VariantPercentage}%]";
}
