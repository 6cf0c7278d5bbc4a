using System.Numerics;
using Xunit;

namespace Engine.Tests.Ui;

/// <summary>One screen with a layout for upright windows and another for wide ones.</summary>
public sealed class WideWindowTests : UiTest
{
    private readonly GameObject _frame;
    private readonly GameObject _moves;
    private readonly GameObject _goal;

    public WideWindowTests()
    {
        _frame = Screen.RectChild("Frame").With<WideFrame>();
        _moves = _frame.RectChild("Moves").Sized(100, 50).Placed(
            static moves => moves.Anchored(Anchor.Top), static moves => moves.Anchored(Anchor.TopLeft, 10, -10));
        _goal = _frame.RectChild("Hidden").Hidden().RectChild("Goal").Placed(
            static goal => goal.Sized(200, 50), static goal => goal.Sized(90, 90));
    }

    /// <summary>The frame is the canvas of an upright window. In a wide one it is the window, 1860 design pixels wide or more.</summary>
    [Theory]
    [InlineData(720, 1280, "0 0 720 1280", "310 1230 100 50", 200)]
    [InlineData(2560, 1280, "0 0 2560 1280", "10 1220 100 50", 90)]
    [InlineData(930, 800, "0 0 930 800", "5 770 50 25", 90)]
    public void Each_part_takes_its_place_as_soon_as_the_window_changes(int width, int height, string frame, string moves, float goalWidth)
    {
        Step();
        Host.Size = (height, width);
        Step();
        Host.Size = (width, height);
        Step();
        Assert.Equal(frame, Place(_frame));
        Assert.Equal(moves, Place(_moves));
        Assert.Equal(goalWidth, _goal.Rect!.Size.X);
    }

    /// <summary>It leaves 36 pixels of the design above and below, and the columns at the sides.</summary>
    [Theory]
    [InlineData(720, 1280, 100)]
    [InlineData(1280, 720, 720 / 1280f * 1208 / 4)]
    [InlineData(930, 800, 930 / 1860f * 1110 / 4)]
    public void Only_a_wide_window_shows_the_board_as_large_as_it_can(int width, int height, float pixelsPerUnit)
    {
        var board = new GameObject("Board").At(1, 2);
        WideArea.Show(board, new Vector2(4));
        Host.Size = (width, height);
        Step();
        var (middle, right) = (Camera.WorldToScreen(board.transform.Position), Camera.WorldToScreen(new Vector3(2, 2, 0)));
        Assert.Equal(pixelsPerUnit, right.X - middle.X, 0.01f);
        if (width > height)
            Assert.Equal(new Vector2(width, height) / 2, middle);
        board.Destroy();
        Step();
        Assert.Equal(new Vector2(width, height) / 2, Camera.WorldToScreen(Vector3.Zero));
    }
}
