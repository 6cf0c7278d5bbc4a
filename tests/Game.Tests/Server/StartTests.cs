using System;
using Engine;
using Nimbril;
using Pellwright.Server;
using Pellwright.Server.Local;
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
    public void A_server_that_is_away_costs_the_start_nothing_and_a_silent_one_seconds()
    {
        var host = new HeadlessHost(FolderAssets.BesideProgram());
        var usual = MeasureStart(Web.Send, host);
        Assert.InRange(usual, 0, 1.5);
        Assert.InRange(MeasureStart(static (_, onReply) => Engine.Game.Current.Post(() => onReply(WebReply.Unreachable()))), 0, usual);
        // Not the first start: that one waits for a saved game.
        Assert.InRange(MeasureStart(static (_, _) => { }, host), 0, usual + 5);
        host.DeleteFiles();
    }

    /// <summary>At the first start on this device, and at a later one.</summary>
    [Fact]
    public void A_player_goes_on_where_he_was_on_another_device_though_every_answer_takes_a_moment()
    {
        var host = new HeadlessHost(FolderAssets.BesideProgram());
        var store = new ServerStore();
        store.Users["u1"] = new() { Values = [] };
        store.Devices[host.Device.Id] = new() { UserIDs = ["u1"] };
        var server = new GameServer(store, static () => default, static () => 1);
        foreach (var level in (int[])[60, 70])
        {
            store.Users["u1"].Values[Keys2.MaxLevel] = $"{level}";
            using var game = new Engine.Game(host, _types);
            ServerHelper.Server = new PellwrightServer((request, onReply) => Manager.Instance.DelayCall(1.5f,
                () => onReply(server.Answer(new Uri(request.Address).AbsolutePath, request.Body))));
            game.Scenes.Load(Scenes.Loading);
            for (var frame = 0; !MainMenu.Active && frame < 1200; frame++)
                host.Step(game, 1 / 60.0);
            Assert.Equal((true, level), (MainMenu.Active, GamePrefs.MaxLevel));
        }
        host.DeleteFiles();
    }

    [Theory]
    [InlineData("/GetUDs")]
    [InlineData("/SetUDs2")]
    public void A_server_that_falls_silent_after_the_login_costs_seconds(string path)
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
        Assert.InRange(silent, 0, usual + 8.1);
    }
}
