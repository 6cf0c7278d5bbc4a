using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>
/// Orders in which cars of equally frequent colours come: mixed, but never one colour for long, and none missing for
/// long.
/// </summary>
public static partial class RandomColorHelper
{
    /// <summary>How far two cars of a colour may be apart at most, in the widest table for this many colours.</summary>
    public static int GetMaxMaxDistance(int totalColor) => totalColor > 2 ? totalColor + 2 : totalColor + 1;

    /// <summary>An order for a level's colours; null unless two to five of them are in play, all with a rate of 1.</summary>
    public static int[]? CreateRandomColors(int[] rates)
    {
        var colors = new List<int>();
        for (var color = 0; color < rates.Length; color++)
        {
            if (rates[color] > 1)
                return null;
            if (rates[color] == 1)
                colors.Add(color);
        }
        if (colors.Count is < 2 or > 5)
            return null;
        colors.Swap();
        var maxDistance = RandomHelper.GetRandom(colors.Count + 1, GetMaxMaxDistance(colors.Count));
        return CreateRandomColors(colors.Count, maxDistance, -1, slot => colors[slot]);
    }

    /// <summary>A row of a table, at random for a negative index; null when there is no table for this many colours.</summary>
    public static int[]? CreateRandomColors(int totalColor, int maxDistance, int index, Func<int, int>? convertFunc = null)
    {
        if (GetTable(totalColor, Math.Clamp(maxDistance, totalColor + 1, GetMaxMaxDistance(totalColor))) is not { } table)
            return null;
        var row = table[index < 0 ? RandomHelper.GetRandomIndex(table.Length) : index];
        var colors = new int[row.Length];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = convertFunc?.Invoke(row[i] - '0') ?? row[i] - '0';
        return colors;
    }
}
