using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>The player drags the window from upright to wide and back, whatever is going on.</summary>
public sealed class WindowChangeTests : LevelFlowTest
{
    private static readonly (int, int) _upright = (720, 1280), _wide = (1280, 720);

    /// <summary>Everything stands where it would, had the window always been like this.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_goes_to_its_place_at_once(bool isWide)
    {
        var (old, changed) = isWide ? (_upright, _wide) : (_wide, _upright);
        var expected = Walk(changed, changed);
        var seen = Walk(old, changed);
        Assert.True(expected.Count > 100);
        Assert.Equal(expected.Keys, seen.Keys);
        var wrong = expected.Keys.Where(part => Vector2.Distance(expected[part], seen[part]) > 3)
            .Select(part => $"{part} is at {seen[part]}, not at {expected[part]}");
        Assert.Empty(wrong);
    }

    /// <summary>On a monitor nine rows fill the height but for a small margin.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1920, 1080)]
    public void The_board_takes_the_height_of_a_wide_window(int width, int height)
    {
        Host.Size = (width, height);
        Host.Run(Game, 0.1);
        var board = Nimbril.Board.Instance;
        var cell = ToWindow(board.GetCellPosition(0, 1)).X - ToWindow(board.GetCellPosition(0, 0)).X;
        Assert.InRange(9 * cell / height, 0.85f, 0.95f);
    }

    [Fact]
    public void The_goal_makes_way_for_the_coin_bar_only_in_an_upright_window()
    {
        var goal = TargetController.Instance!;
        goal.IsAside = true;
        foreach (var (size, scale) in new[] { (_upright, 0), (_wide, 1), (_upright, 0) })
        {
            Host.Size = size;
            Host.Run(Game, 0.3);
            Assert.Equal(scale, goal.transform.LocalScale.X);
        }
    }

    [Fact]
    public void What_rises_from_the_upper_row_stays_in_a_wide_window()
    {
        Host.Size = _wide;
        Host.Run(Game, 0.1);
        var upperRow = new Vector3(0, Nimbril.Board.Instance.TopPoint.Position.Y, 0);
        Level.ShowPraise("Bonus run!", upperRow);
        Level.AddScore(150, upperRow, color: null, isSmall: false, deltaSortingOrder: 0);
        Host.Run(Game, 0.5);
        var rising = Level.EffectParent.gameObject.GetChild("Scores")!.transform;
        Assert.Equal(2, rising.ChildCount);
        Assert.All(Enumerable.Range(0, 2), i => Assert.InRange(ToWindow(rising.GetChild(i).Position).Y, 0, 695));
    }

    [Fact]
    public void A_board_that_has_driven_off_stays_away()
    {
        Host.Size = _upright;
        Host.Run(Game, 0.1);
        Nimbril.Board.Instance.Hide(0.1f);
        Host.Run(Game, 0.3);
        Host.Size = _wide;
        Host.Run(Game, 0.1);
        Assert.DoesNotContain(Nimbril.Board.Instance.gameObject.GetComponentsInChildren<SpriteRenderer>(),
            static part => ToWindow(part.transform.Position).X < 1280);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_move_goes_on(bool isWide)
    {
        Host.Size = isWide ? _upright : _wide;
        Host.Run(Game, 0.1);
        var (board, cell) = (Nimbril.Board.Instance, FindFreeCell());
        var count = board.Cars.Count;
        Level.SetMoveCar(new MoveCarData(Nimbril.CarType.PurpleCar));
        Level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        for (var moment = 0; !Level.Interactable; moment++)
        {
            Host.Size = moment % 2 == 0 == isWide ? _wide : _upright;
            Host.Run(Game, 0.1);
        }
        Assert.Equal(count + 1, board.Cars.Count);
        Assert.All(board.Cars, static car => Assert.Equal(0, Vector3.Distance(car.Cell!.Position, car.transform.Position), 0.01));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_flies_to_the_goal_arrives_there(bool isWide)
    {
        Host.Size = isWide ? _upright : _wide;
        Host.Run(Game, 0.1);
        var thing = new GameObject("Thing").With<SpriteRenderer>();
        var (place, hasArrived) = (Vector3.Zero, false);
        Entity.PlayCollect(thing, moveDown: false, () => hasArrived = true);
        Host.Run(Game, 0.15);
        Host.Size = isWide ? _wide : _upright;
        Until(() =>
        {
            place = thing.Exists() ? thing.transform.Position : place;
            return hasArrived;
        }, "the end of the flight");
        Assert.Equal(0, Vector3.Distance(place, Level.TargetPosition), 0.5);
    }

    /// <summary>Through a turn, a lesson and a demonstration. The window is the old one until something is to be seen.</summary>
    private SortedDictionary<string, Vector2> Walk((int, int) old, (int, int) changed)
    {
        var places = new SortedDictionary<string, Vector2>(StringComparer.Ordinal);
        Host.Size = old;
        var last = Level;
        LoadLevel(15);
        Until(() => MainGame.Active && Level != last && Level.Interactable, "the first turn");
        SkipsDemonstrations = false;
        Look("turn");

        Nimbril.Tutorial.ShowYellowCarArrived(highlightMoves: true, static () => { });
        Until(static () => TutorialPopup.WaitsForTap, "the text of the lesson");
        Host.Run(Game, 0.5);
        Look("lesson");
        TapAt(Vector3.Zero);
        Until(static () => !TutorialPopup.Showing && !TutorialHelper.Overlay.gameObject.ActiveSelf, "the end of the lesson");

        Level.ShowTargetInfo();
        Until(static () => TutorialPopup.WaitsForTap, "the text of the demonstration");
        Look("demonstration");
        SkipsDemonstrations = true;
        Until(static () => !Info.Active && Level.Interactable, "the end of the demonstration");
        return places;

        void Look(string moment)
        {
            Host.Size = changed;
            Host.Run(Game, 0.05);
            foreach (var deployer in Nimbril.Board.Instance.Deployers)
                places[$"{moment} {deployer.Cell}"] = ToWindow(deployer.transform.Position);
            foreach (var part in Game.Scenes.Active.Roots.SelectMany(static root => root.GetComponentsInChildren<Graphic>()))
            {
                var rect = part.gameObject.Rect!;
                places[$"{moment} {part.gameObject.FullName}"] = ToWindow(rect.ToWorld(new Vector3(rect.Rect.Center, 0)));
            }
            if (TutorialHelper.Overlay.gameObject.ActiveSelf)
                places[$"{moment} hole"] = ToWindow(TutorialHelper.Overlay.OverlayPosition);
            Host.Size = old;
            Host.Run(Game, 0.05);
        }
    }

    private static Vector2 ToWindow(Vector3 place) => Camera.Main!.WorldToScreen(place);
}
