using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Pellwright.Server;
using Xunit;

namespace Game.Tests.Server;

public sealed class CommandTextTests : Player.PlayerTest
{
    private static string Describe(List<ItemData> items) => string.Join(' ', items.Select(static item => item.ToCSV()));

    [Theory]
    [InlineData("0_500,1_3,,7_2", "Coin|500 Live|3 Joker|2")]
    [InlineData("abc_100,_5,102_5,55_5,0_0,0_x", "Coin|100")]
    [InlineData("11,16", "Jackpot|1 Avatar|0")]
    [InlineData("101,0_5", "Coin|5")]
    [InlineData("29_[x:[0_1,0_2],0_3],26_4,8_1", "Clown|1")]
    public void A_command_gives_its_items(string text, string expected)
    {
        var items = new List<ItemData>();
        CommandHelper.ParseCommands(text, items);
        Assert.Equal(expected, Describe(items));
    }

    [Fact]
    public void Values_are_written_later_and_only_those_that_may_be()
    {
        var effects = CommandHelper.ParseCommands("21_[a2:Ana,b:500,p2:99,\":1],18,28_[b5:1,trackingAllowed:1],29_[ruv:2.0,lld:x]", []);
        Assert.False(GamePrefs.AdsRemoved);
        effects!();
        Assert.Equal(("Ana", 500, 1, true), (GamePrefs.UserName, GamePrefs.Coins, GamePrefs.MaxLevel, GamePrefs.AdsRemoved));
        Assert.Equal((true, "2.0"), (LocalPrefs.SkipVideo, LocalPrefs.RequireUpdateVersion));
        Assert.False(LocalPrefs.HasKey("trackingAllowed") || LocalPrefs.HasKey("lld"));
    }

    [Fact]
    public void Free_gifts_are_fetched_only_when_switched_on()
    {
        Host.Web.Answer = static _ => Engine.WebReply.Ok("""[{"rewards":"0_100,5_2,13_5,x_1,1"}]""");
        var answers = new List<List<GiftData>?>();
        GiftHelper.GetFreeGifts(answers.Add);
        SetRemote("""{ "remote_gift_enabled": true }""");
        GiftHelper.GetFreeGifts(answers.Add);
        Step();
        Assert.Null(answers[0]);
        var items = new List<ItemData>();
        GiftHelper.ParseGifts(answers[1]![0].Rewards, items);
        Assert.Equal("Coin|100 Joker|2 Coin|1 Live|0", Describe(items));
    }

    [Theory]
    [InlineData("30_60", true)]
    [InlineData("30_59", false)]
    public void Of_all_products_a_command_gives_only_the_golden_pass(string text, bool isGiven)
    {
        GamePrefs.SeasonStarted = true;
        var effects = CommandHelper.ParseCommands(text, []);
        Assert.False(GamePrefs.BoughtSeasonGold);
        effects?.Invoke();
        Assert.Equal(isGiven, GamePrefs.BoughtSeasonGold);
    }
}
