using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class PrizeTutorialTests : FlowTest
{
    /// <summary>Waits for the hand, and taps the control itself: that only works if the hand points at it.</summary>
    private void FollowHand(string control)
    {
        Until(static () => UserInput.Enabled
            && PanelHelper.GetInstance<IDialogue>(autoSpawn: false) is DialogueManager { IsOpen: true } dialogue
            && dialogue.gameObject.GetComponentsInChildren<Transform>().Any(static part => part.Name == "TutorialButton"),
            $"the hand on {control}");
        var screen = OpenPopups.LastOrDefault()?.gameObject ?? HomePanel.gameObject;
        var button = Find(screen, control);
        Assert.Equal(SizeOf(button), SizeOf(Find(PanelHelper.GetDialogue()!.gameObject, "TutorialButton")));
        Tap(button);
        Until(static () => !PanelHelper.IsOpen<IDialogue>(), "the end of the step");

        static Vector2 SizeOf(GameObject part) => Vector2.Round(TutorialHelper.GetHole(part.Rect!).Size * 100);
    }

    private void AssertNothingComesAgain()
    {
        SettleHome();
        GoHome();
        Until(static () => MainMenu.Instance!.Visit.IsSettled, "a visit without popups");
    }

    [Fact]
    public void The_wheel_is_shown_once_and_its_first_spin_needs_no_video()
    {
        Host.Size = (1280, 720);
        GamePrefs.JumpToLevel(13);
        AdsManager.Init(new InstantAds());
        var jokers = GamePrefs.Jokers;
        GoHome();
        FollowHand("IconLuckyWheel");
        FollowHand("FreeButton");
        ClaimReward();
        AssertNothingComesAgain();
        Assert.Equal((jokers + 1, 0), (GamePrefs.Jokers, GamePrefs.WatchAdCount));
    }

    [Fact]
    public void The_cards_open_by_themselves_when_they_are_announced()
    {
        GamePrefs.JumpToLevel(23);
        GoHome();
        UntilPopup<IPopupUnlock>();
        TapPart<IPopupUnlock>("OkButton");
        Until(static () =>
        {
            Assert.False(UserInput.Enabled);
            return PanelHelper.IsOpen<ILuckyCard>();
        }, "the cards, with no chance to open something else before");
        FollowHand("FreeButton");
        Until(() => Game.LogLines.Any(static line => line.Text == "Cards dealt"), "the cards");
        TapPart<ILuckyCard>("Card1");
        ClaimReward();
        AssertNothingComesAgain();
        Assert.Equal(1, GamePrefs.LuckyCardFreePickCount);
    }

    [Fact]
    public void The_first_full_chest_is_opened_with_the_player()
    {
        GamePrefs.JumpToLevel(38);
        GamePrefs.ChestStars = 21;
        GoHome();
        FollowHand("StarChest");
        FollowHand("Chest");
        AssertNothingComesAgain();
        Assert.Equal((1, 1), (GamePrefs.CountStarChest, GamePrefs.ChestStars));
    }
}
