using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Player.SavedGame;

public sealed class SavedGameFileTests : SavedGameTest
{
    [Fact]
    public void A_new_game_writes_every_key_once_and_stars_only_where_there_are_any()
    {
        Load();
        Loaded.SetStar(12, 3);
        Loaded.SetStar(Configs.MAX_LEVEL + 1, 3);
        Loaded.Coins = -20;
        var body = Loaded.Serialize();

        Assert.StartsWith($"[v:26,v2:0,fiav:{Device.Version},fidv:26,a5:0,_a5:-20,a3:0,a32:0,_a32:0,a33:0,a4:,", body);
        Assert.Contains(",_a9:0,c2:[-1,3],e1:1,e2:1,", body);
        var values = JsonHelper.GetDictionary(body);
        Assert.Equal(("131075", "26", "-1"), (values["f2"], values["e13"], values["k14"]));
    }

    [Theory]
    [InlineData("e2:5,h4:2,c1:[1,1,1,1,1,1,1]", 8)]
    [InlineData("e2:5,c1:[1,1,1,1,1,1,1,1,1,2]", 11)]
    [InlineData("e2:5,c1:[1,1,1,1,1,1,1,1,1,0]", 10)]
    [InlineData("e2:5,c1:[1,1,-1,1,1,1,1],c2:[-1,3]", 5)]
    [InlineData("e2:44,c7:[3]", 62)]
    [InlineData("e2:45,c7:[3]", 45)]
    [InlineData("e2:5,c100:[1,1,1,1,1,1,1,1,1,1]", 1000)]
    [InlineData("e2:5,\":1", 5)]
    public void A_low_level_is_raised_to_what_the_stars_prove(string items, int expected)
    {
        WriteFile((null, $"[v:26,{items}]"));
        Load();
        Assert.Equal((expected, 0, false), (Loaded.MaxLevel, Loaded.MaxLevelLoseCount, Loaded.Dirty));
    }

    [Theory]
    [InlineData("a:10 b:5 a:7", "b:5 a:10")]
    [InlineData("a:7 b:5 b:2 a:7", "b:5 b:2 a:7")]
    [InlineData(":9 :3", ":9")]
    public void Of_the_last_user_only_the_furthest_game_is_kept(string users, string expected)
    {
        WriteUsers(users);
        Assert.Equal(SyncResult.None, Load());
        Assert.Equal(expected, UsersOnDisk);
        Assert.EndsWith($" {GameDataManager.UserID}:{Loaded.MaxLevel}", " " + expected);
    }

    [Fact]
    public void A_change_is_written_within_three_seconds_and_at_a_pause_and_nothing_else_ever()
    {
        Load();
        Host.Run(Game, 3.05);
        GamePrefs.PiggyCoins = 10;
        Host.Run(Game, 2.8);
        Assert.False(File.Exists(FilePath));
        Host.Run(Game, 10);
        Assert.Contains("_a7:10,", OnDisk.Single().Json);
        Assert.False(File.Exists(FilePath + SafeFile.BackupEnding));

        GamePrefs.GetChallengeSaveData(ChallengeType.Rush)!.Sublevels = [2, 1];
        Game.Pause(true);
        Assert.Contains("k8:[a:2_1,", OnDisk.Single().Json);
    }

    [Fact]
    public void What_the_disk_refuses_is_tried_again_and_told_once()
    {
        Load();
        var notices = 0;
        Messenger.AddListener(EventID.SavingFailed, () => notices++, permanent: true);
        using (RefuseWrites())
        {
            GamePrefs.PiggyCoins = 10;
            Host.Run(Game, 10);
        }
        Host.Run(Game, 3);
        Assert.Contains("_a7:10,", OnDisk.Single().Json);
        Assert.Equal(1, notices);
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("cut")]
    [InlineData("one digit")]
    [InlineData("noise")]
    public void A_damaged_file_is_set_aside_and_the_one_before_is_played(string damage)
    {
        WriteFile((null, "[v:26,a7:40]"));
        WriteFile((null, "[v:26,a7:55]"));
        var content = File.ReadAllBytes(FilePath);
        byte[] damaged = damage switch
        {
            "empty" => [],
            "cut" => content[..^9],
            "one digit" => [.. content.Select(static value => value == '5' ? (byte)'9' : value)],
            _ => [.. content.Select(static (value, index) => index < 31 ? value : (byte)(index * 37))],
        };
        using (var file = new FileStream(FilePath, FileMode.Truncate))
            file.Write(damaged);

        Load();
        Assert.Equal(40, GamePrefs.PiggyCoins);
        GamePrefs.PiggyCoins++;
        GameDataManager.SaveLocal();
        Assert.Equal(damaged, File.ReadAllBytes(FilePath + SafeFile.DamagedEnding));
        Assert.Contains("a7:40,_a7:1,", OnDisk.Single().Json);
    }

    [Theory]
    [InlineData("", "", SyncResult.None, "new:1")]
    [InlineData(":4", "", SyncResult.None, "new:4")]
    [InlineData("a:9 b:4", "a", SyncResult.None, "b:4 a:9")]
    [InlineData("b:4", "a", SyncResult.CloudSaveFound, "b:4 a:1")]
    [InlineData(":4", "a", SyncResult.None, "a_2:1 a:4")]
    public void At_the_start_the_game_of_the_signed_in_user_is_played(string users, string cloudID, SyncResult result, string expected)
    {
        WriteUsers(users);
        SignIn(cloudID);
        Assert.Equal(result, Load());
        GameDataManager.SaveLocal();
        Assert.Equal(expected, UsersOnDisk);
        Assert.Equal(GameDataManager.CloudUserID, GameDataManager.UserID);
    }

    [Theory]
    [InlineData("a:9 b:4", "b", false, SyncResult.None, "a:9 b:5")]
    [InlineData("a:9 b:4", "a", true, SyncResult.None, "a:9 b:5")]
    [InlineData("a:9 b:4", "a", false, SyncResult.AccountChanged, "b:5 a:9")]
    [InlineData("b:4", "", false, SyncResult.AccountChanged, "b:5 new:1")]
    [InlineData(":4", "", false, SyncResult.None, "new:5")]
    [InlineData(":1", "a", false, SyncResult.CloudSaveFound, ":2 a:2")]
    public void A_change_of_account_keeps_what_the_user_before_has_just_played(
        string users, string cloudID, bool onlySameUser, SyncResult expectedResult, string expected)
    {
        WriteUsers(users);
        Load();
        Loaded.MaxLevel++;
        SignIn(cloudID);
        SyncResult? result = null;
        GameDataManager.Synchronize(onlySameUser, answer => result = answer);
        GameDataManager.SaveLocal();
        Assert.Equal((expectedResult, expected), (result, UsersOnDisk));
    }

    private static void SignIn(string cloudID)
    {
        CloudHelper.Cloud = new AccountCloud();
        GameDataManager.CloudUserID = cloudID;
    }

    private sealed class AccountCloud : DefaultCloud
    {
        public override string UserID => "new";
    }
}
