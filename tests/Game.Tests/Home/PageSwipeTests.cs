using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Home;

public sealed class PageSwipeTests : FlowTest
{
    private static readonly Vector2 _start = new(360, 700);

    [Theory]
    [InlineData(4, MainPanelID.ShopIAP, -250, 0, MainPanelID.SelectLevel)]
    [InlineData(55, MainPanelID.ShopIAP, -250, 0, MainPanelID.Ranking)]
    [InlineData(55, MainPanelID.Ranking, 250, 0, MainPanelID.ShopIAP)]
    [InlineData(55, MainPanelID.Setting, 250, 0, MainPanelID.SelectLevel)]
    [InlineData(4, MainPanelID.ShopIAP, 250, 0, MainPanelID.ShopIAP)]
    [InlineData(4, MainPanelID.ShopIAP, -80, 0, MainPanelID.ShopIAP)]
    [InlineData(4, MainPanelID.ShopIAP, -250, 300, MainPanelID.ShopIAP)]
    public void A_long_swipe_turns_to_the_next_page_that_can_open(int level, MainPanelID from, float x, float y, MainPanelID to)
    {
        Open(level, from);
        Pull(x, y);
        LetGo();
        Assert.Equal(to, HomePanel.CurrentPage);
        Assert.Equal(0, PlaceOf(to));
        Assert.Empty(OpenPopups);
    }

    [Fact]
    public void The_page_follows_the_finger_until_Escape_takes_it_away()
    {
        Open(4, MainPanelID.Setting);
        Pull(200, 0);
        Assert.Equal(200, PlaceOf(MainPanelID.Setting), 2f);
        Host.Input.Press(Key.Escape);
        Step();
        Host.Input.Move(_start + new Vector2(300, 0));
        Step();
        LetGo();
        Assert.Equal((MainPanelID.SelectLevel, 0), (HomePanel.CurrentPage, PlaceOf(MainPanelID.SelectLevel)));
    }

    private static float PlaceOf(MainPanelID page) => Find(HomePanel.gameObject, $"{page}Page").Rect!.AnchoredPosition.X;

    private void Open(int level, MainPanelID page)
    {
        GamePrefs.JumpToLevel(level);
        GamePrefs.IsNameChanged = true;
        GoHome(level);
        SettleHome();
        TapHome($"{page}Tab");
        Host.Run(Game, 1.5);
    }

    private void Pull(float x, float y)
    {
        Host.Input.Down(_start);
        Step();
        for (var frame = 1; frame <= 10; frame++)
        {
            Host.Input.Move(_start + new Vector2(x, y) * frame / 10);
            Step();
        }
    }

    private void LetGo()
    {
        Host.Input.Up(Host.Input.Pointer);
        Host.Run(Game, 0.5);
    }
}
