using Game.Tests.Player;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

public sealed class LuckTests : PlayerTest
{
    private const string Tables = "[a:1,b:1@2_10|4_50!30@9_100,c:2,d:100,e:2,f:48,g:50,h:3_40,i:0_1_1_1_1|50_4_3_3_60|100_2_3_5_100]";

    public LuckTests()
    {
        SetRemote($$"""{ "lucky_ratio_enabled": true, "lucky_ratio_config": "{{Tables}}" }""");
        GamePrefs.SetMaxLevel(20);
        GamePrefs.BoughtIAPCount = 1;
    }

    /// <summary>The rates of the garage and the chance of a variant.</summary>
    private static string Start(int level = 20, LevelType type = LevelType.Saga)
    {
        int[] rates = [7, 2, 1];
        LuckyRatioController.OnStartLevel(type, level);
        LuckyRatioController.UpdateSpecialCarRates(rates);
        return $"{string.Join(' ', rates)} {LuckyRatioController.VariantPercentage}%";
    }

    [Theory]
    [InlineData(20, 1, 0, "7 2 1 0%")]
    [InlineData(20, 3, 2, "1 1 1 1%")]
    [InlineData(20, 3, 3, "4 3 3 60%")]
    [InlineData(20, 9, 0, "4 3 3 60%")]
    [InlineData(30, 8, 0, "7 2 1 0%")]
    [InlineData(30, 9, 5, "2 3 5 100%")]
    public void Losses_and_help_add_up_to_a_row(int level, int losses, int conversions, string expected)
    {
        GamePrefs.SetMaxLevel(level);
        (GamePrefs.LoseCount, GamePrefs.LuckyRatioConversionCount) = (losses, conversions);
        Assert.Equal(expected, Start(level));
    }

    [Fact]
    public void Only_the_newest_level_of_the_map_is_lucky()
    {
        GamePrefs.LoseCount = 9;
        Assert.Equal(["4 3 3 60%", "7 2 1 0%", "7 2 1 0%"], new[] { Start(), Start(19), Start(20, LevelType.Rush) });
        Assert.Equal(1, GamePrefs.LuckyRatioRetryCount);
    }

    [Fact]
    public void With_too_few_purchases_nothing_is_even_counted()
    {
        (GamePrefs.BoughtIAPCount, GamePrefs.LoseCount) = (0, 9);
        LuckyRatioController.OnUseBooster();
        GamePrefs.SetSumUserBuy(4.99f);
        Assert.Equal("7 2 1 0%", Start());
        Assert.Equal((0, 0, 0), (GamePrefs.LuckyRatioRetryCount, GamePrefs.LuckyRatioConversionCount, GamePrefs.GetIAPLuckyRatio(20)));
    }

    [Theory]
    [InlineData(2, 48, "4 3 3 60%")]
    [InlineData(1, 48, "7 2 1 0%")]
    [InlineData(2, 47.9, "7 2 1 0%")]
    public void Trying_brings_luck_after_enough_tries_and_hours(int tries, double hours, string expected)
    {
        for (var i = 0; i < tries; i++)
            Start();
        SetClock(Now.AddHours(hours));
        Assert.Equal(expected, Start());
    }

    [Fact]
    public void A_purchase_lasts_two_levels_and_a_win_clears_what_its_level_had_earned()
    {
        GamePrefs.SetSumUserBuy(0.99f);
        LuckyRatioController.OnBuyMoreMoves();
        Assert.Equal("2 3 5 100%", Start());
        LuckyRatioController.OnWinMaxLevel(20);
        Assert.Equal([0, 100, 0], new[] { GamePrefs.GetIAPLuckyRatio(20), GamePrefs.GetIAPLuckyRatio(21), GamePrefs.GetIAPLuckyRatio(22) });
        Assert.Equal((0, 0, null),
            (GamePrefs.LuckyRatioRetryCount, GamePrefs.LuckyRatioConversionCount, GamePrefs.LuckyRatioRetryStartTime));
    }

    [Theory]
    [InlineData(Tables, Tables)]
    [InlineData("[a:x,b:5@1_2_3|,i:7]", "[b:5@1_0|0_0,i:7_0_0_0_0]")]
    public void The_remote_text_reads_what_it_can(string text, string written)
    {
        var config = new RemoteLuckyRatioConfig();
        config.Deserialize(text);
        Assert.Equal(written, RemoteLuckyRatioConfig.Serialize(config));
    }
}
