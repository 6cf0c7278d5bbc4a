using System;

namespace Nimbril;

/// <content>The group and the server's copy of it.</content>
public abstract partial class GroupDataController
{
    private DateTime? _lastGlobalTime;
    private DateTime? _lastLocalTime;

    /// <summary>Where only the later value can remain, the server's will.</summary>
    internal void ForgetTimes() => (_lastGlobalTime, _lastLocalTime) = (null, null);

    /// <summary>Takes the server's values.</summary>
    public void ReadCloud(CloudController cloud)
    {
        foreach (var controller in _dataControllers)
        {
            if (!controller.Local)
                controller.ReadCloud(cloud);
        }
    }

    /// <summary>Gives the server all values.</summary>
    public void WriteCloud(CloudController cloud)
    {
        foreach (var controller in _dataControllers)
        {
            if (!controller.Local)
                controller.WriteCloud(cloud);
        }
        SetLastTime(cloud);
    }

    /// <summary>Merges value by value. Whoever reads <see cref="SyncFuncs2.LocalLater"/> learns here which side is later.</summary>
    public void SyncCloud(CloudController cloud)
    {
        SyncFuncs2.LocalLater = _IsLocalLater(cloud);
        var dirtyPoints = cloud.DirtyPoints;
        foreach (var controller in _dataControllers)
        {
            if (!controller.Local)
                controller.SyncCloud(cloud);
        }
        if (cloud.DirtyPoints > dirtyPoints)
            SetLastTime(cloud);
    }

    public void SetLastTime(CloudController cloud)
    {
        cloud.SetDateTime(KeyLastGlobalTime, TimeHelper.GlobalDateTimeByStart);
        cloud.SetDateTime(KeyLastLocalTime, TimeHelper.CurrentDateTime);
    }

    /// <summary>By the network's time if both sides know it, else by their devices' clocks. At the same time it is this one.</summary>
    public bool _IsLocalLater(CloudController cloud)
    {
        var cloudGlobalTime = cloud.GetDateTime(KeyLastGlobalTime);
        var cloudLocalTime = cloud.GetDateTime(KeyLastLocalTime);
        if (_lastGlobalTime is not null && cloudGlobalTime is not null)
            return _lastGlobalTime >= cloudGlobalTime;
        if (_lastLocalTime is not null && cloudLocalTime is not null)
            return _lastLocalTime >= cloudLocalTime;
        if (_lastGlobalTime is not null || cloudGlobalTime is not null)
            return _lastGlobalTime is not null;
        return _lastLocalTime is not null || cloudLocalTime is null;
    }
}
