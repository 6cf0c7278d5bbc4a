using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The levels of the parking jam, one a line. A level that the table lacks is the default one.</summary>
public static class ParkingLevelDataController
{
    public const string Path = "Classic/ParkingJam/Levels";

    private static readonly PerGame<List<ParkingLevelData>> _levelDatas
        = new(static () => [.. ReadLines().Select(static line => new ParkingLevelData(line))]);

    public static List<ParkingLevelData> LevelDatas => _levelDatas.Value;

    /// <param name="level">From 1.</param>
    public static ParkingLevelData GetLevelData(int level)
    {
        var data = LevelDatas.ElementAtOrDefault(level - 1) ?? new ParkingLevelData();
        data.Level = level;
        return data;
    }

    internal static IEnumerable<string> ReadLines()
        => FileHelper.LoadResourcesBinary<string>(Path) is { Length: > 0 } text
            ? text.Split('\n', StringSplitOptions.TrimEntries)
            : Enumerable.Repeat("", ParkingJamConfig.TotalLevel);
}
