namespace Nimbril;

/// <summary>How levels play, where they come from and what they explain.</summary>
public static partial class RemoteConfig
{
    private static readonly BoolController _useBoosterWithMove = new("use_booster_with_move", true);
    public static bool UseBoosterWithMove => _useBoosterWithMove.Value;

    private static readonly IntController _matchingMaxMana = new("matching_max_mana", 0);
    public static int MatchingMaxMana => _matchingMaxMana.Value;

    private static readonly IntController _garageExtraMana = new("garage_extra_mana", 0);
    public static int GarageExtraMana => _garageExtraMana.Value;

    private static readonly IntController _levelAddGarageExtraMana = new("level_garage_extra_mana", 31);
    public static int LevelAddGarageExtraMana => _levelAddGarageExtraMana.Value;

    private static readonly BoolController _luckyRatioEnabled = new("lucky_ratio_enabled", false);
    public static bool LuckyRatioEnabled => _luckyRatioEnabled.Value;

    private static readonly StringController _luckyRatioConfig = new("lucky_ratio_config", "");
    public static string LuckyRatioConfig => _luckyRatioConfig.Value;

    private static readonly BoolController _luckyRatioIAPEnabled = new("lr_iap_enabled", false);

    private static readonly BoolController _luckyRatioLoseEnabled = new("lr_lose_enabled", false);

    private static readonly BoolController _loseAddMoveEnabled = new("lose_add_move_enabled", false);
    public static bool LoseAddMoveEnabled => _loseAddMoveEnabled.Value;

    private static readonly IntController _loseAddMoveFromLevel = new("lose_add_move_from_level", 150);
    public static int LoseAddMoveFromLevel => _loseAddMoveFromLevel.Value;

    private static readonly IntController _loseAddMoveBuyCount = new("lose_add_move_buy_count", 4);
    public static int LoseAddMoveBuyCount => _loseAddMoveBuyCount.Value;

    private static readonly IntController _skipTutorialToLevel = new("skip_tutorial_to_level", 3);
    public static bool SkipTutorial(int level) => _skipTutorialToLevel.Value > 0 && level <= _skipTutorialToLevel.Value;

    private static readonly BoolController _optimizeTutorial = new("optimize_tutorial", true);
    public static bool OptimizeTutorial => _optimizeTutorial.Value;

    private static readonly BoolController _optimizeTutorialAmbulance = new("optimize_tutorial_ambulance", false);
    public static bool OptimizeTutorialAmbulance => _optimizeTutorialAmbulance.Value;

    private static readonly BoolController _tutorialArrowEnabled = new("tutorial_arrow_enabled", true);
    public static bool TutorialArrowEnabled => _tutorialArrowEnabled.Value;

    private static readonly BoolController _decreaseBGMWhenPlayTutorial = new("decrease_bgm", true);
    public static bool DecreaseBGMWhenPlayTutorial => _decreaseBGMWhenPlayTutorial.Value;

    private static readonly IntArrayController _trackLoseLevels = new("track_lose_levels");
    public static bool TrackLoseLevel(int level) => _trackLoseLevels.Contains(level);

    private static readonly IntController _maxLevel = new("max_level", 0);
    public static int MaxLevel => _maxLevel.Value;

    private static readonly BoolController _activeInfinityLevel = new("infinity_level", true);
    public static bool ActiveInfinityLevel => _activeInfinityLevel.Value;

    private static readonly StringController _fixLevelJsons = new("fix_level_jsons", "");
    public static string FixLevelJsons => _fixLevelJsons.Value;

    private static readonly IntController _test1449FromLevel = new("test_1449_from_level", 0);

    private static readonly IntController _test1449ToLevel = new("test_1449_to_level", 500);
    public static int Test1449ToLevel => _test1449ToLevel.Value;

    private static readonly IntController _sagaUnlockLevel = new("saga_unlock_level", 4);
    public static int SagaUnlockLevel => _sagaUnlockLevel.Value;
}
