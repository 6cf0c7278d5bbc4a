using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <content>Whose values these are, and the folder in which they lie.</content>
public static partial class UserData
{
    private const string RootFolder = "UserDatas/";
    private const string DefaultFolder = RootFolder + "Default";
    private const string HasAvatarKey = "raid";

    /// <summary>The first merge is under way. A save now would make this device the later side, although nobody has played yet.</summary>
    private static readonly PerGame<bool> _isInitializing = new();

    /// <summary>Empty for a player whom the server does not know. Setting it changes the folder, not the values.</summary>
    public static string UserID
    {
        get => CurrentPlayer.ID;
        set
        {
            CurrentPlayer.ID = value;
            foreach (var group in GroupDataControllers)
                group.FolderName = GetFolderName(value);
        }
    }

    /// <summary>The values belong to a player of this device. Before, and between two players, nothing is saved.</summary>
    private static bool IsLoaded => GroupDataControllers is [{ FolderName.Length: > 0 }, ..];

    /// <summary>The saved game is there but could not be read: the values may be old or new ones, and nothing is saved.</summary>
    public static bool IsUnreadable => Preferences.IsUnreadable || (IsLoaded && GroupDataControllers[0].IsUnreadable);

    public static string GetFolderName(string? userID) => string.IsNullOrEmpty(userID) ? DefaultFolder : RootFolder + userID;

    /// <summary>
    /// Loads the player whom the server has logged in, or without one the last player of this device. The callback comes
    /// when the values can be used, whatever the result.
    /// </summary>
    public static void Init(string? cloudUserID, Action<SyncCloudResult>? callback = null)
    {
        LazyInit();
        _isInitializing.Value = true;
        Load(cloudUserID, result =>
        {
            _isInitializing.Value = false;
            callback?.Invoke(result);
        });
    }

    private static void Load(string? cloudUserID, Action<SyncCloudResult> callback)
    {
        var homelessID = CurrentPlayer.HomelessID;
        if (!FileHelper.IsPlainName(cloudUserID))
        {
            LoadLocal(CurrentPlayer.LastID, createIfNotExists: true);
            // Should the login come later, all is merged then.
            foreach (var group in GroupDataControllers)
                group.CloudDirtyPoints++;
            callback(SyncCloudResult.None);
        }
        else if (homelessID.Length == 0 && LoadLocal(cloudUserID, createIfNotExists: false))
        {
            var maxLevel = MaxLevel;
            SyncCloud(CloudController, GroupFlags.All, result =>
            {
                // The player has come further elsewhere, or this device's file was damaged.
                if (MaxLevel > maxLevel)
                    CurrentLevel = MaxLevel;
                callback(result);
            });
        }
        else if (FileHelper.ExistsFolder(GetFolderName(homelessID)))
        {
            Adopt(homelessID, cloudUserID, callback);
        }
        else
        {
            LeaveFolder();
            ReadCloud(CloudController, result =>
            {
                if (result.IsSuccess())
                    MoveInto(cloudUserID);
                else
                    LoadDefaultLocal();
                callback(result.ToSyncCloudResult());
            });
        }
    }

    /// <summary>
    /// What was played before the first login goes into the account, once. Where only one value can remain, the account's does, unless
    /// the guest has changed it since. Of a player who comes from another account it is the later.
    /// </summary>
    private static void Adopt(string homelessID, string userID, Action<SyncCloudResult> callback)
    {
        LoadLocal(homelessID, createIfNotExists: true);
        if (IsUnreadable)
        {
            callback(SyncCloudResult.None);
            return;
        }
        if (homelessID.Length == 0)
        {
            foreach (var group in GroupDataControllers)
                group.ForgetServer();
        }
        Merge(CloudController, GroupFlags.All, result =>
        {
            if (result is SyncCloudResult.Success or SyncCloudResult.None && MoveInto(userID))
                FileHelper.DeleteDirectory(GetFolderName(homelessID));
            callback(result);
        });
    }

    /// <summary>The name and the like that a new guest is given are no changes of his.</summary>
    internal static void BeginGuest()
    {
        foreach (var group in GroupDataControllers)
            group.ForgetTimes();
    }

    /// <summary>
    /// Puts the values in memory into the player's new folder; false when the disk refuses. A start after a kill must look for him there,
    /// so the preferences don't wait.
    /// </summary>
    private static bool MoveInto(string userID)
    {
        UserID = userID;
        FillDeviceValues();
        OnLoadLocalFinished();
        return ForceSaveLocal() && Preferences.Save();
    }

    /// <summary>What the server does not keep would be missing on a new device.</summary>
    private static void FillDeviceValues()
    {
        CurrentLevel = MaxLevel;
        if (IsFunctionUnlocked(UnlockFunctionType.UnlockLive) && FreeLifeNextTime is null)
            FreeLives = Math.Max(FreeLives, Configs.MaxLives);
        if (IsFunctionUnlocked(UnlockFunctionType.Adventure) && FreeTicketNextTime is null)
            FreeTickets = Math.Max(FreeTickets, Configs.MaxTickets);
    }

    /// <summary>Once; until then nothing is saved.</summary>
    public static void LazyInit()
    {
        if (GroupDataControllers.Length > 0)
            return;
        GroupDataControllers = [_common.Value, _progress.Value, _score.Value];
        Manager.onApplicationPause += SaveLocal;
        Manager.onApplicationQuit += SaveLocal;
    }

    public static void LoadDefaultLocal() => LoadLocal("", createIfNotExists: true);

    /// <summary>Changes to the player's folder. False, and no change, when there is none and none is to be made.</summary>
    public static bool LoadLocal(string userID, bool createIfNotExists)
    {
        LazyInit();
        var exists = FileHelper.ExistsFolder(GetFolderName(userID));
        if (!exists && !createIfNotExists)
            return false;
        LeaveFolder();
        UserID = userID;
        if (exists)
            LoadFiles();
        OnLoadLocalFinished();
        if (!exists)
            ForceSaveLocal();
        return true;
    }

    /// <summary>Saves the player's values and forgets them: the next one must not get them.</summary>
    private static void LeaveFolder()
    {
        if (!IsLoaded)
            return;
        SaveLocal();
        foreach (var group in GroupDataControllers)
            group.FolderName = "";
        SetDefaults();
    }

    private static void LoadFiles()
    {
        foreach (var group in GroupDataControllers)
        {
            group.LoadLocalDictionary();
            group.UpgradeLocalDictionary();
            group.SaveLocalDictionary();
            group.ReadLocalDictionary();
        }
    }

    private static void OnLoadLocalFinished()
    {
        TryAppendAppVersion();
        TryAppendDeviceID();
        if (RemoteConfig.SetLocationEnabled)
            TryAppendLocation(GetLocation());
        if (AvatarID == 0 && !LocalPrefs.GetBool(HasAvatarKey))
            GamePrefs.AvatarID = (int)Configs.GetRandomUserAvatarID();
        LocalPrefs.SetBool(HasAvatarKey, true);
    }

    private static string GetLocation()
    {
        var region = Cached.City == Cached.RegionName ? "" : Cached.RegionName;
        return string.Join('_', new[] { Cached.Zip, Cached.City, region, Cached.Query }.Where(part => !string.IsNullOrEmpty(part)));
    }

    public static void SetDefaults()
    {
        foreach (var group in GroupDataControllers)
            group.SetDefaults();
    }

    /// <summary>Saves what has changed.</summary>
    public static void SaveLocal()
    {
        if (IsLoaded)
            GroupSaver.Current.Save(GroupSaver.GetChanged(GroupDataControllers), isForce: false);
    }

    /// <summary>Saves everything; false when the disk refuses, which is then tried again.</summary>
    public static bool ForceSaveLocal() => GroupSaver.Current.Save(GroupDataControllers, isForce: true);

    /// <summary>Deletes the player from this device.</summary>
    public static void ClearCurrentLocal()
    {
        var folder = GetFolderName(UserID);
        LeaveFolder();
        CurrentPlayer.ID = "";
        FileHelper.DeleteDirectory(folder);
        FileHelper.DeleteDirectory(DefaultFolder);
        // The next player begins there. Files that can't be deleted are written over, or half of the old game would come back.
        if (FileHelper.ExistsFolder(DefaultFolder))
            SafeFolder.Write(FileHelper.GetPath(DefaultFolder), [.. GroupDataControllers.Select(static group => group.BeginSave(true))]);
    }
}
