using System;

namespace Nimbril;

/// <summary>Limits how often something can be used: this many times a day, each this many minutes after the last.</summary>
public sealed class CountNextTime : SaveData
{
    private int _max = 1;
    private int _nextMinutes = 60;
    private int _count;
    private DateTime? _nextTime;

    public int Count => _count;

    public DateTime? NextTime
    {
        get => _nextTime.WithinWait(60L * _nextMinutes, isGameTime: true);
        set => Set(ref _nextTime, value);
    }

    /// <summary>The limits come from the game's settings and are not stored.</summary>
    public void Construct(int max, int nextMinutes) => (_max, _nextMinutes) = (max, nextMinutes);

    public bool IsActive() => IsActive(out _);

    /// <param name="nextTime">When it can be used again; null if it can now.</param>
    public bool IsActive(out DateTime? nextTime)
    {
        var now = TimeHelper.Now;
        if (_count < _max)
            nextTime = NextTime > now ? NextTime : null;
        else
            nextTime = _max > 0 && NextTime is { } last && now.IsDayGreaterThan(last) ? null : now.GetNextDayMonthYear();
        return nextTime is null;
    }

    /// <summary>Counts a use, for the day on which the wait after it ends.</summary>
    public void Next()
    {
        var nextTime = TimeHelper.Now.AddMinutes(_nextMinutes);
        _count = NextTime is { } last && nextTime.IsDayGreaterThan(last) ? 1 : _count + 1;
        _nextTime = nextTime;
        OnChanged();
    }

    public override bool IsDefault() => _count == 0 && _nextTime is null;

    public override void SetDefault() => (_count, _nextTime) = (0, null);

    public override string Serialize() => _nextTime is null ? $"{_count}" : $"{_count}_{_nextTime.ToSaveString()}";

    public override void Deserialize(string json) => (_count, _nextTime) = Read(json);

    public override bool IsEquals(string json) => (_count, _nextTime) == Read(json);

    private static (int Count, DateTime? NextTime) Read(string json)
    {
        JsonHelper.Split(json, '_', out string count, out var nextTime);
        return (count.ToInt(), nextTime.ToStoredDateTime());
    }

    /// <summary>The copy that was used later wins.</summary>
    public override void SyncCloud(string cloudJson, out bool isLocalChanged, out bool isChangeCloud)
    {
        var cloud = Read(cloudJson);
        var order = _nextTime.Compare(cloud.NextTime);
        if (order == 0)
            order = _count.CompareTo(cloud.Count);
        (isLocalChanged, isChangeCloud) = (order < 0, order > 0);
        if (!isLocalChanged)
            return;
        (_count, _nextTime) = cloud;
        OnChanged();
    }
}
