using Engine;

namespace Nimbril;

/// <summary>Where levels are written and edited, and constants that many share.</summary>
public static class GameConfig
{
    public const float EPSILON = 0.01f;
    public const string EMPTY_STRING = "";
    public const string NONE = "None";
    public const char PIPE = '|';
    public const char UNDERSCORE = '_';
    public const long TIME_1_DAY = 864000000000;
    public const string USER_UNIQUE_ID = "User_Unique_Id";

    public const int MIN_ROW = 3;
    public const int DEFAULT_ROW = 9;
    public const int MIN_COLUMN = 3;
    public const int DEFAULT_COLUMN = 9;
    public const int MAX_ITEM_PER_LEVEL = 5;
    public const int MAX_STAR_PER_LEVEL = 3;
    public const int MIN_LEVEL_MAP = 1;

    public const string CSV_BLOCK_TYPE = "BlockType";
    public const string CSV_BLOCK_LEVEL_MAX = "LevelMax";
    public const string CSV_BLOCK_SIZE = "Size";

    public const string Classic = "Classic";
    public const string Simulation = "Simulation";
    public const string Premium = "Premium";
    public const string Reskin = "Reskin";
    public const string ReskinIOS = "ReskinIOS";

    public const string MainLevelFolder = "Editor/{0}/Levels{1}/";
    public const string MainLevelFullFolder = EditorResources + MainLevelFolder;
    public const string RushLevelFolder = "Editor/{0}/RewardRush/";
    public const string RushLevelFullFolder = EditorResources + RushLevelFolder;
    public const string AdventureLevelFolder = "Editor/{0}/Adventure/";
    public const string AdventureLevelFullFolder = EditorResources + AdventureLevelFolder;
    public const string BrainOutLevelFolder = "Editor/{0}/BrainOut/";
    public const string BrainOutLevelFullFolder = EditorResources + BrainOutLevelFolder;
    public const string LevelsStockFolder = "Editor/Stocks/";
    public const string LevelsStockFolderFullPath = EditorResources + LevelsStockFolder;
    public const string StockFolder = "Stocks/";
    public const string ResourcesFolder = "/Resources/";

    public const string RESOURCE_STORAGE_SPRITE_FOLDER = "Storage/SpriteStorage";
    public const string RESOURCE_STORAGE_INGAME_SPRITE_FOLDER = "Storage/InGameSpriteStorage";
    public const string RESOURCE_STORAGE_PREFAB_FOLDER = "Storage/PoolObjectStorage";
    public const string RESOURCE_XMAS_ASSET_BUNDLE_FOLDER = "XmasAssetBundle";
    public const string RESOURCE_BLOCK_CONFIG_SCRIPTABLE_FOLDER = "Config/BlockConfig";

    public const string SPRITE_NAME_INGAME_SQUARE = "Square";
    public const string SPRITE_NAME_INGAME_EMPTY = "Empty";
    public const string SPRITE_NAME_INGAME_NON = "Non";
    public const string SPRITE_NAME_INGAME_TRACK = "Track";
    public const string SPRITE_NAME_INGAME_DEPLOY = "Deploy";
    public const string SPRITE_NAME_INGAME_BARRIE = "Barrie";

    private const string EditorResources = "/Editor Default Resources/Resources/";

    private static readonly PerGame<LevelGroup> _levelGroup = new(static () =>
        Configs.PaidApp ? LevelGroup.PaidApp : Configs.IsSimulation ? LevelGroup.Simulation : LevelGroup.Classic);

    public static LevelGroup CurrentLevelGroup { get => _levelGroup.Value; set => _levelGroup.Value = value; }

    /// <summary>Null for a group without a folder. Only the simulation has several, by number from 0.</summary>
    public static string? GetMainLevelFolder(int subLevel) => Format(MainLevelFolder, subLevel);

    public static string? GetMainLevelFullPath(int subLevel) => Format(MainLevelFullFolder, subLevel);

    public static string GetRushLevelFolder() => string.Format(RushLevelFolder, Classic);

    public static string GetRushLevelFolderFullPath() => string.Format(RushLevelFullFolder, Classic);

    public static string GetAdventureLevelFolder() => string.Format(AdventureLevelFolder, Classic);

    public static string GetAdventureLevelFolderFullPath() => string.Format(AdventureLevelFullFolder, Classic);

    public static string GetBrainOutLevelFolder() => string.Format(BrainOutLevelFolder, Classic);

    public static string GetBrainOutLevelFolderFullPath() => string.Format(BrainOutLevelFullFolder, Classic);

    private static string? Format(string folder, int subLevel) => CurrentLevelGroup switch
    {
        LevelGroup.Classic => string.Format(folder, Classic, ""),
        LevelGroup.Simulation => string.Format(folder, Simulation, subLevel + 1),
        LevelGroup.PaidApp => string.Format(folder, Premium, ""),
        LevelGroup.Reskin => string.Format(folder, Reskin, ""),
        LevelGroup.ReskinIOS => string.Format(folder, ReskinIOS, ""),
        _ => null,
    };
}
