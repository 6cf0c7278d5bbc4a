using System.Linq;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class PixelRunsTests
{
    [Theory]
    [InlineData("abcdefgh", 11)]
    [InlineData("aaaaaaaaaaaaaaaaaaaa", 3)]
    [InlineData("abbbbbbacccccccccdddddddde", 18)]
    public void Packed_pixels_come_back_in_pieces_of_any_size(string letters, int words)
    {
        uint[] pixels = [.. letters.Select(static letter => (uint)letter)];
        uint[] packed = [.. new uint[PixelRuns.Overhead], .. pixels];
        packed = packed[..PixelRuns.Pack(packed)];

        Assert.Equal((words, pixels.Length), (packed.Length, PixelRuns.Count(packed)));
        for (var size = 1; size <= pixels.Length; size++)
        {
            var runs = new PixelRuns(packed);
            foreach (var expected in pixels.Chunk(size))
            {
                var piece = new uint[expected.Length];
                runs.Unpack(piece);
                Assert.Equal(expected, piece);
            }
        }
    }
}
