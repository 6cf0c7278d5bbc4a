using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>The group and the server's copy of it.</content>
public abstract partial class GroupDataController
{
    private DateTime? _lastGlobalTime;
    private DateTime? _lastLocalTime;

    /// <summary>
    /// The stamps that the file had, until the first merge. That may come after a save, which makes no value newer that was not changed.
    /// </summary>
    private (DateTime? Global, DateTime? Local)? _loadedTimes;

    /// <summary>What the server had of each value before the last merge, and what it has if the upload arrived.</summary>
    private readonly Dictionary<DataController2, (string Before, string After)> _knownTexts = [];

    /// <summary>The server's stamp before the last merge. While it stands, the upload has not arrived.</summary>
    private string? _cloudTimeBefore;

    /// <summary>Where only the later value can remain, the server's will.</summary>
    internal void ForgetTimes() => (_lastGlobalTime, _lastLocalTime, _loadedTimes) = (null, null, null);

    /// <summary>Takes the server's values.</summary>
    public void ReadCloud(CloudController cloud)
    {
        foreach (var controller in _dataControllers)
        {
            if (controller.Local)
                continue;
            controller.ReadCloud(cloud);
            var text = GetText(controller, cloud);
            _knownTexts[controller] = (text, text);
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
        var isLater = _IsLocalLater(cloud);
        var wasLater = _loadedTimes is var (global, local) ? IsLater(global, local, cloud) : isLater;
        _loadedTimes = null;
        var cloudTime = cloud.GetString(KeyLastLocalTime);
        var isUploadMissing = cloudTime == _cloudTimeBefore;
        _cloudTimeBefore = cloudTime;
        var dirtyPoints = cloud.DirtyPoints;
        foreach (var controller in _dataControllers)
        {
            SyncFuncs2.LocalLater = controller.WasChanged ? isLater : wasLater;
            if (!controller.Local)
                Merge(controller, cloud, isUploadMissing);
        }
        if (cloud.DirtyPoints > dirtyPoints)
            SetLastTime(cloud);
    }

    /// <summary>
    /// The rule of a value settles what two devices have done to it. One that only this device has changed since the last merge
    /// is taken as it is: else the server's echo would undo a flag that was cleared, or a change after the clock was set back.
    /// </summary>
    private void Merge(DataController2 controller, CloudController cloud, bool isUploadMissing)
    {
        var text = GetText(controller, cloud);
        var isOnlyOurs = controller.WasChanged && _knownTexts.TryGetValue(controller, out var known)
            && (text == known.After || (isUploadMissing && text == known.Before));
        if (isOnlyOurs && controller is not SharedIntController)
            controller.WriteCloud(cloud);
        controller.SyncCloud(cloud);
        _knownTexts[controller] = (text, GetText(controller, cloud));
    }

    private static string GetText(DataController2 controller, CloudController cloud)
    {
        var keys = new List<string>();
        controller.AddKeys(keys);
        return string.Join('\n', keys.Where(cloud.HasKey).Select(key => $"{key}:{cloud.GetString(key)}"));
    }

    public void SetLastTime(CloudController cloud)
    {
        cloud.SetDateTime(KeyLastGlobalTime, TimeHelper.GlobalDateTimeByStart);
        cloud.SetDateTime(KeyLastLocalTime, TimeHelper.CurrentDateTime);
    }

    /// <summary>By the network's time if both sides know it, else by their devices' clocks. At the same time it is this one.</summary>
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
