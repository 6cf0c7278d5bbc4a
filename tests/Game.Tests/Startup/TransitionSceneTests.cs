using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Startup;

public sealed class TransitionSceneTests() : GameTest(withShippedAssets: true)
{
    [Fact]
    public void Ten_zones_have_ten_leaders_and_then_they_come_again()
    {
        HashSet<Sprite?> leaders = [];
        for (var level = 1; level <= Configs.MAX_LEVEL + 1; level += Configs.AMOUNTLEVEL_PERMAP)
        {
            GamePrefs.SetMaxLevel(level);
            Game.Scenes.Load(Scenes.Transition);
            Step();
            leaders.Add(Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<Image>()).Last().Sprite);
            Step();
        }
        Assert.Equal(10, leaders.Count);
        Assert.DoesNotContain(null, leaders);
    }
}
