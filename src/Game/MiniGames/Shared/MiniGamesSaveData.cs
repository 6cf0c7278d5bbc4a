using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril.MiniGames.UnblockCar;

namespace Nimbril.MiniGames;

/// <summary>The rotation of the mini games as the older saved game keeps it: an order of games, and one of levels for each.</summary>
public sealed class MiniGamesSaveData : SaveData
{
    private readonly OrderedDictionary<MiniGameType, MiniGameSaveData> _miniGameSaveDatas = [];
    private int[]? _miniGameIds;
    private int _currentMiniGameIndex;
    private DateTime? _endTime;

    public int[]? MiniGameIds { get => _miniGameIds; set => Set(ref _miniGameIds, value); }
    public int CurrentMiniGameIndex { get => _currentMiniGameIndex; set => Set(ref _currentMiniGameIndex, value); }
    public DateTime? EndTime { get => _endTime; set => Set(ref _endTime, value); }

    /// <summary>Reading it begins the rotation.</summary>
    public MiniGameType CurrentMiniGameType
    {
        get
        {
            if (_miniGameIds is null)
                NextMiniGame();
            return (MiniGameType)_miniGameIds.ForceGet(_currentMiniGameIndex);
        }
    }

    /// <summary>Games that have no levels here lose their turn. Null when none has any.</summary>
    public MiniGameSaveData? CurrentMiniGameSaveData
    {
        get
        {
            if ((GetOrAddMiniGameSaveData(CurrentMiniGameType) ?? MoveToGameWithLevels(_currentMiniGameIndex + 1)) is { } found)
                return found;
            _miniGameIds.Swap(makeFirstDifferenceLast: true);
            OnChanged();
            return MoveToGameWithLevels(0);
        }
    }

    public MiniGameSaveData? GetMiniGameSaveData(MiniGameType type) => _miniGameSaveDatas.GetValueOrDefault(type);

    public MiniGameSaveData? GetOrAddMiniGameSaveData(MiniGameType type)
    {
        if (!_miniGameSaveDatas.ContainsKey(type) && type is MiniGameType.UnblockCar or MiniGameType.MatchThree)
            Add(type, new MiniGameSaveData(
                type == MiniGameType.UnblockCar ? UnblockCarController.TotalLevel : MatchThree.Config.TotalLevel));
        return GetMiniGameSaveData(type);
    }

    public void GetCurrentMiniGame(out MiniGameType miniGameType, out int level)
    {
        level = CurrentMiniGameSaveData?.CurrentLevel ?? 1;
        miniGameType = CurrentMiniGameType;
    }

    public void NextMiniGame()
    {
        if (_miniGameIds is null)
        {
            (_miniGameIds, _currentMiniGameIndex) = ([(int)MiniGameType.UnblockCar], 0);
        }
        else
        {
            (_miniGameIds, _currentMiniGameIndex) = MiniGameSaveData.Advance(_miniGameIds, _currentMiniGameIndex);
            GetMiniGameSaveData(CurrentMiniGameType)?.NextLevel();
        }
        OnChanged();
    }

    public void NextLevel() => CurrentMiniGameSaveData?.NextLevel();

    public override bool IsDefault() => _miniGameIds is null;

    public override void SetDefault() => Deserialize("");

    public override string Serialize()
    {
        var values = KeyValueList.Shared;
        values.CheckAdd("a", JsonHelper.Join(_miniGameIds));
        values.CheckAdd("b", Math.Max(0, _currentMiniGameIndex));
        foreach (var (type, levels) in _miniGameSaveDatas)
            values.Add(GetKey(type), levels.Serialize());
        values.CheckAdd("c", _endTime);
        return values.Serialize();
    }

    public override void Deserialize(string json)
    {
        var values = KeyValueList.Deserialize(json);
        MiniGameIds = JsonHelper.SplitArray(values.GetString("a"));
        CurrentMiniGameIndex = values.GetInt("b");
        for (MiniGameType type = 0; (int)type < Enums.MiniGameTypeCount; type++)
            Read(type, values.GetString(GetKey(type)));
        EndTime = values.GetDateTime("c");
    }

    public override bool IsEquals(string json)
    {
        var other = new MiniGamesSaveData();
        other.Deserialize(json);
        return _miniGameIds.AsSpan().SequenceEqual(other._miniGameIds)
            && (_currentMiniGameIndex, _endTime, _miniGameSaveDatas.Count)
                == (other._currentMiniGameIndex, other._endTime, other._miniGameSaveDatas.Count)
            && _miniGameSaveDatas.All(pair => other.GetMiniGameSaveData(pair.Key)?.IsEquals(pair.Value) == true);
    }

    public override string ToString()
    {
        List<string> parts = [.. _miniGameSaveDatas.Select(static pair => $"{pair.Key}:{pair.Value}")];
        if (_miniGameIds is not null)
            parts.Insert(0, $"miniGameIds:{_miniGameIds.ToString(_currentMiniGameIndex)}");
        if (_endTime is not null)
            parts.Add($"endTime:{_endTime.ToString2()}");
        return parts.ToString2();
    }

    private static string GetKey(MiniGameType type) => JsonHelper.Serialize((int)type);

    private void Read(MiniGameType type, string json)
    {
        if (json.Length == 0)
        {
            if (_miniGameSaveDatas.Remove(type))
                OnChanged();
        }
        else if (GetMiniGameSaveData(type) is { } levels)
        {
            levels.Deserialize(json);
        }
        else
        {
            Add(type, new MiniGameSaveData(json));
        }
    }

    private void Add(MiniGameType type, MiniGameSaveData levels)
    {
        levels.ChangedCallback = OnChanged;
        _miniGameSaveDatas.Add(type, levels);
        OnChanged();
    }

    private MiniGameSaveData? MoveToGameWithLevels(int from)
    {
        for (var index = Math.Max(0, from); index < _miniGameIds!.Length; index++)
        {
            if (GetOrAddMiniGameSaveData((MiniGameType)_miniGameIds[index]) is not { } levels)
                continue;
            CurrentMiniGameIndex = index;
            return levels;
        }
        return null;
    }
}
