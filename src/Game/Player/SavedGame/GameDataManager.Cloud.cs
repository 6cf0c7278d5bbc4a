using System;
using System.Linq;
using Engine;

namespace Nimbril.SavedGame;

/// <content>
/// Whose game is played when a cloud has signed somebody in. Without one, as in the game that we ship, all of this
/// answers <see cref="SyncResult.None"/> at once.
/// </content>
public static partial class GameDataManager
{
    /// <summary>Whom the cloud's copy belongs to; empty for a copy that was never written. Needs a cloud.</summary>
    public static string CloudUserID { get => CloudHelper.GetString(Keys.UserID); set => CloudHelper.SetString(Keys.UserID, value); }

    /// <param name="onlySameUserID">Nothing happens when the cloud's copy is another user's.</param>
    public static void Synchronize(bool onlySameUserID, Action<SyncResult>? callback)
        => WithCloud(() => SyncCloud(onlySameUserID, callback), otherwise: () => callback?.Invoke(SyncResult.None));

    /// <summary>Synchronizes the same user, and then saves.</summary>
    public static void Save(Action<SyncResult>? callback)
        => WithCloud(() => SyncCloud(onlySameUserID: true, result =>
        {
            SaveLocal();
            callback?.Invoke(result);
        }), otherwise: () => callback?.Invoke(SyncResult.None));

    /// <summary>Synchronizes. Where the user may change, the player is told what came of it before the callback is.</summary>
    /// <param name="checkDirty">Only when something has changed.</param>
    public static void ForceSyncCloud(bool checkDirty, bool onlySameUserID, Action<SyncResult>? callback = null)
    {
        if (checkDirty && !PropertyController.Dirty)
            callback?.Invoke(SyncResult.None);
        else
            Synchronize(onlySameUserID, onlySameUserID ? callback : result => DoResult(result, () => callback?.Invoke(result)));
    }

    /// <summary>Tells the player of other data or another account, and then opens the main menu anew.</summary>
    public static void DoResult(SyncResult result, Callback? callback)
    {
        if (result is not (SyncResult.DataChanged or SyncResult.AccountChanged))
        {
            callback?.Invoke();
            return;
        }
        if (result == SyncResult.AccountChanged)
            Messenger.Broadcast(EventID.CloudAccountChanged);
        PanelHelper.ShowCloudNotice(result, () =>
        {
            callback?.Invoke();
            TransitionManager.LoadMainMenu();
        });
    }

    public static void OnSynchronizedCloud() => LocalPrefs.NewUser = false;

    /// <summary>The gist of the cloud's copy, for a report of a problem; null when there is none.</summary>
    public static string? GetCloudData()
    {
        if (!CloudHelper.Authenticated || !CloudHelper.Loaded)
            return null;
        string[] keys =
            [Keys.Version, Keys.DataVersion, Keys.Coins2, Keys.ExtraLives, Keys.Jokers2, Keys.Clowns2,
                Keys.PoliceCars2, Keys.MaxLevel, Keys.Flags];
        var items = keys.Select(static key => $"{key}:{(key == Keys.DataVersion ? CloudHelper.GetLong(key) : CloudHelper.GetInt(key))}");
        return $"[{Keys.UserID}:{CloudUserID},{string.Join(JsonHelper.Separator, items)}]";
    }

    private static void WithCloud(Action then, Action otherwise)
    {
        if (CloudHelper.Authenticated)
            CloudHelper.Load(isLoaded => (isLoaded ? then : otherwise)());
        else
            otherwise();
    }

    private static void InitSyncCloud(Action<SyncResult>? callback)
    {
        KeepChanges();
        var cloudID = CloudUserID;
        var snapshot = File.GetBestUserData(cloudID);
        if (snapshot is not null)
            LoadLocalUserData(snapshot);

        if (cloudID.Length == 0)
        {
            var id = CloudUserID = GenUserID();
            if (snapshot is null)
                StartNewUser(id);
            else
                snapshot.ID = id;
            GameData.WriteCloud(callback);
        }
        else if (snapshot is not null)
        {
            MergeCloud((result, _) => callback?.Invoke(result));
        }
        else
        {
            ReadNewUser(cloudID, callback, onTaken: () => callback?.Invoke(SyncResult.CloudSaveFound));
        }
    }

    private static void SyncCloud(bool onlySameUserID, Action<SyncResult>? callback)
    {
        var cloudID = CloudUserID;
        if (cloudID.Length > 0 && cloudID == UserID)
            SyncSameUser(callback);
        else if (onlySameUserID)
            callback?.Invoke(SyncResult.None);
        else if (cloudID.Length == 0)
            BeginCloudCopy(callback);
        else
            SwitchUser(cloudID, callback);
    }

    private static void SyncSameUser(Action<SyncResult>? callback)
    {
        if (GameData.DataVersionChanged)
            MergeCloud((result, isLocalChanged) => callback?.Invoke(isLocalChanged ? SyncResult.DataChanged : result));
        else
            GameData.CheckWriteCloud(callback);
    }

    /// <summary>A game that belongs to nobody goes to the new account. Another user's stays theirs, and a new one begins.</summary>
    private static void BeginCloudCopy(Action<SyncResult>? callback)
    {
        var id = CloudUserID = GenUserID();
        if (Current is { ID: null or "" } snapshot)
        {
            snapshot.ID = id;
            GameData.WriteCloud(callback);
            return;
        }
        KeepChanges();
        StartNewUser(id);
        GameData.WriteCloud(result => ReportAccountChanged(result, callback));
    }

    private static void SwitchUser(string cloudID, Action<SyncResult>? callback)
    {
        var hasJustPlayedLevel1 = string.IsNullOrEmpty(UserID) && GameData is { CurrentLevel: 1, MaxLevel: 2 };
        KeepChanges();
        if (File.GetBestUserData(cloudID) is { } snapshot)
        {
            LoadLocalUserData(snapshot);
            MergeCloud((result, _) => ReportAccountChanged(result, callback));
            return;
        }
        ReadNewUser(cloudID, callback, onTaken: () =>
        {
            Messenger.Broadcast(EventID.CloudAccountChanged);
            Manager.Instance.OnChangeUser();
            callback?.Invoke(hasJustPlayedLevel1 ? SyncResult.CloudSaveFound : SyncResult.AccountChanged);
        });
    }

    private static void ReportAccountChanged(SyncResult result, Action<SyncResult>? callback)
    {
        if (result != SyncResult.UnknownVersion)
        {
            Messenger.Broadcast(EventID.CloudAccountChanged);
            result = SyncResult.AccountChanged;
        }
        callback?.Invoke(result);
    }

    /// <param name="completion">Is also told whether this side has changed and was kept.</param>
    private static void MergeCloud(Action<SyncResult, bool> completion) => GameData.SyncCloud((result, isLocalChanged) =>
    {
        isLocalChanged &= result != SyncResult.UnknownVersion;
        if (isLocalChanged)
        {
            SaveLocalUserData();
            OnSynchronizedCloud();
        }
        completion(result, isLocalChanged);
    });

    /// <summary>For a user who has no game on this device.</summary>
    /// <param name="onTaken">Called in place of the callback when the cloud's game is played from now on.</param>
    private static void ReadNewUser(string cloudID, Action<SyncResult>? callback, Action onTaken) => GameData.ReadCloud(result =>
    {
        if (result == SyncResult.UnknownVersion)
        {
            LoadLocal();
            callback?.Invoke(result);
        }
        else if (!SyncCloudLastLocal(cloudID, callback))
        {
            AddNewUserData(cloudID);
            OnSynchronizedCloud();
            onTaken();
        }
    });

    /// <summary>
    /// When what was played before signing in has come further than the cloud's game, which was just read, it takes that
    /// one's place, with the greater of each amount. Tells whether it did.
    /// </summary>
    private static bool SyncCloudLastLocal(string cloudID, Action<SyncResult>? callback)
    {
        var game = GameData;
        if (File.Snapshots is not [.., { ID: null or "" } last] || game.MaxLevel >= last.MaxLevel)
            return false;
        File.BackupUserData(cloudID, game.Serialize());
        var cloud = (game.Coins, game.ExtraLives, game.ExtraTickets, game.Jokers, game.Clowns, game.PoliceCars);
        LoadLocalUserData(last);
        game.Coins = Math.Max(game.Coins, cloud.Coins);
        game.ExtraLives = Math.Max(game.ExtraLives, cloud.ExtraLives);
        game.ExtraTickets = Math.Max(game.ExtraTickets, cloud.ExtraTickets);
        game.Jokers = Math.Max(game.Jokers, cloud.Jokers);
        game.Clowns = Math.Max(game.Clowns, cloud.Clowns);
        game.PoliceCars = Math.Max(game.PoliceCars, cloud.PoliceCars);
        game.Dirty = true;
        last.ID = cloudID;
        game.ForceWriteCloud(callback);
        return true;
    }

    private static string GenUserID()
    {
        if (CloudHelper.UserID is { Length: > 0 } id)
            return id;
        (char First, char Last)[] ranges = [('0', '9'), ('a', 'z'), ('A', 'Z')];
        return "a" + string.Concat(Enumerable.Range(0, 15).Select(_ =>
        {
            var (first, last) = ranges[Chance.Effects.Range(0, ranges.Length)];
            return (char)Chance.Effects.Range(first, last + 1);
        }));
    }
}
