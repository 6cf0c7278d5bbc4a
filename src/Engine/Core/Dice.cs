using System;
using System.Numerics;

namespace Engine;

/// <summary>A small, fast generator (xoshiro256**) that gives the same numbers on every machine.</summary>
public sealed class Dice
{
    private ulong _a, _b, _c, _d;

    public Dice(ulong seed) => Seed(seed);

    /// <summary>Grows with every <see cref="Seed"/>: what was drawn ahead before must not be used after it.</summary>
    public int Seedings { get; private set; }

    /// <summary>A generator of its own whose numbers follow from this one's state. It takes no draw from this one.</summary>
    public Dice Fork() => new(_a ^ BitOperations.RotateLeft(_d, 32));

    public void Seed(ulong seed)
    {
        Seedings++;
        _a = Scramble(ref seed);
        _b = Scramble(ref seed);
        _c = Scramble(ref seed);
        _d = Scramble(ref seed);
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
        var result = BitOperations.RotateLeft(_b * 5, 7) * 9;
        var t = _b << 17;
        _c ^= _a;
        _d ^= _b;
        _b ^= _c;
        _a ^= _d;
        _c ^= t;
        _d = BitOperations.RotateLeft(_d, 45);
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
