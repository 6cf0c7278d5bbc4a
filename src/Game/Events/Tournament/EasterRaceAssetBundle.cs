using Engine;

namespace Nimbril;

/// <summary>The art of the tournament. Ranks count from 1.</summary>
[AssetBundleName(AssetBundleNames.MedalRace)]
public sealed class EasterRaceAssetBundle : EventArtAssetBundle<EasterRaceAssetBundle>
{
    private readonly Sprite? _rankingOrderBoard = null;
    private readonly Sprite? _rankingPointBoard = null;
    private readonly Sprite?[] _rankingOrderIcons = [];
    private readonly Sprite?[] _giftIcons = [];
    private readonly Sprite?[] _rankingItemBoards = [];

    public static Sprite? RankingOrderBoard => Instance?._rankingOrderBoard;

    public static Sprite? RankingPointBoard => Instance?._rankingPointBoard;

    internal static bool IsRunning => RemoteConfig.TournamentEnabled && GamePrefs.DuringTournament;

    protected override BundleSource Source => new(RemoteConfig.TournamentPath, RemoteConfig.TournamentBundleVersion, IsRunning);

    /// <summary>Only the first ranks have one.</summary>
    public static Sprite? GetRankingOrderIcon(int order)
        => Pellwright.Helper.ForceGet(Instance?._rankingOrderIcons, order - 1, nullIfInvalid: true);

    public static Sprite? GetRankingGiftBoxIcon(int order) => (Instance?._giftIcons).ForceGet(order - 1);

    public static Sprite? GetRankingItemBoard(int order) => (Instance?._rankingItemBoards).ForceGet(order - 1);
}
