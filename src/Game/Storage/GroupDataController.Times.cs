using System;

namespace Nimbril;

/// <content>
/// When each value was last changed. The server keeps that beside the values, by its own clock; the file has the changes that the
/// server hasn't got yet, by the device's.
/// </content>
public abstract partial class GroupDataController
{
    /// <summary>Counts, stars and scores need no time: merged, they lose nothing, whichever side is later.</summary>
    private KeyedController[] _timedValues = [];

    /// <summary>The server's times at the last merge; null before the first.</summary>
    private KeyValueList? _times;

    /// <summary>What the server's times are if the last upload arrived.</summary>
    private KeyValueList? _sentTimes;

    private string TimesKey => GroupKey + ".times";

    private string ChangesKey => GroupKey + ".changes";

    /// <summary>As before the first merge: the server's values remain where this device has changed nothing.</summary>
    internal void ForgetServer()
    {
        (_lastGlobalTime, _lastLocalTime) = (null, null);
        SetTimes(null);
    }

    /// <summary>Where only the later value can remain, the server's will.</summary>
    internal void ForgetTimes()
    {
        ForgetServer();
        foreach (var value in _timedValues)
            value.ChangedAt = 0;
    }

    /// <summary>Never earlier than the change before it, or other devices would take it for an old one.</summary>
    private void SetTime(KeyValueList times, KeyedController value, long changedAt, CloudController cloud)
    {
        var last = Math.Max(times.GetLong(value.Key), _times?.GetLong(value.Key) ?? 0);
        times.SetLong(value.Key, Math.Max(ToServerTime(changedAt, cloud), last + 1));
    }

    /// <summary>The device's clock may be hours off, and may have been put back since.</summary>
    private static long ToServerTime(long time, CloudController cloud)
        => Math.Min(time, DataController2.Now) + (long)cloud.ClockLead.TotalSeconds;

    private static long ToDeviceTime(long time, CloudController cloud) => time - (long)cloud.ClockLead.TotalSeconds;

    /// <summary>When anything was last changed; 0 when nobody knows.</summary>
    private static long GetLast(KeyValueList? times)
    {
        var last = 0L;
        times?.BrowseKeyValues((_, time) => last = Math.Max(last, time.ToLong()));
        return last;
    }

    private KeyValueList GetTimes(CloudController cloud) => KeyValueList.Deserialize(cloud.GetString(TimesKey));

    private void SetTimes(KeyValueList? times) => (_times, _sentTimes) = (times, null);

    /// <summary>The server has got what the last merge gave it.</summary>
    internal void OnArrived()
    {
        foreach (var controller in _dataControllers)
            controller.OnArrived();
        SetTimes(_sentTimes ?? _times);
        WriteTimes();
        SaveLocalDictionary();
    }

    private void ReadTimes()
    {
        SetTimes(_localDict.HasKey(TimesKey) ? KeyValueList.Deserialize(_localDict.GetString(TimesKey)) : null);
        var changes = KeyValueList.Deserialize(_localDict.GetString(ChangesKey));
        foreach (var value in _timedValues)
            value.ChangedAt = changes.GetLong(value.Key);
    }

    private void WriteTimes()
    {
        if (_times is not null)
            _localDict.SetString(TimesKey, _times.Serialize());
        var changes = new KeyValueList();
        foreach (var value in _timedValues)
        {
            if (value.ChangedAt > 0)
                changes.Add(value.Key, $"{value.ChangedAt}");
        }
        _localDict.SetString(ChangesKey, changes.Serialize());
    }
}
