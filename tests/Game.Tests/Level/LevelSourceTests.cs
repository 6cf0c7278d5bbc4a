using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class LevelSourceTests : GameTest
{
    private const string Good = "[a:29,b:1,c:9,e:1_0_0_0_0,g:1,h:2,i:[21_3|109]]";

    [Fact]
    public void A_file_may_have_a_line_for_each_row()
    {
        Assets.Add("levels/it.txt", "[a:29,e:1,g:2,h:2,i:[\r\n  21_3|109|\r\n  x|\r\n]]\r\n");
        var level = LevelData.Load("it", LevelType.BrainOut, 7)!;
        Assert.Equal((LevelType.BrainOut, 7, "21_3|109|x|"), (level.LevelType, level.Level, LevelData.JoinCells(level.Cells)));
    }

    [Theory]
    [InlineData("hello", "no cells")]
    [InlineData("[e:1,g:10,h:1,i:[|||||||||]]", "no cells")]
    [InlineData("[g:1,h:1,i:[21_3]]", "no colour")]
    [InlineData("[e:1,g:1,h:1,i:[1,1,1,1,1,1]]", "more than 5 things")]
    [InlineData("[e:1,g:1,h:2,i:[|9999_1]]", "there is no \"9999_1\", as in row 0, column 1")]
    [InlineData("[e:1,g:1,h:1,i:[42_1_1_1_1_1_1_1_1_1_1]]", "there is no")]
    [InlineData("[e:1,g:1,h:1,i:[107_99999]]", "there is no")]
    [InlineData("[a:2,e:1,g:1,h:1,i:[48],j:[0_0,0_1]]", "leaves the board")]
    [InlineData("[a:7,e:1,g:2,h:2,i:[57|||],l:[[0_0,1_1]]]", "straight")]
    [InlineData("[e:1,g:1,h:2,i:[21_3|x],p:[0_1_1_1]]", "a variant has a car in row 0, column 1")]
    public void A_broken_level_is_named_in_the_log_and_not_loaded(string text, string fault)
    {
        Assets.Add("levels/it.txt", text);
        Assert.Null(LevelData.Load("it", LevelType.Saga, 1));
        var line = Assert.Single(Game.LogLines, static line => line.Level == Engine.LogLevel.Error).Text;
        Assert.Contains("The level it is broken", line);
        Assert.Contains(fault, line);
    }

    [Fact]
    public void A_missing_level_is_none()
    {
        Assert.Null(LevelData.Load("it", LevelType.Saga, 1));
        Assert.False(LevelData.Exists("it"));
        Assets.Add("levels/it.txt", Good);
        Assert.True(LevelData.Exists("it"));
    }

    [Fact]
    public void A_missing_level_leads_to_the_next_one()
    {
        Assets.Add("levels/Classic/Levels/4.txt", Good).Add("levels/Reskin/Levels/5.txt", Good);
        Assets.Add($"levels/Classic/Levels/{Configs.MAX_LEVEL}.txt", Good);
        Assert.Equal((4, LevelType.Saga), (LevelData.LoadSaga(2)!.Level, LevelData.LoadSaga(2)!.LevelType));
        Assert.Equal(5, LevelData.LoadSaga(5)!.Level);
        Assert.Equal(4, LevelData.LoadSaga(int.MinValue)!.Level);
        Assert.Equal(Configs.MAX_LEVEL, LevelData.LoadSaga(Configs.MAX_LEVEL + 7)!.Level);
    }

    [Fact]
    public void The_last_level_has_no_next() => Assert.Null(LevelData.LoadSaga(Configs.MAX_LEVEL + 1));

    [Fact]
    public void A_missing_version_of_a_challenge_gives_way_to_the_first()
    {
        Assets.Add("levels/Classic/RewardRush/Level4/1.txt", Good);
        var level = LevelData.LoadChallenge(ChallengeType.Rush, 4, 3)!;
        Assert.Equal((LevelType.Rush, 4, 1), (level.LevelType, level.Level, level.Sublevel));
        Assert.Null(LevelData.LoadChallenge(ChallengeType.Adventure, 4, 3));
    }

    [Fact]
    public void A_harder_saga_gives_way_to_an_easier_one()
    {
        Assets.Add("levels/Simulation/Levels1/4.txt", "[b:1,e:1,g:1,h:1,i:[21_3]]");
        Assets.Add("levels/Simulation/Levels2/4.txt", "[b:2,e:1,g:1,h:1,i:[21_3]]");
        Assets.Add("levels/Classic/Levels/5.txt", "[b:3,e:1,g:1,h:1,i:[21_3]]");
        Assert.Equal(2, LevelData.LoadSaga(4, DifficultyType.Hard)!.TargetCount);
        Assert.Equal(1, LevelData.LoadSaga(4, DifficultyType.Normal)!.TargetCount);
        Assert.Equal(3, LevelData.LoadSaga(5, DifficultyType.Hard)!.TargetCount);
    }

    private void SetRemoteLevels(string entries)
    {
        Assets.Add("config/remote.json", $$"""{ "fix_level_jsons": "{{entries}}" }""");
        RemoteConfig.Init(true, _ => { });
        Host.Run(Game, 0.1);
    }

    [Fact]
    public void Remote_levels_go_before_the_built_in_ones()
    {
        Assets.Add("levels/Classic/Levels/7.txt", Good).Add("levels/Classic/Levels/8.txt", Good);
        var mended = Good.Replace("b:1", "b:2").Replace("|", "|\\n");
        SetRemoteLevels($"_{Good}&x_{Good}&7_&7_{mended}&7_{Good.Replace("b:1", "b:3")}&8_[b:9,g:99]&9");
        var level = LevelData.LoadSaga(7)!;
        Assert.Equal((7, 2), (level.Level, level.TargetCount));
        level.TargetCount = 50;
        Assert.Equal(2, LevelData.LoadSaga(7)!.TargetCount);
        Assert.Equal(1, LevelData.LoadSaga(8)!.TargetCount);
        Assert.Contains("level 8", Assert.Single(Game.LogLines).Text);
    }

    [Fact]
    public void A_master_level_is_a_map_level_with_more_moves()
    {
        Assets.Add("levels/Classic/Levels/7.txt", Good.Replace("c:9", "c:9,k:1"));
        LevelData.LoadMaster(7);
        var level = LevelData.LoadMaster(7)!;
        Assert.Equal((Configs.MAX_LEVEL + 1, 7, false), (level.Level, level.Sublevel, level.HardLevel));
        Assert.Equal(9 + MasterConfig.GetExtraMoves(0), level.MoveCount);
    }

    [Fact]
    public void The_stars_are_those_of_the_level_that_is_played()
    {
        Assets.Add("levels/Classic/Levels/7.txt", Good.Replace("c:9", "d:10_20_30"));
        Assets.Add($"levels/Classic/Levels/{Configs.MAX_LEVEL}.txt", Good);
        Assert.Equal([30, 20, 10], LevelHelper.GetScores(7));
        Assert.Equal([3000, 2000, 1000], LevelHelper.GetScores(Configs.MAX_LEVEL));
        LevelHelper.AddScores(new LevelData { Level = 9, Score1 = 1, Score2 = 2, Score3 = 3 });
        Assert.Equal(3, LevelHelper.GetScore3(9));
    }
}
