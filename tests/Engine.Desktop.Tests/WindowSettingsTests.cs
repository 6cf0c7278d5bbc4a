/*
 * Checks what is kept between two runs in the settings folder: the window's place and whether the
 * last start failed. A new WindowSettings on the same folders plays the next run, so values must
 * pass through the disk.
 */
using System.IO;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class WindowSettingsTests
{
    private readonly Folders _folders = Folders.Temporary();

    [Fact]
    public void The_place_of_the_window_is_remembered()
    {
        var place = new WindowPlace(800, 900, -1200, 40, IsMaximized: true, IsFullScreen: true);
        new WindowSettings(_folders).Save(place);

        Assert.Equal(place, new WindowSettings(_folders).Load());
    }

    /// <summary>
    /// Empty, too short, not numeric and far too large: each must load as null and not throw.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("800 900")]
    [InlineData("wide high 0 0")]
    [InlineData("100000 100000 0 0")]
    public void A_damaged_file_counts_as_none(string content)
    {
        using var host = new HeadlessHost();
        using var game = new Game(host, new TypeCatalog());
        Directory.CreateDirectory(_folders.Settings);
        File.WriteAllText(Path.Combine(_folders.Settings, "window.txt"), content);

        Assert.Null(new WindowSettings(_folders).Load());
    }

    [Fact]
    public void A_start_without_a_picture_is_known_at_the_next()
    {
        var settings = new WindowSettings(_folders);
        Assert.False(settings.HasLastStartFailed);
        settings.BeginStart();
        // Between BeginStart and EndStart a new instance sees a failed start, which is what a
        // crash in between would leave.
        Assert.True(new WindowSettings(_folders).HasLastStartFailed);
        settings.EndStart();
        Assert.False(new WindowSettings(_folders).HasLastStartFailed);
    }
}
