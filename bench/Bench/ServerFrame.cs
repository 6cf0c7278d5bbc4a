/*
 * Measures three requests to the game's server from the question to the callback. Start prepares a
 * player with many passed levels, and all three benchmarks share that game. Each hands its request
 * to Await, which steps the game until the answer is there. The limit on the class holds for each
 * of them, as none has its own or is a baseline.
 */
using System;
using System.Linq;
using BenchmarkDotNet.Attributes;
using Engine;
using Nimbril;
using Pellwright.Server;

/// <summary>
/// The stand-in server answers on the game's thread. Each of its largest jobs, for a player who has won 300 levels, must fit into a
/// quarter of a frame together with the client's share.
/// </summary>
[Limit(Milliseconds = 4)]
public class ServerFrame
{
    private const int Levels = 300;

    private HeadlessHost _host = null!;
    private Game _game = null!;

    [GlobalSetup]
    public void Start()
    {
        _host = new HeadlessHost(FolderAssets.BesideProgram());
        _game = new Game(_host, new TypeCatalog(typeof(MainGame).Assembly));
        Manager.Instance.Init(isPassedLevel1: false);
        GamePrefs.Init(new Nimbril.SavedGame.GameData());
        ServerHelper.Init(static () => UserData.Init(ServerHelper.UserID));
        _host.Run(_game, seconds: 1);
        GamePrefs.SetMaxLevel(Levels + 1);
        // Stars go round as 2, 3, 1, and scores rise by 37 a level, from 4037 to 15100, so
        // neighbouring levels differ in both.
        for (var level = 1; level <= Levels; level++)
        {
            GamePrefs.SetStar(level, 1 + level % 3);
            GamePrefs.SetScores(level, 4000 + 37 * level);
        }
        _host.Run(_game, seconds: 5);
    }

    [Benchmark]
    public void Merge() => Await(static done => UserData.SyncCloud(UserData.CloudController, GroupFlags.All, _ => done()));

    [Benchmark]
    public void Ranking() => Await(static done => ServerHelper.Server.GetSagaRanking(
        ServerHelper.UserID, RankZone.Global, Configs.TopRanking, Configs.AroundRanking, (_, _, _) => done()));

    [Benchmark]
    public void Profiles() => Await(static done => ServerHelper.Server.GetRankingUserDatas(
        [.. Enumerable.Range(0, 156).Select(static number => $"fake{number:000}")], (_, _) => done()));

    [GlobalCleanup]
    public void End()
    {
        _game.Dispose();
        _host.DeleteFiles();
    }

    /// <summary>
    /// The request must call its argument at some time, as only that ends the loop. An answer given
    /// at once needs no step.
    /// </summary>
    private void Await(Action<Action> ask)
    {
        var isDone = false;
        ask(() => isDone = true);
        while (!isDone)
            _host.Step(_game, 1 / 60.0);
        // Otherwise the list of requests would carry over from one call to the next.
        _host.Web.Requests.Clear();
    }
}
