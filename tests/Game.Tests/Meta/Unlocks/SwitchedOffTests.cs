using Game.Tests.Level;
using Nimbril;
using Xunit;

namespace Game.Tests.Meta.Unlocks;

public sealed class SwitchedOffTests : LevelFlowTest
{
    [Theory]
    [InlineData(UnlockFunctionType.MatchThree, "match_three_enabled")]
    [InlineData(UnlockFunctionType.ParkingJam, "parking_jam_enabled")]
    public void A_game_is_announced_only_while_it_is_switched_on(UnlockFunctionType game, string key)
    {
        GamePrefs.JumpToLevel(100);
        GamePrefs.RemoveFunctionUnlocked(game);
        Assert.True(MainMenu.HasUnlockFunction);
        OverrideRemote($$"""{ "{{key}}": false }""");
        Assert.False(MainMenu.HasUnlockFunction);
    }
}
