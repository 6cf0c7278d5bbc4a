/*
 * Checks how a remembered or first window place is fitted into the free area of a display, with
 * room for the window's frame. Each row gives area, scale, last place and expected place.
 */
using System.Drawing;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class WindowPlaceTests
{
    private static readonly WindowPlace _first = new(720, 1280);

    /// <summary>
    /// Places read width, height, x, y. At scale 1 the frame takes 8 at the sides and below and 40
    /// above: (1920 - 1616) / 2 + 8 = 160 and (1050 - 948) / 2 + 40 = 91. In the last row x is
    /// pushed to 1366 - 1226 - 8 = 132, not centred.
    /// </summary>
    public static TheoryData<Rectangle, float, WindowPlace, WindowPlace> Places => new()
    {
        { new(0, 0, 1920, 1050), 1, _first, new(1600, 900, 160, 91) },
        { new(0, 0, 1366, 738), 1, _first, new(1226, 690, 70, 40) },
        { new(0, 0, 1080, 1890), 1, _first, new(900, 1600, 90, 161) },
        { new(0, 0, 3840, 2100), 2, _first, new(3200, 1800, 320, 182) },
        // As it was left.
        { new(0, 0, 1920, 1050), 1, new(1918, 1026, 1, 23), new(1918, 1026, 1, 23) },
        // Without its title bar, on a display that is gone, and larger than the one that is left.
        { new(0, 0, 1920, 1050), 1, new(546, 972, 600, -100), new(546, 972, 600, 40) },
        { new(0, 0, 1920, 1050), 1, new(1600, 900, 0, 0), new(1600, 900, 8, 40) },
        { new(0, 0, 1920, 1050), 1, new(800, 600, 2500, 300, IsMaximized: true), new(800, 600, 1112, 300, IsMaximized: true) },
        { new(0, 0, 1366, 738), 1, new(1600, 900, 160, 91), new(1226, 690, 132, 40) },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void The_window_fits_the_display_with_its_frame(Rectangle area, float scale, WindowPlace last, WindowPlace expected)
        => Assert.Equal(expected, last.FitInto(area, scale));
}
