using System;
using System.Collections.Generic;

namespace Nimbril;

/// <summary>A rush or an adventure as the older saved game keeps it. The challenges of today lie in <see cref="UserData"/>.</summary>
public sealed partial class ChallengeSaveData : SaveData
{
    private int[]? _sublevels;
    private int _currentLevel = 1;
    private int _nextLevel = 1;
    private int _flags;
    private DateTime? _endTime;
    private int _winCount;

    public int[]? Sublevels { get => _sublevels; set => Set(ref _sublevels, value); }
    public int CurrentLevel { get => _currentLevel; set => Set(ref _currentLevel, value); }
    public int NextLevel { get => _nextLevel; set => Set(ref _nextLevel, value); }
    public int Flags { get => _flags; private set => Set(ref _flags, value); }
    public DateTime? EndTime { get => _endTime; set => Set(ref _endTime, value); }
    public int WinCount { get => _winCount; set => Set(ref _winCount, value); }

    public bool Started { get => IsOn(ChallengeFlags.Started); set => SetOn(ChallengeFlags.Started, value); }
    public bool HasRewardLevel { get => IsOn(ChallengeFlags.HasRewardLevel); set => SetOn(ChallengeFlags.HasRewardLevel, value); }

    public bool IsOn(ChallengeFlags flag) => FlagHelper.IsOn(_flags, (int)flag);
    public void SetOn(ChallengeFlags flag, bool isOn) => Flags = FlagHelper.Set(_flags, (int)flag, isOn);
    public void ClearFlags() => Flags = 0;

    public bool ClaimedReward(int stage) => IsOn(stage.ToChallengeClaimedStageRewardsFlag());
    public void SetClaimedReward(int stage, bool isClaimed) => SetOn(stage.ToChallengeClaimedStageRewardsFlag(), isClaimed);

    public bool IsWonLevel(int level) => IsOn(level.ToChallengeWinLevelFlag());
    public void SetWinLevel(int level, bool isWin) => SetOn(level.ToChallengeWinLevelFlag(), isWin);

    public int GetSublevel(int level) => Math.Max(1, _sublevels.ForceGet(level - 1));

    /// <summary>From a list in brackets; null for an empty text.</summary>
    public static int[]? GetSublevels(string json) => json.Length == 0 ? null : JsonHelper.ToArray(json, static item => item.ToInt(1));

    /// <summary>Begins the next challenge. The count of wins goes on.</summary>
    public void New(int totalSeconds, int[]? sublevels)
        => (Sublevels, CurrentLevel, NextLevel, Flags, EndTime) = (sublevels, 1, 1, 0, TimeHelper.GetNextDateTime(totalSeconds));

    public override bool IsDefault() => _sublevels is null && _endTime is null;

    public override void SetDefault() => Deserialize("");

    /// <summary>Empty for a challenge without levels, whatever else it holds.</summary>
    public override string Serialize()
    {
        if (_sublevels is null)
            return "";
        var values = KeyValueList.Shared;
        values.Add("a", JsonHelper.Join(_sublevels));
        values.Add("b", _currentLevel);
        values.Add("c", _nextLevel);
        values.Add("d", _flags);
        values.CheckAdd("e", _endTime);
        values.Add("f", _winCount);
        return values.Serialize();
    }

    public override void Deserialize(string json)
    {
        var values = KeyValueList.Deserialize(json);
        Sublevels = JsonHelper.SplitArray(values.GetString("a"));
        CurrentLevel = values.GetInt("b", 1);
        NextLevel = values.GetInt("c", 1);
        Flags = values.GetInt("d");
        EndTime = values.GetDateTime("e");
        WinCount = values.GetInt("f");
    }

    public override bool IsEquals(string json)
    {
        var other = new ChallengeSaveData();
        other.Deserialize(json);
        return _sublevels.AsSpan().SequenceEqual(other._sublevels)
            && (_currentLevel, _nextLevel, _flags, _endTime, _winCount)
                == (other._currentLevel, other._nextLevel, other._flags, other._endTime, other._winCount);
    }

    public override string ToString()
    {
        List<string> parts = [];
        if (_sublevels is not null)
            parts.Add($"sublevels:{_sublevels.ToString2()}");
        parts.Add($"currentLevel:{_currentLevel}");
        parts.Add($"nextLevel:{_nextLevel}");
        if (_flags != 0)
            parts.Add($"flags:{FlagHelper.GetFlagsString<ChallengeFlags>(_flags)}");
        if (_endTime is not null)
            parts.Add($"endTime:{_endTime.ToString2()}");
        parts.Add($"winCount:{_winCount}");
        return parts.ToString2();
    }
}
