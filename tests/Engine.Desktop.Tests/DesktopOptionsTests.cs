using System;
using Xunit;

namespace Engine.Desktop.Tests;

public class DesktopOptionsTests
{
    [Fact]
    public void All_options_are_read()
        => Assert.Equal(
            new DesktopOptions { Scene = "Shop", Size = (360, 640), DataFolder = "x y", Seed = 7, Script = "a.txt", IsFast = true },
            DesktopOptions.Parse(["--scene", "Shop", "--fast", "--size", "360x640", "--data", "x y", "--seed", "7", "--script", "a.txt"]));

    [Theory]
    [InlineData("--level 40", true)]
    [InlineData("--date 2027-03-05T23:58", true)]
    [InlineData("--level 40 --data x", false)]
    [InlineData("--seed 1", false)]
    public void A_made_up_level_or_day_stays_out_of_the_real_saved_game(string arguments, bool isThrownAway)
        => Assert.Equal(isThrownAway, DesktopOptions.Parse(arguments.Split(' ')).NeedsThrowawayFolder);

    [Theory]
    [InlineData("--sizes 1x1", "There is no option --sizes.")]
    [InlineData("--size 720", "\"720\" is no size such as 720x1280.")]
    [InlineData("--size 0x1280", "\"0x1280\" is no size such as 720x1280.")]
    [InlineData("--seed -1", "\"-1\" is no seed: it takes a whole number.")]
    [InlineData("--scene", "--scene needs a value.")]
    [InlineData("--data ", "--data needs a value.")]
    [InlineData("--level 0", "\"0\" is no level from 1 to 9999.")]
    [InlineData("--date 2027-02-30", "\"2027-02-30\" is no date such as 2027-03-05.")]
    [InlineData("--fast", "--fast needs a --script.")]
    public void What_makes_no_sense_is_named(string arguments, string message)
        => Assert.Equal(message, Assert.Throws<FormatException>(() => DesktopOptions.Parse(arguments.Split(' '))).Message);
}
