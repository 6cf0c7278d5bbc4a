using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class LevelRankingTests : MapTest
{
    private const string Key = "GroupRanking_Level_5";
    private const string Others = "[a:7_7_3000,b:8_8_2000,c:9_9_1000]";

    public LevelRankingTests() => CreatePlayer(1);

    [Theory]
    [InlineData(Others, 0, Others)]
    [InlineData(Others, 999, Others)]
    [InlineData(Others, 1000, "[a:7_7_3000,b:8_8_2000,c:-1_-1_1000]")]
    [InlineData(Others, 3001, "[a:-1_-1_3001,b:7_7_3000,c:8_8_2000]")]
    [InlineData("[a:7_7_3000,b:8_8_2000,c:-1_-1_1000]", 2000, "[a:7_7_3000,b:-1_-1_2000,c:8_8_2000]")]
    [InlineData("[a:7_7_3000,b:-1_-1_2345,c:8_8_2000]", 2345, "[a:7_7_3000,b:-1_-1_2345,c:8_8_2000]")]
    [InlineData("[a:7_7_3000,b:-1_-1_2340,c:8_8_2000]", 4000, "[a:-1_-1_4000,b:7_7_3000,c:8_8_2000]")]
    [InlineData("[a:-1_-1_4000,b:7_7_3000,c:8_8_2000]", 3500, "[a:-1_-1_4000,b:7_7_3000,c:8_8_2000]")]
    [InlineData("[a:7_x_3000,rubbish", 0, "[a:7_0_3000,b:0_0_0,c:0_0_0]")]
    public void The_player_stands_once_above_all_who_have_no_more(string stored, int score, string expected)
    {
        Preferences.Set(Key, stored);
        GamePrefs.SetScores(5, score);

        LevelRankingBoard.Get(5);

        Assert.Equal(expected, Preferences.GetText(Key));
    }

    [Fact]
    public void A_new_board_follows_the_stars_and_its_people_come_back()
    {
        var level = LevelData.LoadSaga(5)!;
        (level.Score3, level.Score2, level.Score1) = (1234, 987, 450);
        LevelHelper.AddScores(level);

        var board = LevelRankingBoard.Get(5);

        Assert.Equal([1230, 980, 450], board.Select(static entry => entry.score));
        Assert.Equal(board, LevelRankingBoard.Get(5));
        Assert.Equal([1, 2, 3], LevelRankingBoard.Get(1).Select(static entry => entry.idAvatar));
    }

    [Fact]
    public void Pictures_beyond_the_last_name_get_a_name_too_and_the_player_his_newest()
    {
        Preferences.Set(Key, "[a:24_24_3000,b:-1_-1_2000,c:14_14_1000]");
        (GamePrefs.UserName, GamePrefs.AvatarID) = ("Robin", (int)UserAvatarType.DefaultBoy);

        var panel = PanelHelper.ShowRankingGroup(5, GameObject.CreateRect("popup").transform)!;

        Assert.Equal(["Kaya", "Robin", "Ada"], Names());

        GamePrefs.UserName = "Toni";
        PanelHelper.ShowRankingGroup(5, panel.transform.Parent!);
        Assert.Equal(["Kaya", "Toni", "Ada"], Names());

        // Nobody else has his picture or his first name.
        (GamePrefs.UserName, GamePrefs.AvatarID) = ("Kaya Moss", 0);
        PanelHelper.ShowRankingGroup(5, panel.transform.Parent!);
        Assert.Equal(["Noor", "Kaya Moss", "Diego"], Names());

        string[] Names() => [.. Parts(panel.transform, "Name").Select(static name => name.GetComponent<UiText>()!.Text)];
    }
}
