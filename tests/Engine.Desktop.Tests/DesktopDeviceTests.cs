using System.IO;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class DesktopDeviceTests
{
    [Fact]
    public void Its_id_is_taken_over_from_the_settings_and_moves_with_the_saved_games()
    {
        var folders = Folders.Temporary();
        var id = new string('a', 32);
        Directory.CreateDirectory(folders.Settings);
        File.WriteAllText(Path.Combine(folders.Settings, "device-id"), id);

        Assert.Equal(id, new DesktopDevice(folders).Id);
        Directory.Delete(folders.Settings, recursive: true);
        Assert.Equal(id, new DesktopDevice(folders).Id);
    }
}
