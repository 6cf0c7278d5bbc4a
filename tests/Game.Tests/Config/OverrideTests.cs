using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;
using Path = System.IO.Path;

namespace Game.Tests.Config;

/// <summary>Files in the data folder that replace built-in values.</summary>
public sealed class OverrideTests : GameTest
{
    private void Put(string name, string text)
    {
        var path = FileHelper.GetPath(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private int CountErrors(string name) => Game.LogLines.Count(line => line.Level == LogLevel.Error && line.Text.Contains(name));

    [Theory]
    [InlineData("", 20)]
    [InlineData("After,Item1,Item2\n", 20)]
    [InlineData("After,Item1,Item2\nhard,Coin|1,\n", 1)]
    [InlineData("After,Item1,Item2\nhard,Coin|1,\nnormal,Coin|2,\nthis is h", 20)]
    [InlineData("After,Item1,Item2\nhard,Coin|1,\nnormal,Coin|2,\nthis is hard,Coin|3,Jok", 20)]
    [InlineData("After,Item1,Item2\nhard,Coin|1,\nnormal,Coin|2,\nthis is hard,Coin|3,", 2)]
    [InlineData("After,Item1,Item2\nhard,Coin|1\nnormal,Coin|2\nthis is hard,Coin|3", 2)]
    public void A_broken_table_is_named_and_the_built_in_one_pays(string table, int coins)
    {
        Assets.Add("config/LevelReward.csv", "After,Item1,Item2\nhard,Coin|25,\nnormal,Coin|20,\nthis is hard,Coin|40,Joker|1\n");
        Put("Resources/config/LevelReward.csv", table);

        Assert.Equal(coins, Assert.Single(Configs.GetLevelReward(3, isHard: false)).number);
        Assert.Equal(coins == 20 ? 1 : 0, CountErrors("LevelReward.csv"));
    }

    [Fact]
    public void The_check_names_a_configuration_file_that_is_broken()
    {
        Assets.Add("config/AdMediationConfig.json", """{ "sdkKye": "abc" }""");
        new ConfigFileCheck().Run();
        Assert.Equal(1, CountErrors("sdkKye"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("""{ "max_level": 12, "a": {} }""")]
    [InlineData("""{ "max_level": 12, "a": { "countOfDays": 0 } }""")]
    [InlineData("""{ "max_level": 12, "a": { "countOfDays": "x" } }""")]
    [InlineData("""{ "max_level": 12, "a": { "endOfDays": 2000000000 } }""")]
    [InlineData("""{ "max_level": 12, "a": { "byDate": {} } }""")]
    [InlineData("""{ "max_level": 12, "a": { "byDate": { "31/02": "x" } } }""")]
    [InlineData("""{ "max_level": 12, "a": { "byDate": 3 } }""")]
    public void Broken_remote_values_are_named_and_the_built_in_ones_count(string json)
    {
        Assets.Add("config/remote.json", """{ "max_level": 25 }""");
        Put("remote.json", json);
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);

        Assert.Equal((25, 1), (RemoteConfig.MaxLevel, CountErrors("remote.json")));
    }

    [Fact]
    public void A_remote_value_that_cannot_be_read_is_named_and_the_others_count()
    {
        Assets.Add("config/remote.json", """{ "max_level": 25 }""");
        Put("remote.json",
            """{ "max_level": "12 levels", "parking_jam_end_time": "12/31/2027", "seson_enabled": true, "saga_unlock_level": 9 }""");
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);

        Assert.Equal((25, 9, 3), (RemoteConfig.MaxLevel, RemoteConfig.SagaUnlockLevel, CountErrors("remote.json")));
    }
}
