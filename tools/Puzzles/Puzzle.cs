using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Workshop;

namespace Puzzles;

/// <summary>A level, and the colours of its cars in the order in which they come.</summary>
internal sealed record Puzzle(LevelData Level, List<EntityColor> Queue)
{
    public static Puzzle Read(LevelData level)
        => new(level, Tutorial.Create(level)!.GetCarTypes().ConvertAll(static car => car.GetEntityColor()));

    /// <summary>A copy of the level that brings these cars: its tutorial does nothing but queue them.</summary>
    public static Puzzle Create(string levelText, List<EntityColor> queue)
    {
        var level = LevelData.Deserialize(levelText);
        level.Tutorial = $"a:0,b:{string.Join('|', queue.Select(static color => $"0_{(int)color.ToCarType()}"))}";
        return new Puzzle(level, queue);
    }

    public override string ToString()
        => string.Join('\n', Level.Cells.Cast<string?>().Select(static cell => Words.Describe(cell).PadRight(7))
            .Chunk(Level.Cells.GetLength(1)).Select(static row => string.Concat(row).TrimEnd()).Append(string.Join(' ', Queue)));
}
