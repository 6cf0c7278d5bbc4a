using Xunit;

namespace Game.Tests.Board;

public class ObjectTokenTests : BoardTest
{
    /// <summary>The token stands in the middle of three rows of four cells; the last cell of the lowest row is a hole.</summary>
    [Theory]
    [InlineData("3", null)]
    [InlineData("5", "reaches off the board")]
    [InlineData("10", "reaches off the board")]
    [InlineData("8_1", "reaches off the board")]
    [InlineData("6_1_3", null)]
    [InlineData("6_3_4", "reaches off the board")]
    [InlineData("6_0_2", "has no direction")]
    [InlineData("7_3_1", "is too short for its plane")]
    [InlineData("139_1_1", null)]
    [InlineData("139_1_2", "reaches off the board")]
    [InlineData("52_3_0", "has no length")]
    [InlineData("66_4_2", "reaches off the board")]
    [InlineData("119_2_5", null)]
    [InlineData("143_3_0", "reaches off the board")]
    [InlineData("4_-2_1", "has no length")]
    [InlineData("26_3_2_1", "reaches off the board")]
    [InlineData("26_1_2_1", "is too small for a ring")]
    public void A_token_whose_cells_are_not_all_there_is_refused_with_its_place(string token, string? fault)
        => Assert.Equal(fault is null ? null : $"\"{token}\" in row 1, column 1 {fault}",
            CreateLevel($"> . . . / . {token} . . / . . . x").FindFault());

    [Fact]
    public void A_free_deployer_under_a_cover_is_refused()
    {
        Begin(CreateLevel("90_1 21_3 ."));
        Assert.True(MainGame.IsEnded);
        Assert.Contains(Errors, static error => error.Contains("row 0, column 1 lies under a cover", System.StringComparison.Ordinal));
    }
}
