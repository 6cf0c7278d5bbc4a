using System;
using System.Linq;
using Engine;
using Nimbril;

/// <summary>Plays levels in the real scene, headless and in virtual time, by the game's own hints.</summary>
internal sealed class BenchLevel(HeadlessHost host) : IDisposable
{
    private static readonly PerGame<LevelData?> _level = new();

    private readonly Game _game = new(host, new TypeCatalog(typeof(MainGame).Assembly, typeof(BenchLevel).Assembly));

    /// <summary>A full 9 x 9 board: deployers all round, and cars of three colours that hold each other and match often.</summary>
    public static LevelData CreateFull(int seed)
    {
        var random = new Random(seed);
        var full = LevelData.Create(9, 9);
        (full.TargetType, full.TargetCount, full.MoveCount, full.CarRates) = (TargetType.CollectGarbage, 1000, 1000, [1, 1, 1, 0, 0]);
        for (var row = 1; row < 8; row++)
        {
            for (var column = 1; column < 8; column++)
                full.Cells[row, column] = LevelData.Serialize(EntityType.Car, (EntityColor)random.Next(3), (Direction)random.Next(4));
        }
        return full;
    }

    /// <summary>The same with every kind that takes a step of its own after the matches.</summary>
    public static LevelData CreateWithGoalSteps(int seed)
    {
        var full = CreateFull(seed);
        Path Down(int column) => new(new(1, column), new(7, column));
        (full.TrainPath, full.TramPaths, full.RaceCarPaths, full.BusPaths) = (Down(1), [Down(3)], [Down(5)], [Down(7)]);
        full.Cells[1, 1] = LevelData.Serialize(EntityType.Train, 5);
        full.Cells[1, 3] = LevelData.Serialize(EntityType.Tram, 3);
        full.Cells[1, 5] = LevelData.Serialize(EntityType.RaceCar);
        full.Cells[1, 7] = LevelData.Serialize(EntityType.Bus);
        full.Cells[3, 2] = full.Cells[5, 2] = LevelData.Serialize(EntityType.RadarTruck, Direction.Right);
        full.Cells[7, 2] = full.Cells[7, 4] = full.Cells[7, 6] = LevelData.Serialize(EntityType.RadarTruck2, Direction.Up);
        return full;
    }

    /// <summary>The same with every kind that acts in each turn, and a landing.</summary>
    public static LevelData CreateWithMovers(int seed)
    {
        var full = CreateFull(seed);
        full.Cells[1, 1] += "," + LevelData.Serialize(EntityType.Conveyor, 7, 7, boolValue: true);
        full.Cells[3, 3] += "," + LevelData.Serialize(EntityType.Conveyor, 3, 3, boolValue: false);
        full.Cells[2, 2] = full.Cells[6, 6] = LevelData.Serialize(EntityType.RoadRoller, Direction.Right);
        full.Cells[2, 4] = full.Cells[6, 4] = LevelData.Serialize(EntityType.IceShooter);
        full.Cells[4, 2] = LevelData.Serialize(EntityType.Smog);
        full.Cells[4, 6] += "," + LevelData.Serialize(EntityType.Virus);
        full.Cells[5, 6] += "," + LevelData.Serialize(EntityType.Fog);
        full.Cells[2, 6] = LevelData.Serialize(EntityType.TrafficLight);
        full.Cells[4, 4] = LevelData.Serialize(EntityType.Runway, Direction.Right, 1);
        (full.Cells[5, 2], full.Cells[6, 2]) = (LevelData.Serialize(EntityType.ToggleBarrier, Direction.Down, 0), "");
        return full;
    }

    /// <summary>The player's first turn has come when this returns.</summary>
    public void Load(LevelData levelData)
    {
        _level.Value = levelData;
        MainGame.LevelType = LevelType.Tetris;
        _game.Scenes.Load(Scenes.MainGame);
        Frame();
        Frame();
        Settle();
    }

    public void Frame() => host.Step(_game, 1 / 60.0);

    /// <summary>
    /// Sends a car in where it matches, else anywhere, and waits for the board. The answer is the time that it took in the game.
    /// </summary>
    public float Turn()
    {
        var board = Board.Instance;
        var start = Clock.Time;
        var cell = board.GetHint(MainGame.Instance.CurrentCarType.GetEntityColor(), isSmart: false, out _, [])
            ?? board.Deployers.First(static deployer => deployer.Cell is { HasObject: false }).Cell!;
        MainGame.Instance.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        Settle();
        return Clock.Time - start;
    }

    private void Settle()
    {
        while (!MainGame.Instance.Interactable && !MainGame.Instance.IsEnded)
            Frame();
    }

    public void Dispose() => _game.Dispose();

    [LevelPolicy(LevelType.Tetris)]
    private sealed class Rules(MainGame mainGame) : GameController(mainGame)
    {
        public override LevelData? LoadLevelData() => _level.Value;
    }
}
