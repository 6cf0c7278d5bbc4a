using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// A level as it stands in its text: the goal, the moves, the colours and, for each cell, the tokens of what lies there.
/// README.md in assets/levels describes the text. The board changes the record that it is given, so it is never shared.
/// </summary>
public sealed partial class LevelData
{
    private const int ColorCount = (int)EntityColor.Purple + 1;
    private const int SpecialCount = (int)SpecialCarType.PoliceCar + 1;

    public TargetType TargetType { get; set; }

    public int TargetCount { get; set; }

    /// <summary>0 to 3, by the level's scores.</summary>
    public int GetStars(int score) => score >= Score3 ? 3 : score >= Score2 ? 2 : score >= Score1 ? 1 : 0;

    public int MoveCount { get; set; }

    public int GarageMana { get; set; } = Configs.GarageMana;

    /// <summary>For one star.</summary>
    public int Score1 { get; set; }

    public int Score2 { get; set; }

    public int Score3 { get; set; }

    public bool HardLevel { get; set; }

    /// <summary>How often each colour comes, by <see cref="EntityColor"/>; 0 keeps it out of the level.</summary>
    public int[] CarRates { get; set; } = new int[ColorCount];

    /// <summary>The same by <see cref="SpecialCarType"/>.</summary>
    public int[] SpecialCarRates { get; set; } = new int[SpecialCount];

    /// <summary>Rows by columns from the top left. <see cref="NullCell"/> is a hole, an empty text a free cell.</summary>
    public string?[,] Cells { get; set; } = new string?[0, 0];

    public Path? TrainPath { get; set; }

    /// <summary>In the order in which the trams stand in the cells.</summary>
    public List<Path> TramPaths { get; set; } = [];

    public List<Path> RaceCarPaths { get; set; } = [];

    public List<Path> BusPaths { get; set; } = [];

    /// <summary>Easier or harder placings of the cars, for players who have lost the level.</summary>
    public List<VariantData> VariantDatas { get; set; } = [];

    /// <summary>How many losses lead to the next variant; 0 for as many as usual.</summary>
    public int VariantLoseCount { get; set; }

    /// <summary>The easier variant for whoever has lost the level so often; 0 for the level as it is.</summary>
    public int GetVariant(int losses)
        => Math.Min(losses / (VariantLoseCount < 1 ? MainGameConfig.Instance!.VariantLoseCount : VariantLoseCount), VariantDatas.Count);

    public int RequiredMinLevel { get; set; }

    public int RequiredMaxLevel { get; set; }

    /// <summary>A record of its own, which the tutorial reads.</summary>
    public string Tutorial { get; set; } = "";

    /// <summary>Colours that stay when the board exchanges colours, as ids.</summary>
    public string KeepColors { get; set; } = "";

    /// <summary>What this level shows for the first time, or again after a long time.</summary>
    public EntityType NewEntityType { get; set; } = EntityType.None;

    public int Version { get; set; }

    public int IntValue { get; set; }

    // Not in the text: whoever loads it knows them.

    public LevelType LevelType { get; set; }

    public int Level { get; set; } = 1;

    public int Sublevel { get; set; }

    /// <summary>A level to begin with: free cells, and deployers all round.</summary>
    public static LevelData Create(int rowCount, int columnCount)
    {
        var level = new LevelData
        {
            TargetCount = 1,
            MoveCount = 20,
            Score1 = 1000,
            Score2 = 2000,
            Score3 = 3000,
            CarRates = [1, 1, 1, 1, 1],
            SpecialCarRates = [7, 2, 1],
            Cells = new string?[rowCount, columnCount],
        };
        for (var row = 0; row < rowCount; row++)
        {
            for (var column = 0; column < columnCount; column++)
                level.Cells[row, column] = GetNewCell(row, column, rowCount - 1, columnCount - 1);
        }
        return level;
    }

    private static string GetNewCell(int row, int column, int lastRow, int lastColumn)
    {
        var isOnSide = column == 0 || column == lastColumn;
        if (row == 0 || row == lastRow)
            return isOnSide ? NullCell : Serialize(EntityType.Deployer, row == 0 ? Direction.Down : Direction.Up);
        return isOnSide ? Serialize(EntityType.Deployer, column == 0 ? Direction.Right : Direction.Left) : "";
    }
}
