using System;

namespace Nimbril;

/// <summary>Live events: each has a number (a higher one starts it anew), a switch, a first level and its dates.</summary>
public static partial class RemoteConfig
{
    private static readonly StringController _seasonAssetBundlePath = new("season_path", BuiltInBundle("season"));
    public static string SeasonAssetBundlePath => _seasonAssetBundlePath.Value;

    private static readonly IntController _seasonBundleVersion = new("season_bundle_version", 0);
    public static int SeasonBundleVersion => _seasonBundleVersion.Value;

    private static readonly StringController _seasonConfigsPath = new("season_configs_path", BuiltInBundle("season_config"));
    public static string SeasonConfigsPath => _seasonConfigsPath.Value;

    private static readonly IntController _seasonConfigsVersion = new("season_configs_bundle_version", 0);
    public static int SeasonConfigsVersion => _seasonConfigsVersion.Value;

    private static readonly IntController _levelUnlockSeason = new("level_unlock_season", 30);
    public static int LevelUnlockSeason => _levelUnlockSeason.Value;

    private static readonly IntController _seasonId = new("season_id", 0);
    public static int SeasonId => _seasonId.Value;

    private static readonly IntController _seasonMinLevel = new("season_min_level", 0);
    public static int SeasonMinLevel => _seasonMinLevel.Value;

    private static readonly IntController _seasonMaxLevel = new("season_max_level", 0);
    public static int SeasonMaxLevel => _seasonMaxLevel.Value;

    private static readonly DateTimeController _seasonEndTime = new("season_end_time", "01/08/22");
    public static DateTime? SeasonEndTime => _seasonEndTime.DateTime;

    private static readonly IntController _seasonJoinDay = new("season_join_day", 1);
    public static int SeasonJoinDay => _seasonJoinDay.Value;

    private static readonly IntController _seasonGetRewardDay = new("season_get_reward_day", 5);
    public static int SeasonGetRewardDay => _seasonGetRewardDay.Value;

    private static readonly BoolController _seasonEnabled = new("season_enabled", false);
    public static bool SeasonEnabled => _seasonEnabled.Value;

    private static readonly BoolController _seasonPassEnabled = new("season_pass_enabled", false);

    private static readonly StringController _rollAndWinAssetPath = new("rollandwin_path", BuiltInBundle("rollandwin"));
    public static string RollAndWinAssetPath => _rollAndWinAssetPath.Value;

    private static readonly IntController _rollAndWinBundleVersion = new("rollandwin_bundle_version", 0);
    public static int RollAndWinBundleVersion => _rollAndWinBundleVersion.Value;

    private static readonly StringController _rollAndWinConfigsPath = new("rollandwin_configs_path", BuiltInBundle("rollandwin_configs"));
    public static string RollAndWinConfigsPath => _rollAndWinConfigsPath.Value;

    private static readonly IntController _rollAndWinConfigsVersion = new("rollandwin_configs_bundle_version", 0);
    public static int RollAndWinConfigsVersion => _rollAndWinConfigsVersion.Value;

    private static readonly IntController _rollAndWinId = new("rollandwin_id", 0);
    public static int RollAndWinId => _rollAndWinId.Value;

    private static readonly BoolController _rollAndWinEnabled = new("rollandwin_enabled", false);
    public static bool RollAndWinEnabled => _rollAndWinEnabled.Value;

    private static readonly IntController _levelUnlockRollAndWin = new("rollandwin_unlock_level", 30);
    public static int LevelUnlockRollAndWin => _levelUnlockRollAndWin.Value;

    private static readonly DateTimeController _rollandwinEndTime = new("rollandwin_end_time", "02/11/22");
    public static DateTime? RollAndWinEndTime => _rollandwinEndTime.DateTime;

    private static readonly IntController _rollAndWinJoinDay = new("rollandwin_join_day", 1);
    public static int RollAndWinJoinDay => _rollAndWinJoinDay.Value;

    private static readonly IntController _rollAndWinGetRewardDay = new("rollandwin_get_reward_day", 1);

    private static readonly BoolController _enableTestRollnWinIAP = new("enable_test_rollnwin_iap", false);
    public static bool EnableTestRollnWinIAP => _enableTestRollnWinIAP.Value;

    private static readonly StringController _decoSimulationAssetPath = new("decosimulation_path", BuiltInBundle("decosimulation"));
    public static string DecoSimulationAssetPath => _decoSimulationAssetPath.Value;

    private static readonly IntController _decoSimulationBundleVersion = new("decosimulation_bundle_version", 0);
    public static int DecoSimulationBundleVersion => _decoSimulationBundleVersion.Value;

    private static readonly StringController _decoSimulationConfigsPath
        = new("decosimulation_configs_path", BuiltInBundle("decosimulation_configs"));
    public static string DecoSimulationConfigsPath => _decoSimulationConfigsPath.Value;

    private static readonly IntController _decoSimulationConfigsVersion = new("decosimulation_configs_bundle_version", 0);
    public static int DecoSimulationConfigsVersion => _decoSimulationConfigsVersion.Value;

    private static readonly IntController _decoSimulationId = new("decosimulation_id", 0);
    public static int DecoSimulationId => _decoSimulationId.Value;

    private static readonly BoolController _decoSimulationEnabled = new("decosimulation_enabled", false);
    public static bool DecoSimulationEnabled => _decoSimulationEnabled.Value;

    private static readonly IntController _levelUnlockDecoSimulation = new("decosimulation_unlock_level", 30);
    public static int LevelUnlockDecoSimulation => _levelUnlockDecoSimulation.Value;

    private static readonly DateTimeController _decosimulationEndTime = new("decosimulation_end_time", "02/01/23");
    public static DateTime? DecoSimulationEndTime => _decosimulationEndTime.DateTime;

    private static readonly IntController _decoSimulationJoinDay = new("decosimulation_join_day", 1);
    public static int DecoSimulationJoinDay => _decoSimulationJoinDay.Value;

    private static readonly IntController _decoSimulationGetRewardDay = new("decosimulation_get_reward_day", 1);

    private static readonly StringController _rocketRiseAssetPath = new("rocket_rise_path", BuiltInBundle("RocketRiseAssetBundle"));
    public static string RocketRiseAssetPath => _rocketRiseAssetPath.Value;

    private static readonly IntController _rocketRiseBundleVersion = new("rocket_rise_bundle_version", 0);
    public static int RocketRiseBundleVersion => _rocketRiseBundleVersion.Value;

    private static readonly StringController _rocketRiseConfigsPath = new("rocket_rise_configs_path", BuiltInBundle("RocketRiseConfig"));
    public static string RocketRiseConfigsPath => _rocketRiseConfigsPath.Value;

    private static readonly IntController _rocketRiseConfigsBundleVersion = new("rocket_rise_configs_bundle_version", 0);
    public static int RocketRiseConfigsBundleVersion => _rocketRiseConfigsBundleVersion.Value;

    private static readonly IntController _rocketRiseId = new("rocket_rise_id", 0);

    private static readonly IntController _rocketRiseUnlockLevel = new("rocket_rise_unlock_level", 28);

    private static readonly DateTimeController _rocketRiseEndTime = new("rocket_rise_end_time", "");

    private static readonly IntController _rocketRiseJoinDay = new("rocket_rise_join_day", 1);

    private static readonly IntController _rocketRiseRewardDay = new("rocket_rise_reward_day", 1);

    private static readonly BoolController _parkingJamEnabled = new("parking_jam_enabled", false);
    public static bool ParkingJamEnabled => _parkingJamEnabled.Value;

    private static readonly StringController _parkingJamAssetPath = new("parking_jam_path", "");

    private static readonly IntController _parkingJamBundleVersion = new("parking_jam_bundle_version", 0);

    private static readonly IntController _parkingJamId = new("parking_jam_id", 0);
    public static int ParkingJamId => _parkingJamId.Value;
    public static bool ActiveParkingJam => ParkingJamId > 0;

    private static readonly IntController _parkingJamUnlockLevel = new("parking_jam_unlock_level", 30);
    public static int ParkingJamUnlockLevel => _parkingJamUnlockLevel.Value;

    private static readonly DateTimeController _parkingJamEndTime = new("parking_jam_end_time", "10/12/21");
    public static DateTime? ParkingJamEndTime => _parkingJamEndTime.DateTime;

    private static readonly IntController _levelUnlockEvent = new("level_unlock_event", 28);
    public static int LevelUnlockEvent => _levelUnlockEvent.Value;

    private static readonly StringController _halloweenPath = new("halloween_path", BuiltInBundle("halloween"));
    public static string HalloweenPath => _halloweenPath.Value;

    private static readonly IntController _halloweenBundleVersion = new("halloween_bundle_version", 0);
    public static int HalloweenBundleVersion => _halloweenBundleVersion.Value;

    private static readonly StringController _xmasPath = new("xmas_path", BuiltInBundle("xmas"));
    public static string XmasPath => _xmasPath.Value;

    private static readonly IntController _xmasBundleVersion = new("xmas_bundle_version", 0);
    public static int XmasBundleVersion => _xmasBundleVersion.Value;

    private static readonly StringController _thanksgivingPath = new("thanksgiving_path", BuiltInBundle("ThanksgivingAssetBundle"));
    public static string ThanksgivingPath => _thanksgivingPath.Value;

    private static readonly IntController _thanksgivingBundleVersion = new("thanksgiving_bundle_version", 0);
    public static int ThanksgivingBundleVersion => _thanksgivingBundleVersion.Value;

    private static readonly StringController _eventNameId = new("event_name_id", "");
    private static readonly DateTimeController _eventEndTime = new("event_end_time", "01/01/23");
}
