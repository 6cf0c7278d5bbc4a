using System;
using Xunit;

namespace Engine.Desktop.Tests;

public class FramePacerTests
{
    [Theory]
    [InlineData(60, true, 60)]
    [InlineData(75, true, 75)]
    [InlineData(120, true, 60)]
    [InlineData(144, true, 72)]
    [InlineData(60, false, 60)]
    [InlineData(144, false, 60)]
    public void Pictures_come_about_sixty_times_a_second(int refreshRate, bool displaySetsPace, int expected)
    {
        var time = 0.0;
        var pacer = new FramePacer(() => time, seconds => time += Math.Max(0, seconds), isSynchronised: true, refreshRate);

        var pictures = 0;
        for (; time < 10; pictures++)
        {
            time += 0.002;
            if (displaySetsPace)
                time = (Math.Floor(time * refreshRate) + 1) / refreshRate;
            pacer.EndFrame();
        }

        Assert.InRange(pictures / 10.0, expected - 2, expected + 2);
    }
}
