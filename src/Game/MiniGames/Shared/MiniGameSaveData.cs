using System;

namespace Nimbril.MiniGames;

/// <summary>The shuffled order in which a mini game plays its levels, and how far the player has come in it.</summary>
public sealed class MiniGameSaveData : SaveData
{
    /// <summary>Each game of the rotation has this many.</summary>
    public const int TotalLevel = 30;

    private int[]? _levels;
    private int _currentLevelIndex;

    public MiniGameSaveData(int totalLevel) => _levels = Helper.CreateRandomLevels(totalLevel);

    public MiniGameSaveData(string json) => JsonHelper.Split(json, out _currentLevelIndex, out _levels);

    public int[]? Levels { get => _levels; set => Set(ref _levels, value); }
    public int CurrentLevelIndex { get => _currentLevelIndex; set => Set(ref _currentLevelIndex, value); }
    public int CurrentLevel => Math.Max(1, _levels.ForceGet(_currentLevelIndex));

    /// <summary>One level on. After the last comes a new order, which doesn't begin with the level just played.</summary>
    internal static (int[] Levels, int Index) Advance(int[] levels, int index)
    {
        if (index < levels.Length - 1)
            return (levels, index + 1);
        int[] shuffled = [.. levels];
        shuffled.Swap(makeFirstDifferenceLast: true);
        return (shuffled, 0);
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
