using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class WinterMapTests : MapTest
{
    private static Zone[] Zones => [.. Map.GetComponentsInChildren<Zone>().OrderBy(static zone => zone.FirstLevel)];

    [Fact]
    public void Each_zone_has_the_road_and_the_buildings_that_belong_together_also_when_the_map_opens_again()
    {
        CreatePlayer(20, lastLevel: 90);
        LoadSkin();
        for (var visit = 0; visit < 2; visit++)
        {
            OpenMap();
            Host.Run(Game, 0.5);
            Assert.Equal([1, 16], Zones.Take(2).Select(static zone => zone.FirstLevel));
            Assert.Equal(MapLayouts.Instance!.All[0].Positions, Zones[0].LevelPositions);
            Assert.Equal(MapLayouts.Instance.All[6].Positions, Zones[1].LevelPositions);
            Assert.True(Shows(Zones[0], "map") && Shows(Zones[0], "buildings-1") && Shows(Zones[1], "buildings-2"));
        }
        Assert.Same(XmasAssetBundle.GetBuildingDeco(2), XmasAssetBundle.GetBuildingDeco(6));
        Assert.Same(XmasAssetBundle.GetBuildingDeco(3), XmasAssetBundle.GetBuildingDeco(-1));
    }

    [Fact]
    public void A_skin_that_comes_late_leaves_the_open_map_as_it_is()
    {
        OpenMap(80, lastLevel: 90);
        LoadSkin();
        ScrollTo(0);
        Assert.True(Zones[0].FirstLevel < 31);
        Assert.DoesNotContain(Zones, static zone => Shows(zone, "map"));
    }

    private static bool Shows(Zone zone, string picture)
        => zone.GetComponentsInChildren<SpriteRenderer>().Any(part => part.Sprite == XmasAssetBundle.Instance!.Bundle!.GetSprite(picture));

    private void LoadSkin()
    {
        EventAssetBundle.LoadAssetBundle(SpecialEventType.Xmas);
        Until(static () => XmasAssetBundle.Active);
    }
}
