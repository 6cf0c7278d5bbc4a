using System.Collections.Generic;

namespace Engine.Desktop;

/// <summary>A texture of the renderer that holds drawings. Sizes and places are in their units.</summary>
internal sealed class ArtSheet
{
    private readonly List<SpriteArt> _drawings = [];
    private ShelfPacker _packer;

    /// <param name="scale">Pixels for two units.</param>
    public ArtSheet(int width, int height, int scale)
    {
        Texture = new Texture(width, height, name: "drawings") { IsPremultiplied = true, RendererData = this };
        (_packer, Scale) = (new ShelfPacker(width, height), scale);
    }

    public Texture Texture { get; }

    public int Scale { get; }

    /// <summary>What the renderer holds of it.</summary>
    public GlTexture? Uploaded { get; set; }

    public IReadOnlyList<SpriteArt> Drawings => _drawings;

    /// <summary>The number of the last frame that drew from it.</summary>
    public long LastDrawn { get; private set; }

    /// <summary>How much of it that frame drew, from 0 to 1.</summary>
    public float DrawnShare { get; private set; }

    public bool TryAdd(SpriteArt art)
    {
        if (_drawings.Count > 0 && (art.IsLarge || _drawings[0].IsLarge)
            || !_packer.TryPlace(art.Texture.Width, art.Texture.Height, out var x, out var y))
            return false;
        _drawings.Add(art);
        art.Place = (this, x, y);
        CountAsDrawn(art);
        return true;
    }

    /// <summary>Once in each frame that draws it.</summary>
    public void CountAsDrawn(SpriteArt art)
    {
        var share = art.IsLarge ? 1 : art.Texture.Width * art.Texture.Height / (float)(Texture.Width * Texture.Height);
        DrawnShare = share + (LastDrawn == art.LastDrawn ? DrawnShare : 0);
        LastDrawn = art.LastDrawn;
    }

    public void Clear()
    {
        foreach (var art in _drawings)
            art.Place = null;
        _drawings.Clear();
        (_packer, DrawnShare) = (new ShelfPacker(Texture.Width, Texture.Height), 0);
    }
}
