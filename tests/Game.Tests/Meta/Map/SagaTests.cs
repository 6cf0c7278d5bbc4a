using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class SagaTests : MapTest
{
    private const float Zone = MapLayout.ZoneHeight;

    private static ZoneGate? Gate => Map.GetComponentInChildren<ZoneGate>();

    /// <summary>Where the road turns aside, where it leads up on the left, and on the right.</summary>
    [Theory]
    [InlineData(12)]
    [InlineData(17)]
    [InlineData(22)]
    public void The_bouncing_avatar_leaves_the_next_number_free(int level)
    {
        OpenMap(level);
        var (picture, number) = (Parts(Avatar.transform, "Picture")[0].transform, Map.GetButton(level + 1)!.ItemTransform.Position);
        for (var frame = 0; frame < 60; frame++)
        {
            Step();
            var gap = Vector3.Abs(picture.Position - number);
            Assert.True(gap.X > 0.8f || gap.Y > 0.6f, $"{gap}");
        }
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1600, 900)]
    [InlineData(500, 1400)]
    public void Wherever_it_is_scrolled_the_view_is_covered_and_has_the_right_buttons(int width, int height)
    {
        OpenMap(290, lastLevel: 300);
        Host.Size = (width, height);
        foreach (var y in (float[])[19 * Zone, 0, 7.5f * Zone, 6.9f * Zone, 7.6f * Zone, 18.4f * Zone, 2])
        {
            ScrollTo(y);

            var half = Camera.Main!.OrthographicSize;
            var zones = Map.GetComponentsInChildren<Zone>().OrderBy(static zone => zone.FirstLevel).ToArray();
            Assert.Equal([0, 15, 30], zones.Select(zone => zone.FirstLevel - zones[0].FirstLevel));
            Assert.True(zones[0].Position.Y - Zone / 2 < -half && zones[2].Position.Y + Zone / 2 > half);
            foreach (var level in Enumerable.Range(1, 300))
            {
                var index = Configs.GetZoneIndex(level);
                var place = District.OfZone(index).GetLook(index).Layout.Positions[(level - 1) % 15]
                    + new Vector3(0, index * Zone, 0) + Map.transform.Position;
                if (Math.Abs(place.Y) < half)
                    Assert.True(Vector3.Distance(place, Map.GetButton(level)!.ButtonObject.transform.Position) < 0.01f, $"level {level}");
            }
            Assert.Equal(Levels.Distinct(), Levels);
        }
    }

    [Fact]
    public void A_button_shows_its_own_level_whatever_it_showed_before()
    {
        CreatePlayer(12);
        GamePrefs.SetStar(9, 2);
        OpenMap();
        ScrollTo(2 * Zone);
        ScrollTo(4);

        Assert.Equal([("open", 2), ("hard", 3), ("open", 0), ("locked", 0)], ((int[])[9, 10, 12, 13]).Select(static level =>
        {
            var button = (LevelSaga)Map.GetButton(level)!;
            return (Parts(button, "Plate")[0].GetComponent<SpriteRenderer>()!.Sprite!.Name.Split('-')[^1], Parts(button, "Star").Length);
        }));
        AssertAvatarOn(12);
    }

    [Fact]
    public void An_open_level_tells_of_itself_and_a_locked_one_only_of_its_feature()
    {
        OpenMap(6);

        ClickLevel(7);
        Assert.Equal((null, ""), (Info, Notice));
        ClickLevel(8);
        Assert.Equal((null, "Something new waits at level 8."), (Info, Notice));
        ClickLevel(5, trembling: 40);
        Assert.Null(Info);
        ClickLevel(5, trembling: 14);
        Assert.Contains("Level 5", Texts(Info));

        Tap(Parts(Info!, "StartButton")[0]);
        Until(static () => MainGame.Active && MainGame.Instance.LevelData is not null);
        Assert.Equal((LevelType.Saga, 5), (MainGame.LevelType, MainGame.Instance.Level));
    }

    [Fact]
    public void The_gate_names_the_level_that_opens_it_and_the_map_tab_leads_back()
    {
        OpenMap(31, lastLevel: 300);
        ScrollTo(2.5f * Zone);

        Assert.Equal(45, Levels[^1]);
        Click(Gate!.transform);
        Assert.Equal("Win level 45 to open the gate.", Notice);
        Click(Parts(Gate, "Gift")[0].transform);
        Assert.Contains("30", string.Concat(Texts(((PanelHome)PanelHelper.GetMainMenu()!).GetComponentInChildren<ViewRewards>())));

        ScrollTo(100 * Zone);
        Assert.Equal(-4 * Zone, Map.transform.Position.Y, 0.02f);
        Tap(Parts((PanelHome)PanelHelper.GetMainMenu()!, "SelectLevelTab")[0]);
        Assert.False(UserInput.Enabled);
        Until(static () => UserInput.Enabled);
        Assert.Equal(-1.5f * Zone, Map.transform.Position.Y, 0.02f);
    }

    [Theory]
    [InlineData(5, 5)]
    [InlineData(5, -1)]
    public void After_a_win_the_avatar_jumps_and_the_level_that_was_asked_for_opens(int level, int nextLevel)
    {
        CreatePlayer(level);
        (MainMenu.NewLevel, MainMenu.NextLevel) = (true, nextLevel);
        Game.Scenes.Load(Scenes.MainMenu);
        Until(static () => PanelHelper.MainSaga is not null);
        AssertAvatarOn(level - 1);
        Assert.Empty(Parts((LevelSaga)Map.GetButton(level)!, "Stars"));

        Host.Run(Game, 2.5);

        AssertAvatarOn(level);
        Assert.Single(Parts((LevelSaga)Map.GetButton(level)!, "Stars"));
        Assert.Equal(nextLevel > 0, Texts(Info).Contains("Level 5"));
        Assert.Equal((false, -1, true), (MainMenu.NewLevel, MainMenu.NextLevel, UserInput.Enabled));
    }

    [Fact]
    public void The_avatar_stays_when_the_button_that_it_has_left_goes_out_of_sight()
    {
        CreatePlayer(5);
        MainMenu.NewLevel = true;
        OpenMap();
        Until(static () => UserInput.Enabled);

        for (var y = 0f; Levels.Contains(4); y += 0.3f)
            ScrollTo(y);

        AssertAvatarOn(5);
    }

    [Fact]
    public void A_jump_to_a_button_that_is_out_of_sight_gives_the_input_back()
    {
        CreatePlayer(28);
        (GamePrefs.CurrentLevel, MainMenu.NewLevel) = (2, true);
        OpenMap();
        Step();

        Assert.Equal((false, true), (MainMenu.NewLevel, UserInput.Enabled));
        ScrollTo(1.4f * Zone);
        AssertAvatarOn(28);
    }

    [Theory]
    [InlineData(16)]
    [InlineData(-1)]
    public void A_new_zone_pays_then_opens_then_the_avatar_jumps(int nextLevel)
    {
        CreatePlayer(16);
        (GamePrefs.NewZone, GamePrefs.ZoneReward, MainMenu.NewLevel, MainMenu.NextLevel) = (true, true, true, nextLevel);
        var coins = GamePrefs.Coins;
        OpenMap();
        Assert.Equal((coins + 30, false), (GamePrefs.Coins, GamePrefs.ZoneReward));
        Assert.NotNull(Map.GetComponentInChildren<UnlockZone>());
        AssertAvatarOn(15);
        // The next one would look out from behind the gate.
        int[] hidden = [16, 17];
        Assert.All(hidden, static level => Assert.Equal(0, Map.GetButton(level)!.ItemTransform.LocalScale.X));

        ClaimReward();
        Until(static () => !GamePrefs.NewZone);
        Assert.False(UserInput.Enabled);
        Host.Run(Game, 1.5);
        Assert.All(hidden, static level => Assert.InRange(Map.GetButton(level)!.ItemTransform.LocalScale.X, 0.8f, 1.3f));

        Assert.Null(Map.GetComponentInChildren<UnlockZone>());
        AssertAvatarOn(16);
        Assert.Equal((nextLevel > 0, true), (Info is not null, UserInput.Enabled));
        ScrollTo(1.5f * Zone);
        Assert.Equal(1.4f, Gate!.transform.Position.Y, 0.02f);
    }

    [Fact]
    public void The_gift_for_a_new_zone_has_points_only_while_levels_earn_some()
    {
        Assets.Add("config/remote.json", """{ "tournament_enabled": true, "tournament_unlock_level": 5, "season_enabled": true }""");
        CreatePlayer(16);
        RemoteConfig.Init(true, null);
        OpenMap();
        (EasterRaceAssetBundle.Instance, EasterRaceConfigsAssetBundle.Instance) = (new(), new());
        GamePrefs.TournamentState = TournamentState.Joined;
        var home = PanelHelper.GetMainMenu()!;

        home.OnClaimReward(null);
        Assert.Equal((30, Manager.UnlockZonePoints), (GamePrefs.Coins, GamePrefs.TournamentRankingPoints));

        // Nothing earns points until a season that is over is settled.
        GamePrefs.SeasonSaveData.Construct(1, TimeHelper.Today.AddDays(-1));
        GamePrefs.SeasonStarted = true;
        home.OnClaimReward(null);
        Assert.Equal((60, Manager.UnlockZonePoints), (GamePrefs.Coins, GamePrefs.TournamentRankingPoints));
    }

    [Fact]
    public void The_gate_promises_nothing_while_the_zone_below_it_lacks_levels()
    {
        OpenMap(20, lastLevel: 22);
        ScrollTo(1.5f * Zone);
        Assert.Equal((1, 0), (Parts(Gate!, "ComingSoon").Length, Parts(Gate!, "Gift").Length));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(20)]
    public void Behind_the_last_level_its_zone_stays_open_and_offers_the_master_level(int lastLevel)
    {
        OpenMap(lastLevel + 1, lastLevel);
        var master = Map.GetComponentInChildren<LevelMasterSaga>()!;

        Assert.True(Vector3.Distance(master.transform.Position, Avatar.transform.Position) < 0.01f);
        Assert.Single(Parts(Gate!, "ComingSoon"));
        Assert.Empty(Parts(Gate!, "Gift"));
        Click(master.transform);
        Assert.Contains("Master Level", Texts(Info));
        Assert.Empty(Parts(Info!, "Ranking"));
        Escape();

        ScrollTo(Saga.GetLevelPosition(lastLevel));
        Assert.Equal(lastLevel, Levels[^1]);
        ClickLevel(lastLevel);
        Tap(Parts(Info!, "StartButton")[0]);
        Until(static () => MainGame.Active);
        Assert.Equal(LevelType.Saga, MainGame.LevelType);
    }

    [Fact]
    public void A_lower_last_level_takes_no_progress_away()
    {
        OpenMap(20, lastLevel: 15);

        Assert.Equal((20, 15), (GamePrefs.MaxLevel, GamePrefs.CurrentLevel));
    }

    [Fact]
    public void The_map_tab_leads_to_the_last_level_from_however_far_beyond_it()
    {
        Assets.Add("config/remote.json", """{ "infinity_level": false }""");
        RemoteConfig.Init(true, null);
        OpenMap(70, lastLevel: 20);
        Map.GoToMaxLevel();
        Until(static () => UserInput.Enabled);
        Assert.Contains(20, Levels);
    }

    [Fact]
    public void The_avatar_ducks_under_popups_and_the_map_is_blurred_under_other_pages()
    {
        OpenMap(6);
        var board = Avatar.GetComponent<SagaAvatar>()!.Board.transform;
        var blur = Game.Scenes.Active.Roots.Single(static root => root.Name == "SagaBlur");

        ClickLevel(5);
        Assert.Equal((0, Vector3.One), (board.LocalScale.X, Map.GetButton(6)!.ItemTransform.LocalScale));
        Escape();
        Assert.Equal((1, true), (board.LocalScale.X, Avatar.GetComponent<AvatarPosition>()!.enabled));

        PanelHelper.OpenMainPanel(MainPanelID.Setting);
        Host.Run(Game, 0.5);
        Assert.Equal(1, blur.GetComponentInChildren<SpriteRenderer>()!.Color.A);
        Escape();
        Assert.Null(blur.GetComponentInChildren<SpriteRenderer>());
    }

    [Fact]
    public void Scrolling_through_the_zones_allocates_nothing()
    {
        OpenMap(30);
        var roll = Map.GetComponent<RollSaga>()!;
        Assert.Equal(0, CountAllocated(Sweep));

        void Sweep()
        {
            for (var frame = -300; frame <= 300; frame++)
            {
                roll.GoToPosition((Math.Abs(frame) - 300) * 0.13f, null, 5);
                Step();
            }
        }
    }

    private static void AssertAvatarOn(int level)
    {
        Assert.True(Avatar.ActiveInHierarchy);
        Assert.True(Vector3.Distance(Map.GetButton(level)!.ItemTransform.Position, Avatar.transform.Position) < 0.01f);
    }
}
