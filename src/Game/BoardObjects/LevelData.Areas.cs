using System;

namespace Nimbril;

/// <content>For the checks of tokens whose objects take more than one cell.</content>
public sealed partial class LevelData
{
    private string? CheckArea(int row, int column, (int Rows, int Columns) size)
        => size.Rows < 1 || size.Columns < 1 ? "has no length"
            : HasArea(row, column, size.Rows, size.Columns) ? null : "reaches off the board";

    /// <summary>For tokens of a length and a flag that means flat.</summary>
    private string? CheckStrip(int row, int column, int[] numbers)
    {
        GetIntBool(numbers, out var length, out var isHorizontal);
        return CheckArea(row, column, isHorizontal ? (1, length) : (length, 1));
    }

    /// <summary>For tokens of a direction and the number of cells that follow their own.</summary>
    private string? CheckArm(int row, int column, int[] numbers, bool maySpanHoles = false)
    {
        GetDirectionInt(numbers, out var direction, out var length);
        if ((CheckDirection(numbers) ?? (length < 1 ? "has no length" : null)) is { } fault)
            return fault;
        for (var i = 0; i < length; i++)
        {
            direction.Move(ref row, ref column);
            if (maySpanHoles ? IsOutside(row, column) : IsHole(row, column))
                return "reaches off the board";
        }
        return null;
    }

    private bool IsOutside(int row, int column) => row < 0 || column < 0 || row >= Cells.GetLength(0) || column >= Cells.GetLength(1);

    /// <summary>
    /// For the kinds that lie flat unless their token says otherwise; its numbers alone can't tell a 0 from a missing flag.
    /// </summary>
    private bool IsHorizontal(int row, int column, EntityType type)
    {
        var numbers = new int[MaxParams];
        var token = Array.Find(Cells[row, column]!.Split(EntitySeparator), token => GetEntityType(token) == type);
        return GetBool(numbers, SplitParams(token, numbers), defaultValue: true);
    }
}
