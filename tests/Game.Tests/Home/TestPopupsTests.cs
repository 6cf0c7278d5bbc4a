using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Home;

public sealed class TestPopupsTests : FlowTest
{
    /// <summary>Answers or closes each popup until that one is open, and names those that came.</summary>
    private string[] GoThrough(Action start, string last)
    {
        GoHome();
        SettleHome();
        GamePrefs.FirstDrawLuckyCard = true;
        var before = Game.LogLines.Count;
        start();
        for (var round = 0; !Seen().Contains(last); round++)
        {
            Assert.True(round < 100, string.Join(' ', Seen()));
            var isForced = OpenPopups.LastOrDefault() is { } popup and (IInputName or IFreeGiftCode)
                && !popup.GetComponent<Pellwright.IPopupBehaviour>()!.CanClose;
            Host.Input.Press(isForced ? Key.Enter : Key.Escape);
            Host.Run(Game, 1);
        }
        return Seen();

        string[] Seen()
            => [.. Game.LogLines.Skip(before).Select(static line => line.Text.Split()).Where(static words => words[0] == "Popup")
            .Select(static words => words[1])];
    }

    [Fact]
    public void The_popups_of_a_level_follow_each_other_and_end_with_five_lives()
    {
        var seen = GoThrough(PanelHelper.StartTestingPopupMainGame, "BuyLiveIngame");
        string[] offers = ["AddMove", "AddMoveOption", "RushAddMove", "RushAddMoveOption", "Retry", "RetryAndHelp"];
        Assert.Equal([2, 4, 1, 3, 2, 2], offers.Select(name => seen.Count(name.Equals)));
        GamePrefs.AddFreeLives(-GamePrefs.Lives);
        SettleHome();
        Assert.Equal((false, 5), (PanelHelper.IsTestPopup, GamePrefs.Lives));
    }

    [Fact]
    public void The_popups_of_the_home_screen_follow_each_other()
    {
        string[] own = ["Rating", "Credit", "Language", "BugReport", "GiftCode", "FreeGiftCode", "FreeGiftCode", "InputName", "InputName"];
        Assert.Equal(own, GoThrough(PanelHelper.StartTestingPopupMainMenu, "BuyLiveMainMenu").Where(own.Contains));
    }
}
