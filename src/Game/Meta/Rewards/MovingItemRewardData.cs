using System;
using System.Numerics;
using Engine;
using Nimbril;

/// <summary>One flight: an amount, split into icons whose shares add up to it.</summary>
public readonly struct MovingItemRewardData
{
    private static readonly int[] _maxs = [5, 10, 15, 20];
    private static readonly int[] _deltas = [100, 500, 1000, 5000];

    public MovingItemRewardData(ItemType itemType, Vector3 startPosition, Transform endPosition, int amount)
    {
        (ItemType, StartPosition, EndPosition) = (itemType, startPosition, endPosition);
        var above = Array.FindIndex(_deltas, delta => delta * Configs.CoinInflationary > amount);
        var bracket = above < 0 ? _deltas.Length - 1 : Math.Max(0, above - 1);
        Number = _maxs[bracket] < amount ? _maxs[bracket] + amount / (_deltas[bracket] * Configs.CoinInflationary) : amount;
        (NumberChange, NumberSurplus) = Number > 0 ? Math.DivRem(amount, Number) : (0, 0);
    }

    public ItemType ItemType { get; }

    public Vector3 StartPosition { get; }

    public Transform EndPosition { get; }

    /// <summary>How many icons fly.</summary>
    public int Number { get; }

    /// <summary>What each of them carries.</summary>
    public int NumberChange { get; }

    /// <summary>This many of the first carry one more.</summary>
    public int NumberSurplus { get; }

    public int GetShare(int iconIndex) => NumberChange + (iconIndex < NumberSurplus ? 1 : 0);
}
