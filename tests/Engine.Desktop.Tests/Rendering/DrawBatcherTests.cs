using System.Linq;
using System.Numerics;
using Xunit;

namespace Engine.Desktop.Tests.Rendering;

public sealed class DrawBatcherTests
{
    /// <param name="quads">A letter for the texture and a digit for the place; neighbouring places overlap. | begins a pass. The textures
    /// d and e are parts of a.</param>
    /// <param name="calls">The quads of each draw call.</param>
    [Theory]
    [InlineData("a0 b0 a2 b2 a4 b4", "a0a2a4 b0b2b4")]
    [InlineData("a0 b0 a0 b0", "a0 b0 a0 b0")]
    [InlineData("a0 b1 c2 a3", "a0 b1 c2 a3")]
    [InlineData("a0 b0 c4 a4 b8", "a0 b0b8 c4 a4")]
    [InlineData("a0 b2 | a4 b6 a8", "a0 b2 | a4a8 b6")]
    [InlineData("a0 b4 d0 e8", "a0a0a8 b4")]
    public void Quads_share_a_call_unless_that_would_change_what_lies_in_front(string quads, string calls)
    {
        var textures = "abcde".ToDictionary(static letter => letter, static letter => new Texture(1, 1, name: $"{letter}"));
        var list = new DrawList();
        foreach (var quad in $"| {quads}".Split(' '))
        {
            if (quad is not [var texture, var place])
            {
                list.BeginPass(Matrix3x2.Identity, new Rect(0, 0, 1, 1), null);
                continue;
            }
            var corners = list.AddQuad(new DrawState(textures[texture]));
            for (var i = 0; i < corners.Length; i++)
                corners[i].Position = new Vector2(place - '0' + i / 2 * 2, i % 2);
        }
        list.Relocate(part => part.Name is "d" or "e" ? (textures['a'], new Rect(0, 0, 1, 1)) : null);
        var batcher = new DrawBatcher();

        batcher.Arrange(list);

        Assert.Equal(calls, string.Join(" | ", Enumerable.Range(0, list.Passes.Length)
            .Select(pass => string.Join(' ', batcher.GetBatches(pass).ToArray().Select(Describe)))));

        string Describe(DrawCommand call) => string.Concat(batcher.Indices.Slice(call.FirstIndex, call.IndexCount).ToArray().Chunk(6)
            .Select(quad => $"{call.State.Texture!.Name}{list.Vertices[quad[0]].Position.X}"));
    }
}
