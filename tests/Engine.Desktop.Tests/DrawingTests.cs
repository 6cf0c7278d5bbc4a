using System.Linq;
using System.Text;
using Xunit;

namespace Engine.Desktop.Tests;

public sealed class DrawingTests
{
    [Theory]
    [InlineData("""<circle r="40"/>""", 20, true)]
    [InlineData("""<circle r="40"/>""", 99, false)]
    [InlineData("""<path d="M0 0h9" stroke="#000" stroke-width="9999"/>""", 1, false)]
    [InlineData("""<path d="M0 0h9" stroke="#000" transform="scale(9999)"/>""", 1, false)]
    public void What_would_take_very_long_is_not_drawn(string shape, int times, bool isDrawn)
    {
        var shapes = string.Concat(Enumerable.Repeat(shape, times));
        var svg = $"""<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80">{shapes}</svg>""";
        Drawing.Read("dot", Encoding.UTF8.GetBytes(svg), null).Draw(2, out var fault).Dispose();
        Assert.Equal(isDrawn, fault is null);
    }
}
