using System;
using System.Linq;
using Engine;
using Game.Tests.Board;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

/// <summary>The shipped skins on a board.</summary>
public sealed class SkinArtTests() : BoardTest(withShippedAssets: true)
{
    private const string Things
        = "Ambulance_3 . Garbage Tree TrafficCone_2_0 TrafficCone_1_5 / Helipad . # . . < / . . . . . < / . . . . . <";

    private static AssetBundle Autumn => HalloweenAssetBundle.Instance!.Bundle!;

    private static AssetBundle Winter => XmasAssetBundle.Instance!.Bundle!;

    private Sprite?[] Shown => [.. Board.GetComponentsInChildren<SpriteRenderer>().Select(static renderer => renderer.Sprite)];

    [Fact]
    public void The_autumn_skin_dresses_its_things_but_leaves_a_coloured_cone_its_colour()
    {
        Wear(SpecialEventType.Halloween);
        Load(Things);
        Assert.All(["ambulance-right", "bed-top", "garbage", "cone-2", "helipad"], name => Assert.Contains(Autumn.GetSprite(name), Shown));
        Assert.DoesNotContain(Autumn.GetSprite("cone"), Shown);
        Assert.Contains(Resources.Load<Sprite>("objects/tree"), Shown);
        Assert.Contains(Shown, EventAssetBundle.BoardBackgroundDecors!.Contains);
        Assert.Same(Autumn.GetSprite("garbage"), UIFactory.Instance!.GetTarget(TargetType.CollectGarbage));
        Assert.Equal(0.27f, LampX);

        var helicopter = EntityFactory.Instance!.Helicopter.Copy(Board.transform);
        HelipadController.ReskinHelicopter(helicopter);
        Assert.All(["helicopter", "rotor"], name => Assert.Contains(Autumn.GetSprite(name), Shown));
    }

    [Fact]
    public void In_winter_blocks_are_stones_and_a_cone_wears_the_snow_of_its_level()
    {
        Wear(SpecialEventType.Xmas);
        Load(Things);
        Assert.All(["ambulance-right", "curbstone", "tree", "cone-snow"], name => Assert.Contains(Winter.GetSprite(name), Shown));
        Assert.Equal((null, -0.025f), (Board.FlowerBed, LampX));

        var cone = Board.GetComponentInChildren<TrafficCone>()!;
        Assert.Same(Winter.GetSprite("cone-2-snow"), Snow().Sprite);
        Assert.Equal(cone.SortingOrder + 1, Snow().SortingOrder);
        cone.Construct(1, EntityColor.None);
        cone.UpdateSprite();
        Step();
        Assert.Same(Winter.GetSprite("cone-snow"), Snow().Sprite);

        SpriteRenderer Snow() => cone.GetComponentsInChildren<SpriteRenderer>().Skip(1).Single();
    }

    [Fact]
    public void Half_a_set_of_drawings_is_dropped_and_the_rest_is_worn()
    {
        Assets.Add("bundles/halloween/HalloweenAssetBundle.json",
            """{ "ambulances": { "Sprite1": "ambulance-down", "Sprite2": "ambulance-right" }, "garbage": "garbage" }""");
        Wear(SpecialEventType.Halloween);
        Load(Things);
        Assert.Contains(Resources.Load<Sprite>("vehicles/ambulance-right"), Shown);
        Assert.Contains(Autumn.GetSprite("garbage"), Shown);
        Assert.Equal(-0.025f, LampX);
    }

    [Fact]
    public void A_skin_that_comes_during_a_level_waits_for_the_home_screen()
    {
        Load(Things);
        Wear(SpecialEventType.Xmas);
        Assert.Null(EventAssetBundle.Tree);
        Assets.Add("config/remote.json", """{ "event_name_id": "xmas", "event_end_time": "01/01/40" }""");
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
        EventAssetBundle.UpdateEvent();
        Assert.NotNull(EventAssetBundle.Tree);
    }

    [Theory]
    [InlineData("04:59", "level-night")]
    [InlineData("05:00", "level")]
    [InlineData("17:59", "level")]
    [InlineData("18:00", "level-night")]
    public void Winter_has_a_day_and_a_night(string time, string picture)
    {
        Wear(SpecialEventType.Xmas);
        Host.WallClockOffset += TimeSpan.Parse(time + ":30") - TimeHelper.CurrentDateTime.TimeOfDay;
        Assert.Same(Winter.GetSprite(picture), EventAssetBundle.MainGameBackground);
        Assert.Same(Winter.GetSprite(picture + "-wide"), EventAssetBundle.MainGameBackdrop!.Wide);
    }

    [Theory]
    [InlineData(SpecialEventType.Halloween)]
    [InlineData(SpecialEventType.Xmas)]
    public void Every_level_has_another_picture_in_a_wide_window(SpecialEventType season)
    {
        Wear(season);
        Assert.All([EventAssetBundle.MainGameBackdrop, EventAssetBundle.ChallengeBackdrop],
            static backdrop => Assert.True(backdrop!.Wide.Size.X > backdrop.Wide.Size.Y && backdrop.Upright != backdrop.Wide));
    }

    private float LampX
        => Board.GetComponentInChildren<Ambulance>()!.GetComponentsInChildren<Transform>(includeInactive: true)
            .Single(static part => part.Name == "Lamp").LocalPosition.X;

    private void Wear(SpecialEventType skin)
    {
        GamePrefs.MaxLevel = RemoteConfig.LevelUnlockEvent;
        EventAssetBundle.LoadAssetBundle(skin);
        Host.Run(Game, 0.3);
    }
}
