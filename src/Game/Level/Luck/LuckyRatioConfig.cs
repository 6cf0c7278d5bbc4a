using Engine;

namespace Nimbril;

/// <summary>The luck that comes with the game; its tables stand in assets/config/LuckyRatioConfig.json.</summary>
[Resource("Classic/LuckyRatioConfig")]
public sealed class LuckyRatioConfig : SingletonScriptableObject<LuckyRatioConfig>, ILuckyRatioConfig
{
    private readonly int _iapBuyCount = 6;
    private readonly RangeLoseLuckyRatio[] _rangeLoseLuckyRatios = [];
    private readonly int _iapLevelCount = 2;
    private readonly int _iapLuckyRatio = 100;
    private readonly int _retryCount = 9;
    private readonly int _retryPlayHour = 48;
    private readonly int _retryLuckyRatio = 50;
    private readonly ConversionLuckyRatio[] _conversionLuckyRatios = [];
    private readonly LuckyRatioAction[] _luckyRatioActions = [];

    public int IAPBuyCount => _iapBuyCount;

    public RangeLoseLuckyRatio[] RangeLoseLuckyRatios => _rangeLoseLuckyRatios;

    public int IAPLevelCount => _iapLevelCount;

    public int IAPLuckyRatio => _iapLuckyRatio;

    public int RetryCount => _retryCount;

    public int RetryPlayHour => _retryPlayHour;

    public int RetryLuckyRatio => _retryLuckyRatio;

    public ConversionLuckyRatio[] ConversionLuckyRatios => _conversionLuckyRatios;

    public LuckyRatioAction[] LuckyRatioActions => _luckyRatioActions;
}
