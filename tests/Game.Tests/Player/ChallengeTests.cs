using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class ChallengeTests : PlayerTest
{
    private const ChallengeType Rush = ChallengeType.Rush;
    private const ChallengeType Adventure = ChallengeType.Adventure;

    [Fact]
    public void A_new_run_clears_its_own_type_only_and_keeps_the_count_of_wins()
    {
        foreach (var type in new[] { Rush, Adventure })
        {
            GamePrefs.SetChallengeNextLevel(type, 6);
            GamePrefs.SetChallengeStarted(type, true);
            GamePrefs.SetClaimedChallengeReward(type, 1, true);
            GamePrefs.IncreaseChallengeWinCount(type);
        }
        GamePrefs.SetRushVideoChangeCarCount(3, 1);
        GamePrefs.StartChallenge(Rush);

        Assert.Equal((1, false, false, 1, false), State(Rush));
        Assert.Equal((6, true, true, 1, true), State(Adventure));
        Assert.Equal((15, 0, Now.AddDays(1)),
            (GamePrefs.GetChallengeSublevels(Rush)!.Length, GamePrefs.GetRushVideoChangeCarCount(3), GamePrefs.RushEndTime));

        static (int, bool, bool, int, bool) State(ChallengeType type)
            => (GamePrefs.GetChallengeNextLevel(type), GamePrefs.ChallengeStarted(type), GamePrefs.ClaimedChallengeReward(type, 1),
                GamePrefs.GetChallengeWinCount(type), GamePrefs.ChallengeEnded(type));
    }

    /// <summary>He has not yet got to the adventures, so each run takes the place of the one before.</summary>
    [Theory]
    [InlineData(-400)]
    [InlineData(-2)]
    [InlineData(1)]
    [InlineData(400)]
    public void A_run_that_a_wrong_clock_has_interrupted_goes_on(int days)
    {
        var start = Now;
        RushManager.instance.StartRush();
        GamePrefs.SetWinLevel(Rush, 1, true);
        SetClock(start.AddDays(days));
        RushManager.instance.StartRush();
        Assert.False(GamePrefs.IsWonLevel(Rush, 1));
        SetClock(start.AddHours(2));
        RushManager.instance.StartRush();
        Assert.Equal((true, start.AddDays(1)), (GamePrefs.IsWonLevel(Rush, 1), GamePrefs.RushEndTime));
    }

    [Fact]
    public void A_flight_to_the_west_brings_back_the_last_run_and_then_this_one()
    {
        var start = Now;
        RushManager.instance.StartRush();
        SetClock(start.AddHours(25));
        RushManager.instance.StartRush();
        GamePrefs.SetWinLevel(Rush, 1, true);
        SetClock(start.AddHours(14));
        RushManager.instance.StartRush();
        Assert.False(GamePrefs.IsWonLevel(Rush, 1));
        SetClock(start.AddHours(24.5));
        RushManager.instance.StartRush();
        Assert.True(GamePrefs.IsWonLevel(Rush, 1));
    }

    [Fact]
    public void A_damaged_type_and_count_lead_to_a_new_challenge()
    {
        (UserData.ChallengeCurrentType, UserData.ChallengeCurrentPlayCount) = (99, -2000000000);
        GamePrefs.RushUnlocked = true;
        Assert.False(RushManager.instance.IsStartDue);
        Assert.Equal((Rush, 1, false),
            (GamePrefs.CurrentChallengeType, GamePrefs.CurrentChallengePlayCount, GamePrefs.CurrentChallengeEnded));
    }

    [Fact]
    public void A_level_comes_in_a_version_that_suits_the_player_and_was_not_played_last_time()
    {
        Assets.Add("config/AdventureConfig.json", """
            { "levels": [[{ "Min": 1, "Max": 39 }, { "Min": 40, "Max": 0 }, { "Min": 0, "Max": 40 }, { "Min": 41, "Max": 90 }]] }
            """);
        GamePrefs.MaxLevel = 40;
        var chosen = Enumerable.Range(0, 20).Select(static _ =>
        {
            GamePrefs.StartChallenge(Adventure);
            return GamePrefs.GetChallengeSublevel(Adventure, 1);
        }).ToList();
        Assert.All(chosen.Chunk(2), static pair => Assert.Equal([2, 3], pair.Order()));
    }

    [Fact]
    public void The_older_record_is_written_only_when_it_has_levels()
    {
        var record = new ChallengeSaveData { EndTime = Now };
        Assert.Equal("", record.Serialize());

        const string Text = "[a:2_1_3,b:2,c:3,d:33,f:0]";
        record.Deserialize(Text);
        Assert.Equal((Text, true, true, 3), (record.Serialize(), record.Started, record.IsWonLevel(1), record.GetSublevel(9)));
        Assert.Equal((true, false), (record.IsEquals(Text), record.IsEquals("[a:2_1_3,b:2,c:3,d:33,f:1]")));
    }
}
