using System;
using System.Linq;

namespace Nimbril;

/// <content>
/// The group and the server's copy of it. Beside the values the server keeps when each was last changed, by its own clock. So it shows
/// which side has changed a value since the last merge: if only one has, its value stands, whatever the devices' clocks say. If both
/// have, the value's own rule decides, and where only one can remain, the later.
/// </content>
public abstract partial class GroupDataController
{
    private DateTime? _lastGlobalTime;
    private DateTime? _lastLocalTime;

    /// <summary>Takes the server's values.</summary>
    public void ReadCloud(CloudController cloud)
    {
        foreach (var controller in _dataControllers)
        {
            if (!controller.Local)
                controller.ReadCloud(cloud);
        }
        ForgetTimes();
        SetTimes(GetTimes(cloud));
    }

    /// <summary>Gives the server all values.</summary>
    public void WriteCloud(CloudController cloud)
    {
        foreach (var controller in _dataControllers)
        {
            if (!controller.Local)
                controller.WriteCloud(cloud);
        }
        var times = GetTimes(cloud);
        foreach (var value in _timedValues)
            SetTime(times, value, DataController2.Now, cloud);
        SetLastTime(cloud);
        cloud.SetString(TimesKey, times.Serialize());
    }

    /// <summary>Merges value by value. Whoever reads <see cref="SyncFuncs2.LocalLater"/> learns here which side is later.</summary>
    public void SyncCloud(CloudController cloud)
    {
        var times = GetTimes(cloud);
        var dirtyPoints = cloud.DirtyPoints;
        // The counts have no times. For them this side is later when the server's copy is an older one than it was at the last merge.
        SyncFuncs2.LocalLater = GetLast(times) is > 0 and var last && last < GetLast(_times);
        foreach (var controller in _dataControllers.Except(_timedValues))
        {
            if (!controller.Local)
                controller.SyncCloud(cloud);
        }
        foreach (var value in _timedValues)
            Merge(value, cloud, times);
        SetTimes(GetTimes(cloud));
        _sentTimes = times;
        if (cloud.DirtyPoints > dirtyPoints || times.Serialize() != cloud.GetString(TimesKey))
        {
            SetLastTime(cloud);
            cloud.SetString(TimesKey, times.Serialize());
        }
    }

    private void Merge(KeyedController value, CloudController cloud, KeyValueList times)
    {
        var text = cloud.GetString(value.Key, null);
        var changedAt = value.ChangedAt;
        var time = times.GetLong(value.Key);
        var known = _times?.GetLong(value.Key) ?? 0;
        // Only this device has changed the value, and its rule might undo that. A rule that keeps both sides doesn't; it also keeps what
        // the times don't show: uploads that overlapped, and those of an older version.
        if (changedAt > 0 && !value.IsMergedWhole && _times is not null
            && (text is null || (cloud.HasKey(TimesKey) && (time <= known || time == _sentTimes?.GetLong(value.Key)))))
        {
            value.WriteCloud(cloud);
        }
        SyncFuncs2.LocalLater = IsLocalLater(value, changedAt, time, cloud);
        value.SyncCloud(cloud);

        // A change that ends at what the server has counts too: another device may still bring an older one.
        var isNews = changedAt > 0 && !value.IsMergedWhole && cloud.HasKey(TimesKey) && ToServerTime(changedAt, cloud) > time;
        if (cloud.GetString(value.Key, null) == text && !isNews)
        {
            value.ChangedAt = 0;
            return;
        }
        if (changedAt == 0)
        {
            // What an overlapping upload has replaced comes back, but is no newer than it was.
            changedAt = time < known ? ToDeviceTime(known, cloud) : DataController2.Now;
        }
        value.ChangedAt = changedAt;
        value.OnSent();
        SetTime(times, value, changedAt, cloud);
    }

    /// <param name="time">When the server's value was changed; 0 when nobody knows.</param>
    private bool IsLocalLater(KeyedController value, long changedAt, long time, CloudController cloud)
    {
        if (changedAt > 0)
        {
            if (!cloud.HasKey(value.Key))
                return true;
            return time > 0 ? ToServerTime(changedAt, cloud) >= time
                : IsLater(null, new DateTime(changedAt * TimeSpan.TicksPerSecond, DateTimeKind.Utc).ToLocalTime(), cloud);
        }
        if (_times is null)
            return _IsLocalLater(cloud);
        // Unchanged here, so the server's remains; unless that has lost it, or a request came so late that it brought back an old one.
        return !cloud.HasKey(value.Key) || (cloud.HasKey(TimesKey) && time < _times.GetLong(value.Key));
    }

    public void SetLastTime(CloudController cloud)
    {
        cloud.SetDateTime(KeyLastGlobalTime, TimeHelper.GlobalDateTimeByStart);
        cloud.SetDateTime(KeyLastLocalTime, TimeHelper.CurrentDateTime);
    }

    /// <summary>
    /// Where nobody knows when a value was changed, the whole copies are compared: by the network's time if both sides know it,
    /// else by their devices' clocks. At the same time it is this one.
    /// </summary>
    public bool _IsLocalLater(CloudController cloud) => IsLater(_lastGlobalTime, _lastLocalTime, cloud);

    private bool IsLater(DateTime? globalTime, DateTime? localTime, CloudController cloud)
    {
        var cloudGlobalTime = cloud.GetDateTime(KeyLastGlobalTime);
        var cloudLocalTime = cloud.GetDateTime(KeyLastLocalTime);
        if (globalTime is not null && cloudGlobalTime is not null)
            return globalTime >= cloudGlobalTime;
        if (localTime is not null && cloudLocalTime is not null)
            return localTime >= cloudLocalTime;
        if (globalTime is not null || cloudGlobalTime is not null)
            return globalTime is not null;
        return localTime is not null || cloudLocalTime is null;
    }
}
