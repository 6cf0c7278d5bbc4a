using Pellwright.Server;

namespace Nimbril;

/// <summary>Rankings and tournaments.</summary>
public static partial class RemoteConfig
{
    private static readonly IntController _rankingTimeout = new("ranking_timeout", 15);
    public static int RankingTimeout => _rankingTimeout.Value;

    private static readonly IntController _levelUpdateRanking = new("level_update_ranking", 46);
    public static int LevelUpdateRanking => _levelUpdateRanking.Value;

    private static readonly IntController _levelUnlockRanking = new("lvl_unlock_ranking", 50);
    public static int LevelUnlockRanking => _levelUnlockRanking.Value;

    private static readonly IntController _activeRanking = new("Active_Ranking", 1);
    public static bool ActiveRanking => _activeRanking.Value > 0;

    private static readonly IntController _optimizeRankingMaxLevel = new("optimize_ranking_max_level", 0);
    public static int OptimizeRankingMaxLevel => _optimizeRankingMaxLevel.Value;

    private static readonly IntController _optimizeRankingAround = new("optimize_ranking_around", 50);
    public static int OptimizeRankingAround => _optimizeRankingAround.Value;

    private static readonly IntController _optimizeRankingGroupMax = new("optimize_ranking_group_max", 2);
    public static int OptimizeRankingGroupMax => _optimizeRankingGroupMax.Value;

    private static readonly BoolController _showLevelRankingInWinPopup = new("enable_win_ranking", false);
    public static bool ShowLevelRankingInWinPopup => _showLevelRankingInWinPopup.Value;

    private static readonly IntController _tournamentId = new("tournament_id", 3);
    public static int TournamentId => _tournamentId.Value;

    private static readonly BoolController _tournamentEnabled = new("tournament_enabled", false);
    public static bool TournamentEnabled => _tournamentEnabled.Value;

    private static readonly IntController _tournamentUnlockLevel = new("tournament_unlock_level", 30);
    public static int TournamentUnlockLevel => _tournamentUnlockLevel.Value;

    private static readonly IntController _tournamentRankingTimeout = new("tournament_ranking_timeout", 10);
    public static int TournamentRankingTimeout => _tournamentRankingTimeout.Value;

    private static readonly IntController _tournamentExtraMaxlive = new("tournament_extra_maxlive", 3);
    public static int TournamentExtraMaxlive => _tournamentExtraMaxlive.Value;

    private static readonly BoolController _doubleRaceLevelRewardVideo = new("enable_x2race_levelreward", true);

    private static readonly BoolController _enableTestRaceIAP = new("enable_test_race_iap", false);
    public static bool EnableTestRaceIAP => _enableTestRaceIAP.Value;

    private static readonly StringController _easterPath = new("easter_path", BuiltInBundle("medal_race"));
    private static readonly IntController _easterBundleVersion = new("easter_bundle_version", 0);
    private static readonly StringController _easterConfigsPath = new("easter_configs_path", BuiltInBundle("medalrace_configs"));
    private static readonly IntController _easterConfigsBundleVersion = new("easter_configs_bundle_version", 0);
    private static readonly StringController _medalracePath = new("medalrace_path", BuiltInBundle("medal_race"));
    private static readonly IntController _medalraceBundleVersion = new("medalrace_bundle_version", 0);
    private static readonly StringController _medalraceConfigsPath = new("medalrace_configs_path", BuiltInBundle("medalrace_configs"));
    private static readonly IntController _medalraceConfigsBundleVersion = new("medalrace_configs_bundle_version", 0);

    public static string? TournamentPath => OfTournament(_easterPath, _medalracePath)?.Value;
    public static int TournamentBundleVersion => OfTournament(_easterBundleVersion, _medalraceBundleVersion)?.Value ?? 0;
    public static string? TournamentConfigsPath => OfTournament(_easterConfigsPath, _medalraceConfigsPath)?.Value;
    public static int TournamentConfigsVersion
        => OfTournament(_easterConfigsBundleVersion, _medalraceConfigsBundleVersion)?.Value ?? 0;

    private static T? OfTournament<T>(T easterRace, T medalRace) where T : class => ServerHelper.CurrentTournamentType switch
    {
        TournamentType.EasterRace => easterRace,
        TournamentType.MedalRace => medalRace,
        _ => null,
    };
}
