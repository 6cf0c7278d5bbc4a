using System;
using System.Linq;

namespace Nimbril.MiniGames;

/// <summary>The shuffled order in which a mini game plays its levels, and how far the player has come in it.</summary>
public sealed class MiniGameSaveData : SaveData
{
    private int[]? _levels;
    private int _currentLevelIndex;

    public MiniGameSaveData(int totalLevel) => _levels = Helper.CreateRandomLevels(totalLevel);

    public MiniGameSaveData(string json) => JsonHelper.Split(json, out _currentLevelIndex, out _levels);

    public int[]? Levels { get => _levels; set => Set(ref _levels, value); }
    public int CurrentLevelIndex { get => _currentLevelIndex; set => Set(ref _currentLevelIndex, value); }
    public int CurrentLevel => Math.Max(1, _levels.ForceGet(_currentLevelIndex));

    /// <summary>One level on. After the last comes a new order, which doesn't begin with the level just played.</summary>
    /// <param name="total">How many levels there are by now; 0 for those of the old order.</param>
    internal static (int[] Levels, int Index) Advance(int[] levels, int index, int total = 0)
    {
        if (index < levels.Length - 1)
            return (levels, index + 1);
        int[] next = [.. total > 0 ? Enumerable.Range(1, total) : levels];
        next.Swap();
        if (next[0] == levels[^1])
            (next[0], next[^1]) = (next[^1], next[0]);
        return (next, 0);
    }

    public void NextLevel()
    {
        if (_levels is null)
            return;
        (_levels, _currentLevelIndex) = Advance(_levels, _currentLevelIndex);
        OnChanged();
    }

    public override bool IsDefault() => _levels is null && _currentLevelIndex == 0;

    public override void SetDefault() => Deserialize("");

    public override string Serialize() => JsonHelper.Join(_currentLevelIndex, _levels);

    public override void Deserialize(string json)
    {
        JsonHelper.Split(json, out var index, out var levels);
        (Levels, CurrentLevelIndex) = (levels, index);
    }

    public override bool IsEquals(string json) => IsEquals(new MiniGameSaveData(json));

    public bool IsEquals(MiniGameSaveData other)
        => _currentLevelIndex == other._currentLevelIndex && _levels.AsSpan().SequenceEqual(other._levels);

    public override string ToString() => _levels.ToString(_currentLevelIndex);
}
