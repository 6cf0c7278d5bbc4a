using System;
using System.IO;
using System.Text;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class ArtCacheTests : IDisposable
{
    private const long Megabyte = 1 << 20;

    private readonly string _folder = Directory.CreateTempSubdirectory("jolly-junction").FullName;

    [Fact]
    public void The_cache_stops_growing_on_a_tight_disk_and_is_emptied_on_a_full_one()
    {
        long free = 0;
        var cache = new ArtCache(_folder, () => free * Megabyte);

        Assert.Equal([1, 1, 0], [DrawWith(1000, "red"), DrawWith(100, "blue"), DrawWith(1, "green")]);

        int DrawWith(long megabytes, string color)
        {
            free = megabytes;
            cache.Get(Dot(color), 2, out _).Dispose();
            cache.GiveWay();
            return Directory.GetFiles(_folder).Length;
        }
    }

    [Fact]
    public void The_oldest_picture_makes_room_for_a_new_one()
    {
        new ArtCache(_folder, () => long.MaxValue).Prepare([Dot("red")], 2);
        var red = Assert.Single(Directory.GetFiles(_folder));
        File.SetLastWriteTimeUtc(red, DateTime.UnixEpoch);
        new ArtCache(_folder, () => long.MaxValue, new FileInfo(red).Length).Prepare([Dot("blue")], 2);
        Assert.NotEqual(red, Assert.Single(Directory.GetFiles(_folder)));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(12)]
    public void A_picture_whose_file_was_cut_short_is_drawn_again(int lostBytes)
    {
        var cache = new ArtCache(_folder, () => long.MaxValue);
        var dot = Drawing.Read("dot",
            """<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><circle r="40"/></svg>"""u8.ToArray(), null);
        cache.Get(dot, 2, out _).Dispose();
        var file = Assert.Single(Directory.GetFiles(_folder));
        var whole = File.ReadAllBytes(file);
        File.WriteAllBytes(file, whole[..^lostBytes]);

        cache.Get(dot, 2, out _).Dispose();

        Assert.Equal(whole, File.ReadAllBytes(file));
    }

    private static Drawing Dot(string color) => Drawing.Read(color, Encoding.UTF8.GetBytes(
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><circle r="4" fill="{color}"/></svg>"""), null);

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
