using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Pellwright.Server;
using Pellwright.Server.Local;
using Xunit;

namespace Game.Tests.Server;

/// <summary>A game with the stand-in server that can be started again and again on the same data folder.</summary>
public abstract class ServerTest : IDisposable
{
    private static readonly TypeCatalog _types = new(typeof(Manager).Assembly);

    private readonly MemoryAssets _assets = new();
    private readonly List<HeadlessHost> _hosts = [];
    private Engine.Game _game;

    protected ServerTest()
    {
        _assets.Add("config/LevelConfig.json", "{}");
        Host = AddInstallation();
        _game = new Engine.Game(Host, _types);
    }

    protected HeadlessHost Host { get; private set; }

    private protected static ServerStore Store => StandInWeb.Get<LocalGameServer>().Store;

    private protected static StoredUser Account => Store.Users[ServerHelper.UserID!];

    protected HeadlessHost AddInstallation()
    {
        _hosts.Add(new HeadlessHost(_assets));
        return _hosts[^1];
    }

    protected void Run(double seconds = 0.2)
    {
        Host.Run(_game, seconds);
        Assert.All(_game.LogLines, static line => Assert.DoesNotContain("Exception", line.Text));
    }

    /// <summary>Lets much time pass in few frames.</summary>
    protected void Wait(int seconds)
    {
        for (var i = 0; i < 10 * seconds; i++)
            Host.Step(_game, 0.1);
    }

    /// <summary>From the next start on.</summary>
    protected void SetRemote(string values) => _assets.Add("config/remote.json", values);

    /// <summary>Quits the game, and does what loading does for the server and the player.</summary>
    /// <param name="prepare">Runs in the new game, before the login.</param>
    protected void Start(HeadlessHost? host = null, Action? prepare = null)
    {
        _game.Dispose();
        _game = new Engine.Game(Host = host ?? Host, _types);
        Manager.Instance.Init(isPassedLevel1: false);
        RemoteConfig.Init(true, null);
        InternetChecker.Init(null);
        Run(0.05);
        Host.Web.Requests.Clear();
        prepare?.Invoke();
        new SavedGameStep().Run(static () => { });
        GamePrefs.Init(GameDataManager.GameData);
        ServerHelper.Init(static () => UserData.Init(ServerHelper.UserID));
        Run(0.3);
    }

    protected static string PathOf(WebRequest request) => new Uri(request.Address).AbsolutePath;

    /// <summary>The paths that were asked for since the last call, or the start.</summary>
    protected List<string> TakePaths()
    {
        var paths = Host.Web.Requests.Select(PathOf).ToList();
        Host.Web.Requests.Clear();
        return paths;
    }

    /// <summary>Requests to this path get the reply, and all others reach the stand-in.</summary>
    protected void Answer(string path, WebReply reply) => Host.Web.Answer = request => PathOf(request) == path ? reply : null;

    protected static WebReply TimedOut => new(0, [], "Request timeout");

    public void Dispose()
    {
        _game.Dispose();
        _hosts.ForEach(static host => host.DeleteFiles());
        GC.SuppressFinalize(this);
    }
}
