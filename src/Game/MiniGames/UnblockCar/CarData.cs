using System;

namespace Nimbril.MiniGames.UnblockCar;

/// <summary>A car by its top left cell. As text "row_column_type".</summary>
public sealed record CarData(int Row, int Column, CarType Type)
{
    public void GetLengthDirection(out int length, out Direction direction) => Type.GetLengthDirection(out length, out direction);

    public string Serialize() => $"{Row}_{Column}_{(int)Type}";

    public static CarData Deserialize(string text) => text.Split('_') is [var row, var column, var type]
        ? new CarData(row.ToInt(0), column.ToInt(0), (CarType)type.ToInt(0))
        : throw new FormatException($"\"{text}\" is no car: it needs a row, a column and a type.");
}
