using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class TrophyPageTests : MapTest
{
    [Fact]
    public void Trophies_are_grey_for_a_new_player_and_count_what_he_reaches()
    {
        CreatePlayer(level: 1);
        var page = GameObject.CreateRect("page").With<TrophyPage>();
        Assert.Equal("0- 0- 0- 0- 0- 0- 0- 0-", Shown());

        GamePrefs.SetMaxLevel(17);
        for (var level = 1; level < 17; level++)
            GamePrefs.SetScores(level, 1000);
        (UserData.UnblockCarWinCount, UserData.MatchThreeWinCount, GamePrefs.BrainOutMaxLevel) = (5, 12345, 8);
        page.SetActive(false);
        page.SetActive(true);
        Assert.Equal("16 48 16 000 1 1 5 12 345 7", Shown());

        string Shown()
        {
            Step();
            return string.Join(' ', Parts(page.transform, "Count").Zip(Parts(page.transform, "Figure"), static (count, figure)
                => count.GetComponent<UiText>()!.Text + (figure.GetComponent<Image>()!.Material is null ? "" : "-")));
        }
    }
}
