using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Player.SavedGame;

/// <summary>A test that lays a file of saved games before the game, and looks at what becomes of it.</summary>
public abstract class SavedGameTest : GameTest
{
    protected static string FilePath => FileHelper.GetPath(GameDataManager.Filename);

    protected static GameData Loaded => GameDataManager.GameData;

    protected static List<GameDataManager.UserData> OnDisk
        => FileHelper.LoadBinary<List<GameDataManager.UserData>>(GameDataManager.Filename) ?? [];

    protected static void WriteFile(params (string? Id, string Body)[] users) => Assert.True(FileHelper.SaveBinary(
        users.Select(static user => new GameDataManager.UserData(user.Id, user.Body)).ToList(), GameDataManager.Filename));

    /// <summary>From "a:10 :3": the user "a" at level 10, then one without an id at level 3.</summary>
    protected static void WriteUsers(string users) => WriteFile(
        [.. users.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static user => user.Split(':'))
            .Select(static user => (user[0], $"[v:26,e2:{user[1]}]"))]);

    protected static string UsersOnDisk => string.Join(' ', OnDisk.Select(static user => $"{user.ID}:{user.MaxLevel}"));

    protected static SyncResult? Load()
    {
        SyncResult? result = null;
        GameDataManager.Init(answer => result = answer);
        GamePrefs.Init(Loaded);
        Manager.Instance.Init(isPassedLevel1: false);
        return result;
    }

    /// <summary>Until the result is disposed the file can be read, but not replaced.</summary>
    protected static IDisposable RefuseWrites() => new Obstacle(FilePath + ".new");

    private sealed class Obstacle : IDisposable
    {
        private readonly string _path;

        public Obstacle(string path) => FileHelper.CreateFolder(_path = path, absolutePath: true);

        public void Dispose() => Folders.TryDelete(_path);
    }
}
