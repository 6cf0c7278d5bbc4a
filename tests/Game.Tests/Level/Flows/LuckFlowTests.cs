using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>With the values that the game comes with.</summary>
public sealed class LuckFlowTests : LevelFlowTest
{
    [Fact]
    public void A_level_that_was_often_lost_has_a_stronger_garage_until_it_is_won()
    {
        var (rates, moves) = (Level.LevelData.SpecialCarRates, Level.MoveController.Moves);
        GamePrefs.LoseCount = 5;
        PlayAgain();
        Assert.True(Level.LevelData.SpecialCarRates[(int)SpecialCarType.PoliceCar] > rates[(int)SpecialCarType.PoliceCar]);
        Assert.Equal((moves, 2), (Level.MoveController.Moves, GamePrefs.LuckyRatioRetryCount));

        GamePrefs.Jokers = 1;
        Level.OnBoosterClicked(BoosterType.Joker);
        Deploy(FindFreeCell());
        Assert.Equal(1, GamePrefs.LuckyRatioConversionCount);
        WinAtOnce();
        Assert.Equal((0, 0), (GamePrefs.LuckyRatioRetryCount, GamePrefs.LuckyRatioConversionCount));
    }

    [Fact]
    public void Whoever_pays_gets_the_same_level_as_everybody()
    {
        int[] rates = [.. Level.LevelData.SpecialCarRates];
        GamePrefs.SetSumUserBuy(99.99f);
        GamePrefs.LuckyRatioConversionCount = 9;
        PlayAgain();
        Assert.Equal(rates, Level.LevelData.SpecialCarRates);
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 2, 3)]
    [InlineData(1, 5, 8)]
    [InlineData(2, 5, 0)]
    public void From_some_level_on_losses_also_bring_moves(int fromLevel, int losses, int extraMoves)
    {
        var moves = Level.MoveController.Moves;
        OverrideRemote($$"""{ "lose_add_move_from_level": {{fromLevel}} }""");
        GamePrefs.LoseCount = losses;
        PlayAgain();
        Assert.Equal(moves + extraMoves, Level.MoveController.Moves);
    }
}
