using System;
using Engine;

namespace Nimbril;

// Random answers. How often each of these draws is fixed: a level replays from its seed.
public static partial class Helper
{
    public static bool GetBool(int percentage)
        => percentage >= 1 && (percentage > 99 || Chance.Range(0, 101) <= percentage);

    public static int[] CreateRandomIndices(int count)
    {
        var indices = new int[Math.Max(count, 0)];
        MakeRandomIndices(indices);
        return indices;
    }

    /// <summary>Fills the first slots with the numbers below their count in random order; all slots when it is negative.</summary>
    public static void MakeRandomIndices(int[] indices, int count = -1)
    {
        var slots = count < 0 ? indices.AsSpan() : indices.AsSpan(0, count);
        slots.Fill(-1);
        for (var value = 0; value < slots.Length; value++)
        {
            var slot = Chance.Range(0, slots.Length);
            if (slots[slot] >= 0)
                slot = FindFreeSlot(slots, slot, isBelowFirst: Chance.Value < 0.5f);
            slots[slot] = value;
        }
    }

    private static int FindFreeSlot(ReadOnlySpan<int> slots, int from, bool isBelowFirst)
    {
        var below = slots[..from].LastIndexOf(-1);
        var above = slots[from..].IndexOf(-1);
        return below >= 0 && (isBelowFirst || above < 0) ? below : from + above;
    }

    /// <summary>The levels from 1 on in random order.</summary>
    public static int[] CreateRandomLevels(int count)
    {
        var levels = new int[Math.Max(count, 0)];
        MakeRandomLevels(levels);
        return levels;
    }

    public static void MakeRandomLevels(int[] levels, int count = -1)
    {
        MakeRandomIndices(levels, count);
        foreach (ref var level in levels.AsSpan(0, count < 0 ? levels.Length : count))
            level++;
    }
}
