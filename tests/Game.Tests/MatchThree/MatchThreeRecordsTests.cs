using System.IO;
using System.Linq;
using MatchThree;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeRecordsTests : GameTest
{
    [Fact]
    public void A_level_comes_back_from_its_file_text_with_every_record()
    {
        var level = LevelSketch.Read("x r~ . / 0 1 . / >1 . T", "Red 5, Train 1", 12, Difficulity.hard);
        var read = new LevelData();

        read.Deserialize(level.ToFileText());

        Assert.Equal((3, 2, 2, 1), (read.CellDatas.Count, read.TargetMove.Targets.Count, read.PathData.Rails.Count, read.BarData.Count));
        Assert.Equal("[row:0,col:1,bot:0,botO:0,top:14,topO:0,mid:1,midO:0,exclude:0]", read.CellDatas[1].Serialize());
        Assert.Equal(level.Serialize(), read.Serialize());
    }

    /// <summary>Eleven, so that the order of the names differs from that of the numbers. The moves tell the levels apart.</summary>
    [Fact]
    public void Deleting_a_level_and_making_space_for_one_lose_no_other()
    {
        var store = new DataManager(Game.Host.Folders.Data);
        Directory.CreateDirectory(store.LevelFolderPath);
        for (var level = 1; level <= 11; level++)
            store.SaveLevel(level, new LevelData { Level = level, TargetMove = { Move = level } }.ToFileText());

        Assert.True(store.DeleteLevel(2));
        store.MakeSpace(8);

        var levels = Enumerable.Range(1, store.LevelCount()).Select(store.LoadLevelData).ToList();
        Assert.Equal([1, 3, 4, 5, 6, 7, 8, 9, 9, 10, 11], levels.Select(static level => level.TargetMove.Move));
        Assert.Equal(Enumerable.Range(1, 11), levels.Select(static level => level.Level));
        Assert.Equal(11, Directory.GetFiles(store.LevelFolderPath).Length);
        Assert.Equal((false, false), (store.DeleteLevel(12), store.SaveLevel(0, "")));
    }

    [Fact]
    public void Lists_in_quotes_or_brackets_come_back_whole_and_empty_ones_are_left_out()
    {
        var text = Nimbril.Dictionary.Serialize(static pairs =>
        {
            pairs.CheckAddDoubleQuote("a", "[x:1]|[x:2]");
            pairs.CheckAddItems("b", "1,2");
            pairs.CheckAddItems("c", "");
            pairs.Add("d", 3);
        });

        var read = new Nimbril.Dictionary(text);

        Assert.Equal(("[x:1]|[x:2]", "1,2", 3), (read.GetString("a"), read.GetItems("b"), read.Count));
        Assert.Equal((5, 3, false), (read.GetIntMin("d", 5), read.GetIntMin("d", 2), read.TryGetInt("b", out _)));
    }

    [Theory]
    [InlineData("a_b_c", "a", "b_c")]
    [InlineData("_b", "", "b")]
    [InlineData("a", "a", "")]
    public void Two_texts_are_split_at_the_first_separator(string text, string first, string second)
    {
        Assert.Equal((first, second), JsonHelper.Split(text));
        Assert.Equal(text, JsonHelper.Join(first, second));
    }
}
