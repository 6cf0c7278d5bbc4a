using System.Collections.Generic;
using System.Numerics;
using Engine;
using MatchThree;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeLessonKitTests : MatchThreeTest
{
    private readonly List<string> _calls = [];

    public MatchThreeLessonKitTests() => Load("# # # / # H # / # # #", "BoxRed 1");

    private void Touch(Vector3 place)
    {
        Host.Input.Down(Camera.Main!.WorldToScreen(place));
        Advance();
        Host.Input.Up(Camera.Main.WorldToScreen(place));
        Advance();
    }

    /// <summary>The tap is on the rocket in the middle.</summary>
    [Theory]
    [InlineData(TutorialOverlayType.Rect, 1, false, 19)]
    [InlineData(TutorialOverlayType.Rect, 1, true, 19)]
    [InlineData(TutorialOverlayType.Circle, 1, false, 19)]
    [InlineData(TutorialOverlayType.Rect, 0, false, 20)]
    [InlineData(TutorialOverlayType.Rect, 2, false, 20)]
    [InlineData(TutorialOverlayType.Full, 1, false, 20)]
    public void Only_the_area_of_an_overlay_takes_touches(TutorialOverlayType type, int column, bool forceFull, int movesLeft)
    {
        TutorialHelper.ShowOverlay(new(type, Board.Cells[1, column].Position, 1, 1, forceFull), () => _calls.Add("shown"));
        Host.Run(Game, 0.5);

        Touch(Board.Cells[1, 1].Position);

        Assert.Equal(["shown"], _calls);
        Assert.Equal(movesLeft, Match.MoveLeft);
    }

    [Fact]
    public void A_tap_ends_a_popup_with_its_pointer_and_overlay_but_not_too_early()
    {
        TutorialHelper.ShowOverlay(TutorialOverlayParams.CreateFull(), null);
        TutorialHelper.ShowArrow(Vector3.Zero, Direction.Up);
        var popup = TutorialHelper.ShowPopupSkip(new("text") { SkipHideDoneCallback = () => _calls.Add("gone") },
            () => _calls.Add("shown"), () => _calls.Add("ready"));
        Host.Run(Game, 0.6);
        Touch(Vector3.Zero);
        Host.Run(Game, 0.6);
        Assert.Equal((TutorialPopup.PopupState.Show, "ArrowUp"), (popup.State, TutorialHelper.PointAnimator!.StateName));

        Touch(Vector3.Zero);
        Host.Run(Game, 0.5);

        Assert.Equal(["shown", "ready", "gone"], _calls);
        Assert.Empty(TutorialHelper.TutorialParent.GetComponentsInChildren<Graphic>());
    }

    [Fact]
    public void A_popup_that_turns_round_drops_the_callback_of_the_way_it_left()
    {
        TutorialHelper.ShowPopup(new("text"), () => _calls.Add("first"));
        TutorialHelper.HideAll(() => _calls.Add("hidden"));
        TutorialHelper.ShowPopup(new("text"), () => _calls.Add("second"));
        TutorialHelper.ShowPopup(new("text"), () => _calls.Add("third"));

        Host.Run(Game, 1);

        Assert.Equal(["second", "third"], _calls);
    }

    [Theory]
    [InlineData("p", true)]
    [InlineData("#", false)]
    public void The_first_lesson_comes_only_where_its_swap_makes_a_match(string below, bool comes)
    {
        Match.LoadLevel(LevelSketch.Read($"g b y p g y / y p g b y b / b g y p g r / p y b r r {below}", "Red 9", 9, Difficulity.easy));
        TutorialManager.CheckTutorial(1);

        Host.Run(Game, 3);

        Assert.Equal(comes, TutorialHelper.GetPoint() is not null);
    }

    [Fact]
    public void The_first_lesson_ends_with_its_swap_also_when_another_one_came_first()
    {
        const string Board = "g b y p g y / y p g b y b / b g y p g r / p y b r r p / y p g b r y";
        Match.LoadLevel(LevelSketch.Read(Board, "Red 99", 9, Difficulity.easy));
        TutorialManager.CheckTutorial(1);
        Host.Run(Game, 3);

        Play("2,5L");
        Assert.Equal((8, true), (Match.MoveLeft, TutorialHelper.GetPoint() is not null));
        Play("2,5D");
        Assert.Null(TutorialHelper.GetPoint());
    }

    [Theory]
    [InlineData(0, PopupPositionType.Top, 2.35f)]
    [InlineData(4, PopupPositionType.Top, 1.65f)]
    [InlineData(4, PopupPositionType.ForceTop, 5.05f)]
    public void A_popup_keeps_clear_of_the_top_of_the_window(float y, PopupPositionType type, float expected)
        => Assert.Equal(expected, TutorialOverlayParams.CreateRect(new Vector3(2, y, 0), 1, 1).GetPopupPosition(type).Y, 0.01f);
}
