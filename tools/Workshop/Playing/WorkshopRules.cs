using Engine;
using Nimbril;

namespace Workshop;

/// <summary>Plays the level that lies on the table. Nothing is shown, bought or kept.</summary>
[LevelPolicy(LevelType.None)]
internal sealed class WorkshopRules(MainGame mainGame) : GameController(mainGame)
{
    private static readonly PerGame<string> text = new(static () => "");
    private static readonly PerGame<bool> hasWon = new();
    private static readonly PerGame<bool> isOver = new();

    /// <summary>Lays a level on the table.</summary>
    /// <param name="number">The player has come to this level of the map, with what is open there.</param>
    public static void Lay(string level, int number)
    {
        (text.Value, MainGame.LevelType) = (level, LevelType.None);
        GamePrefs.GarageUnlocked = number >= LevelUnlockFunctionScriptableObject.Instance!.LevelGarage;
    }

    /// <summary>How the last one ended.</summary>
    public static bool HasWon => hasWon.Value;

    /// <summary>The moves that were left are scored, too.</summary>
    public static bool IsOver => isOver.Value;

    public override void Init() => (hasWon.Value, isOver.Value) = (false, false);

    public override LevelData? LoadLevelData() => LevelData.Deserialize(text.Value);

    public override void OnWin() => hasWon.Value = true;

    public override void ShowWin() => isOver.Value = true;
}
