using System;

namespace Nimbril;

/// <content>Changes to a level before the board builds it.</content>
public sealed partial class LevelData
{
    /// <summary>Exchanges two colours, on the board and among the cars to come.</summary>
    public void SwapColor(EntityColor color1, EntityColor color2)
    {
        ChangeCells((entities, count) =>
        {
            var isChanged = false;
            for (var i = 0; i < count; i++)
                isChanged |= SwapColor(ref entities[i], color1.ToId(), color2.ToId());
            return isChanged;
        });
        (CarRates[(int)color1], CarRates[(int)color2]) = (CarRates[(int)color2], CarRates[(int)color1]);
    }

    private static bool SwapColor(ref string entity, int id1, int id2)
    {
        var numbers = _params.Value;
        var count = SplitParams(entity, numbers);
        var isChanged = false;
        foreach (var place in GetColorPlaces(GetEntityType(numbers)))
        {
            if (place >= count || (numbers[place] != id1 && numbers[place] != id2))
                continue;
            numbers[place] = id1 + id2 - numbers[place];
            isChanged = true;
        }
        if (isChanged)
            entity = string.Join(ParamSeparator, numbers[..count]);
        return isChanged;
    }

    /// <summary>Where the colours stand in a token, for the kinds that go with the cars' colours.</summary>
    private static ReadOnlySpan<int> GetColorPlaces(EntityType type) => type switch
    {
        EntityType.Car or EntityType.TrafficCone => [2],
        EntityType.Container => [1],
        EntityType.DoubleTrafficCone => [1, 2],
        _ => [],
    };

    /// <summary>
    /// In every cell, exchanges the first token of an accepted kind. <paramref name="replace"/> gets its numbers and their
    /// count.
    /// </summary>
    public void Replace(Func<EntityType, bool> accept, Func<int[], int, string> replace)
        => ChangeCells((entities, count) =>
        {
            for (var i = 0; i < count; i++)
            {
                var paramCount = SplitParams(entities[i], _params.Value);
                if (!accept(GetEntityType(_params.Value)))
                    continue;
                entities[i] = replace(_params.Value, paramCount);
                return true;
            }
            return false;
        });

    /// <summary>Calls back with the tokens of each cell that has any, and writes them back when the answer is true.</summary>
    private void ChangeCells(Func<string[], int, bool> change)
    {
        for (var row = 0; row < Cells.GetLength(0); row++)
        {
            for (var column = 0; column < Cells.GetLength(1); column++)
            {
                if (IsNullOrEmptyCell(row, column))
                    continue;
                var count = SplitEntities(Cells[row, column], _entities.Value);
                if (change(_entities.Value, count))
                    Cells[row, column] = JoinEntities(_entities.Value, count);
            }
        }
    }

    /// <summary>A traffic light shows red, yellow and green, whatever colours the board exchanges.</summary>
    public void SetKeepColors()
    {
        var hasLight = false;
        foreach (var cell in Cells)
            hasLight |= HasEntity(cell, EntityType.TrafficLight1x3);
        KeepColors = hasLight ? JoinColors([EntityColor.Red, EntityColor.Yellow, EntityColor.Green]) : "";
    }

    /// <summary>Drops the variants that change nothing.</summary>
    public void CheckVariantDatas() => VariantDatas.RemoveAll(static variant => variant.ItemCount == 0);
}
