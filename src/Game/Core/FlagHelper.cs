using System;
using System.Linq;

namespace Nimbril;

/// <summary>
/// Sets of yes/no facts in one integer. Callers name a bit by its number; a number that is too small or too great names
/// none. The sign bit stays unused, so a set is never negative.
/// </summary>
public static partial class FlagHelper
{
    public const int MaxBit = 31;
    public const int MaxLongBit = 63;

    private static readonly int[] _bitFlags = [.. Enumerable.Range(0, MaxBit).Select(bit => 1 << bit)];
    private static readonly long[] _longBitFlags = [.. Enumerable.Range(0, MaxLongBit).Select(bit => 1L << bit)];

    public static int GetFlag(int bit) => (uint)bit < MaxBit ? _bitFlags[bit] : 0;

    public static long GetLongFlag(int bit) => (uint)bit < MaxLongBit ? _longBitFlags[bit] : 0;

    public static int CreateFlags(params int[] bits) => bits.Aggregate(0, Add);

    public static int CreateFlags<T>(params T[] bits) where T : struct, Enum
        => bits.Aggregate(0, (flags, bit) => Add(flags, Convert.ToInt32(bit)));

    public static bool IsOn(int flags, int bit) => (flags & GetFlag(bit)) != 0;

    public static bool IsOn(long flags, int bit) => (flags & GetLongFlag(bit)) != 0;

    /// <summary>Whether this many of the lowest bits are on, and no other.</summary>
    public static bool IsOnAll(int flags, int bits) => flags + 1 == GetFlag(bits);

    public static int Add(int flags, int bit) => flags | GetFlag(bit);

    public static int Remove(int flags, int bit) => flags & ~GetFlag(bit);

    public static int Get(int flags, int bit, bool isOn) => isOn ? Add(flags, bit) : Remove(flags, bit);

    public static int Set(int flags, int bit, bool isOn) => Get(flags, bit, isOn);

    public static long Set(long flags, int bit, bool isOn)
        => isOn ? flags | GetLongFlag(bit) : flags & ~GetLongFlag(bit);

    public static void Set(ref int flags, int bit, bool isOn) => flags = Get(flags, bit, isOn);

    public static void SetOn(ref int flags, int bit) => flags = Add(flags, bit);

    public static void SetOff(ref int flags, int bit) => flags = Remove(flags, bit);

    public static bool IsFunctionUnlocked(long unlockFunctions, UnlockFunctionType type)
        => IsOn(unlockFunctions, (int)type);

    public static long SetFunctionUnlocked(long unlockFunctions, UnlockFunctionType type, bool unlocked)
        => Set(unlockFunctions, (int)type, unlocked);

    // The older saved game's flags are masks, not bit numbers.

    public static bool IsOn(GameFlags flags, GameFlags flag) => (flags & flag) != 0;

    public static bool IsOn(int flags, GameFlags flag) => IsOn((GameFlags)flags, flag);

    public static void SetOn(ref int flags, GameFlags flag) => flags |= (int)flag;

    public static int SetOn(int flags, GameFlags flag, bool on) => on ? flags | (int)flag : flags & ~(int)flag;

    public static bool IsOn(GameLocalFlags flags, GameLocalFlags flag) => (flags & flag) != 0;

    public static bool IsOn(int flags, GameLocalFlags flag) => IsOn((GameLocalFlags)flags, flag);

    public static void SetOn(ref int flags, GameLocalFlags flag) => flags |= (int)flag;

    public static int SetOn(int flags, GameLocalFlags flag, bool on) => on ? flags | (int)flag : flags & ~(int)flag;
}
