using System;
using System.Threading;

namespace Engine;

/// <summary>
/// A static value that belongs to the running game instead of the type. Declare it as
/// <c>private static readonly PerGame&lt;int&gt; coins = new();</c>: every game on every thread has its own,
/// made by <paramref name="initial"/> at the first use.
/// </summary>
public sealed class PerGame<T>(Func<T>? initial = null)
{
    private readonly int _index = PerGameSlots.Next();

    public ref T Value => ref Game.Current.Slot(_index, initial).Value;
}

internal sealed class Slot<T>(T value)
{
    public T Value = value;
}

/// <summary>Hands out the places of the values; a number, once given, never changes its meaning.</summary>
internal static class PerGameSlots
{
    private static int _count;

    public static int Next() => Interlocked.Increment(ref _count) - 1;
}
