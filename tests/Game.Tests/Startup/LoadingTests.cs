using System;
using Engine;
using Harrowkin.Remote.Pellwright;
using Harrowkin.Utils;
using Nimbril;
using Xunit;

namespace Game.Tests.Startup;

public sealed class LoadingTests() : GameTest(withShippedAssets: true)
{
    [Fact]
    public void The_game_starts_and_can_start_again()
    {
        Game.Scenes.Load(Scenes.Loading);
        for (var start = 0; start < 2; start++)
        {
            Host.Run(Game, 3);
            Assert.Equal(Scenes.MainGame, Game.Scenes.Active.Name);
            Assert.True(InternetChecker.HasConnection);
            Assert.NotNull(ServiceLocator.SharedInstance.Resolve<IPellwrightRemote>(lazyInstance: true));
            Loading.Reload();
        }
        Assert.DoesNotContain(Game.LogLines, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void The_shipped_game_asks_no_network_and_counts_as_online_without_one()
    {
        var network = new TestWeb();
        Host.Web.Network = network;
        Host.Device.Reachability = Reachability.None;
        Game.Scenes.Load(Scenes.Loading);
        Host.Run(Game, 15);
        Assert.Empty(network.Requests);
        Assert.True(InternetChecker.HasConnection);
        Assert.Equal(Clock.Now, TimeHelper.GlobalDateTimeByStart!.Value, TimeSpan.FromSeconds(1.1));
    }

    [Fact]
    public void A_network_that_never_answers_holds_up_the_start_for_a_moment_only()
    {
        Host.Web.IsStuck = true;
        Host.Device.Reachability = Reachability.None;
        Game.Scenes.Load(Scenes.Loading);
        Host.Run(Game, 1.5);
        Assert.Equal(Scenes.MainGame, Game.Scenes.Active.Name);
    }

    [Fact]
    public void A_player_is_asked_to_update_only_when_the_service_says_so_now()
    {
        Assets.Add("config/remote.json", """{ "required_version": 1000 }""");
        Game.Scenes.Load(Scenes.Loading);
        Host.Run(Game, 3);
        Assert.True(PanelHelper.GetInstance<IPopupConfirm>()!.gameObject.ActiveSelf);

        // The stand-in fails when its file is broken.
        RestartGame(() => Assets.Add("config/remote.json", "{"));
        Host.Run(Game, 3);
        Assert.Equal((1000, Scenes.MainGame), (LocalPrefs.GetInt("required_version"), Game.Scenes.Active.Name));
    }
}
