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
        var seconds = MeasureStart(send, host);
        host.DeleteFiles();
        return seconds;
    }

    private static double MeasureStart(Action<WebRequest, Action<WebReply>> send, HeadlessHost host)
    {
        var start = host.RealTime();
        using var game = new Engine.Game(host, _types);
        ServerHelper.Server = new PellwrightServer(send);
        game.Scenes.Load(Scenes.Loading);
        while (!MainGame.Active && host.RealTime() < start + 30)
            host.Step(game, 1 / 60.0);
        return host.RealTime() - start;
    }

    [Fact]
    public void A_server_that_is_away_costs_the_start_nothing_and_a_silent_one_a_second()
    {
        var usual = MeasureStart(Web.Send);
        Assert.InRange(usual, 0, 1.5);
        Assert.InRange(MeasureStart(static (_, onReply) => Engine.Game.Current.Post(() => onReply(WebReply.Unreachable()))), 0, usual);
        Assert.InRange(MeasureStart(static (_, _) => { }), 0, usual + 1);
    }

    [Theory]
    [InlineData("/GetUDs")]
    [InlineData("/SetUDs2")]
    public void A_server_that_falls_silent_after_the_login_costs_a_second(string path)
    {
        var host = new HeadlessHost(FolderAssets.BesideProgram());
        var usual = MeasureStart(Web.Send, host);
        host.Device.Version = "0.2.0";
        var wasAsked = false;
        var silent = MeasureStart((request, onReply) =>
        {
            if (request.Address.EndsWith(path, StringComparison.Ordinal))
                wasAsked = true;
            else
                Web.Send(request, onReply);
        }, host);
        host.DeleteFiles();
        Assert.True(wasAsked);
        Assert.InRange(silent, 0, usual + 1.1);
    }
}
