using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>Levels that cannot be loaded.</summary>
public sealed class BrokenLevelFlowTests : LevelFlowTest
{
    /// <summary>A road block takes two rows and two columns, and a box stands in one of them: only building it shows that.</summary>
    internal const string Overlapping = "[a:29,b:1,c:9,e:1_1_1_1_1,g:3,h:3,i:[21_3|||101|109||||]]";

    [Theory]
    [InlineData("[a:29,")]
    [InlineData(Overlapping)]
    public void A_broken_level_is_named_and_left_out(string level)
    {
        GamePrefs.SetMaxLevel(2);
        Assets.Add("levels/Classic/Levels/2.txt", level);
        Game.Scenes.Load(Scenes.MainGame);
        UntilPopup<IPopupConfirm>();
        Assert.Contains(PanelHelper.GetInstance<IPopupConfirm>()!.gameObject.GetComponentsInChildren<UiText>(),
            static text => text.Text == "Can't load level 2!");
        TapPart<IPopupConfirm>("OkButton");
        UntilTurn(3);
        Assert.Equal(2, GamePrefs.MaxLevel);
    }

    [Fact]
    public void The_check_builds_every_board()
    {
        Assets.Add("levels/Classic/Levels/2.txt", Overlapping);
        new LevelCheck().Run();

        var errors = Game.LogLines.Where(static line => line.Level >= LogLevel.Warning).Select(static line => line.Text);
        Assert.Collection(errors, static error => Assert.Contains("\"109\" can't be built in row 1, column 1", error),
            static error => Assert.Contains("Classic/Levels/2,", error));
    }

    [Theory]
    [InlineData("134_0_1", 1, "\"134_0_1\" in row 1, column 1 has no length")]
    [InlineData("134_3_1", 1, "\"134_3_1\" in row 1, column 1 reaches off the board")]
    [InlineData("134_3_0", 1, "\"134_3_0\" in row 1, column 1 reaches off the board")]
    [InlineData("134_2_0", 1, null)]
    [InlineData("41,109", 1, "\"41,109\" share a layer in row 1, column 1")]
    [InlineData("42_0_1", 1, "\"42_0_1\" in row 1, column 1 has no direction")]
    [InlineData("47", 1, "there is no \"47\", as in row 1, column 1")]
    [InlineData("41", int.MaxValue, "a rate is above 1000")]
    public void A_text_that_would_throw_or_could_not_be_won_is_refused(string middle, int rate, string? fault)
        => Assert.Equal(fault, LevelData.Deserialize($"[a:29,b:1,c:9,e:{rate}_1_1_1_1,g:3,h:3,i:[21_3||||{middle}||||]]").FindFault());
}
