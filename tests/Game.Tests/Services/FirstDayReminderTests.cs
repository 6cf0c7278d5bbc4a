using Engine;
using Game.Tests.Level;
using Nimbril;
using Xunit;

namespace Game.Tests.Services;

public sealed class FirstDayReminderTests : LevelFlowTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_won_a_level_is_not_new_at_the_next_start(bool hasWon)
    {
        Assert.True(LocalPrefs.NewUser);
        if (hasWon)
        {
            Win();
            UntilPopup<IWin>();
        }
        Game.Dispose();

        using var next = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
        next.Scenes.Load(Scenes.Loading);
        Host.Run(next, 2);
        Assert.Equal(!hasWon, LocalPrefs.NewUser);
    }
}
