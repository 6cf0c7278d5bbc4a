using Engine;
using Nimbril;

namespace Workshop;

/// <summary>Plays the level that lies on the table as if it were the player's newest one. Nothing is shown, bought or kept.</summary>
[LevelPolicy(LevelType.None)]
internal sealed class WorkshopRules(MainGame mainGame) : GameController(mainGame)
{
    private static readonly PerGame<string> _text = new(static () => "");
    private static readonly PerGame<int> _number = new();
    private static readonly PerGame<int> _losses = new();
    private static readonly PerGame<bool> _hasWon = new();
    private static readonly PerGame<bool> _isOver = new();
    private int _variantChance;

    /// <summary>Lays a level on the table.</summary>
    /// <param name="number">The player has come to this level of the map, with what is open there.</param>
    /// <param name="losses">How often he has lost it.</param>
    public static void Lay(string level, int number, int losses = 0)
    {
        (_text.Value, _number.Value, _losses.Value, MainGame.LevelType) = (level, number, losses, LevelType.None);
        GamePrefs.GarageUnlocked = number >= LevelUnlockFunctionScriptableObject.Instance!.LevelGarage;
    }

    /// <summary>How the last one ended.</summary>
    public static bool HasWon => _hasWon.Value;

    /// <summary>The moves that were left are scored, too.</summary>
    public static bool IsOver => _isOver.Value;

    public override bool HasPoliceCar => _number.Value >= LevelUnlockFunctionScriptableObject.LevelUnlockPoliceCar;

    public override int MaxSameColor => LevelConfig.GetMaxSameColor(_number.Value);

    public override int ColorRepeat => LevelConfig.GetColorRepeat(_number.Value);

    public override int ExtraMoves => BalanceConfig.GetExtraMoves(_number.Value, _losses.Value);

    public override int GetVariant(LevelData levelData) => Helper.GetBool(_variantChance) ? levelData.GetVariant(_losses.Value) : 0;

    public override void Init() => (_hasWon.Value, _isOver.Value, MainGame.Level) = (false, false, _number.Value);

    /// <summary>With the luck of a player who has lost it so often.</summary>
    public override LevelData? LoadLevelData()
    {
        var level = LevelData.Deserialize(_text.Value);
        (GamePrefs.MaxLevel, GamePrefs.LoseCount) = (_number.Value, _losses.Value);
        // Two days at the same level bring luck, too, and on a table they pass in a minute.
        (GamePrefs.LuckyRatioRetryCount, GamePrefs.LuckyRatioRetryStartTime) = (0, null);
        LuckyRatioController.OnStartLevel(LevelType.Saga, _number.Value);
        LuckyRatioController.UpdateSpecialCarRates(level.SpecialCarRates);
        _variantChance = LuckyRatioController.VariantPercentage;
        return level;
    }

    public override void OnWin() => _hasWon.Value = true;

    public override void ShowWin() => _isOver.Value = true;
}
