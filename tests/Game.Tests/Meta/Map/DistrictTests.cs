using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class DistrictTests : MapTest
{
    private const string Picture = "districts/moon/craters";

    /// <summary>Far beyond those that come with the game: the levels 931 to 960.</summary>
    private void AddMoon(string layout = "3")
    {
        var zone = $$"""{ "layout": {{layout}}, "picture": "craters", "left": "craters", "right": "craters", "things": [] }""";
        Assets.Add("art/districts/moon/district.json", $$"""{ "number": 32, "ground": "#cccccc", "zones": [{{zone}}, {{zone}}] }""");
        foreach (var name in (string[])["craters", "road", "level", "kerb-inner", "kerb-outer"])
            Assets.Add($"art/districts/moon/{name}.svg", """<svg width="960" height="1920" data-border="9 9 9 9"></svg>""");
    }

    [Fact]
    public void Its_pictures_are_freed_once_it_is_out_of_sight()
    {
        AddMoon();
        OpenMap(940, lastLevel: 1000);
        var shown = Resources.Load<Sprite>(Picture);
        Assert.Contains(Map.GetComponentsInChildren<SpriteRenderer>(), picture => picture.Sprite == shown);

        ScrollTo(Saga.GetLevelPosition(928));
        Assert.Same(shown, Resources.Load<Sprite>(Picture));
        ScrollTo(Saga.GetLevelPosition(880));

        Assert.DoesNotContain(Map.GetComponentsInChildren<SpriteRenderer>(includeInactive: true), picture => picture.Sprite == shown);
        Assert.NotSame(shown, Resources.Load<Sprite>(Picture));
    }

    [Theory]
    [InlineData(930, "park")]
    [InlineData(931, "moon")]
    [InlineData(960, "moon")]
    public void A_level_has_the_backdrop_and_kerb_of_its_district_or_else_of_the_first(int level, string district)
    {
        AddMoon();
        Assets.Add($"levels/Classic/Levels/{level}.txt", Host.Assets.ReadText("levels/Classic/Levels/4.txt")!);
        CreatePlayer(level, lastLevel: 1000);
        MainGame.LevelType = LevelType.Saga;
        Game.Scenes.Load(Scenes.MainGame);
        Host.Run(Game, 0.2);

        var backdrop = Game.Scenes.Active.Roots.Single(static root => root.Name == "Backdrop").GetComponent<SpriteRenderer>()!;
        Assert.Equal($"districts/{district}/level", backdrop.Sprite!.Name);
        Assert.Equal($"districts/{district}/kerb-inner",
            Nimbril.Board.Instance.Border!.GetComponent<MeshRenderer>()!.SharedMaterial!.Texture!.Name);
    }

    [Theory]
    [InlineData("99")]
    [InlineData("\"three\"")]
    [InlineData(",")]
    public void A_broken_one_is_named_and_the_first_stands_in(string layout)
    {
        AddMoon(layout);

        Assert.Equal(1, District.OfLevel(940).Number);
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("\"moon\" is broken"));
    }

    [Fact]
    public void In_every_layout_the_buttons_stand_apart_on_a_road_that_never_folds_or_touches_itself()
    {
        const float HalfWidth = 0.5f;
        Assert.True(MapLayouts.Instance!.All.Count >= 7);
        Assert.All(MapLayouts.Instance.All, static layout =>
        {
            var (road, buttons) = (layout.Road, layout.Positions.Select(static place => place.AsVector2()).ToArray());
            var step = Vector2.Distance(road[0], road[1]);
            Assert.All(buttons, button => Assert.Contains(road, point => Vector2.Distance(point, button) < step));
            Assert.All(buttons, button => Assert.Single(buttons, other => Vector2.Distance(other, button) < 1.25f));
            for (var i = 1; i + 1 < road.Count; i++)
            {
                var bend = Vector2.Distance(road[i + 1] - road[i], road[i] - road[i - 1]) / step;
                Assert.True(step / bend > HalfWidth, $"too sharp at {road[i]}");
                Assert.DoesNotContain(road.Skip(i + (int)(3 / step)), point => Vector2.Distance(point, road[i]) < 3 * HalfWidth);
            }
        });
    }
}
