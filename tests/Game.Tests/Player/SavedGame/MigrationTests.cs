using System.Linq;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Player.SavedGame;

public sealed class MigrationTests : SavedGameTest
{
    /// <summary>What every version has kept in the same way.</summary>
    private const string Lasting = "a7:90,_a7:30,a10:2,e4:{tomorrow},i1:\"Ada, the first\",c1:[3,1]";

    private static string WithDates(string text)
    {
        var now = TimeHelper.CurrentDateTime;
        return new (string Name, int Days)[] { ("{yesterday}", -1), ("{now}", 0), ("{tomorrow}", 1), ("{in2days}", 2) }
            .Aggregate(text, (result, date) => result.Replace(date.Name, now.AddDays(date.Days).ToSaveString()));
    }

    /// <summary>The items of a body under the keys of the expected ones.</summary>
    private static string Pick(string body, KeyValueList expected)
    {
        var (all, picked) = (KeyValueList.Deserialize(body), new KeyValueList());
        expected.Traverse((key, _) => picked.Add(key, all.GetValue(key)));
        return picked.Serialize();
    }

    [Theory]
    [InlineData(0, "e2:10,f1:2,a1:70,a2:5,b1:3", "g1:327780,a5:70,b4:3,f1:4194307,i6:31")]
    [InlineData(1, "e2:7,f2:3", "g1:262144,f2:35")]
    [InlineData(2, "e2:3,f1:16", "g1:524288,f2:131075")]
    [InlineData(3, "e2:3", "e11:8")]
    [InlineData(4, "e2:3,f1:1024,e3:9,b2:0,b3:-1,e52:{tomorrow}", "a6:9,f1:4194306,b5:0,b6:0,e522:{tomorrow}")]
    [InlineData(5, "e2:3,f1:64,f2:3", "f2:515")]
    [InlineData(6, "e2:3,f1:65536,h6:bundle_3999", "g1:0,h10:1000", false)]
    [InlineData(7, "e2:3,f2:1027,e8:6", "f2:3")]
    [InlineData(8, "e2:3,e11:10", "e11:9,e64:")]
    [InlineData(9, "e2:3,e92:[b:[2,x,3],c:{now},d:2,e:3,f:145],e10:4", "k8:[a:2_1_3,b:2,c:3,d:3,e:{now},f:4]")]
    [InlineData(10, "e2:3,i6:128", "i6:159")]
    [InlineData(11, "e2:3,f2:7", "f1:20971520")]
    [InlineData(12, "e2:3,a20:{tomorrow}", "a20:,f1:4194304")]
    [InlineData(13, "e2:3,h10:13", "h10:1000")]
    [InlineData(14, "e2:3,e70:Coin|5,e69:-1,e11:6,i8:16", "e72:1,e11:7,i8:31")]
    [InlineData(14, "e2:3,e70:Coin|5,e69:12", "e72:18")]
    [InlineData(15, "e2:3,h9:12.99", "h9:13,h12:13")]
    [InlineData(16, "e2:3", "h14:4,h15:{yesterday}")]
    [InlineData(17, "e2:13", "f1:67108864")]
    [InlineData(18, "e2:3,e11:5,e64:{yesterday}", "e11:9,e64:{in2days}")]
    [InlineData(19, "e2:3,e11:11", "e11:9", false)]
    [InlineData(20, "e2:3,e11:12", "e11:5")]
    [InlineData(21, "e2:60,f1:33554432,h10:12", "e73:1,h16:0")]
    [InlineData(22, "e2:61", "h16:1")]
    [InlineData(23, "e2:3,e11:9", "e74:{now}")]
    [InlineData(24, "e2:3,e11:7,e14:[[a:2,d:0],[a:7,d:1]]", "e11:8")]
    [InlineData(25, "e2:3,e11:5,e14:[[a:2,d:1],[a:11,d:1]]", "e11:9")]
    [InlineData(25, "e2:3,e11:5,e14:\"[a:9]]\"", "e11:5", false)]
    [InlineData(26, "e2:3,e5:{tomorrow}", "e51:{now}", false)]
    public void A_file_of_each_version_arrives_with_its_values(int version, string items, string expectedItems, bool isOwnStep = true)
    {
        LocalPrefs.SetString(Configs.KEY_BUNDLE, "bundle_499");
        LocalPrefs.CountBuyIAP = 4;
        TimeHelper.GlobalFirstOpenDateTime = TimeHelper.CurrentDateTime.AddDays(-1);
        var expected = KeyValueList.Deserialize(WithDates($"[{expectedItems}]"));
        // The next version has had this step already, and must not get it again.
        if (isOwnStep)
            Assert.NotEqual(expected.Serialize(), Pick(Update(WithDates($"[v:{version + 1},{items}]")), expected));

        WriteFile((null, WithDates($"[v:{version},{items},{Lasting}]")));
        Load();
        Assert.Equal((120, 2, false, "Ada, the first", 4),
            (GamePrefs.PiggyCoins, GamePrefs.CountStarChest, GamePrefs.HasFreeSpin(), Loaded.UserName, Loaded.GetTotalStars()));

        GameDataManager.SaveLocal();
        expected.Add("v", 26);
        Assert.Equal(expected.Serialize(), Pick(OnDisk.Single().Json, expected));

        static string Update(string body)
        {
            var (values, game) = (KeyValueList.Deserialize(body), new GameData());
            VersionHandler.UpdateLocalData(values, []);
            game.Deserialize(values);
            return game.Serialize();
        }
    }

    [Theory]
    [InlineData("", "[v:26]", true)]
    [InlineData("[a1:5]", "[a1:5,v:26]", true)]
    [InlineData("[v:26,e5:{now},e51:7]", "[v:26,e51:7]", false)]
    [InlineData("[v:27,a1:5]", "[v:27,a1:5]", false)]
    public void A_body_that_is_new_or_of_today_or_later_goes_through_no_step(string body, string expected, bool isChanged)
    {
        var values = KeyValueList.Deserialize(WithDates(body));
        Assert.Equal((isChanged, expected), (VersionHandler.UpdateLocalData(values, []), values.Serialize()));
    }

    [Theory]
    [InlineData("f2:1024,e8:6", true, false)]
    [InlineData("f2:1024,e8:3,e9:{tomorrow}", false, true)]
    [InlineData("f2:1024,e8:3,e9:{now}", false, false)]
    [InlineData("f2:1536,e8:6", false, false)]
    public void An_old_rush_that_was_under_way_leaves_a_debt(string items, bool isRewardOwed, bool isRushOwed)
    {
        WriteFile((null, WithDates($"[v:7,{items}]")));
        Load();
        Assert.Equal((isRewardOwed, isRushOwed), (GamePrefs.HasOldRush, GamePrefs.HasFreeRush));
    }

    [Fact]
    public void Old_preferences_are_deleted_only_when_their_values_are_on_the_disk()
    {
        string[] keys = ["c3", "c0", "KeyFBName", "_c"];
        LocalPrefs.SetInt("c3", 6);
        LocalPrefs.SetBool("c0", true);
        LocalPrefs.SetString("KeyFBName", "[Ada");
        LocalPrefs.CountBuyIAP = 2;
        WriteFile((null, "[v:4,f2:3]"));
        using (RefuseWrites())
        {
            Load();
            Host.Run(Game, 4);
            Assert.All(keys, static key => Assert.True(LocalPrefs.HasKey(key)));
        }

        Host.Run(Game, 3);
        Assert.DoesNotContain(keys, LocalPrefs.HasKey);
        Loaded.Deserialize(OnDisk.Single().Json);
        Assert.Equal((6, 19, "[Ada", 2), (Loaded.InterstitialWinCount, Loaded.LocalFlags, Loaded.FacebookName, Loaded.BoughtIAPCount));
    }

    [Fact]
    public void A_copy_in_the_cloud_gets_its_own_steps_and_none_of_the_device()
    {
        var cloud = new DefaultCloud();
        cloud.SetInt("v", 6);
        cloud.SetInt("e2", 46);
        cloud.SetString("h6", "bundle_3999");
        cloud.SetInt("f2", 1028);
        Assert.True(VersionHandler.UpdateCloudData(cloud));
        Assert.Equal((1L << (int)UnlockFunctionType.PiggyPack, false, 1028, 26),
            (cloud.GetLong("g1", 0), cloud.HasKey("h6"), cloud.GetInt("f2", 0), cloud.GetInt("v", 0)));
    }
}
