using System;

namespace Nimbril;

public static partial class RandomColorHelper
{
    /// <summary>Where one colour stands in an order that is being mended.</summary>
    private sealed class ColorController(int capacity, int maxLinkCount, int maxDistance)
    {
        /// <summary>How many stand in a row at each place; 0 where the colour isn't.</summary>
        private readonly int[] _linkCounts = new int[capacity];
        private readonly int[] _tmpCounts = new int[capacity];

        public bool CanInsert(int index) => CanInsert(_linkCounts, index);

        /// <summary>Refused when too many would stand in a row, or the nearest one is too far away.</summary>
        public bool Insert(int index) => Insert(_linkCounts, index);

        /// <summary>Refused when the colour would be away for too long at the place that it leaves.</summary>
        public bool TryMove(int index, int toIndex)
        {
            var before = FindTaken(_linkCounts, index, -1);
            var after = FindTaken(_linkCounts, index, 1);
            if (before < 0 && index < maxDistance)
                return false;
            if (before >= 0 && after >= 0 && after - before > maxDistance && (toIndex < before || toIndex > after))
                return false;

            _linkCounts.CopyTo(_tmpCounts, 0);
            _tmpCounts[index] = 0;
            CountRun(_tmpCounts, index - 1);
            CountRun(_tmpCounts, index + 1);
            if (!Insert(_tmpCounts, toIndex))
                return false;
            _tmpCounts.CopyTo(_linkCounts, 0);
            return true;
        }

        /// <summary>False when another colour stands at one of its places.</summary>
        public bool Fill(int[] colors, int color)
        {
            for (var i = 0; i < _linkCounts.Length; i++)
            {
                if (_linkCounts[i] == 0)
                    continue;
                if (colors[i] != 0)
                    return false;
                colors[i] = color;
            }
            return true;
        }

        private bool CanInsert(int[] counts, int index)
        {
            if (counts[index] > 0)
                return false;
            var left = index > 0 ? counts[index - 1] : 0;
            var right = index < counts.Length - 1 ? counts[index + 1] : 0;
            if (left + right > 0)
                return left + right + 1 <= maxLinkCount;
            return IsNear(FindTaken(counts, index, -1)) && IsNear(FindTaken(counts, index, 1));

            bool IsNear(int other) => other < 0 || Math.Abs(other - index) <= maxDistance;
        }

        private bool Insert(int[] counts, int index)
        {
            if (!CanInsert(counts, index))
                return false;
            counts[index] = 1;
            CountRun(counts, index);
            return true;
        }

        /// <summary>The nearest place of the colour on one side, or -1.</summary>
        private static int FindTaken(int[] counts, int index, int step)
        {
            for (index += step; index >= 0 && index < counts.Length; index += step)
            {
                if (counts[index] > 0)
                    return index;
            }
            return -1;
        }

        private static void CountRun(int[] counts, int index)
        {
            if (index < 0 || index >= counts.Length || counts[index] == 0)
                return;
            var start = Array.FindLastIndex(counts, index, static count => count == 0) + 1;
            var end = Array.IndexOf(counts, 0, index);
            var length = (end < 0 ? counts.Length : end) - start;
            Array.Fill(counts, length, start, length);
        }
    }
}
