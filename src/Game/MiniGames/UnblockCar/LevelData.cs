using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>As text "[a:rows,b:columns,c:[car|car]]"; the usual size is left out.</summary>
public sealed class LevelData
{
    public const int DefaultRowCount = 6;
    public const int DefaultColumnCount = 6;
    public const int DefaultTargetRow = 2;

    public int RowCount { get; set; } = DefaultRowCount;
    public int ColumnCount { get; set; } = DefaultColumnCount;
    public List<CarData> CarDatas { get; set; } = [];

    /// <summary>The row with the exit.</summary>
    public int TargetRow => CarDatas.Find(static car => car.Type == CarType.Ambulance)?.Row ?? DefaultTargetRow;

    public string Serialize()
    {
        var rows = RowCount == DefaultRowCount ? "" : $"a:{RowCount},";
        var columns = ColumnCount == DefaultColumnCount ? "" : $"b:{ColumnCount},";
        return $"[{rows}{columns}c:[{string.Join('|', CarDatas.Select(static car => car.Serialize()))}]]";
    }

    public static LevelData Deserialize(string text)
    {
        var values = KeyValueList.Deserialize(text);
        var cars = values.GetString("c").Trim('[', ']').Split('|', StringSplitOptions.RemoveEmptyEntries);
        return new LevelData
        {
            RowCount = values.GetInt("a", DefaultRowCount),
            ColumnCount = values.GetInt("b", DefaultColumnCount),
            CarDatas = [.. cars.Select(CarData.Deserialize)],
        };
    }
}
