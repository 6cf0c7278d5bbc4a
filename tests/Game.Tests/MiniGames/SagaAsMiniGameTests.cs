using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class SagaAsMiniGameTests : FlowTest
{
    [Theory]
    [InlineData(MiniGameType.UnblockCar, Scenes.UnblockCar)]
    [InlineData(MiniGameType.MatchThree, Scenes.MatchThree)]
    [InlineData(MiniGameType.ParkingJam, Scenes.ParkingJam)]
    public void Only_a_level_that_is_set_aside_for_a_mini_game_starts_it(MiniGameType game, string scene)
    {
        GoHome();
        SettleHome();
        Assert.False(GameManager.HandleSelectLevel(4));
        (RemoteConfig.PlayMiniGameMaxLevel, RemoteConfig.MiniGameType) = (4, game);

        Assert.Equal((false, true), (GameManager.HandleSelectLevel(5), GameManager.HandleSelectLevel(4)));

        Until(() => Game.Scenes.Active.Name == scene, "the mini game");
    }
}
