using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>The exchange with the game server's copy.</content>
public static partial class UserData
{
    private const float FirstPause = 5;
    private const float LongestPause = 300;

    private static readonly PerGame<SyncPause> _pause = new(() => new SyncPause());
    private static readonly PerGame<bool> _hasNews = new();

    /// <summary>The smallest weight of changes that is worth a request.</summary>
    public static int CloudMinDirtyPoints => 1;

    public static CloudController CloudController => CloudHelper2.CloudController;

    /// <summary>The last merge has changed something here.</summary>
    public static bool HasNews => _hasNews.Value;

    private static bool HasUnsavedChanges => Array.Exists(GroupDataControllers, static group => group.DirtyPoints > 0);

    /// <summary>Once a frame: every change is in the file a frame later, and on the server as soon as that answers.</summary>
    public static void Update()
    {
        if (!IsLoaded || _isInitializing.Value)
            return;
        GroupSaver.Current.Update(GroupDataControllers);
        // A merge that met unsaved changes would have to wait for the disk. If that takes nothing, the server's copy is all there is.
        if (TimeHelper.CurrentTime >= _pause.Value.End && (!HasUnsavedChanges || GroupSaver.Current.IsRefused))
            SyncChangedGroups(null);
    }

    /// <summary>
    /// Merges what has changed now, without waiting for a pause to end. When the server's copy is busy the callback comes
    /// at once, and the changes go with the next merge.
    /// </summary>
    public static void ForceSyncCloud(Action<SyncResult>? callback = null)
    {
        if (!SyncChangedGroups(result => callback?.Invoke(result.ToSyncResult())))
            callback?.Invoke(SyncResult.None);
    }

    private static bool SyncChangedGroups(Action<SyncCloudResult>? callback)
    {
        var cloud = CloudController;
        if (!cloud.Ready || !CurrentPlayer.HasAccount)
            return false;
        var flags = GroupFlags.None;
        foreach (var group in GroupDataControllers)
        {
            if (group.CloudDirtyPoints > 0)
                flags |= group.GroupFlag;
        }
        if (flags == GroupFlags.None)
            return false;
        SyncCloud(cloud, flags, callback);
        return true;
    }

    /// <summary>
    /// Merges the groups with the server's copy, and sends what that changed there. Not while that copy is another player's.
    /// </summary>
    public static void SyncCloud(CloudController cloud, GroupFlags groupFlags, Action<SyncCloudResult>? callback)
    {
        if (CurrentPlayer.HasAccount)
            Merge(cloud, groupFlags, callback);
        else
            callback?.Invoke(SyncCloudResult.NotReady);
    }

    private static void Merge(CloudController cloud, GroupFlags groupFlags, Action<SyncCloudResult>? callback)
    {
        var groups = GroupDataControllers.Where(group => groupFlags.Contains(group.GroupFlag)).ToArray();
        var points = Array.ConvertAll(groups, group => group.CloudDirtyPoints);
        foreach (var group in groups)
            group.CloudDirtyPoints = 0;

        var users = (UserID, cloud.UserID);
        cloud.Load(groupFlags, loaded =>
        {
            // Another player may have come meanwhile, who must not get these values. Of a file that can't be read they are not real.
            if (users != (UserID, cloud.UserID) || IsUnreadable)
                Finish(SyncCloudResult.NotReady);
            else if (!loaded.IsSuccess())
                Finish(loaded.ToSyncCloudResult());
            else if (!CheckVersion(cloud, groups))
                Finish(SyncCloudResult.RequireUpdateVersion);
            else
            {
                MergeGroups(cloud, groups);
                cloud.Save(saved => Finish(saved.ToSyncCloudResult()), CloudMinDirtyPoints);
            }
        });

        void Finish(SyncCloudResult result)
        {
            var isDone = result is SyncCloudResult.Success or SyncCloudResult.None;
            for (var i = 0; i < groups.Length; i++)
            {
                if (isDone)
                    groups[i].OnArrived();
                // What did not arrive has to go again.
                else
                    groups[i].CloudDirtyPoints += Math.Max(1, points[i]);
            }
            _pause.Value.Set(isDone);
            callback?.Invoke(result);
        }
    }

    /// <summary>What the server learns must be in the files, or the next start would know less than the server.</summary>
    private static void MergeGroups(CloudController cloud, GroupDataController[] groups)
    {
        var mustSave = HasUnsavedChanges;
        var changeCount = groups.Sum(static group => group.ChangeCount);
        foreach (var group in groups)
            group.SyncCloud(cloud);
        _hasNews.Value = groups.Sum(static group => group.ChangeCount) > changeCount;
        if (mustSave)
            SaveLocal();
    }

    /// <summary>Takes the server's values in the place of this device's. They count as known then, even if there are none.</summary>
    public static void ReadCloud(CloudController cloud, Action<ReadCloudResult> callback)
        => cloud.Load(GroupFlags.All, loaded =>
        {
            if (!loaded.IsSuccess())
            {
                callback(loaded.ToReadCloudResult());
                return;
            }
            if (!CheckVersion(cloud, GroupDataControllers))
            {
                callback(ReadCloudResult.RequireUpdateVersion);
                return;
            }
            foreach (var group in GroupDataControllers)
                group.ReadCloud(cloud);
            callback(ReadCloudResult.Success);
        });

    /// <summary>False when a newer game wrote the server's copy: then nothing may be read from it, nor written.</summary>
    private static bool CheckVersion(CloudController cloud, GroupDataController[] groups)
    {
        var requiredVersion = cloud.GetInt(Keys2.RequiredVersion);
        if (requiredVersion > CurrentVersion)
            return false;
        if (requiredVersion < RequiredVersion)
            cloud.SetInt(Keys2.RequiredVersion, RequiredVersion);
        if (cloud.GetInt(Keys2.CurrentVersion) < CurrentVersion)
        {
            foreach (var group in groups)
                group.UpgradeDataToCurrentVersion(cloud);
            cloud.SetInt(Keys2.CurrentVersion, CurrentVersion);
        }
        return true;
    }

    /// <summary>After a failure the next merge waits, longer each time.</summary>
    private sealed class SyncPause
    {
        private float _length = FirstPause;

        public float End { get; private set; }

        public void Set(bool isDone)
        {
            End = isDone ? 0 : TimeHelper.CurrentTime + _length;
            _length = isDone ? FirstPause : Math.Min(LongestPause, 2 * _length);
        }
    }
}
