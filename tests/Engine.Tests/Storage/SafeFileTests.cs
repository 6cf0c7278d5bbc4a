using System;
using System.IO;
using System.Linq;
using System.Text;
using System.Threading;
using Xunit;

namespace Engine.Tests.Storage;

public sealed class SafeFileTests : GameTest
{
    private string Save => Path.Combine(Host.Folders.Data, "save");

    private string? Read() => SafeFile.Read(Save, static content => content[0] == '?' ? null : Encoding.ASCII.GetString(content));

    [Fact]
    public void A_locked_file_is_neither_set_aside_nor_written_over_until_it_has_been_read()
    {
        SafeFile.Write(Save, "old"u8);
        SafeFile.Write(Save, "new"u8);
        using (File.Open(Save, FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal("old", Read());

        Assert.False(SafeFile.Write(Save, "lost"u8));
        Assert.False(SafeFile.Delete(Save));
        Assert.Equal("new", Read());
        Assert.True(SafeFile.Write(Save, "newer"u8));
    }

    [Fact]
    public void A_file_can_be_written_that_is_marked_read_only_and_in_the_way_for_a_moment()
    {
        SafeFile.Write(Save, "old"u8);
        File.SetAttributes(Save, FileAttributes.ReadOnly);
        var obstacle = Directory.CreateDirectory(Save + SafeFile.BackupEnding);
        // The thread pool may have no thread free for longer than the file is tried.
        new Thread(() =>
        {
            Thread.Sleep(30);
            obstacle.Delete();
        }).Start();

        Assert.True(SafeFile.Write(Save, "new"u8));
        Assert.Equal("new", Read());
    }

    [Fact]
    public void A_folder_that_the_system_keeps_is_no_reason_to_stop()
    {
        // Nobody can delete these files, whatever his rights.
        if (OperatingSystem.IsLinux())
            Assert.False(SafeFolder.Delete("/proc/self/fdinfo"));

        SafeFile.Write(Path.Combine(Host.Folders.Data, "below", "save"), [1]);
        Assert.True(SafeFolder.Delete(Host.Folders.Data));
        Assert.False(Directory.Exists(Host.Folders.Data));
    }

    [Fact]
    public void Every_damaged_file_is_kept()
    {
        SafeFile.Write(Save, "?first"u8);
        Assert.Null(Read());
        SafeFile.Write(Save, "?second"u8);
        Assert.Null(Read());
        Assert.Equal(["?first", "?second"], Directory.GetFiles(Host.Folders.Data, "*.damaged").Select(File.ReadAllText).Order());
    }
}
