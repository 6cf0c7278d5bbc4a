using System;
using Engine;
using Nimbril;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Server;

public sealed class StartTests
{
    private static readonly TypeCatalog _types = new(typeof(Manager).Assembly);

    /// <summary>Seconds until a new player is in the first level.</summary>
    private static double MeasureStart(Action<WebRequest, Action<WebReply>> send)
    {
        var host = new HeadlessHost(FolderAssets.BesideProgram());
        using (var game = new Engine.Game(host, _types))
        {
            ServerHelper.Server = new PellwrightServer(send);
            game.Scenes.Load(Scenes.Loading);
            while (!MainGame.Active && host.RealTime() < 30)
                host.Step(game, 1 / 60.0);
        }
        host.DeleteFiles();
        return host.RealTime();
    }

    [Fact]
    public void A_server_that_is_away_costs_the_start_nothing_and_a_silent_one_a_second()
    {
        var usual = MeasureStart(Web.Send);
        Assert.InRange(usual, 0, 1.5);
        Assert.InRange(MeasureStart(static (_, onReply) => Engine.Game.Current.Post(() => onReply(WebReply.Unreachable()))), 0, usual);
        Assert.InRange(MeasureStart(static (_, _) => { }), 0, usual + 1);
    }
}
