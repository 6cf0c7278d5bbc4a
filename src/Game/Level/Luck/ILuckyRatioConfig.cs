namespace Nimbril;

/// <summary>What brings luck, and what luck does. The rows of each table rise by their first number.</summary>
public interface ILuckyRatioConfig
{
    /// <summary>Players with fewer purchases have no luck of any kind.</summary>
    int IAPBuyCount { get; }

    RangeLoseLuckyRatio[] RangeLoseLuckyRatios { get; }

    /// <summary>A purchase adds <see cref="IAPLuckyRatio"/> to this many levels.</summary>
    int IAPLevelCount { get; }

    int IAPLuckyRatio { get; }

    /// <summary>This many tries of one level, over at least <see cref="RetryPlayHour"/> hours, add <see cref="RetryLuckyRatio"/>.</summary>
    int RetryCount { get; }

    int RetryPlayHour { get; }

    int RetryLuckyRatio { get; }

    ConversionLuckyRatio[] ConversionLuckyRatios { get; }

    LuckyRatioAction[] LuckyRatioActions { get; }
}
