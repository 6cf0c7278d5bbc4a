using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine.Desktop;

/// <summary>
/// Gives the drawings of a frame their places on a few sheets of one size, which are used again and again: a new texture costs
/// memory, and may take longer than a frame. When all are full, the one that the frame needs least is cleared.
/// </summary>
internal sealed class ArtAtlas
{
    /// <summary>Room for a zone of the map.</summary>
    private const int SheetWidth = 1024, SheetHeight = 2048;

    /// <summary>Enough for the map with an event's screen over it.</summary>
    public const int KeptSheets = 7;

    /// <summary>A sheet is not cleared when the frame draws more than this share of it: too much would have to move.</summary>
    private const float MostShareToMove = 0.4f;

    /// <summary>So long an extra sheet stays when nothing on it is drawn.</summary>
    private const int FramesOfGrace = 60;

    private readonly List<ArtSheet> _kept = [];

    /// <summary>For a drawing that is larger than a sheet, or a frame that needs more than are kept.</summary>
    private readonly List<ArtSheet> _extra = [];

    private readonly List<SpriteArt> _homeless = [];
    private readonly HashSet<SpriteArt> _arrivals = [];
    private readonly HashSet<ArtSheet> _cleared = [];
    private long _frame, _scaleFrame;
    private int _scale;

    /// <summary>Gives all that the list draws a place, and returns the drawings whose pixels have to be brought there.</summary>
    public HashSet<SpriteArt> Arrange(DrawList list)
    {
        _frame++;
        _homeless.Clear();
        _arrivals.Clear();
        _cleared.Clear();
        foreach (ref readonly var command in list.Commands)
        {
            if (command.State.Texture?.RendererData is SpriteArt art && art.LastDrawn != _frame)
                Note(art);
        }
        // Shelves are filled best with the tallest first. Those of a cleared sheet join the end of the list meanwhile.
        _homeless.Sort(static (a, b) => b.Texture.Height - a.Texture.Height);
        for (var i = 0; i < _homeless.Count; i++)
            Place(_homeless[i]);
        // In a wide window each scene has a backdrop of that size, so the first sheet for one stays.
        var backdrop = _extra.FindIndex(static sheet => sheet.Texture.Width > SheetWidth);
        for (var i = _extra.Count - 1; i >= 0; i--)
        {
            if (_extra[i].LastDrawn >= _frame - FramesOfGrace || i == backdrop)
                continue;
            Free(_extra[i]);
            _extra.RemoveAt(i);
        }
        return _arrivals;
    }

    private void Note(SpriteArt art)
    {
        // The scale changes on another thread, so a frame asks only once.
        if (_scaleFrame != _frame)
            UseScale(art.Scale);
        art.LastDrawn = _frame;
        if (art.Place is { } place)
            place.Sheet.CountAsDrawn(art);
        else
            Expect(art);
    }

    private void UseScale(int scale)
    {
        _scaleFrame = _frame;
        if (scale == _scale)
            return;
        _scale = scale;
        foreach (var sheets in (ReadOnlySpan<List<ArtSheet>>)[_kept, _extra])
        {
            sheets.ForEach(Free);
            sheets.Clear();
        }
    }

    private void Expect(SpriteArt art)
    {
        art.Fetch(_scale);
        _homeless.Add(art);
        _arrivals.Add(art);
    }

    private void Place(SpriteArt art)
    {
        if (art.Texture is { Width: > SheetWidth } or { Height: > SheetHeight })
            GetOwnSheet(art.Texture.Width, art.Texture.Height).TryAdd(art);
        else if (!_kept.Exists(sheet => sheet.TryAdd(art)) && !_extra.Exists(sheet => sheet.TryAdd(art)))
            MakeRoom().TryAdd(art);
    }

    /// <summary>An empty sheet of this size: the one of the last backdrop, if that is no longer drawn.</summary>
    private ArtSheet GetOwnSheet(int width, int height)
    {
        var idle = _extra.Find(sheet => sheet.LastDrawn < _frame && sheet.Texture.Width == width && sheet.Texture.Height == height);
        idle?.Clear();
        return idle ?? AddSheet(_extra, width, height);
    }

    /// <summary>An empty sheet.</summary>
    private ArtSheet MakeRoom()
    {
        if (_kept.Count < KeptSheets)
            return AddSheet(_kept, SheetWidth, SheetHeight);
        ArtSheet? best = null;
        foreach (var sheet in _kept)
        {
            if (!_cleared.Contains(sheet) && GetNeed(sheet) <= MostShareToMove && (best is null || GetNeed(sheet) < GetNeed(best)))
                best = sheet;
        }
        if (best is null)
            return AddSheet(_extra, SheetWidth, SheetHeight);
        foreach (var art in best.Drawings)
        {
            if (art.LastDrawn == _frame)
                Expect(art);
        }
        best.Clear();
        _cleared.Add(best);
        return best;
    }

    /// <summary>How much of it this frame draws; below zero by the frames since it was last drawn from.</summary>
    private float GetNeed(ArtSheet sheet) => sheet.LastDrawn == _frame ? sheet.DrawnShare : sheet.LastDrawn - _frame;

    private ArtSheet AddSheet(List<ArtSheet> sheets, int width, int height)
    {
        sheets.Add(new ArtSheet(width, height, _scale));
        return sheets[^1];
    }

    private static void Free(ArtSheet sheet)
    {
        sheet.Clear();
        sheet.Uploaded?.Free();
    }

    /// <summary>The sheet that shows this texture, and the part of it; null when there is none, or not yet.</summary>
    public static (Texture Texture, Rect Area)? Find(Texture texture)
    {
        if (texture.RendererData is not SpriteArt { IsLate: false, Place: var (sheet, x, y) })
            return null;
        var size = new Vector2(sheet.Texture.Width, sheet.Texture.Height);
        return (sheet.Texture, new Rect(new Vector2(x, y) / size, new Vector2(texture.Width, texture.Height) / size));
    }
}
