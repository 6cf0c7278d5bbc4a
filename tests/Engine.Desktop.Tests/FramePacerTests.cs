using System;
using System.Collections.Generic;
using System.Linq;
using Xunit;

namespace Engine.Desktop.Tests;

public class FramePacerTests
{
    /// <summary>Pictures that a driver takes before it waits for the display. This one never waits.</summary>
    private const int Any = int.MaxValue;

    [Theory]
    [InlineData(60, 60, 0, 1)]
    [InlineData(60, 60, 2, 1)]
    [InlineData(60, 60, Any, 1)]
    [InlineData(75, 75, 1, 1)]
    [InlineData(75, 75, Any, 1)]
    [InlineData(120, 120, 0, 2)]
    [InlineData(143.9, 143.9, 0, 2)]
    [InlineData(143.9, 143.9, Any, 2)]
    [InlineData(164.8, 164.8, 1, 2)]
    [InlineData(240, 240, 1, 4)]
    [InlineData(360, 360, 0, 6)]
    [InlineData(60, 144, 2, 2)]
    [InlineData(144, 60, 1, 1)]
    [InlineData(240, 60, 0, 1)]
    public void All_pictures_last_equally_long(double firstRate, double nextRate, int queue, int refreshes)
    {
        var (time, rate) = (0.0, 0.0);
        var shown = new List<double>();
        var pacer = new FramePacer(() => time, seconds => time += Math.Max(0, seconds), Swap);

        Play(firstRate);
        Play(nextRate);

        var lasting = shown.Skip(20).Zip(shown.Skip(21), (one, next) => next - one).ToList();
        Assert.Single(lasting, count => count > 1000);
        Assert.All(lasting.Where(count => count < 1000), count => Assert.Equal(refreshes, count));

        void Play(double newRate)
        {
            rate = newRate;
            shown.Clear();
            for (var picture = 0; picture < 1000; picture++)
            {
                // Once the player was away.
                time += picture == 500 ? 60 : picture % 3 == 0 ? 0.01 : 0.004;
                pacer.Swap((float)rate);
            }
        }

        void Swap()
        {
            var next = Math.Floor(time * rate) + 1;
            shown.Add(queue == Any || shown.Count == 0 ? next : Math.Max(next, shown[^1] + 1));
            if (shown.Count > queue)
                time = Math.Max(time, shown[^(queue + 1)] / rate);
        }
    }
}
