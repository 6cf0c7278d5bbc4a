using Engine;

namespace Nimbril;

/// <summary>
/// Tables of help, in assets/config/BalanceConfig.json. The game plays with the extra moves after losses; for the rest
/// <see cref="LuckyRatioConfig"/> has taken its place.
/// </summary>
[Resource("Classic/BalanceConfig")]
public sealed class BalanceConfig : SingletonScriptableObject<BalanceConfig>
{
    private readonly IAPItem[] _iaps = [];
    private readonly int _iapLevelCount = 5;
    private readonly LoseItem[] _loses = [];
    private readonly LuckyRatioItem[] _luckyRatios = [];
    private readonly AddMoveItem[] _loseAddMoves = [];

    public sealed record IAPItem(int Price, int LuckyRatio);

    public sealed record LoseItem(int LoseCount, int LuckyRatio);

    public sealed record LuckyRatioItem(int LuckyRatio, int ExtraPolice, bool FirstPolice, int VariantPercentage);

    public sealed record AddMoveItem(int LoseCount, int AddMove);

    public static int IAPLevelCount => Instance!._iapLevelCount;

    public static void GetIAPValues(int price, out int luckyRatio)
        => luckyRatio = Helper.GetItem(Instance!._iaps, static row => row.Price, price, out var item) ? item!.LuckyRatio : 0;

    public static int GetLuckyRatio(int loseCount)
        => Helper.GetItem(Instance!._loses, static row => row.LoseCount, loseCount, out var item) ? item!.LuckyRatio : 0;

    public static LuckyRatioItem? GetLuckyRatioItem(int luckyRatio)
        => Helper.GetItem(Instance!._luckyRatios, static row => row.LuckyRatio, luckyRatio, out var item) ? item : null;

    /// <summary>What a player gets who has lost this level so often.</summary>
    public static int GetExtraMoves(int level, int loseCount)
        => RemoteConfig.LoseAddMoveEnabled && level >= RemoteConfig.LoseAddMoveFromLevel
            && GamePrefs.BoughtIAPCount >= RemoteConfig.LoseAddMoveBuyCount
            ? GetLoseAddMove(loseCount)
            : 0;

    public static int GetLoseAddMove(int loseCount)
        => Helper.GetItem(Instance!._loseAddMoves, static row => row.LoseCount, loseCount, out var item) ? item!.AddMove : 0;
}
