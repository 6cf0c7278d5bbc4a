using Engine;
using Nimbril;

namespace Workshop;

/// <summary>Plays the level that lies on the table. Nothing is shown, bought or kept.</summary>
[LevelPolicy(LevelType.None)]
internal sealed class WorkshopRules(MainGame mainGame) : GameController(mainGame)
{
    private static readonly PerGame<string> _text = new(static () => "");
    private static readonly PerGame<int> _number = new();
    private static readonly PerGame<bool> _hasWon = new();
    private static readonly PerGame<bool> _isOver = new();

    /// <summary>Lays a level on the table.</summary>
    /// <param name="number">The player has come to this level of the map, with what is open there.</param>
    public static void Lay(string level, int number)
    {
        (_text.Value, _number.Value, MainGame.LevelType) = (level, number, LevelType.None);
        GamePrefs.GarageUnlocked = IsOpen(LevelUnlockFunctionScriptableObject.Instance!.LevelGarage, number);
    }

    /// <summary>A feature is announced when its level has been won, and used from the next one on.</summary>
    public static bool IsOpen(int featureLevel, int number) => number > featureLevel;

    /// <summary>How the last one ended.</summary>
    public static bool HasWon => _hasWon.Value;

    /// <summary>The moves that were left are scored, too.</summary>
    public static bool IsOver => _isOver.Value;

    public override bool HasPoliceCar => _number.Value >= LevelUnlockFunctionScriptableObject.LevelUnlockPoliceCar;

    public override void Init() => (_hasWon.Value, _isOver.Value, MainGame.Level) = (false, false, _number.Value);

    public override LevelData? LoadLevelData() => LevelData.Deserialize(_text.Value);

    public override void OnWin() => _hasWon.Value = true;

    public override void ShowWin() => _isOver.Value = true;
}
