using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>Fair coin flips from a stream of their own, and choices of an index that use them.</summary>
public static class RandomHelper
{
    private const int MaxIndices = 128;

    private static readonly byte[] _bitFlags = [1, 2, 4, 8, 16, 32, 64, 128];
    private static readonly PerGame<Coins> _coins = new(() => new Coins());
    private static readonly PerGame<int[]> _indices = new(() => new int[MaxIndices]);

    /// <summary>Random bytes in stock. Bit 0 of each byte is read first, then bit 1 of each, up to bit 7.</summary>
    private sealed class Coins
    {
        private readonly byte[] _bytes = new byte[8];
        private Dice? _random;
        private int _seeding;
        private int _byteIndex;
        private int _bitIndex;

        public Dice Random
        {
            get
            {
                // A level that starts again from its seed gets the same flips again.
                if (_random is null || _seeding != Chance.Rules.Seedings)
                {
                    _random = Chance.Rules.Fork();
                    _seeding = Chance.Rules.Seedings;
                    _bitIndex = 8;
                }
                return _random;
            }
        }

        public bool Flip()
        {
            var random = Random;
            if (_bitIndex > 7)
            {
                random.Fill(_bytes);
                _byteIndex = 0;
                _bitIndex = 0;
            }
            var isTrue = (_bytes[_byteIndex] & _bitFlags[_bitIndex]) != 0;
            if (++_byteIndex > 7)
            {
                _byteIndex = 0;
                _bitIndex++;
            }
            return isTrue;
        }
    }

    /// <summary>The generator behind the coin flips; nothing else draws from it.</summary>
    public static Dice random => _coins.Value.Random;

    public static bool Random5050() => _coins.Value.Flip();

    public static int GetRandomIndex(int count) => count < 2 ? 0 : GetRandom(0, count - 1);

    /// <summary>Both ends included.</summary>
    public static int GetRandom(int min, int max)
    {
        if (min == max)
            return min;
        if (max == min + 1)
            return Random5050() ? min : max;
        return Chance.Range(min, max + 1);
    }

    /// <summary>The numbers below <paramref name="count"/> (at most 128) in random order. The next call overwrites them.</summary>
    public static int[] GetRandomIndices(int count)
    {
        var indices = _indices.Value;
        for (var i = 0; i < count; i++)
            indices[i] = i;
        indices.Swap(count);
        return indices;
    }

    /// <summary>An index between the two, both included, that is not selected yet; -1 when all are.</summary>
    public static int GetRandomIndex(bool[] selectedIndices, int startIndex, int endIndex)
    {
        if (endIndex < startIndex)
            return -1;
        if (endIndex == startIndex)
            return selectedIndices[endIndex] ? -1 : endIndex;
        var isFirst = Random5050();
        if (endIndex == startIndex + 1)
            return FindFree(selectedIndices, startIndex, endIndex, isUp: isFirst);
        if (!isFirst)
            return FindFree(selectedIndices, startIndex, endIndex, isUp: Random5050());

        var index = Chance.Range(startIndex, endIndex + 1);
        if (!selectedIndices[index])
            return index;
        if (Random5050())
        {
            var below = GetRandomIndex(selectedIndices, startIndex, index - 1);
            return below >= 0 ? below : GetRandomIndex(selectedIndices, index + 1, endIndex);
        }
        var above = GetRandomIndex(selectedIndices, index + 1, endIndex);
        return above >= 0 ? above : GetRandomIndex(selectedIndices, startIndex, index - 1);
    }

    private static int FindFree(bool[] selectedIndices, int startIndex, int endIndex, bool isUp)
    {
        var span = selectedIndices.AsSpan(startIndex, endIndex - startIndex + 1);
        var found = isUp ? span.IndexOf(false) : span.LastIndexOf(false);
        return found < 0 ? -1 : startIndex + found;
    }

    /// <summary>Offers indices between the two, both included, until one is accepted; some may come twice.</summary>
    public static void GetRandomIndex(int startIndex, int endIndex, Func<int, bool> accept)
    {
        var count = endIndex - startIndex + 1;
        if (count < 1)
            return;
        if (count == 1)
        {
            accept(endIndex);
            return;
        }
        if (Chance.Value > 0.2f && count > 2)
        {
            for (var tries = (endIndex - startIndex) / 2; tries > 0; tries--)
            {
                if (accept(Chance.Range(startIndex, endIndex + 1)))
                    return;
            }
        }
        var all = Enumerable.Range(startIndex, count);
        _ = (Random5050() ? all : all.Reverse()).Any(accept);
    }
}
