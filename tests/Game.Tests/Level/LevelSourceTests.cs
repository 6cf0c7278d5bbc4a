using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class LevelSourceTests : GameTest
{
    private const string Good = "[a:29,b:1,c:9,e:1_0_0_0_0,g:1,h:2,i:[21_3|109]]";

    [Fact]
    public void AFileMayHaveALineForEachRow()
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
    [InlineData("[a:2,e:1,g:1,h:1,i:[48],j:[0_0,0_1]]", "leaves the board")]
    [InlineData("[a:7,e:1,g:2,h:2,i:[57|||],l:[[0_0,1_1]]]", "straight")]
    public void ABrokenLevelIsNamedInTheLogAndNotLoaded(string text, string fault)
    {
        Assets.Add("levels/it.txt", text);
        Assert.Null(LevelData.Load("it", LevelType.Saga, 1));
        var line = Assert.Single(Game.LogLines).Text;
        Assert.Contains("The level it is broken", line);
        Assert.Contains(fault, line);
    }

    [Fact]
    public void AMissingLevelIsNone()
    {
        Assert.Null(LevelData.Load("it", LevelType.Saga, 1));
        Assert.False(LevelData.Exists("it"));
        Assets.Add("levels/it.txt", Good);
        Assert.True(LevelData.Exists("it"));
    }
}
