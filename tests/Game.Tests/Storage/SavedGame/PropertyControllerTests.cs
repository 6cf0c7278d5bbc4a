using System;
using System.Collections.Generic;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;
using IntController = Nimbril.SavedGame.IntController;

namespace Game.Tests.Storage.SavedGame;

/// <summary>The values of the older saved game: their texts, and their merges with a cloud.</summary>
public sealed class PropertyControllerTests : GameTest
{
    private const string Early = "638000000000000000";
    private const string Late = "639000000000000000";

    public PropertyControllerTests() => CloudHelper.Cloud = new DefaultCloud();

    private static PropertyController Create(string kind, string value)
    {
        PropertyController controller = kind switch
        {
            "int" => new IntController("k"),
            "bool" => new BoolController("k"),
            "text" => new StringController("k"),
            "name" => new StringController("k", "", SyncFuncs.NotEmptyOrLatest),
            "version" => new StringController("k", "", SyncFuncs.FirstInstallAppVersion),
            "resource" => new ResourceIntController("k"),
            "array" => new IntArrayController("k", 5, -1),
            "numbers" => new LatestIntArrayController("k", static () => [10, 20]),
            "map" => new DictIntIntController("k"),
            "whole" => new SaveDataController<SeasonSaveData>("k", new SeasonSaveData()),
            "fields" => new Nimbril.SavedGame.SaveDataController2<SeasonSaveData>("k"),
            _ => new DateTimeController("k", Enum.Parse<DateTimeSyncType>(kind)),
        };
        controller.Deserialize(KeyValueList.Deserialize($"[k:{value}]"));
        PropertyController.Dirty = false;
        return controller;
    }

    [Theory]
    [InlineData("int", "3", "5", false, "5", "5", true)]
    [InlineData("int", "7", "5", false, "7", "7", false)]
    [InlineData("bool", "1", "0", false, "1", "1", false)]
    [InlineData("resource", "100,_k:-20", "150", false, "130,_k:0", "130", true)]
    [InlineData("resource", "100", "150", false, "150,_k:0", "150", false)]
    [InlineData("text", "", "there", false, "there", "there", true)]
    [InlineData("text", "here", "there", false, "here", "here", false)]
    [InlineData("name", "here", "there", false, "there", "there", true)]
    [InlineData("version", "1.2.0", "1.10.0", false, "1.2.0", "1.2.0", false)]
    [InlineData("None", Early, Late, false, Early, Late, false)]
    [InlineData("None", "", Late, false, Late, Late, true)]
    [InlineData("Earlier", Early, Late, false, Early, Early, false)]
    [InlineData("Later", Early, Late, true, Late, Late, true)]
    [InlineData("Latest", Late, Early, false, Early, Early, true)]
    [InlineData("Latest", Late, "", false, Late, Late, false)]
    [InlineData("array", "[3,0]", "[1,2,1]", false, "[3,2,1]", "[3,2,1]", true)]
    [InlineData("array", "[3,2,1]", "[3,2]", false, "[3,2,1]", "[3,2,1]", false)]
    [InlineData("numbers", "1|2", "", false, "10|20", "", true)]
    [InlineData("numbers", "1|2", "3|4", true, "1|2", "1|2", false)]
    [InlineData("numbers", "", "3|4", true, "3|4", "3|4", true)]
    [InlineData("map", "1_1", "3_1_3_2_7", false, "3_3", "3_1_3_2_7", true)]
    [InlineData("whole", "[i:5,a:9]", "[i:5,c:1]", false, "[i:5,c:1]", "[i:5,c:1]", true)]
    [InlineData("whole", "[i:5,a:9]", "[i:5,c:1]", true, "[i:5,a:9]", "[i:5,a:9]", false)]
    [InlineData("fields", "[i:5,a:9]", "[i:5,c:1]", false, "[i:5,a:9,c:1]", "[i:5,a:9,c:1]", true)]
    public void Each_kind_merges_by_its_rule(
        string kind, string local, string cloud, bool isLocalLatest, string expected, string expectedCloud, bool expectedResult)
    {
        var isNumber = kind is "int" or "bool" or "resource";
        if (isNumber)
            CloudHelper.SetInt("k", cloud.ToInt());
        else
            CloudHelper.SetString("k", cloud);
        SyncFuncs.LocalLatest = isLocalLatest;
        var controller = Create(kind, local);

        Assert.Equal((expectedResult, $"k:{expected}", expectedCloud),
            (controller.SyncCloud(), controller.Serialize(), isNumber ? $"{CloudHelper.GetInt("k")}" : CloudHelper.GetString("k")));
        Assert.Equal(local != expected, PropertyController.Dirty);
    }

    [Theory]
    [InlineData("1.5", 2.25f)]
    [InlineData("2.5", 2.5f)]
    public void The_greater_of_two_fractions_goes_to_both_sides(string local, float expected)
    {
        CloudHelper.SetFloat("k", 2.25f);
        var controller = new Nimbril.SavedGame.FloatController("k");
        controller.Deserialize(KeyValueList.Deserialize($"[k:{local}]"));
        controller.SyncCloud();
        Assert.Equal((expected, expected), (controller.Value, CloudHelper.GetFloat("k")));
    }

    [Theory]
    [InlineData("int", "3")]
    [InlineData("resource", "100,_k:-20")]
    [InlineData("text", "here")]
    [InlineData("Later", Late)]
    [InlineData("array", "[3,0]")]
    [InlineData("numbers", "1|2")]
    [InlineData("map", "3_10_7_2")]
    [InlineData("whole", "[i:5,a:9]")]
    public void A_value_is_written_to_the_cloud_once_and_comes_back_after_a_reset(string kind, string value)
    {
        var controller = Create(kind, value);
        Assert.Equal((false, true, false), (controller.IsDefault(), controller.CheckWriteCloud(), controller.CheckWriteCloud()));
        var written = controller.Serialize();

        PropertyController.Dirty = false;
        controller.SetDefault();
        Assert.Equal((true, true), (controller.IsDefault(), PropertyController.Dirty));
        controller.ReadCloud();
        Assert.Equal(written, controller.Serialize());
    }

    [Fact]
    public void A_value_for_the_next_merge_wins_that_one_only()
    {
        var number = (IntController)Create("int", "3");
        CloudHelper.SetInt("k", 3);
        number.SetNextSyncValue(2);
        Assert.Equal((3, true, 2, 2), (number.Value, number.SyncCloud(), number.Value, number.CloudValue));
        CloudHelper.SetInt("k", 9);
        Assert.Equal((true, 9), (number.SyncCloud(), number.Value));
    }

    [Theory]
    [InlineData("ab", "ab")]
    [InlineData("a,b", "\"a,b\"")]
    [InlineData("[[a:1],[a:2]]", "[[a:1],[a:2]]")]
    [InlineData("{x,y}", "{x,y}")]
    [InlineData("100%20", "100%20")]
    [InlineData("", "")]
    [InlineData("[Ada", null)]
    [InlineData("[clan]Ada", null)]
    [InlineData("Ada]", null)]
    [InlineData("\"Ada", null)]
    [InlineData("a\",z:99,\"", null)]
    [InlineData(" 青木 ", null)]
    [InlineData("\e%41", null)]
    public void Any_text_comes_back_and_spares_its_neighbour(string text, string? asOlderVersionsWroteIt)
    {
        var item = new StringController("k") { Value = text }.Serialize();
        var body = KeyValueList.Deserialize($"[{item},z:7]");
        var read = new StringController("k");
        read.Deserialize(body);

        Assert.Equal((text, 7, 2), (read.Value, body.GetInt("z"), body.Count));
        if (asOlderVersionsWroteIt is not null)
            Assert.Equal($"k:{asOlderVersionsWroteIt}", item);
    }

    [Fact]
    public void An_array_is_written_up_to_its_last_item_in_use()
    {
        var array = (IntArrayController)Create("array", "");
        Assert.Equal("", array.Serialize());
        array.SetValue(2, 3);
        Assert.Equal("[-1,-1,3]", array.JsonValue);
        array.SetValues("[1,x]");
        Assert.Equal("[1,-1,-1]", array.JsonValue);
        array.SetValues("[1,2,3,4,5,6,7]");
        Assert.Equal("[1,2,3,4,5]", array.JsonValue);
    }

    [Theory]
    [InlineData(0.3, false)]
    [InlineData(0.6, true)]
    public void A_date_changes_by_more_than_half_a_second_only(double seconds, bool expected)
    {
        var date = (DateTimeController)Create("None", Late);
        date.Value = date.Value!.Value.AddSeconds(seconds);
        Assert.Equal(expected, PropertyController.Dirty);
    }

    [Fact]
    public void The_cloud_is_loaded_by_one_at_a_time_and_saved_until_it_works()
    {
        var cloud = new SlowCloud();
        CloudHelper.Cloud = cloud;
        var loads = new List<bool>();
        CloudHelper.Load(loads.Add);
        CloudHelper.Load(loads.Add);
        cloud.Waiting.Dequeue()(true);
        Assert.Equal([false, true], loads);

        CloudHelper.SetBool("k", true);
        foreach (var isSaved in new[] { false, true })
        {
            CloudHelper.Save();
            cloud.Waiting.Dequeue()(isSaved);
        }
        CloudHelper.Save();
        Assert.Empty(cloud.Waiting);
    }

    private sealed class SlowCloud : DefaultCloud
    {
        public Queue<Action<bool>> Waiting { get; } = [];

        public override void Load(Action<bool> completion) => Waiting.Enqueue(completion);

        public override void Save(Action<bool> completion) => Waiting.Enqueue(completion);
    }
}
