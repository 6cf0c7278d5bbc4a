using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Nimbril.SavedGame;

/// <summary>Loads the older saved game of whoever played last, and keeps its file up to date.</summary>
public static partial class GameDataManager
{
    public const string Filename = "local.data";

    /// <summary>Seconds between two looks at whether anything is to be saved.</summary>
    public const float CheckDataInterval = 3;

    private static readonly PerGame<SnapshotFile> _file = new(static () => new SnapshotFile(Filename));
    private static readonly PerGame<UserData?> _userData = new();
    private static readonly PerGame<GameData?> _gameData = new();
    private static readonly PerGame<float> _time = new();

    public static bool Initialized => _gameData.Value is not null;

    public static GameData GameData => _gameData.Value ?? throw new InvalidOperationException("The saved game is not loaded yet.");

    /// <summary>Null or empty while nobody knows who plays.</summary>
    public static string? UserID => Current?.ID;

    private static SnapshotFile File => _file.Value;

    private static UserData? Current { get => _userData.Value; set => _userData.Value = value; }

    /// <summary>Calls back when <see cref="GameData"/> can be used. A second call loads nothing anew, unless a cloud says so.</summary>
    public static void Init(Action<SyncResult>? callback = null)
    {
        if (!Initialized)
        {
            _gameData.Value = new GameData();
            Manager.onApplicationPause += SaveLocal;
            Manager.onApplicationQuit += SaveLocal;
        }
        WithCloud(() => InitSyncCloud(callback), otherwise: () =>
        {
            if (Current is null)
                LoadLocal();
            callback?.Invoke(SyncResult.None);
        });
    }

    /// <summary>Once a frame.</summary>
    public static void Update()
    {
        if (Current is null || (_time.Value += Clock.DeltaTime) < CheckDataInterval)
            return;
        _time.Value = 0;
        if (!GameData.Dirty && !File.Dirty)
            return;
        KeepChanges();
        File.BeginSave();
    }

    /// <summary>Writes what has changed, and waits for the disk.</summary>
    public static void SaveLocal()
    {
        KeepChanges();
        File.Save();
    }

    /// <summary>Every saved game of this device, for a report of a problem; null when there is none.</summary>
    public static List<string>? GetLocalDatas()
        => File.Snapshots.Count == 0 ? null : [.. File.Snapshots.Select(static snapshot => $"[id:{snapshot.ID}, json:{snapshot.Json}]")];

    /// <summary>Deletes every saved game of this device, and begins a new one.</summary>
    public static void ClearLocal()
    {
        File.Clear();
        StartNewUser(null);
        SaveLocal();
    }

    private static void LoadLocal()
    {
        if (File.Snapshots is [.., var last])
            LoadLocalUserData(File.GetBestUserData(last.ID)!);
        else
            StartNewUser(null);
    }

    private static void LoadLocalUserData(UserData snapshot)
    {
        Current = snapshot;
        File.MoveUserDataToLast(snapshot);
        var body = BodyText.ReadPairs(snapshot.Json);
        var isUpdated = VersionHandler.UpdateLocalData(body, File.MovedPreferences);
        GameData.Deserialize(body);
        if (isUpdated)
            SaveLocalUserData();
        GameData.Dirty = false;
        // At once: until the preferences are gone, another user's game could take the same values.
        if (File.MovedPreferences.Count > 0)
            File.Save();
    }

    private static void StartNewUser(string? id)
    {
        GameData.SetDefault();
        AddNewUserData(id);
    }

    private static void AddNewUserData(string? id) => Current = File.Add(id, GameData.Serialize());

    private static void KeepChanges()
    {
        if (Current is not null && GameData.Dirty)
            SaveLocalUserData();
    }

    private static void SaveLocalUserData()
    {
        Current!.Json = GameData.Serialize();
        GameData.Dirty = false;
    }
}
