using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Nimbril.MiniGames;
using Nimbril.MiniGames.UnblockCar;
using Xunit;

namespace Game.Tests.Player;

public sealed class MiniGameRotationTests : PlayerTest
{
    private const string BothOn = """ "unblock_car_enabled": true, "match_three_enabled": true """;

    private static int[] AllLevels => [.. Enumerable.Range(1, UnblockCarController.TotalLevel)];

    private static TimeSpan Period => TimeSpan.FromSeconds(Configs.TimePlayMiniGame + Configs.TimeRestPlayMiniGame);

    private static (MiniGameType Type, int Level) Current()
    {
        GamePrefs.GetCurrentMiniGame(out var type, out var level);
        return (type, level);
    }

    private static List<(MiniGameType Type, int Level)> Play(int count, Action next) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        var game = Current();
        next();
        return game;
    })];

    [Theory]
    [InlineData(true, true, 66, "UnblockCar MatchThree UnblockCar MatchThree")]
    [InlineData(true, true, 65, "UnblockCar UnblockCar UnblockCar UnblockCar")]
    [InlineData(false, true, 66, "MatchThree MatchThree MatchThree MatchThree")]
    public void The_unlocked_games_take_turns(bool isUnblockOn, bool isMatchOn, int maxLevel, string expected)
    {
        SetRemote($$"""{ "unblock_car_enabled": {{isUnblockOn}}, "match_three_enabled": {{isMatchOn}} }""".ToLowerInvariant());
        GamePrefs.SetMaxLevel(maxLevel);
        Assert.Equal(expected, string.Join(' ', Play(4, GamePrefs.NextMiniGame).Select(static game => game.Type)));
    }

    [Fact]
    public void Where_videos_open_the_games_a_win_passes_the_turn_and_match_three_begins_with_its_lesson()
    {
        SetRemote($$"""{ {{BothOn}}, "video_mg_count": 3 }""");
        GamePrefs.SetMaxLevel(99);
        var games = Play(3, GamePrefs.SetNextMiniGame);
        Assert.Equal((MiniGameType.MatchThree, 1), games[1]);
        Assert.Equal([MiniGameType.UnblockCar, MiniGameType.UnblockCar], [games[0].Type, games[2].Type]);
        Assert.NotEqual(games[0].Level, games[2].Level);
    }

    [Fact]
    public void A_level_that_was_not_won_in_its_window_comes_again_only_if_it_teaches_match_three()
    {
        SetRemote($"{{ {BothOn} }}");
        GamePrefs.SetMaxLevel(99);
        GamePrefs.BeginMiniGame(MiniGameType.MatchThree);

        var games = Play(4, GamePrefs.NextMiniGame);
        Assert.Equal((MiniGameType.MatchThree, 1), games[0]);
        Assert.Equal(games[0], games[2]);
        Assert.Equal(MiniGameType.UnblockCar, games[3].Type);
        Assert.NotEqual(games[1].Level, games[3].Level);

        GamePrefs.SetNextMiniGame();
        GamePrefs.IncreaseMatchThreeWinCount();
        games = Play(3, GamePrefs.NextMiniGame);
        Assert.Equal([MiniGameType.MatchThree, MiniGameType.MatchThree], [games[0].Type, games[2].Type]);
        Assert.Distinct([1, games[0].Level, games[2].Level]);
    }

    [Theory]
    [InlineData(-1.5, 0.5)]
    [InlineData(-400.25, 0.75)]
    [InlineData(0.25, 1.25)]
    public void Windows_stay_on_their_grid_whichever_game_comes_next(double endIn, double expectedIn)
    {
        SetRemote($"{{ {BothOn} }}");
        GamePrefs.SetMaxLevel(99);
        (GamePrefs.MiniGameEndTime, GamePrefs.IsWonMiniGame) = (Now + Period * endIn, true);
        GamePrefs.NextMiniGame();
        Assert.Equal((Now + Period * expectedIn, false), (GamePrefs.MiniGameEndTime, GamePrefs.IsWonMiniGame));
    }

    [Fact]
    public void Every_level_comes_once_in_a_round_and_none_twice_in_a_row()
    {
        var levels = Play(AllLevels.Length * 100, GamePrefs.SetNextMiniGame).ConvertAll(static game => game.Level);
        Assert.All(levels.Chunk(AllLevels.Length), static round => Assert.Equal(AllLevels, round.Order()));
        Assert.DoesNotContain(levels.Zip(levels.Skip(1)), static pair => pair.First == pair.Second);
    }

    [Fact]
    public void Levels_that_an_update_brings_are_in_the_next_round()
    {
        UserData.UnblockCarLevels = [2, 1];
        Play(2, GamePrefs.SetNextMiniGame);
        Assert.Equal(AllLevels, Play(AllLevels.Length, GamePrefs.SetNextMiniGame).Select(static game => game.Level).Order());
    }

    [Fact]
    public void The_older_record_reads_its_text_and_tells_of_changes_inside()
    {
        const string Text = "[a:1_0,b:1,0:2_5_3_1]";
        var record = new MiniGamesSaveData();
        record.GetOrAddMiniGameSaveData(MiniGameType.MatchThree);
        record.Deserialize(Text);
        record.GetCurrentMiniGame(out var type, out var level);
        Assert.Equal((Text, true, MiniGameType.UnblockCar, 1), (record.Serialize(), record.IsEquals(Text), type, level));
        Assert.Equal("[miniGameIds:[1, <0>], UnblockCar:[5, 3, <1>]]", record.ToString());

        var changes = 0;
        record.ChangedCallback = () => changes++;
        record.NextLevel();
        Assert.Equal((1, false), (changes, record.IsEquals(Text)));
    }

    [Fact]
    public void In_the_older_record_a_game_without_levels_loses_its_turn()
    {
        var record = new MiniGamesSaveData();
        record.Deserialize("[a:2_1,1:0_7]");
        record.GetCurrentMiniGame(out var type, out var level);
        Assert.Equal((MiniGameType.MatchThree, 7), (type, level));

        record.Deserialize("[a:2]");
        Assert.Null(record.CurrentMiniGameSaveData);
    }

    [Theory]
    [InlineData("", MiniGameType.UnblockCar, 0)]
    [InlineData("[a:0_1,1:0_7_9]", MiniGameType.MatchThree, 9)]
    [InlineData("[a:0,0:0_4_6]", MiniGameType.UnblockCar, 6)]
    public void In_the_older_record_the_next_game_comes_with_its_next_level(string text, MiniGameType type, int level)
    {
        var record = new MiniGamesSaveData();
        record.Deserialize(text);
        record.NextMiniGame();
        Assert.Equal((type, level), (record.CurrentMiniGameType, record.GetMiniGameSaveData(type)?.CurrentLevel ?? 0));
    }
}
