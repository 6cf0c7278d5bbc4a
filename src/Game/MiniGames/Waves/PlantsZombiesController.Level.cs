using System.Collections.Generic;
using Engine;

namespace Nimbril.MiniGames;

/// <content>The level is always the same empty street; only its waves are drawn by lot.</content>
internal sealed partial class PlantsZombiesController
{
    public const int MoveCount = 30;
    public const int GarageMana = 10;
    public const int BoardWidth = 8;
    public const int BoardHeight = 8;

    // Cars that face right: red, blue and yellow.
    private const string R = "42_3_1", B = "42_3_3", Y = "42_3_4";

    /// <summary>Tables of waves in the order in which they come. A wave has a cell for each lane, from the top.</summary>
    public static IReadOnlyList<IReadOnlyList<string>> Jsons { get; } =
    [
        [
            $"{Y}|{Y}|{R}|{R}|{B}|{B}", $"{Y}|{Y}|{R}|{R}|{B}|{B}", $"{B}|{B}|{Y}|{Y}|{R}|{R}", $"{B}|{B}|{Y}|{Y}|{R}|{R}",
            $"{Y}|{Y}|{R}|{R}|{B}|{B}", $"{Y}|{Y}|{R}|{R}|{B}|{B}", $"{R}|{R}|{B}|{B}|{Y}|{Y}", $"{R}|{R}|{B}|{B}|{Y}|{Y}",
        ],
        [
            $"{R}|{Y}|{B}|{R}|{Y}|{B}", $"{R}||{B}||{Y}|", $"|{Y}||{R}||{B}",
            $"{R}|{Y}|{B}|{R}|{Y}|{B}", $"{R}||{B}||{Y}|", $"|{Y}||{R}||{B}",
            $"{R}|{Y}|{B}|{R}|{Y}|{B}", $"{R}||{B}||{Y}|",
        ],
        [
            $"{R}|{R}|{Y}|{Y}|{B}|{B}", $"||{R}|{R}||", $"{Y}|{Y}|{B}|{B}|{R}|{R}",
            $"||{Y}|{Y}||", $"{B}|{B}|{R}|{R}|{Y}|{Y}", $"||{B}|{B}||",
            $"{R}|{R}|{Y}|{Y}|{B}|{B}", $"||{R}|{R}||", $"{Y}|{Y}|{B}|{B}|{R}|{R}",
        ],
        [
            $"{R}||{B}|{R}||{B}", $"{R}|{Y}|||{Y}|{B}", $"|{Y}|{B}|{R}|{Y}|",
            $"{R}||{B}|{R}||{B}", $"{R}|{Y}|||{Y}|{B}", $"|{Y}|{B}|{R}|{Y}|",
            $"{R}||{B}|{R}||{B}", $"{R}|{Y}|||{Y}|{B}", $"|{Y}|{B}|{R}|{Y}|",
        ],
    ];

    public static int TotalLevel => Jsons.Count;

    /// <summary>The table that is played, from 1.</summary>
    public int Table { get; private set; }

    public override LevelData LoadLevelData()
    {
        Table = Chance.Range(1, TotalLevel + 1);
        _waves = new Queue<string>(Jsons[Table - 1]);
        _totalWave = _waves.Count;
        SpawnedWaveCount = 0;

        var cells = new string?[BoardHeight, BoardWidth];
        for (var column = 0; column < BoardWidth - 1; column++)
        {
            cells[0, column] = LevelData.Serialize(EntityType.Deployer, Direction.Down);
            cells[BoardHeight - 1, column] = LevelData.Serialize(EntityType.Deployer, Direction.Up);
        }
        for (var row = 1; row <= LaneCount; row++)
            cells[row, BoardWidth - 1] = LevelData.Serialize(EntityType.Deployer, Direction.Left);
        cells[0, BoardWidth - 1] = cells[BoardHeight - 1, BoardWidth - 1] = LevelData.NullCell;
        return new LevelData
        {
            LevelType = LevelType.PlantsZombies,
            TargetType = TargetType.None,
            MoveCount = MoveCount,
            GarageMana = GarageMana,
            CarRates = [1, 0, 1, 1, 0],
            SpecialCarRates = [1, 1, 1],
            Cells = cells,
        };
    }
}
