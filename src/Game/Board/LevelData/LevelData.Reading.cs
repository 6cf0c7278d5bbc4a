using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>From the level's text.</content>
public sealed partial class LevelData
{
    /// <summary>
    /// What is missing or no number takes its default. A text with fewer cells than it announces, or more than a board
    /// can have, gives a level without cells.
    /// </summary>
    public static LevelData Deserialize(string? json)
    {
        var text = KeyValueList.Deserialize(json);
        var level = new LevelData
        {
            TargetType = (TargetType)text.GetInt("a", (int)TargetType.None),
            TargetCount = text.GetInt("b"),
            MoveCount = text.GetInt("c"),
            HardLevel = text.GetBool("k"),
            GarageMana = text.GetInt("o", Configs.GarageMana),
            RequiredMinLevel = text.GetInt("q"),
            RequiredMaxLevel = text.GetInt("q2"),
            Tutorial = text.GetString("r"),
            KeepColors = text.GetString("r2"),
            NewEntityType = GetEntityType([text.GetInt("s")]),
            Version = text.GetInt("v"),
            IntValue = text.GetInt("ci"),
        };
        level.ReadScoresAndRates(text);
        level.ReadCells(text);
        level.ReadPaths(text);
        level.ReadVariants(text);
        return level;
    }

    private void ReadScoresAndRates(KeyValueList text)
    {
        var numbers = _params.Value;
        SplitParams(text.GetString("d"), numbers);
        (Score1, Score2, Score3) = (numbers[0], numbers[1], numbers[2]);
        SplitParams(text.GetString("e"), CarRates);
        SplitParams(text.GetString("f"), SpecialCarRates);
    }

    private void ReadCells(KeyValueList text)
    {
        var (rows, columns) = (text.GetInt("g"), text.GetInt("h"));
        var cells = JsonHelper.RemoveOpenClose(text.GetString("i"));
        if (rows is > 0 and <= Configs.BoardMaxRow && columns is > 0 and <= Configs.BoardMaxColumn
            && cells.AsSpan().Count(CellSeparator) + 1 >= rows * columns)
            Cells = SplitCells(cells, rows, columns);
    }

    /// <summary>Only those that the goal uses.</summary>
    private void ReadPaths(KeyValueList text)
    {
        switch (TargetType)
        {
            case TargetType.HelpTrain: TrainPath = Path.Deserialize(text.GetString("j")); break;
            case TargetType.HelpTram: TramPaths = DeserializePaths(text.GetString("l")); break;
            case TargetType.HelpRaceCar: RaceCarPaths = DeserializePaths(text.GetString("m")); break;
            case TargetType.HelpBus: BusPaths = DeserializePaths(text.GetString("n")); break;
        }
    }

    private void ReadVariants(KeyValueList text)
    {
        var variants = JsonHelper.RemoveOpenClose(text.GetString("p"));
        if (string.IsNullOrEmpty(variants))
            return;
        VariantDatas = [.. SplitLists(variants).Select(VariantData.Deserialize)];
        VariantLoseCount = text.GetInt("p2");
    }

    public static List<Path> DeserializePaths(string? json)
        => [.. SplitLists(JsonHelper.RemoveOpenClose(json)).Select(Path.Deserialize).OfType<Path>()];

    /// <summary>Null for an empty text. A last number that has no partner is left out.</summary>
    public static List<Point>? DeserializePoints(string? json)
        => string.IsNullOrEmpty(json)
            ? null
            : [.. JsonHelper.GetInts(json, ParamSeparator).Chunk(2).Where(static pair => pair.Length == 2)
                .Select(static pair => new Point(pair[0], pair[1]))];
}
