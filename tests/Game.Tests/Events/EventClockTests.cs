using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

/// <summary>A player who is in all the events, and starts the game once while the computer's clock is wrong.</summary>
public sealed class EventClockTests : EventLifeTest
{
    private static (int, bool, int, int, int, int, bool, int) Events
        => (GamePrefs.SeasonPoints, GamePrefs.BoughtSeasonGold, GamePrefs.RollAndWinDices, GamePrefs.DecoSimulationPoints,
            GamePrefs.ParkingJamTickets, GamePrefs.TournamentRankingPoints, GamePrefs.DuringTournament, RushManager.NextLevel);

    /// <summary>Leaves him alone with the map.</summary>
    private void BeInAll()
    {
        // Nothing but the golden pass gives this player clowns.
        Assets.Add("bundles/season_config/SeasonConfigsAssetBundle.json", """
            { "mileStonePass": { "mileStone": [0, 10] },
              "mileStonePassDatas": [["Coin|1", "Coin|1"], ["Coin|1", "Coin|1"], ["Clown|1", "Clown|2"]] }
            """);
        Begin(190);
        VisitUntil(static () => GamePrefs.SeasonSaveData.Id == RemoteConfig.SeasonId && GamePrefs.RollAndWinStarted
            && GamePrefs.DecoSimulationStarted && GamePrefs.ParkingJamId > 0 && GamePrefs.TournamentState == TournamentState.Introduced);
        GamePrefs.TournamentRankingPoints = 5000;
        VisitUntil(static () => GamePrefs.TournamentState == TournamentState.Joined);
        (GamePrefs.SeasonPoints, GamePrefs.BoughtSeasonGold, GamePrefs.ParkingJamStarted) = (10, true, true);
        (GamePrefs.RollAndWinDices, GamePrefs.DecoSimulationPoints, GamePrefs.ParkingJamTickets) = (7, 8, 9);
        (RushManager.NextLevel, GamePrefs.Clowns) = (3, 0);
    }

    private void BeWrongBy(int days, int realDays = 0)
    {
        ComeBackAfter(TimeSpan.FromDays(days));
        Settle();
        ComeBackAfter(TimeSpan.FromDays(realDays - days));
        Settle();
    }

    [Theory]
    [InlineData(-400)]
    [InlineData(-14)]
    [InlineData(-1)]
    [InlineData(1)]
    [InlineData(14)]
    [InlineData(400)]
    public void He_loses_nothing_and_is_paid_once(int days)
    {
        BeInAll();
        var events = Events;
        BeWrongBy(days);
        Assert.Equal(events, Events);
        // The race ends, and then the season.
        BeWrongBy(days, realDays: 8);
        BeWrongBy(days, realDays: 21);
        VisitUntil(static () => GamePrefs.Clowns > 0);
        Assert.Equal(1 + 2, GamePrefs.Clowns);
        Assert.Single(Reports.TakeNames(), "EndTournament");
    }

    [Fact]
    public void Nor_does_he_when_the_clock_is_set_right_while_the_game_is_open()
    {
        BeInAll();
        var events = Events;
        ComeBackAfter(TimeSpan.FromDays(8));
        Settle();
        LetPass(TimeSpan.FromDays(-8));
        WinLevels(0);
        Settle();
        Assert.Equal(events, Events);
    }
}
