using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// The running game's dice. The rules of play draw from here only, so that a level replays exactly from its seed;
/// what merely looks random draws from <see cref="Effects"/>.
/// </summary>
public static class Chance
{
    public static Dice Rules => Game.Current.Rules;

    public static Dice Effects => Game.Current.Effects;

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => Rules.Value;

    /// <summary>From min up to, but without, max; min when there is nothing between them.</summary>
    public static int Range(int min, int max) => Rules.Range(min, max);

    public static float Range(float min, float max) => Rules.Range(min, max);

    public static void Seed(ulong seed) => Rules.Seed(seed);
}

/// <summary>A small, fast generator (xoshiro256**) that gives the same numbers on every machine.</summary>
public sealed class Dice
{
    private ulong a, b, c, d;

    public Dice(ulong seed) => Seed(seed);

    /// <summary>Grows with every <see cref="Seed"/>: what was drawn ahead before must not be used after it.</summary>
    public int Seedings { get; private set; }

    /// <summary>A generator of its own whose numbers follow from this one's state. It takes no draw from this one.</summary>
    public Dice Fork() => new(a ^ BitOperations.RotateLeft(d, 32));

    public void Seed(ulong seed)
    {
        Seedings++;
        a = Scramble(ref seed);
        b = Scramble(ref seed);
        c = Scramble(ref seed);
        d = Scramble(ref seed);
    }

    private static ulong Scramble(ref ulong seed)
    {
        var x = seed += 0x9E3779B97F4A7C15;
        x = (x ^ (x >> 30)) * 0xBF58476D1CE4E5B9;
        x = (x ^ (x >> 27)) * 0x94D049BB133111EB;
        return x ^ (x >> 31);
    }

    public ulong Next()
    {
        var result = BitOperations.RotateLeft(b * 5, 7) * 9;
        var t = b << 17;
        c ^= a;
        d ^= b;
        b ^= c;
        a ^= d;
        c ^= t;
        d = BitOperations.RotateLeft(d, 45);
        return result;
    }

    public float Value => (Next() >> 40) / (float)((1 << 24) - 1);

    public int Range(int min, int max)
        => max <= min ? min : (int)(min + (long)((Next() >> 32) * (ulong)((long)max - min) >> 32));

    public float Range(float min, float max) => min + (max - min) * Value;

    public void Fill(Span<byte> bytes)
    {
        foreach (ref var item in bytes)
            item = (byte)(Next() >> 56);
    }
}
