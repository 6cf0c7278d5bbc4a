using System;
using System.Linq;
using Nimbril;
using Xunit;

namespace Workshop.Tests;

public sealed class CarefulPlayerTests
{
    /// <summary>Above these rows lies a lane with a longer match, which does nothing for the goal.</summary>
    [Theory]
    [InlineData("goal CollectBox; T Box", "> r> r> T x")]
    [InlineData("goal ClearSnow; T Snow", "> r>+T r> # x")]
    [InlineData("goal HelpAmbulance; T Ambulance_2", "> r> r> # x / x x T x x")]
    [InlineData("goal HelpPizzaCar; T PizzaCar_3; u Redirecter_2", "> r> r> # x / x T u x x")]
    [InlineData("goal HelpHelicopter; T Helipad; C TrafficCone_1_0", "> r> r> T+C . / x x x . .")]
    [InlineData("goal HelpRaceCar; T RaceCar; path 4_2 3_2", "> r> r> # x / x x T x x")]
    [InlineData("goal HelpTrain; T Train_1; path 4_2 3_2", "> r> r> # x / x x T x x")]
    [InlineData("goal HelpCommodityTruck; T CommodityTruck_3; G CommodityTruckBox", "> r> r> G T")]
    public void It_takes_the_match_that_reaches_the_goal(string settings, string rows)
    {
        using var table = new Table();
        var level = Make(settings, $"x x x r> # / > . r> r> # / x x x x x / {rows}");

        Assert.All(Enumerable.Range(1, 4), seed => Assert.True(table.Play(Table.WithMoves(level, 1), new CarefulPlayer(), 1, seed).HasWon));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(299, true)]
    public void A_booster_that_wins_by_itself_is_found_once_the_player_has_it(int number, bool isFound)
    {
        using var table = new Table();
        var level = Make("goal CollectBox; T Box", "> r> T T T");

        Assert.Equal(isFound, BoosterPlayer.FindWinners(table, level, number).Contains(Nimbril.CarType.PoliceCar));
    }

    private static LevelData Make(string settings, string rows)
        => new LevelMaker(Theme.Read(["A test.", "colours r", "# Block", .. settings.Split("; "), "", .. rows.Split('/')]), new Random(1))
            .Make()!;
}
