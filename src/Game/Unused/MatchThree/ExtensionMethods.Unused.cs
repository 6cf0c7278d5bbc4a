using System.Linq;

namespace MatchThree;

public static partial class ExtensionMethods
{
    /// <summary>An obstacle that stands for itself, not the boom of a barrier or a carriage.</summary>
    public static bool IsTarget(this ItemType type) => type is >= ItemType.WoodenBox and <= ItemType.Ice;

    public static bool IsEmptySafe(this IDataCell? cell) => cell is { IsEmpty: true };

    public static int CalculateHash(this int[] values)
        => values.Aggregate(values.Length, static (hash, value) => unchecked(hash * 314159 + value));
}
