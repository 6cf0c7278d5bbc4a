using System;

namespace Nimbril;

/// <summary>Opens something for a while, this many times a day, each this many minutes after the last began.</summary>
public sealed class CountNextTime2 : SaveData
{
    private int _max = 1;
    private int _nextMinutes = 60;
    private int _endMinutes = 30;
    private int _count;
    private DateTime? _nextTime;
    private DateTime? _endTime;

    public int Count => _count;

    public DateTime? EndTime => _endTime;

    /// <summary>Set when it opened for the first time of a day.</summary>
    public bool IsNew { get; set; }

    /// <summary>The limits come from the game's settings and are not stored.</summary>
    public void Construct(int max, int nextMinutes, int endMinutes) => (_max, _nextMinutes, _endMinutes) = (max, nextMinutes, endMinutes);

    private DateTime? NextTime => _nextTime.WithinWait(60L * _nextMinutes, isGameTime: true);

    /// <summary>Whether a day has begun since the last wait ended.</summary>
    public bool CheckNew() => NextTime is not { } last || TimeHelper.Now.IsDayGreaterThan(last);

    public void SetNext(int count, DateTime time)
    {
        _count = count;
        _endTime = time.AddMinutes(_endMinutes);
        _nextTime = time.AddMinutes(_nextMinutes);
        OnChanged();
    }

    /// <summary>Whether it is open. Asking opens it when its time has come.</summary>
    public bool IsActive()
    {
        var now = TimeHelper.Now;
        if (CheckNew())
        {
            IsNew = true;
            SetNext(0, now);
            return true;
        }
        if (_count >= _max)
            return false;
        if (now < _endTime)
            return true;
        if (now < _nextTime)
            return false;
        if (_endTime is null)
        {
            _endTime = now.AddMinutes(_endMinutes);
            return true;
        }
        SetNext(_count + 1, now);
        return _count < _max;
    }

    /// <param name="endTime">When it closes; null if it is closed.</param>
    public bool IsActive(out DateTime? endTime)
    {
        var isActive = IsActive();
        endTime = isActive ? _endTime : null;
        return isActive;
    }

    /// <summary>Closes it and counts a use.</summary>
    public void Next()
    {
        if (_count >= _max)
            return;
        var nextTime = TimeHelper.Now.AddMinutes(_nextMinutes);
        _count = NextTime is { } last && nextTime.IsDayGreaterThan(last) ? 0 : _count + 1;
        (_nextTime, _endTime) = (nextTime, null);
        OnChanged();
    }

    /// <summary>Not again today. That is stored with the next change.</summary>
    public void Stop() => _count = _max;

    public override bool IsDefault() => _count == 0 && _nextTime is null && _endTime is null;

    public override void SetDefault() => (_count, _nextTime, _endTime) = (0, null, null);

    public override string Serialize() => (_nextTime, _endTime) switch
    {
        (null, null) => $"{_count}",
        (_, null) => $"{_count}_{_nextTime.ToSaveString()}",
        _ => $"{_count}_{_nextTime.ToSaveString()}_{_endTime.ToSaveString()}",
    };

    public override void Deserialize(string json) => (_count, _nextTime, _endTime) = Read(json);

    public override bool IsEquals(string json) => (_count, _nextTime, _endTime) == Read(json);

    private static (int Count, DateTime? NextTime, DateTime? EndTime) Read(string json)
    {
        JsonHelper.Split(json, '_', out string count, out var nextTime, out var endTime);
        return (count.ToInt(), nextTime.ToStoredDateTime(), endTime.ToStoredDateTime());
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
        (_count, _nextTime, _endTime) = cloud;
        OnChanged();
    }
}
