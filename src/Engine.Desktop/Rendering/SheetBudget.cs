using System.Collections.Generic;

namespace Engine.Desktop;

/// <summary>Keeps the sheets on the graphics card within a budget, by freeing those that have not been drawn for longest.</summary>
/// <param name="area">In square units of a sheet. What the last frame drew stays, even if it is more.</param>
internal sealed class SheetBudget(int area = 16 << 20)
{
    private readonly Dictionary<ArtSheet, long> _lastDrawn = [];
    private long _frame;

    public void Use(ArtSheet sheet) => _lastDrawn[sheet] = _frame;

    public void BeginFrame()
    {
        while (FindSurplus() is { } sheet)
        {
            sheet.Free();
            _lastDrawn.Remove(sheet);
        }
        _frame++;
    }

    private ArtSheet? FindSurplus()
    {
        var (used, oldest, oldestFrame) = (0L, default(ArtSheet), _frame);
        foreach (var (sheet, frame) in _lastDrawn)
        {
            // Its owner has given it back.
            if (sheet.Uploaded is null)
                return sheet;
            used += sheet.Texture.Width * sheet.Texture.Height;
            if (frame < oldestFrame)
                (oldest, oldestFrame) = (sheet, frame);
        }
        return used > area ? oldest : null;
    }
}
