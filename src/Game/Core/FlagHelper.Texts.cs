using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Nimbril;

// Sets written out for logs. People count from 1, so the numbers do too.
public static partial class FlagHelper
{
    public static string GetOnBits(int flags) => GetOnBits(flags, bit => $"{bit + 1}");

    public static string GetOnBits(int flags, Func<int, string> func)
        => string.Join(", ", Bits(MaxBit).Where(bit => IsOn(flags, bit)).Select(func));

    /// <summary>The highest bit, and behind it the gaps below: "4 (-3)".</summary>
    public static string GetMaxBitAndOffBits(int flags)
    {
        if (flags <= 0)
            return "";
        var highest = BitOperations.Log2((uint)flags);
        var gaps = string.Join('|', Bits(highest).Where(bit => !IsOn(flags, bit)).Select(bit => bit + 1));
        return gaps.Length == 0 ? $"{highest + 1}" : $"{highest + 1} (-{gaps})";
    }

    /// <summary>The members of the enumeration, in the order of their values, name the bits.</summary>
    public static string GetFlagsString<T>(int flags) where T : struct, Enum => GetFlagsString<T>((long)flags);

    public static string GetFlagsString<T>(long flags) where T : struct, Enum
        => string.Join(" | ", Enum.GetNames<T>().Where((_, bit) => IsOn(flags, bit)));

    private static IEnumerable<int> Bits(int count) => Enumerable.Range(0, count);
}
