using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class RollAndWinRulesTests : PopupTest
{
    private const string Plain = """{ "LapCount": 2, "Rewards": [], "Items": [] }""";

    private static string Stage(params int[] cells) => $$"""
        { "LapCount": 2, "Rewards": [], "Items": [
          {{string.Join(',', cells.Select(static cell => $$"""{ "Cell": {{cell}}, "ItemType": "Coin", "Amount": 5 }"""))}}] }
        """;

    private void Load(string first = Plain, string second = Plain, int rate = 50, string chances = "")
    {
        Assets.Add("bundles/rollandwin_configs/RollAndWinConfig.json", $$"""
            { "diceExchangeRate": {{rate}}, "stage1": {{first}}, "stage2": {{second}}, "stage3": {{Plain}}, "stage4": {{Plain}},
              "itemPercentages": [{{chances}}] }
            """);
        RollAndWinConfig.TryLoad(check: false);
        Settle();
    }

    private static int[] Throw(int lap, int cell)
        => [.. Enumerable.Range(0, 3000).Select(_ => RollAndWinHelper.GetRandomDice(1, lap, cell))];

    [Theory]
    [InlineData("", 440, 560)]
    [InlineData("""{ "ItemType": "Coin", "Amount": 6, "Percentage": 0 }""", 440, 560)]
    [InlineData("""{ "ItemType": "Coin", "Amount": 5, "Percentage": 50 }, { "ItemType": "Coin", "Amount": 5 }""", 200, 300)]
    [InlineData("""{ "ItemType": "Coin", "Amount": 5, "Percentage": 0 }""", 0, 10)]
    public void The_die_shuns_a_prize_by_the_first_chance_for_its_kind_and_amount(string chances, int least, int most)
    {
        Load(Stage(4), chances: chances);
        Assert.InRange(Throw(lap: 0, cell: 0).Count(static face => face == 3), least, most);
    }

    [Theory]
    [InlineData(0, "123456")]
    [InlineData(1, "12346")]
    public void A_roll_into_the_next_stage_avoids_its_prizes_except_on_the_start(int lap, string faces)
    {
        Load(second: Stage(1, 2));
        Assert.Equal(faces, string.Concat(Throw(lap, cell: 20).Distinct().Order()));
    }

    [Fact]
    public void A_die_that_shuns_every_cell_still_falls()
    {
        Load(Stage(2, 3, 4, 5, 6, 7), chances: """{ "ItemType": "Coin", "Amount": 5, "Percentage": -1 }""");
        Assert.Equal("123456", string.Concat(Throw(lap: 0, cell: 0).Distinct().Order()));
    }

    [Theory]
    [InlineData(4, 1, false)]
    [InlineData(4, 2, true)]
    [InlineData(5, 0, true)]
    [InlineData(3, 99, false)]
    public void It_is_won_with_the_last_lap_of_the_last_stage(int stage, int lap, bool isWon)
    {
        Load();
        Assert.Equal(isWon, RollAndWinConfig.IsComplete(stage, lap));
    }

    [Theory]
    [InlineData(Plain, 0)]
    [InlineData("null", 50)]
    [InlineData("""{ "LapCount": 0, "Rewards": [], "Items": [] }""", 50)]
    [InlineData("""{ "LapCount": 1, "Rewards": [], "Items": [{ "Cell": 25, "ItemType": "Coin", "Amount": 1 }] }""", 50)]
    public void A_tuning_that_can_not_be_played_is_refused_and_takes_no_points(string stage, int rate)
    {
        Load(stage, rate: rate);
        GamePrefs.RollAndWinPoints = 120;
        Assert.Equal((false, 0, 120),
            (RollAndWinConfig.Active, RollAndWinEvent.ExchangePoints(broadcast: true), GamePrefs.RollAndWinPoints));
    }

    [Fact]
    public void The_art_of_Thanksgiving_is_there_once_it_is_asked_for()
    {
        Assets.Add("bundles/ThanksgivingAssetBundle/ThanksgivingAssetBundle.json", """{ "turkeys": ["small", "large"] }""");
        foreach (var name in new[] { "small", "large" })
            Assets.Add($"bundles/ThanksgivingAssetBundle/art/{name}.svg", """<svg width="8" height="8" viewBox="0 0 8 8"/>""");
        Assert.Null(ThanksgivingAssetBundle.GetTurkey(1));

        LoadAssetBundleResult? result = null;
        ThanksgivingAssetBundle.Load(answer => result = answer);
        Settle();
        Assert.Equal(LoadAssetBundleResult.Success, result);
        Sprite?[] turkeys = [ThanksgivingAssetBundle.GetTurkey(0), ThanksgivingAssetBundle.GetTurkey(9)];
        Assert.Equal(ThanksgivingAssetBundle.Turkeys, turkeys);
    }
}
