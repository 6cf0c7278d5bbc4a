using System;
using System.Linq;

namespace Nimbril;

/// <content>Makes new rows for the tables.</content>
public static partial class RandomColorHelper
{
    /// <summary>At least this many colours, each as often as its rate says, spread by chance.</summary>
    public static int[] CreateRandomColors(int[] rates, int minCount, int maxDistance)
    {
        var passLength = rates.Sum();
        var repeatCount = (minCount + passLength - 1) / passLength;
        var colors = new int[passLength * repeatCount];
        CreateRandomInMaxDistance(rates, Math.Max(maxDistance, passLength + 1), repeatCount, colors);
        return colors;
    }

    /// <summary>
    /// Puts each colour, as often as its rate says, into every stretch of the given length, and the rest anywhere. False
    /// when there is no room left.
    /// </summary>
    public static bool CreateRandomInMaxDistance(int[] rates, int maxDistance, int repeatCount, int[] colors)
    {
        var taken = new bool[colors.Length];
        var passes = 0;
        for (var start = 0; passes < repeatCount && (start == 0 || start + maxDistance <= colors.Length); start += maxDistance, passes++)
        {
            if (!Place(rates, start, Math.Min(start + maxDistance, colors.Length) - 1, taken, colors))
                return false;
        }
        return PlaceAnywhere(rates, repeatCount - passes, taken, colors);
    }

    /// <summary>The same with only the first and the last stretch assured.</summary>
    public static bool CreateRandom(int[] rates, int maxDistance, int repeatCount, int[] colors)
    {
        var taken = new bool[colors.Length];
        return Place(rates, 0, maxDistance - 1, taken, colors)
            && (repeatCount < 2 || Place(rates, colors.Length - maxDistance, colors.Length - 1, taken, colors))
            && PlaceAnywhere(rates, repeatCount - 2, taken, colors);
    }

    private static bool PlaceAnywhere(int[] rates, int passes, bool[] taken, int[] colors)
    {
        for (; passes > 0; passes--)
        {
            if (!Place(rates, 0, colors.Length - 1, taken, colors))
                return false;
        }
        return true;
    }

    private static bool Place(int[] rates, int start, int end, bool[] taken, int[] colors)
    {
        for (var color = 0; color < rates.Length; color++)
        {
            for (var left = rates[color]; left > 0; left--)
            {
                var index = RandomHelper.GetRandomIndex(taken, start, end);
                if (index < 0)
                    return false;
                taken[index] = true;
                colors[index] = color;
            }
        }
        return true;
    }

    /// <summary>
    /// Exchanges colours until none comes more often in a row than allowed and none is away for longer. Null when that
    /// can't be done from here.
    /// </summary>
    public static int[]? FixColors(int totalColor, int[] colors, int maxLinkCount, int maxDistance)
    {
        colors = [.. colors];
        var controllers = new ColorController[totalColor];
        for (var color = 0; color < totalColor; color++)
            controllers[color] = new ColorController(colors.Length, maxLinkCount, maxDistance);

        for (var position = 0; position < colors.Length; position++)
        {
            if (!controllers[colors[position]].Insert(position)
                && !MoveBack(controllers, colors, position) && !TakeLaterColor(controllers, colors, position))
                return null;
        }
        var result = new int[colors.Length];
        for (var color = 0; color < totalColor; color++)
        {
            if (!controllers[color].Fill(result, color))
                return null;
        }
        return result;
    }

    /// <summary>Exchanges the colour with an earlier one that may stand here instead.</summary>
    private static bool MoveBack(ColorController[] controllers, int[] colors, int position)
    {
        var color = colors[position];
        foreach (var earlier in RandomHelper.GetRandomIndices(position).AsSpan(0, position))
        {
            var other = colors[earlier];
            if (other == color || !controllers[color].CanInsert(earlier) || !controllers[other].TryMove(earlier, position))
                continue;
            controllers[color].Insert(earlier);
            (colors[earlier], colors[position]) = (color, other);
            return true;
        }
        return false;
    }

    private static bool TakeLaterColor(ColorController[] controllers, int[] colors, int position)
    {
        var color = colors[position];
        var others = colors.Skip(position + 1).Where(other => other != color).Distinct().ToArray();
        others.Swap(-1);
        foreach (var other in others)
        {
            if (!controllers[other].Insert(position))
                continue;
            colors[Array.IndexOf(colors, other, position + 1)] = color;
            colors[position] = other;
            return true;
        }
        return false;
    }
}
