using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Events;

public sealed class LiveBundleTests : PopupTest
{
    private const string Tuning = "bundles/season_config/SeasonConfigsAssetBundle.json";

    private bool? LoadSeason()
    {
        bool? result = null;
        SeasonAssetBundle.LoadWithConfigs(haveCome => result = haveCome);
        Wait(1);
        return result;
    }

    [Fact]
    public void The_start_loads_only_running_events_and_a_request_loads_anyway_but_once()
    {
        SeasonAssetBundle.TryLoad();
        Settle();
        Assert.False(SeasonAssetBundle.Active);

        var holders = new SeasonAssetBundle?[2];
        SeasonAssetBundle.TryGet(holder => holders[0] = holder, 3);
        SeasonAssetBundle.TryGet(holder => holders[1] = holder, 3);
        Wait(1);
        Assert.NotNull(SeasonAssetBundle.CollectIcon);
        Assert.All(holders, static holder => Assert.Same(SeasonAssetBundle.Instance, holder));
        Assert.Single(Host.Web.Requests);
        Assert.True(UserInput.Enabled);
    }

    [Theory]
    [InlineData("{")]
    [InlineData("""{ "mileStonePass": { "mileStone": [0, 5] }, "mileStonePassDatas": [["Coin|1"]] }""")]
    [InlineData("""{ "mileStonePass": { "mileStone": [0, 0] }, "mileStonePassDatas": [["Coin|1", "Coin|1"]] }""")]
    [InlineData("""{ "mileStonePass": { "mileStone": [0, 5] }, "mileStonePassDatas": [["Coin|1", "Pony|1"]] }""")]
    public void A_broken_tuning_shuts_the_gate_at_once_is_named_and_is_asked_for_again(string broken)
    {
        var whole = Host.Assets.ReadText(Tuning)!;
        Assets.Add(Tuning, broken);
        Assert.False(LoadSeason());
        Assert.Contains(Game.LogLines, static line => line.Text.Contains("bundle season_config"));
        Assert.Equal((TypeIAP.Non, "Season"), (SeasonConfigsAssetBundle.GoldenPass, SeasonConfigsAssetBundle.GetTitle()));

        Assets.Add(Tuning, whole);
        Assert.True(LoadSeason());
    }

    [Fact]
    public void The_tuning_gives_titles_by_language_stages_by_their_sums_and_lives_by_the_first_rewards()
    {
        Assets.Add(Tuning, """
            { "eventTitles": ["German|Fest", "English|Fair"], "eventStartMessage": ["German|Los"],
              "mileStonePass": { "mileStone": [10, 20, 30] }, "mileStonePassDatas": [["Coin|9_MaxLive|3", "Coin|1", "Coin|1"]] }
            """);
        LoadSeason();
        Assert.Equal(("Fair", null), (SeasonConfigsAssetBundle.GetTitle(), SeasonConfigsAssetBundle.GetStartMessage()));
        TextManager.CurrentLanguage = LanguageType.German;
        Assert.Equal("Fest", SeasonConfigsAssetBundle.GetTitle());
        Assert.Equal((false, true), (SeasonConfigsAssetBundle.CompletedSeasonPass(59), SeasonConfigsAssetBundle.CompletedSeasonPass(60)));
        Assert.Equal((3, 3), (SeasonConfigsAssetBundle.SilverPassMaxLives, SeasonConfigsAssetBundle.GoldenPassMaxLives));
    }

    [Theory]
    [InlineData(29, false)]
    [InlineData(30, true)]
    public void The_decoration_game_is_there_before_the_first_visit(int level, bool isLoaded)
    {
        Assets.Add("config/remote.json", """{ "decosimulation_enabled": true, "decosimulation_unlock_level": 30 }""");
        RemoteConfig.Init(true, null);
        Wait(0.1);
        GamePrefs.MaxLevel = level;
        DecoSimulationConfigsAssetBundle.TryLoad();
        Wait(1);
        Assert.Equal(isLoaded, DecoSimulationConfigsAssetBundle.Active);
    }

    [Fact]
    public void The_stages_of_the_rocket_rise_are_read_from_its_bundle_and_held_inside_their_list()
    {
        Assets.Add("bundles/RocketRiseConfig/RocketRiseConfig.json", """
            { "stages": [{ "Points": 10, "Rewards": ["Coin|5"] }, { "Points": 30, "Rewards": ["Joker|1"] }] }
            """);
        Assert.Equal(0, RocketRiseConfig.GetPoints(1));
        RocketRiseConfig.Load(null);
        Wait(1);
        Assert.Equal([10, 10, 30, 30], Enumerable.Range(0, 4).Select(RocketRiseConfig.GetPoints));
        Assert.Equal("Joker|1", RocketRiseConfig.GetRewards(2).Single().ToCSV());
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(44, 1)]
    [InlineData(45, 2)]
    [InlineData(149, 4)]
    [InlineData(1000, 5)]
    public void The_tree_has_its_first_stage_from_the_start(int points, int stage)
        => Assert.Equal(stage, XmasTreeDecoConfigs.GetMaxStage(points));

    [Fact]
    public void The_pool_hands_out_a_template_once_its_bundle_has_named_it()
    {
        Assets.Add("bundles/rollandwin/RollAndWinAssetBundle.json", """{ "sagaRollnWin": "Tests/Fairground" }""");
        Assert.Null(PanelHelper.GetInstance<IFairground>());
        RollAndWinAssetBundle.TryLoad(check: false);
        Settle();
        Assert.IsType<Fairground>(PanelHelper.GetInstance<IFairground>());
    }

    [Fact]
    public void Gift_boxes_stand_at_their_points_and_hide_when_claimed_until_all_is_won()
    {
        var popup = PoolManager.instance._ParentPopup.gameObject.RectChild("Popup");
        var (bar, rewards) = (popup.AddComponent<SetGiftBoxPositions>(), popup.AddComponent<SetGiftBoxRewards>());
        bar.Build(popup.RectChild("Bar").Sized(300, 30));
        bar.SetPositions([50, 100, 150], [Resources.Load<GameObject>("Events/GiftBox")!]);
        Assert.Equal([100, 200, 300], bar.GitfBoxes.Select(static box => System.MathF.Round(box.Rect!.AnchoredPosition.X)));

        rewards.SetGiftDatas([new(0, 50, true, true), new(1, 100, false, false), new(2, 150, false, false)]);
        rewards.SetGiftClaimed(1);
        Assert.Equal([false, false, true], bar.GitfBoxes.Select(static box => box.ActiveSelf));
        rewards.SetClamedAll();
        Assert.All(bar.GitfBoxes, static box => Assert.True(box.ActiveSelf));

        var calls = 0;
        bar.UpdateProgress(75, 150, () => calls++);
        bar.UpdateProgress(200, 150, () => calls++);
        Wait(1);
        Assert.Equal(2, calls);
        Assert.Equal(bar.GitfBoxes[2].transform.Position.X, bar.FrontBarPosition.X, 3);
    }
}

public interface IFairground : IPopup;

[Template("Tests/Fairground")]
public sealed class Fairground : BasePopup, IFairground
{
    public override System.Type PopupType => typeof(IFairground);

    protected override void Build(GameObject popup) { }
}
