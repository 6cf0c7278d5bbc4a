using System;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class FileHelperTests : GameTest
{
    [Theory]
    [InlineData("abc", "0001000000FFFFFFFF01000000000000000601000000036162630B")]
    [InlineData("", "0001000000FFFFFFFF01000000000000000601000000000B")]
    public void A_text_has_its_bytes(string text, string bytes)
    {
        Assert.True(FileHelper.SaveBinary(text, "file"));
        Assert.Equal(bytes, Convert.ToHexString(File.ReadAllBytes(FileHelper.GetPath("file"))));
        Assert.Equal(text, FileHelper.LoadBinary<string>("file"));
        Assert.Null(FileHelper.LoadBinary<TextData>("file"));
    }

    [Fact]
    public void A_long_text_counts_its_bytes()
    {
        var text = string.Concat(Enumerable.Repeat("é", 64));
        FileHelper.SaveBinary(text, "file");
        Assert.Equal([0x80, 0x01], File.ReadAllBytes(FileHelper.GetPath("file"))[22..24]);
        Assert.Equal(text, FileHelper.LoadBinary<string>("file"));
    }

    [Fact]
    public void A_file_cut_anywhere_gives_the_one_before_and_is_set_aside()
    {
        var path = FileHelper.GetPath("file");
        FileHelper.SaveBinary("first", "file");
        FileHelper.SaveBinary("second", "file");
        var whole = File.ReadAllBytes(path);
        for (var length = 0; length < whole.Length; length++)
        {
            SafeFile.Write(path + "-cut", whole.AsSpan(0, length));
            File.Move(path + "-cut", path, overwrite: true);
            Assert.Equal("first", FileHelper.LoadBinary<string>("file"));
            Assert.Equal(length, new FileInfo(path + SafeFile.DamagedEnding).Length);
            File.Delete(path + SafeFile.DamagedEnding);
        }
        Assert.Empty(FileHelper.GetFilenames("")!);
        Assert.True(FileHelper.DeleteFile("file"));
        Assert.Null(FileHelper.LoadBinary<string>("file"));
    }

    [Fact]
    public void A_missing_folder_is_made_only_when_asked()
    {
        Assert.False(FileHelper.SaveBinary("x", "none/file"));
        Assert.Contains("""16_SaveError","value":"file_""", Assert.Single(Reports.Take()));
        Assert.False(FileHelper.ExistsFolder("none"));
        Assert.True(FileHelper.SaveBinary("x", "none/file", createDirectoryIfNotExists: true));
        Assert.Equal(["logs", "none"], FileHelper.GetFolderNames("")!.Order());
    }

    [Fact]
    public void Built_in_texts_are_read_in_all_their_forms()
    {
        Assets.Add("a.bytes", GameFile.Write("plain")).Add("b.bytes", GameFile.Write(new TextData("wrapped"))).Add("c.txt", "file")
            .Add("d.bytes", "damaged, and much longer than a head")
            .Add("e.bytes", [.. GameFile.Write("").AsSpan(..^2), .. Enumerable.Repeat((byte)0xFF, 9)]);
        Assert.Equal("plain", FileHelper.LoadResourcesBinary<string>("a"));
        Assert.Equal("wrapped", TextData.LoadResourcesBinary("b")?.Text);
        Assert.Equal("file", FileHelper.LoadResourcesBinary<string>("c"));
        Assert.Null(FileHelper.LoadResourcesBinary<string>("d"));
        Assert.Null(FileHelper.LoadResourcesBinary<string>("e"));
    }
}
