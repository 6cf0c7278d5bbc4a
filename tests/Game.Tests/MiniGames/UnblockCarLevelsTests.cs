using System;
using System.Linq;
using Nimbril.MiniGames.UnblockCar;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class UnblockCarLevelsTests : UnblockCarTest
{
    /// <summary>A shortest one for each level: the car by its place in the level's text, and the cells to the right or down.</summary>
    private static readonly string[] _wins =
    [
        "b-3 d+1 c-2 e-2 i-1 h-4 i+1 j+2 d+1 e+3",
        "f+1 g-1 h-3 i-1 j-1 k+1 c+3 a+3 c-1 k-1 e+3",
        "c+1 f+1 d+1 g-2 j+1 k-1 l-3 f+2 h+2 j+2 e+2 g+3",
        "e-1 f-1 i-1 j-1 k-1 l+3 g+1 h+1 i-2 c+3 d-1 f-1",
        "h-1 i+1 f+2 a+3 f-1 i-1 d+3",
        "c-1 e-1 f+1 h+2 i-2 b+3 a+3 b-3 f-1 e+3",
        "a+2 b-2 c-2 d+2 e+2 f-2 g+2 h-3 g-1 i-1 f+3",
        "b-1 c-1 f-2 a+1 g-3 h-1 i-1 k-2 d+3 e+3",
        "a+1 f-1 g+1 b+2 c-2 d-1 h-2 j-1 k-1 l-2 e+2",
        "b+2 g+1 h+1 e+1 d+1 f-2 a+3 f+2 b-1 d-1 e-2",
        "b-1 c-1 g-1 k-1 j+1 l-1 m+1 f+2 e-1 k-2 a+3 f-1 m-1 l+1",
        "e-1 f-2 g-2 h+1 d+2 a+3 d-2 h-1 g+1",
        "d+1 e+1 c+2 g-4 h-1 d+2 a+3 g+1 c-1 e-1",
        "c-1 f-2 i-4 f+2 g+2 c+3 a+3 c-3 f-1 g-1 e+3",
        "d+1 e+2 f-2 h-1 i-1 j+3 g+1 a+3 g-1 j-1 i+1",
        "i-1 e+2 k-1 j+1 c+1 b+1 d-1 a+3 d+1 b-1 c-1",
        "a+1 c+1 d-1 e+1 f-2 h+1 g+1 j-3 g-1 i-1 c+2",
        "c+1 l-2 e+2 k+1 f+1 d+2 h-2 a+3 h+2 c-1 d-1 f-2",
        "b+2 c-3 b-2 e-2 a+3 b+2 c+1 f-1 h-2 i-1 g-1 j-1 k-1 d+3",
        "a+1 b-1 c+1 e-1 g-2 h-1 k-3 g+2 j+2 l-1 e+3 c-2 f-1 k-1",
        "a+1 c-2 e-1 h+1 g+1 i-3 g-1 h-1 j-1 k-1 l-2 m-2 e+3 f+2",
        "e-1 f-1 c+1 b+2 e-1 a+2 h-2 i-2 c+2 d+2",
        "c+1 d-1 f-2 g-2 i+1 c+2 a+3 c-2 i-1 g+1",
        "d-2 b+1 c-2 f-3 e+1 i-1 h+1 b+2 a+3 b-1 h-1 i+1",
        "b-1 c-1 e-2 g-1 h-2 f+1 i-1 d+2 a+3 d-2 f-1 h+1",
        "k+1 f+2 i-1 c+2 b+1 d+2 e-2 a+3 e+2 b-1 d-1 c-2",
        "h-2 j+1 g+1 f+3 b+3 c-3 e-1 h-1 a+3 b-3 f-3 g-1 j-1 d+3",
        "h-1 m-3 h+1 i+1 f+2 a+2 b+1 c+1 d-2 e-2 g-1 m-1",
        "b+1 d-4 b-1 a+1 c-1 e-1 h+1 g+1 j-3 g-1 h-1 k-1 l-2 e+3",
        "a+1 b-1 e+1 d+1 c+1 j-2 i-1 k-1 l-2 e+1 m-1 f+2 d+1 g-2",
    ];

    [Fact]
    public void Every_level_is_won_by_the_last_of_its_recorded_drags()
    {
        Assert.Equal(_wins.Length, UnblockCarController.TotalLevel);
        for (var level = 1; level <= UnblockCarController.TotalLevel; level++)
        {
            Open(level);
            Assert.Distinct(TakenCells());
            foreach (var drag in _wins[level - 1].Split(' '))
            {
                Assert.True(Puzzle.Interactable, $"Level {level} is over before {drag}.");
                Drag(Board.Cars[drag[0] - 'a'], int.Parse(drag[1..]));
            }
            Assert.False(Puzzle.Interactable, $"Level {level} is not won.");
        }
    }

    [Fact]
    public void The_levels_are_written_as_they_were_read()
        => Assert.Equal(UnblockCarController.LevelDatas,
            UnblockCarController.LevelDatas.Select(static text => LevelData.Deserialize(text).Serialize()));

    [Theory]
    [InlineData("[a:7,b:6,c:[0_0_1|4_1_0|5_0_0]]", "[a:7,c:[0_0_1|4_1_0|5_0_0]]", 4)]
    [InlineData("[c:[3_x_2]]", "[c:[3_0_2]]", 2)]
    [InlineData("[b:5]", "[b:5,c:[]]", 2)]
    public void What_a_text_lacks_has_its_default(string text, string written, int targetRow)
    {
        var level = LevelData.Deserialize(text);
        Assert.Equal((written, targetRow), (level.Serialize(), level.TargetRow));
    }

    [Fact]
    public void A_broken_car_is_named()
        => Assert.Contains("\"2_0\"", Assert.Throws<FormatException>(static () => LevelData.Deserialize("[c:[2_0]]")).Message);

    [Fact]
    public void A_number_without_a_level_plays_the_nearest()
    {
        foreach (var (asked, played) in new[] { (0, 1), (UnblockCarController.TotalLevel + 1, UnblockCarController.TotalLevel) })
        {
            Open(asked);
            Assert.Contains(Game.LogLines, line => line.Text == $"Unblock level {played} started");
        }
    }
}
