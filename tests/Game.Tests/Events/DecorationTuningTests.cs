using Nimbril;
using Xunit;
using Tuning = Nimbril.DecoSimulationConfigsAssetBundle;

namespace Game.Tests.Events;

public sealed class DecorationTuningTests : PopupTest
{
    private void Load(string costs = """{ "Cost": 5 }, { "Cost": 7 }""", string stages = "4, 12", string reward = "Coin|1")
    {
        Assets.Add("bundles/decosimulation_configs/DecoSimulationConfigsAssetBundle.json", $$"""
            { "upgradeDatas": [{ "Name": "Pond", "Datas": [{{costs}}] }], "rewardPoints": [{{stages}}],
              "firstReward": { "Item1": "EventItem|5" }, "rewards": [{ "Item1": "{{reward}}" }],
              "useTokenCountCollectDatas": [
                { "Count": 1, "CollectData": { "Count": { "Min": 1, "Max": 1 } } },
                { "Count": 10, "CollectData": { "Count": { "Min": 2, "Max": 2 } } },
                { "Count": 50, "CollectData": { "Count": { "Min": 3, "Max": 3 } } }],
              "textDatas": [
                { "LanguageType": "English", "EventTitle": "Fair", "StartMessage": "Hello" },
                { "LanguageType": "German", "EventTitle": "Kirmes" }] }
            """);
        Tuning.TryLoad(check: false);
        Settle();
    }

    [Fact]
    public void Without_it_nothing_can_be_built_and_nothing_is_won()
    {
        GamePrefs.DecoSimulationPoints = 5000;
        GamePrefs.GetUpgradeDecoSimulationCost(0, out _, out var maxLevel, out var cost);
        Assert.Equal((1000, 1000), (maxLevel, cost));
        Assert.False(GamePrefs.UpgradeDecoSimulation(0, out _, out _) || GamePrefs.WonDecoSimulation
            || GamePrefs.HasDecoSimulationReward());
    }

    [Fact]
    public void What_lies_beyond_a_table_reads_as_its_last_entry_but_can_not_be_bought()
    {
        Load();
        Assert.Equal(("Pond", 7, 1), (Tuning.GetName(7), Tuning.GetUpgradeData(7, 9).Cost, Tuning.GetRewardData(3)!.listItem[0].number));
        GamePrefs.DecoSimulationPoints = 100;
        Assert.Equal((true, true, false), (Build(), Build(), Build()));
        Assert.Equal((88, 2), (GamePrefs.DecoSimulationPoints, GamePrefs.GetDecoObjectLevel(0)));

        static bool Build() => GamePrefs.UpgradeDecoSimulation(0, out _, out _);
    }

    [Fact]
    public void Skipping_to_some_points_marks_the_stages_up_to_there()
    {
        Load();
        GamePrefs.SetDecoSimulationRewardPoints(99);
        Assert.Equal((12, true), (GamePrefs.DecoSimulationRewardPoints, GamePrefs.WonDecoSimulation));
        GamePrefs.SetDecoSimulationRewardPoints(4);
        Assert.Equal((true, false), (GamePrefs.ClaimedDecoSimulationStageRewards(0), GamePrefs.ClaimedDecoSimulationStageRewards(1)));
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(30, 2)]
    [InlineData(50, 3)]
    public void Spent_points_fly_as_the_largest_entry_says_that_they_reach(int total, int? pictures)
    {
        Load();
        Assert.Equal(pictures, Tuning.GetUseTokenCollectParams(total)?.ItemCount);
    }

    [Theory]
    [InlineData(LanguageType.German, "Kirmes", null)]
    [InlineData(LanguageType.Japanese, "Fair", "Hello")]
    public void English_stands_in_only_for_a_language_without_texts(LanguageType language, string title, string? message)
    {
        Load();
        TextManager.CurrentLanguage = language;
        Assert.Equal((title, message), (Tuning.TextEventTitle, Tuning.TextStartMessage));
    }

    [Theory]
    [InlineData("", "4", "Coin|1")]
    [InlineData("""{ "Cost": -5 }, { "Cost": 20 }""", "4", "Coin|1")]
    [InlineData("""{ "Cost": 5 }""", "", "Coin|1")]
    [InlineData("""{ "Cost": 5 }""", "4, 2", "Coin|1")]
    [InlineData("""{ "Cost": 5 }""", "6", "Coin|1")]
    [InlineData("""{ "Cost": 5 }""", "5", "Cake|1")]
    public void One_that_can_not_be_played_to_its_end_is_refused(string costs, string stages, string reward)
    {
        Load(costs, stages, reward);
        Assert.False(Tuning.Active);
    }
}
