using Engine;

namespace Nimbril;

/// <summary>
/// Makes the player's newest level easier after losses, purchases, long trying and help that was used: the garage gives
/// stronger cars, and the level may stand in an easier variant.
/// </summary>
public static class LuckyRatioController
{
    private static readonly PerGame<ILuckyRatioConfig?> _config = new();

    /// <summary>What luck does in the level that started last; null when it does nothing.</summary>
    private static readonly PerGame<LuckyRatioAction?> _action = new();

    /// <summary>That level could have had luck, whether or not there was enough.</summary>
    private static readonly PerGame<bool> _hasLuckyRatio = new();

    /// <summary>Chosen once: a remote value that comes later counts from the next start of the game.</summary>
    private static ILuckyRatioConfig Config => _config.Value ??= ChooseConfig();

    public static bool LuckyRatioEnabled => RemoteConfig.LuckyRatioEnabled && GamePrefs.BoughtIAPCount >= Config.IAPBuyCount;

    public static int VariantPercentage => _action.Value?.VariantPercentage ?? 0;

    private static ILuckyRatioConfig ChooseConfig()
    {
        if (RemoteConfig.LuckyRatioConfig is not { Length: > 0 } text)
            return LuckyRatioConfig.Instance!;
        var remote = new RemoteLuckyRatioConfig();
        remote.Deserialize(text);
        return remote;
    }

    public static void OnStartLevel(LevelType levelType, int level)
    {
        _action.Value = null;
        _hasLuckyRatio.Value = levelType == LevelType.Saga && level >= GamePrefs.MaxLevel && LuckyRatioEnabled;
        if (!_hasLuckyRatio.Value)
            return;
        Helper.GetItem(Config.ConversionLuckyRatios, static row => row.Conversion, GamePrefs.LuckyRatioConversionCount, out var conversion);
        var score = GetLoseLuckyRatio(Config, level, GamePrefs.LoseCount) + GamePrefs.GetIAPLuckyRatio(level) + CountRetry()
            + (conversion?.LuckyRatio ?? 0);
        if (score > 0 && Helper.GetItem(Config.LuckyRatioActions, static row => row.LuckyRatio, score, out var action))
            _action.Value = action;
    }

    public static int GetLoseLuckyRatio(ILuckyRatioConfig config, int level, int loseCount)
    {
        Helper.GetItem(config.RangeLoseLuckyRatios, static row => row.FromLevel, level, out var range);
        Helper.GetItem(range?.LoseLuckyRatios, static row => row.Lose, loseCount, out var lose);
        return lose?.LuckyRatio ?? 0;
    }

    /// <summary>Counts this try, and returns the luck that the tries before it have earned.</summary>
    private static int CountRetry()
    {
        var (retries, now) = (GamePrefs.LuckyRatioRetryCount++, TimeHelper.CurrentDateTime);
        var hours = (int)(now - (GamePrefs.LuckyRatioRetryStartTime ??= now)).TotalHours;
        return retries >= Config.RetryCount && hours >= Config.RetryPlayHour ? Config.RetryLuckyRatio : 0;
    }

    /// <param name="specialCarRates">Those of the level, by <see cref="SpecialCarType"/>; luck writes its own over them.</param>
    public static void UpdateSpecialCarRates(int[] specialCarRates)
    {
        if (_action.Value is not { } action)
            return;
        specialCarRates[(int)SpecialCarType.Joker] = action.RainbowBusRatio;
        specialCarRates[(int)SpecialCarType.Clown] = action.TowTruckRatio;
        specialCarRates[(int)SpecialCarType.PoliceCar] = action.PoliceCarRatio;
    }

    public static void OnWinMaxLevel(int maxLevel)
    {
        if (!_hasLuckyRatio.Value)
            return;
        GamePrefs.RemoveIAPLuckyRatio(maxLevel);
        (GamePrefs.LuckyRatioRetryStartTime, GamePrefs.LuckyRatioRetryCount, GamePrefs.LuckyRatioConversionCount) = (null, 0, 0);
    }

    /// <summary>Every purchase brings the same luck, whatever its price.</summary>
    public static void OnBuyIAP(int price)
    {
        if (LuckyRatioEnabled)
            GamePrefs.AddIAPLuckyRatio(Config.IAPLevelCount, Config.IAPLuckyRatio);
    }

    public static void OnUseBooster() => CountConversion();

    public static void OnBuyMoreMoves() => CountConversion();

    private static void CountConversion()
    {
        if (LuckyRatioEnabled)
            GamePrefs.LuckyRatioConversionCount++;
    }
}
