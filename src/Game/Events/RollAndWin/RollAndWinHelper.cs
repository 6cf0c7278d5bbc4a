using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The die. A configuration can load it, so that it shuns the cells of some prizes.</summary>
public static class RollAndWinHelper
{
    public const int DiceCount = 6;
    public const int CellCount = RollAndWinConfig.CellCount;

    private static readonly PerGame<int[]> _dices = new(static () => [1, 2, 3, 4, 5, 6]);
    private static readonly PerGame<Dictionary<int, RollAndWinItem?[]>> _stageItems = new(static () => []);

    /// <summary>For each cell its prize, if it has one.</summary>
    public static RollAndWinItem?[] GetItems(int stage)
    {
        if (!_stageItems.Value.TryGetValue(stage, out var cells))
            _stageItems.Value[stage] = cells = LayOut(stage);
        return cells;
    }

    private static RollAndWinItem?[] LayOut(int stage)
    {
        var cells = new RollAndWinItem?[CellCount];
        foreach (var item in RollAndWinConfig.GetItems(stage))
        {
            item.Percentage = RollAndWinConfig.ItemPercentages
                .Find(entry => entry.ItemType == item.ItemType && entry.Amount == item.Amount)?.Percentage ?? RollAndWinItem.Always;
            cells[item.CellId] = item;
        }
        return cells;
    }

    /// <param name="lap">From 0, within the stage.</param>
    /// <param name="cellId">Where the token stands, from 0.</param>
    public static int GetRandomDice(int stage, int lap, int cellId)
    {
        var faces = _dices.Value;
        faces.Swap(makeFirstDifferenceLast: false);
        var leadsToNextStage = lap >= RollAndWinConfig.GetLapCount(stage) - 1 && stage < RollAndWinConfig.MaxStage;
        foreach (var face in faces)
        {
            var target = cellId + face;
            // The next stage would begin with the token on a prize that it has not won.
            if (target > CellCount && leadsToNextStage && GetItems(stage + 1)[target % CellCount] is not null)
                continue;
            if (GetItems(stage)[target % CellCount] is not { Percentage: < RollAndWinItem.Always } item
                || MathF.Round(Chance.Value * RollAndWinItem.Always) <= item.Percentage)
                return face;
        }
        return faces[Chance.Range(0, DiceCount)];
    }
}
