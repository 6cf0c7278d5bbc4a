using System.IO;
using System.Linq;
using System.Text;
using Xunit;

namespace Engine.Tests.Storage;

public sealed class SafeFolderTests : GameTest
{
    private string Folder => Path.Combine(Host.Folders.Data, "player");

    private void Put(string name, string content) => SafeFile.Write(Path.Combine(Folder, name), Encoding.ASCII.GetBytes(content));

    private string Read(string name) => File.ReadAllText(Path.Combine(Folder, name));

    private string? Save(params string[] contents)
        => SafeFolder.Write(Folder, [.. contents.Select((content, i) => new NamedContent($"{i}", Encoding.ASCII.GetBytes(content)))]);

    /// <summary>What is on the disk when the game is killed: before all files are whole, after that, and between two files.</summary>
    [Theory]
    [InlineData("0.new 1.new", "old old")]
    [InlineData("0.new 1.new ready.new", "new new")]
    [InlineData("1.new ready.new", "old new")]
    public void A_write_that_was_cut_off_is_finished_or_forgotten(string left, string result)
    {
        Save("old", "old");
        foreach (var name in left.Split(' '))
            Put(name, name == "ready.new" ? "0\n1" : "new");
        SafeFolder.Finish(Folder);
        Assert.Equal(result, $"{Read("0")} {Read("1")}");
        Assert.False(File.Exists(Path.Combine(Folder, "ready.new")));

        Save("later");
        SafeFolder.Finish(Folder);
        Assert.Equal("later", Read("0"));
    }

    [Fact]
    public void Nothing_outside_the_folder_is_replaced()
    {
        Put("../other", "old");
        Put("../other.new", "new");
        Put("ready.new", "../other");
        SafeFolder.Finish(Folder);
        Assert.Equal("old", Read("../other"));
    }

    [Fact]
    public void A_refused_write_changes_nothing()
    {
        Save("old", "old");
        // Nothing can be written in the place of a folder.
        var obstacle = Directory.CreateDirectory(Path.Combine(Folder, "1.new"));
        Assert.NotNull(Save("new", "new"));
        Assert.Equal("old", Read("0"));
        obstacle.Delete();
        Assert.Null(Save("new", "new"));
        Assert.Equal("new new", $"{Read("0")} {Read("1")}");
    }

    [Fact]
    public void The_next_write_first_finishes_the_one_before()
    {
        Save("old", "old");
        Put("1.new", "new");
        Put("ready.new", "0\n1");
        Save("later");
        Assert.Equal("later new", $"{Read("0")} {Read("1")}");
    }
}
