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
    [InlineData("--sizes 1x1", "There is no option --sizes.")]
    [InlineData("--size 720", "\"720\" is no size such as 720x1280.")]
    [InlineData("--size 0x1280", "\"0x1280\" is no size such as 720x1280.")]
    [InlineData("--seed -1", "\"-1\" is no seed: it takes a whole number.")]
    [InlineData("--scene", "--scene needs a value.")]
    [InlineData("--fast", "--fast needs a --script.")]
    public void What_makes_no_sense_is_named(string arguments, string message)
        => Assert.Equal(message, Assert.Throws<FormatException>(() => DesktopOptions.Parse(arguments.Split(' '))).Message);
}
