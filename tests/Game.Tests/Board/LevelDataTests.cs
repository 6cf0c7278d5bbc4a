/*
 * Checks how a level's text becomes LevelData and is written back: whole round trips, the values
 * that stand in for missing keys, and broken texts that give an empty grid instead of an
 * exception. The other tests cover the helpers that split one cell token into numbers, and the
 * edits made to cells: exchanging colours, replacing a token and creating a bare level. A text is
 * a list of "key:value" pairs, its cells are separated by "|" and run row by row, and one cell may
 * hold several tokens separated by commas.
 */
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class LevelDataTests : GameTest
{
    private const string Garbage
        = "[a:6,b:1,c:20,d:1000_2000_3000,e:1_1_1_1_1,f:7_2_1,g:4,h:4,"
            + "i:[x|21_4|21_4|x|21_3|42_2_3|55|21_1|21_3|||21_1|x|21_2|21_2|x],o:15]";

    [Theory]
    [InlineData(Garbage)]
    [InlineData("[a:2,b:1,c:9,d:1_2_3,e:1_1_0_0_0,f:0_0_0,g:1,h:2,i:[48_3|],j:[0_0,0_1],k:1,o:0]")]
    [InlineData("[a:7,b:2,c:9,d:1_2_3,e:1_1_0_0_0,f:0_0_0,g:1,h:2,i:[57_3|57_2],l:[[0_0,0_1]|[0_1,0_0]],o:7]")]
    [InlineData("[a:-1,b:9,c:9,d:1_2_3,e:2_1_0_0_9,f:0_0_0,g:1,h:2,i:[42_2_1|x],o:15,"
        + "p:[0_0_2_3,0_1_1_4|0_0_5_1],p2:4,q:1,q2:2,r:[a:1,b:[x]],s:21,v:3,ci:8]")]
    [InlineData("[a:0,b:0,c:9,d:1_2_3,e:1_1_1_1_1,f:0_0_0,g:1,h:1,i:[131],o:15,r2:1_4_2]")]
    public void A_level_is_written_as_it_was_read(string text) => Assert.Equal(text, LevelData.Deserialize(text).Serialize());

    [Fact]
    public void A_text_tells_the_whole_level()
    {
        // With 4 rows of 4, the cell at index 5 is [1, 1] and the one at index 9 is [2, 1], which
        // is empty and not the same as "x".
        var level = LevelData.Deserialize(Garbage);
        Assert.Equal((TargetType.CollectGarbage, 1, 20), (level.TargetType, level.TargetCount, level.MoveCount));
        Assert.Equal((1000, 2000, 3000), (level.Score1, level.Score2, level.Score3));
        Assert.Equal(("x", "42_2_3", ""), (level.Cells[0, 0], level.Cells[1, 1], level.Cells[2, 1]));
        Assert.True(level.HasEntity(1, 1, EntityType.Car));
        // Position (9, 9) lies outside the 4 by 4 grid; asking about it must answer false and not
        // throw.
        Assert.False(level.HasEntity(1, 2, EntityType.Car) || level.HasEntity(0, 0, EntityType.Car)
            || level.HasEntity(9, 9, EntityType.Car));
    }

    [Fact]
    public void What_is_missing_takes_its_default()
    {
        var level = LevelData.Deserialize("[e:2_3,s:0,o:,p2:9]");
        Assert.Equal((TargetType.None, EntityType.None, 15, 0),
            (level.TargetType, level.NewEntityType, level.GarageMana, level.VariantLoseCount));
        // Five rates come back whatever the text holds: two are filled up with zeros, and below a
        // sixth is dropped.
        Assert.Equal([2, 3, 0, 0, 0], level.CarRates);
        Assert.Equal([1, 1, 1, 1, 1], LevelData.Deserialize("[e:1_1_1_1_1_9,f:1_2_3_4_5]").CarRates);
        Assert.True(LevelData.Deserialize("[k:2]").HardLevel);
    }

    /// <summary>Level texts also come from outside.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("hello")]
    [InlineData("[[[[")]
    [InlineData("[a:7,l:[[|[]")]
    [InlineData("[g:1000000,h:1000000,i:[x]]")]
    [InlineData("[g:-1,h:3,i:[x|x|x]]")]
    [InlineData("[g:2,h:2,i:[x|x|x]]")]
    [InlineData("[a:2,j:[,],p:[|,|__],r2:_,d:1_2_3_4_5_6_7_8_9_10_11_12,g:99,h:99]")]
    public void A_broken_text_gives_a_level_without_cells(string text) => Assert.Empty(LevelData.Deserialize(text).Cells);

    [Fact]
    public void A_token_never_shows_the_numbers_of_the_one_before()
    {
        var numbers = new int[LevelData.MaxParams];
        // The text has twelve numbers, but the count stops at 10, so a long token can't run past
        // the buffer.
        Assert.Equal(10, LevelData.SplitParams("42_2_3_4_5_6_7_8_9_10_11_12", numbers));
        // The buffer is reused on purpose. "42_2" has no third number, and the 3 left by the token
        // before would turn the colour into blue.
        Assert.Equal(2, LevelData.SplitParams("42_2", numbers));
        LevelData.GetColorDirection(numbers, out var color, out var direction);
        Assert.Equal((EntityColor.None, Direction.Up), (color, direction));
        Assert.Equal(1, LevelData.SplitParams("", numbers));
        // An unknown kind, a colour beyond the range and a negative one each become None.
        LevelData.SplitParams("9999_99_-3", numbers);
        LevelData.GetColorColor(numbers, out var one, out var other);
        Assert.Equal((EntityType.None, EntityColor.None, EntityColor.None), (LevelData.GetEntityType(numbers), one, other));
    }

    [Theory]
    [InlineData("83_3", EntityColor.Blue, 1)]
    [InlineData("83_3_2", EntityColor.Blue, 2)]
    public void A_container_has_a_level_even_when_none_is_written(string token, EntityColor expectedColor, int expectedLevel)
    {
        var numbers = new int[LevelData.MaxParams];
        // The count returned by SplitParams tells a missing level from a written one: "83_3" has
        // two numbers and gets level 1.
        LevelData.GetColorLevel(numbers, LevelData.SplitParams(token, numbers), out var color, out var level);
        Assert.Equal((expectedColor, expectedLevel), (color, level));
    }

    [Theory]
    [InlineData("42_2_1", "42_2_2")]
    [InlineData("42_1_3", "42_1_3")]
    [InlineData("83_2_3", "83_1_3")]
    [InlineData("83_2", "83_1")]
    [InlineData("49_1_2", "49_1_1")]
    [InlineData("71_1_2", "71_2_1")]
    [InlineData("55,42_2_1,82_1", "55,42_2_2,82_1")]
    [InlineData("120_1", "120_1")]
    [InlineData("x", "x")]
    public void Colours_are_exchanged_where_cars_meet_them(string cell, string expected)
    {
        var level = new LevelData { Cells = new[,] { { cell } }, CarRates = [4, 5, 6, 7, 8] };
        // Where the colour stands depends on the kind: third in "42_2_1", second in "83_2_3", both
        // numbers in "71_1_2". Tokens such as 82_1 and 120_1 keep their 1.
        level.SwapColor(EntityColor.Red, EntityColor.Green);
        Assert.Equal(expected, level.Cells[0, 0]);
        Assert.Equal([5, 4, 6, 7, 8], level.CarRates);
    }

    [Fact]
    public void One_token_of_a_cell_is_replaced()
    {
        var level = new LevelData { Cells = new[,] { { "1,55,55_7", "x", "" } } };
        // The bare "55" is replaced by the count it is called with, 1; "55_7" stays, as one call
        // changes one token of the cell.
        level.Replace(type => type == EntityType.Garbage, (_, count) => $"{count}");
        Assert.Equal(["1,1,55_7", "x", ""], level.Cells.Cast<string>());
    }

    [Fact]
    public void A_new_level_has_deployers_all_round()
    {
        var level = LevelData.Create(3, 4);
        // The 3 by 4 size includes the rim: corners are "x", deployers on each side point inward,
        // and just two cells are left to play on.
        Assert.Equal("x|21_4|21_4|x|21_3|||21_1|x|21_2|21_2|x", LevelData.JoinCells(level.Cells));
    }
}
