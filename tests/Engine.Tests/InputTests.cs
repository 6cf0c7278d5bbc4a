/*
 * Feeds raw input to the headless host and reads it back through the static Input after each
 * frame. Input given between two frames is held by the host until Step, so the tests can tell what
 * one frame shows from what is left for the next.
 */
using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public class InputTests : GameTest
{
    /// <summary>All that comes between two frames, then what the game sees in the frames after.</summary>
    [Theory]
    [InlineData("down1 up1", "Began1 Ended1 -")]
    [InlineData("down1 move2 move3 up3", "Began1 Moved3 Ended3 -")]
    [InlineData("down1 move1", "Began1 Stationary1 Stationary1")]
    [InlineData("down1 up1 down2", "Began1 Ended1 Began2 Stationary2")]
    [InlineData("move4 up4", "- -")]
    [InlineData("down1 down2 up2 up2", "Began1 Ended2 - -")]
    [InlineData("down0 cancel", "Began0 Cancelled0 -")]
    public void A_touch_goes_through_its_phases_one_a_frame(string done, string seen)
    {
        foreach (var word in done.Split(' '))
        {
            // The last character is the X position. "cancel" has none: it is split into "cance"
            // and an unused number, and falls to the default case.
            var place = new Vector2(word[^1] - '0', 0);
            switch (word[..^1])
            {
                case "down": Host.Input.Down(place); break;
                case "move": Host.Input.Move(place); break;
                case "up": Host.Input.Up(place); break;
                default: Host.Input.Cancel(); break;
            }
        }

        // Select is lazy, so each expected word runs one frame: "Began1 Ended1 -" takes three
        // steps.
        Assert.Equal(seen, string.Join(' ', seen.Split(' ').Select(_ =>
        {
            Step();
            return Input.Touch is { } touch ? $"{touch.Phase}{touch.Position.X}" : "-";
        })));
    }

    [Fact]
    public void Keys_letters_and_the_wheel_count_for_one_frame()
    {
        Host.Input.Press(Key.Escape);
        Host.Input.Type("añ");
        Host.Input.Type("😀");
        Host.Input.Scroll(1);
        Host.Input.Scroll(-3);
        Step();
        // The wheel adds up, 1 - 3 = -2, and typed texts are joined.
        Assert.Equal((true, "añ😀", -2), (Input.IsPressed(Key.Escape), Input.Text, Input.Wheel));
        Step();
        Assert.Equal((false, "", 0), (Input.IsAnyKeyPressed, Input.Text, Input.Wheel));
    }
}
