using System.Collections.Generic;

namespace Engine.Desktop;

/// <summary>Finds room for small pictures in a large one, in shelves from the bottom up.</summary>
internal sealed class ShelfPacker(int width, int height)
{
    private readonly List<Shelf> _shelves = [];

    /// <summary>How much of the height is taken.</summary>
    public int Top { get; private set; }

    /// <summary>False when it is full.</summary>
    public bool TryPlace(int wide, int tall, out int x, out int y)
    {
        (x, y) = (0, 0);
        Shelf? best = null;
        foreach (var shelf in _shelves)
        {
            // A much taller shelf is kept for pictures that need it, as long as there is room for a new one.
            var fits = shelf.Height >= tall && width - shelf.Used >= wide && (shelf.Height <= tall * 5 / 4 || Top + tall > height);
            if (fits && (best is null || shelf.Height < best.Height))
                best = shelf;
        }
        if (best is null)
        {
            if (wide > width || Top + tall > height)
                return false;
            _shelves.Add(best = new Shelf(Top, tall));
            Top += tall;
        }
        (x, y) = (best.Used, best.Bottom);
        best.Used += wide;
        return true;
    }

    private sealed class Shelf(int bottom, int height)
    {
        public int Bottom => bottom;

        public int Height => height;

        public int Used { get; set; }
    }
}
