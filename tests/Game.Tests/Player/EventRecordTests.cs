using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

/// <summary>What the player has reached in live events, and how two copies of it become one.</summary>
public sealed class EventRecordTests : GameTest
{
    private static readonly DateTime _end = new(2027, 5, 20);

    /// <summary>The text after the merge, which side has changed, and whether the other side must take the text.</summary>
    private static (string Text, bool IsLocalChanged, bool IsCloudChanged) Merge<T>(string local, string cloud, bool isLocalLater = false)
        where T : SaveData, new()
    {
        SyncFuncs2.LocalLater = isLocalLater;
        var record = new T { IsUserData = true };
        record.Deserialize(local);
        record.SyncCloud(cloud, out var isLocalChanged, out var isCloudChanged);
        return (record.Serialize(), isLocalChanged, isCloudChanged);
    }

    private static string Text<T>(Action<T> change) where T : SaveData, new()
    {
        var record = new T();
        change(record);
        return record.Serialize();
    }

    [Fact]
    public void Texts_leave_out_what_is_not_needed()
    {
        Assert.Equal("", Text<SeasonSaveData>(_ => { }));
        Assert.Equal("[i:0,b:1]", Text<RollAndWinSaveData>(_ => { }));
        Assert.Equal("[i:0,a:1]", Text<RocketRiseSaveData>(_ => { }));
        Assert.Equal("[i:0,a:1,b:1]", Text<ParkingJamSaveData>(_ => { }));
        Assert.Equal("[i:7,s:-1]", Text<DecoSimulationSaveData>(record => record.Construct(7, null)));
        Assert.Equal("[c:1]", Text<XmasTreeDecorSaveData>(_ => { }));
        Assert.Equal("[g:12]", Text<TournamentSaveData>(record => record.Points = 12));
        Assert.Equal("[i:5,a:120,f:3]", Text<SeasonSaveData>(record =>
        {
            record.Construct(5, null);
            (record.Points, record.Started, record.BoughtSilver) = (120, true, true);
        }));
    }

    [Fact]
    public void A_record_comes_back_from_its_text()
    {
        var record = new DecoSimulationSaveData();
        record.Construct(7, _end);
        record.SetPoints(30);
        record.SetPoints(10);
        record.SetLevel(2, 4);
        record.SetClaimedStageRewards(0, true);
        record.Started = true;

        var copy = new DecoSimulationSaveData();
        Assert.True(copy.IsDefault());
        copy.Deserialize(record.Serialize());
        Assert.Equal((7, _end, 10, 30, 4, true), (copy.Id, copy.EndTime, copy.Points, copy.TotalPoints, copy.GetLevel(2), copy.Started));
        Assert.True(copy.IsEquals(record.Serialize()) && copy.ClaimedStageRewards(0) && !copy.IsDefault());

        var changes = 0;
        copy.ChangedCallback = () => changes++;
        copy.Deserialize(record.Serialize());
        Assert.Equal(0, changes);
        copy.Reset();
        Assert.Equal((true, 1), (copy.IsDefault(), changes));
    }

    [Fact]
    public void The_copy_of_a_later_edition_counts_whole()
    {
        Assert.Equal(("[i:6,a:5]", true, false), Merge<SeasonSaveData>("[i:5,a:120,f:3]", "[i:6,a:5]", isLocalLater: true));
        Assert.Equal(("[i:6,a:5]", false, true), Merge<SeasonSaveData>("[i:6,a:5]", "[i:5,a:120,f:3]"));
    }

    [Fact]
    public void In_the_same_edition_nothing_that_was_reached_is_lost()
    {
        Assert.Equal(("[i:5,a:120,c:7,f:3]", true, true), Merge<SeasonSaveData>("[i:5,a:120,c:3,f:1]", "[i:5,a:90,c:6,f:2]"));
        Assert.Equal(("[i:5,a:120]", false, false), Merge<SeasonSaveData>("[i:5,a:120]", "[i:5,a:120]"));
        Assert.Equal(("[i:3,a:30,b:70,c:3,f:1027]", true, true),
            Merge<XmasTreeDecorSaveData>("[i:3,a:10,b:50,c:3,f:3]", "[i:3,a:30,b:70,c:2,f:1024]"));
        Assert.Equal(("[a:1,c:3]", true, true), Merge<OnlineGiftSaveData>("[a:1,c:2]", "[c:3]"));
    }

    [Theory]
    [InlineData("b:3,c:1,d:20", "b:2,c:2,d:4", false, true)]
    [InlineData("b:2,c:1,d:5", "b:3,d:20", true, false)]
    [InlineData("b:2,c:1,d:5", "b:2,d:20", true, true)]
    [InlineData("b:2,c:1,d:5", "b:2,d:20", false, false)]
    public void The_token_stands_where_it_does_at_the_higher_stage_or_else_in_the_later_copy(
        string local, string cloud, bool isLocalLater, bool isLocalKept)
        => Assert.Equal(($"[i:2,{(isLocalKept ? local : cloud)}]", !isLocalKept, isLocalKept),
            Merge<RollAndWinSaveData>($"[i:2,{local}]", $"[i:2,{cloud}]", isLocalLater));

    [Fact]
    public void Points_dice_and_tickets_stay_when_another_device_joins_later()
    {
        Assert.Equal(("[i:2,a:30,a2:30,b:1,e:12,f:17]", true, false),
            Merge<RollAndWinSaveData>("[i:2,b:1,f:16]", "[i:2,a:30,a2:30,b:1,e:12,f:17]", isLocalLater: true));
        Assert.Equal(("[i:2,a:1,b:1,c:15,f:1]", true, false),
            Merge<ParkingJamSaveData>("[i:2,a:1,b:1]", "[i:2,a:1,b:1,c:15,f:1]", isLocalLater: true));
        // That the edition has ended there is no progress.
        Assert.Equal(("[i:2,a:30,a2:30,b:1,e:12,f:17]", false, true),
            Merge<RollAndWinSaveData>("[i:2,a:30,a2:30,b:1,e:12,f:17]", "[i:2,b:1,f:1040]"));
    }

    [Fact]
    public void What_was_bought_for_one_tournament_counts_in_the_next()
    {
        GamePrefs.TournamentState = TournamentState.Joined;
        GamePrefs.BoughtTournamentOffer = GamePrefs.BoughtTournamentOffer2 = true;
        var lives = GamePrefs.MaxLives;
        GamePrefs.NewTournament("next");
        GamePrefs.TournamentState = TournamentState.Joined;
        Assert.True(lives > Configs.MaxLives);
        Assert.Equal((lives, false), (GamePrefs.MaxLives, GamePrefs.CanShowTournamentOffer));
    }

    [Fact]
    public void The_log_of_a_text_names_its_fields()
    {
        Assert.Equal("id=3, points=40, currentStage=2, flags=\"Started | ClaimedStage1Rewards | Ended\", endTime=20/05/2027",
            new XmasTreeDecorSaveData().GetLog($"[i:3,a:40,c:2,f:1027,g:{_end.ToSaveString()}]"));
        Assert.Equal("", new SeasonSaveData().GetLog(""));
    }

    [Fact]
    public void Some_records_are_never_put_together_of_two()
    {
        Assert.Equal("[i:2,a:3,b:5]", Merge<RocketRiseSaveData>("[i:2,a:2,b:90]", "[i:2,a:3,b:5]").Text);
        Assert.Equal("[i:2,a:1,a2:80]", Merge<DecoSimulationSaveData>("[i:2,a:60,a2:60]", "[i:2,a:1,a2:80]", isLocalLater: true).Text);
    }

    [Fact]
    public void Boosters_of_the_parking_jam_last_beyond_its_edition()
    {
        var record = new ParkingJamSaveData();
        record.Deserialize("[id:3,a:4,b:5,c:2,d:6]");
        Assert.Equal((3, 6), (record.Id, record.Ices));
        record.Construct(4, _end);
        Assert.Equal((4, 1, 0, 6), (record.Id, record.CurrentLevel, record.Tickets, record.Ices));
    }

    /// <summary>A wrong clock may bring them in any order.</summary>
    [Fact]
    public void Of_the_editions_that_were_left_the_four_latest_are_kept()
    {
        var record = new RollAndWinSaveData();
        foreach (var id in new[] { 20, 5, 6, 7, 8, 9 })
        {
            record.Construct(id, _end);
            record.Dices = id;
        }
        Assert.Equal([20, 6, 0], Array.ConvertAll([20, 6, 5], id =>
        {
            record.Construct(id, _end);
            return record.Dices;
        }));
    }

    [Fact]
    public void Points_that_are_spent_stay_in_the_total()
    {
        GamePrefs.RollAndWinPoints = 30;
        GamePrefs.RollAndWinPoints = 10;
        GamePrefs.RollAndWinPoints = 15;
        Assert.Equal((15, 35), (GamePrefs.RollAndWinPoints, GamePrefs.RollAndWinTotalPoints));

        GamePrefs.RocketRisePoints = 30;
        GamePrefs.RocketRisePoints = 10;
        Assert.Equal((10, 10), (GamePrefs.RocketRisePoints, GamePrefs.RocketRiseTotalPoints));
    }
}
